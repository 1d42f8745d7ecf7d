/*
 * Runs dialling and scanning with the phone, the backend and the page stack mocked, while storage
 * and the dialogs are the real ones. The consent flags in storage decide whether a question comes
 * before the phone's step, and the tests follow them through refusals. For codes, the calls of
 * `openPage` tell where a scan led.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { dialNumber, dialPhone, scanQrCode } from './permission'

const openPage = vi.hoisted(() => vi.fn(async () => true))
vi.mock('@/runtime/stack', () => ({ openPage }))

const phone = vi.hoisted(() => ({ scanCode: vi.fn(), openDialer: vi.fn() }))
vi.mock('@/phone/scanning', () => phone)
vi.mock('@/phone/calls', () => phone)

const ask = vi.hoisted(() => vi.fn())
vi.mock('@/request/ask', () => ({ ask }))

beforeEach(() => {
  vi.clearAllMocks()
  // With both flags set no explanation opens, so `openPage` records only where a code leads.
  storage.set('hasAgreedCamera', true)
  storage.set('hasAgreedPhone', true)
})

test.each(['12800000000', '1380000000', '138000000000', ' 13800000000', '未填写'])(
  'does not dial %j',
  async (number) => {
    await expect(dialPhone(number)).rejects.toThrow('手机号格式错误')
    expect(phone.openDialer).not.toHaveBeenCalled()
  },
)
// `dialNumber` checks only that there is a number, since offices and other countries have other
// forms.
test('opens no dialler without a number', () => expect(dialNumber('')).rejects.toThrow('手机号格式错误'))

test('asks again when the question could not be shown or was left', async () => {
  storage.remove('hasAgreedPhone')
  // A dialog that couldn't open answers as left, which rejects without setting the flag.
  openPage.mockResolvedValueOnce(false)
  await expect(dialPhone('13800000000')).rejects.toThrow('用户未选择')
  expect(storage.get('hasAgreedPhone')).toBe('')
})

test('explains itself again after the phone refused', async () => {
  // The words "permission denied" in the failure are what removes the flag. Another failure would
  // leave it set.
  phone.openDialer.mockRejectedValueOnce(new Error('call: permission denied'))
  await expect(dialPhone('13800000000')).rejects.toThrow()
  expect(storage.get('hasAgreedPhone')).toBe('')
})

test.each([
  ['behavior=share&type=square&sharer=3&shard=12', ['/gyq/index/index', { id: '12' }]],
  ['behavior=share&type=work&shard=12', ['/pagesZ/zhaoPingXiangQin', { id: '12' }]],
  ['behavior=share&type=worker&shard=12', ['/gyq/detail/gyDynamicInfo', { gy_id: '12' }]],
  ['behavior=pay&type=work&shard=12', undefined],
  ['6901234567892', undefined],
])('the code %j leads to %j', async (text, target) => {
  phone.scanCode.mockResolvedValue(text)
  // `scanQrCode` logs its failures instead of throwing them, so only the recorded calls show the
  // outcome.
  await scanQrCode()
  expect(openPage.mock.calls).toEqual(target ? [target] : [])
})

// The path gets its leading stroke before it is compared with the closed ones, so `utils/webview`
// is caught without one too.
test.each([
  ['gyq/index/index', ['/gyq/index/index?id=1']],
  ['utils/webview', undefined],
  ['/components/dialog/dialog', undefined],
])('a scanned link to %j opens %j', async (path, target) => {
  phone.scanCode.mockResolvedValue('https://town.example/#/')
  ask.mockResolvedValue({ path, query: 'id=1' })
  await scanQrCode()
  expect(openPage.mock.calls).toEqual(target ? [target] : [])
})
