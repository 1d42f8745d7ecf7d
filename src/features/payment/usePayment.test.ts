import type { PayAnswer } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { currentToast } from '@/runtime/feedback'
import { usePayment, type PaymentResult } from './usePayment'

vi.mock('@/runtime/page', () => ({ onLoad: () => {}, onShow: () => {}, usePage: () => ({}) }))
vi.mock('@/runtime/stack', () => ({ frontPage: {} }))
vi.mock('@/app/dialog', () => ({ dialog: {} }))

const phone = vi.hoisted(() => vi.fn())
vi.mock('@/phone/payment', async (original) => ({ ...(await original<object>()), requestPayment: phone }))
const apiPost = vi.hoisted(() => vi.fn())
vi.mock('@/request/api', () => ({ apiPost }))

const params = { timeStamp: '1', nonceStr: 'n', package: 'prepay_id=7', signType: 'RSA', paySign: 's' }
const online = { code: 200, msg: '', data: { ...params, order_pay_id: 9 } }
const paid: PaymentResult = { paymentStatus: 2, payment: 20, pay_time: '', pay_type: 1, order_pay_id: 5 }

const pay = vi.fn<() => Promise<{ code: number; msg: string; data: PayAnswer }>>()
const result = vi.fn<() => Promise<PaymentResult | undefined>>()
async function start() {
  const payment = usePayment({
    ways: { money: 1 },
    load: () => ({ id: 5, yuan: 20, secondsLeft: 60 }),
    pay,
    result,
  })
  await payment.refresh()
  return payment
}

beforeEach(() => {
  vi.resetAllMocks()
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

test('money that WeChat took while its answer got lost is not paid again', async () => {
  phone.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const payment = await start()
  await payment.pay()
  await payment.pay()
  expect(pay).toHaveBeenCalledOnce()
  expect(payment.result).toEqual(paid)
})

test('after a lost answer the next tap asks for the result before it pays again', async () => {
  pay.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const payment = await start()
  await payment.pay()
  expect(payment.result).toBeUndefined()
  await payment.pay()
  expect(pay).toHaveBeenCalledOnce()
  expect(payment.result).toEqual(paid)
})
