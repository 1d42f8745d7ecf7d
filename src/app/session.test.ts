import { expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { globalData } from './globalData'
import { handleKickMessage } from './session'

const openPage = vi.hoisted(() => vi.fn(async () => true))
vi.mock('@/runtime/stack', () => ({ openPage }))
const apiPost = vi.hoisted(() => vi.fn(async () => ({})))
vi.mock('@/request/api', () => ({ apiPost }))

test('only a sign-in elsewhere ends the session, and the backend hears which one', async () => {
  storage.set('token', 'mine')
  globalData.token = 'mine'
  const message = { msg: '您的账号在另一台设备登录。', token: 'mine' }
  await handleKickMessage({ data: { type: 'Maintenance', message } })
  await handleKickMessage({ data: { type: 'TIMKickedElem', message: { ...message, token: 'earlier' } } })
  expect(storage.get('token')).toBe('mine')
  expect(openPage).not.toHaveBeenCalled()

  await handleKickMessage({ data: { type: 'TIMKickedElem', message } })
  expect([storage.get('token'), storage.get('userInfo')]).toEqual(['', ''])
  expect(apiPost).toHaveBeenCalledWith('/user/kickingInfoRead', { token: 'mine', 'device-type': 'app' })
  expect(openPage).toHaveBeenCalledWith(
    '/components/dialog/dialog',
    expect.objectContaining({ content: message.msg }),
  )
})
