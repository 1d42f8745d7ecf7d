/*
 * Follows a session to its end, by a message from the backend or by a refused token.
 * `globalData.token` says whose session it is, and the storage shows whether it still stands. The
 * later tests load the modules anew, so that what an earlier one left in them doesn't count.
 */
import { expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { setTabBarBadge, tabBar } from '@/runtime/tabBar'
import { globalData } from './globalData'
import { handleKickMessage } from './session'

const openPage = vi.hoisted(() => vi.fn(async () => true))
vi.mock('@/runtime/stack', () => ({ openPage }))
const apiPost = vi.hoisted(() => vi.fn<(path: string) => Promise<object>>(async () => ({})))
vi.mock('@/request/api', () => ({ apiPost }))

test('only a sign-in elsewhere ends the session, and the backend hears which one', async () => {
  storage.set('token', 'mine')
  globalData.token = 'mine'
  setTabBarBadge(2, '3')
  const message = { msg: '您的账号在另一台设备登录。', token: 'mine' }
  await handleKickMessage({ data: { type: 'Maintenance', message } })
  // The right type, but the token of another session: this one has to survive it.
  await handleKickMessage({ data: { type: 'TIMKickedElem', message: { ...message, token: 'earlier' } } })
  expect(storage.get('token')).toBe('mine')
  expect(openPage).not.toHaveBeenCalled()

  // Reads the token at the moment of the call. The result shows that the request went out while
  // the session was still stored.
  apiPost.mockImplementationOnce(async () => ({ sentBy: storage.get('token') }))
  await handleKickMessage({ data: { type: 'TIMKickedElem', message } })
  expect([storage.get('token'), storage.get('userInfo'), tabBar.items[2]!.badge]).toEqual(['', '', ''])
  expect(apiPost).toHaveBeenCalledWith('/user/kickingInfoRead', { token: 'mine', 'device-type': 'app' })
  expect(apiPost).toHaveResolvedWith({ sentBy: 'mine' })
  expect(openPage).toHaveBeenCalledWith(
    '/components/dialog/dialog',
    expect.objectContaining({ content: message.msg }),
  )
})

test('a refused session is asked about once, and what ended it is told by its words alone', async () => {
  vi.resetModules()
  // Both come from the same fresh load, so this `globalData` is the one that `checkRefusal` reads.
  // It hides the import above, which belongs to the earlier load.
  const { checkRefusal, globalData } = { ...(await import('./session')), ...(await import('./globalData')) }
  const checks = () => apiPost.mock.calls.filter(([path]) => path === '/user/checkKickingInfo').length
  // The one question fails, and still the second call doesn't ask again.
  apiPost.mockRejectedValueOnce(new Error('refused, too'))
  globalData.token = 'gone'
  const before = checks()
  expect([await checkRefusal(), await checkRefusal()]).toEqual([false, false])
  expect(checks()).toBe(before + 1)

  globalData.token = 'next'
  // The answer carries neither a type nor a token, only the words, and these suffice.
  apiPost.mockResolvedValueOnce({ data: { message: { msg: '您的账号在另一台设备登录。' } } })
  expect(await checkRefusal()).toBe(true)
})

test('a notice that can’t be shown doesn’t keep the user from signing in', async () => {
  vi.useFakeTimers()
  // Not hoisted, unlike `vi.mock`: it holds for imports that follow. The session module still
  // loads, so the failure appears only when the notice is due.
  vi.doMock('./dialog', () => {
    throw new Error('lost on the way')
  })
  vi.resetModules()
  const fresh = { ...(await import('./session')), ...(await import('./globalData')) }
  fresh.globalData.token = 'mine'
  const data = { type: 'TIMKickedElem', message: { msg: '', token: 'mine' } }
  // Attached before the timers run, so that the rejection finds a handler when it comes.
  const told = expect(fresh.handleKickMessage({ data })).rejects.toThrow()
  await vi.runAllTimersAsync()
  await told
  expect(await fresh.checkRefusal()).toBe(false)
})
