import type { PayAnswer } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { currentToast } from '@/runtime/feedback'
import { usePayment, type PaymentResult } from './usePayment'

vi.mock('@/runtime/page', () => ({ onLoad: () => {}, onShow: () => {}, usePage: () => ({}) }))
vi.mock('@/runtime/stack', () => ({ frontPage: {} }))
const confirm = vi.hoisted(() => vi.fn())
vi.mock('@/app/dialog', () => ({ dialog: { confirm } }))

const phone = vi.hoisted(() => vi.fn())
vi.mock('@/phone/payment', async (original) => ({ ...(await original<object>()), requestPayment: phone }))
const apiPost = vi.hoisted(() => vi.fn())
vi.mock('@/request/api', () => ({ apiPost }))

const params = { timeStamp: '1', nonceStr: 'n', package: 'prepay_id=7', signType: 'RSA', paySign: 's' }
const online = { code: 200, msg: '', data: { ...params, order_pay_id: 9 } }
const paid: PaymentResult = { paymentStatus: 2, payment: 20, pay_time: '', pay_type: 1, order_pay_id: 5 }

const pay = vi.fn<() => Promise<{ code: number; msg: string; data: PayAnswer }>>()
const result = vi.fn<() => Promise<PaymentResult | undefined>>()
async function start(id = 5) {
  const payment = usePayment({
    ways: { money: 1 },
    load: () => ({ id, yuan: 20, secondsLeft: 60 }),
    pay,
    result,
  })
  await payment.refresh()
  return payment
}

beforeEach(() => {
  vi.resetAllMocks()
  localStorage.clear()
  pay.mockResolvedValue(online)
  result.mockResolvedValue(paid)
  apiPost.mockResolvedValue({ code: 200 })
})

test('an online payment goes through the phone, the check and the result, once for two taps', async () => {
  phone.mockResolvedValue('requestPayment:ok')
  const payment = await start()
  await Promise.all([payment.pay(), payment.pay()])
  expect(pay).toHaveBeenCalledOnce()
  expect(phone).toHaveBeenCalledExactlyOnceWith(params)
  expect(apiPost).toHaveBeenCalledExactlyOnceWith('/order/test_order_pay', { order_pay_id: 9 })
  expect([payment.result, currentToast.value?.text]).toEqual([paid, '支付成功'])
})

test.each([
  ['requestPayment:fail cancel', '已取消支付', 0],
  ['requestPayment:fail cancelled', '支付失败', 1],
])('a payment that ends with "%s" is none', async (ending, text, results) => {
  phone.mockResolvedValue(ending)
  result.mockResolvedValue({ ...paid, paymentStatus: 1 })
  await (await start()).pay()
  expect(apiPost).not.toHaveBeenCalled()
  expect([currentToast.value?.text, result.mock.calls.length]).toEqual([text, results])
})

test('an amount that could not be shown is not paid', async () => {
  const load = vi
    .fn()
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockResolvedValue({ id: 5, yuan: 20, secondsLeft: 60 })
  const payment = usePayment({ ways: { money: 1 }, load, pay, result })
  await payment.refresh()
  await payment.pay()
  expect([pay.mock.calls.length, payment.due?.yuan]).toEqual([0, 20])
})

test('a fee that did not load is not taken for none, and one that is paid shows its result', async () => {
  const load = vi
    .fn()
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockResolvedValueOnce(undefined)
  const payment = usePayment({ ways: { money: 1 }, load, pay, result })
  const seen = []
  for (let times = 0; times < 2; times++) {
    await payment.refresh()
    seen.push(payment.missing)
  }
  expect(seen).toEqual(['answer', 'nothing'])
  load.mockResolvedValue({ id: 5, yuan: 20 })
  await payment.refresh()
  expect(payment.result).toEqual(paid)
})

test.each([
  ['the pay call', () => pay.mockRejectedValueOnce(new TypeError('Failed to fetch'))],
  ['the payment through WeChat', () => phone.mockRejectedValueOnce(new TypeError('Failed to fetch'))],
])('after the answer to %s got lost, the result is read before anything is paid again', async (_, lose) => {
  lose()
  result.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const payment = await start()
  await payment.pay()
  expect(payment.result).toBeUndefined()
  await payment.pay()
  expect(pay).toHaveBeenCalledOnce()
  expect(payment.result).toEqual(paid)
})

test('who left a payment without knowing that it was paid learns it before he pays the next one', async () => {
  pay.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  result.mockRejectedValue(new TypeError('Failed to fetch'))
  await (await start()).pay()
  const next = await start(6)
  apiPost.mockResolvedValue({ code: 200, data: { order_code: 'OK' } })
  confirm.mockImplementation(({ cancel }: { cancel: () => void }) => cancel())
  await next.pay()
  expect([confirm.mock.calls.length, pay.mock.calls.length]).toEqual([1, 1])
  await next.pay()
  expect(pay).toHaveBeenCalledTimes(2)
})
