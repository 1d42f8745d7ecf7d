import { afterEach, expect, test, vi } from 'vitest'
import { settings } from '@/settings'
import { requestMerchantTransfer } from './merchantTransfer'

const { toast, openBusinessView } = vi.hoisted(() => ({ toast: vi.fn(), openBusinessView: vi.fn() }))
vi.mock('@/runtime/feedback', () => ({ toast }))
vi.mock('./device', async (load) => ({ ...(await load<typeof import('./device')>()), onPhone: true }))
vi.mock('./wechatApp', async (load) => ({
  ...(await load<typeof import('./wechatApp')>()),
  findWeChat: async () => ({ CapacitorWechat: { openBusinessView } }),
}))
afterEach(() => {
  vi.useRealTimers()
  toast.mockReset()
})

const answers = async () => {}
const fails = (message: string) => () => Promise.reject(new Error(message))
const covers = async () => void document.dispatchEvent(new Event('visibilitychange'))
const isSilent = () => new Promise(() => {})

test.each<[platform: 'android' | 'ios', name: string, view: () => Promise<unknown>, isTold: boolean]>([
  ['ios', 'an answer, though nothing has opened', answers, true],
  ['ios', 'WeChat over the app', covers, false],
  ['android', 'WeChat in a window beside the app', answers, false],
  ['android', 'a refusal in that window', fails('User cancelled'), false],
  ['android', 'a WeChat that is too old', fails('Operation not supported by WeChat'), true],
  ['android', 'no answer, and nothing has opened', isSilent, true],
])('a payout on %s: %s', async (platform, _name, view, isTold) => {
  vi.useFakeTimers()
  settings.platform = platform
  openBusinessView.mockImplementation(view)
  const request = requestMerchantTransfer({ mchId: '', appId: '', package: '' })
  await vi.advanceTimersByTimeAsync(10_000)
  await request
  expect(toast.mock.calls).toEqual(isTold ? [['未能打开微信收款，请重试或更新微信', 3000]] : [])
})
