import { beforeEach, expect, test, vi } from 'vitest'
import { currentToast } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'
import * as fees from './fees'
import { usePayment, type PaymentSettings } from './usePayment'
import type { PaymentWay } from './ways'

vi.mock('@/runtime/page', () => ({
  onLoad: () => {},
  onShow: () => {},
  onEvent: () => {},
  usePage: () => ({}),
}))
vi.mock('@/runtime/stack', () => ({ frontPage: {} }))
vi.mock('@/tool', async (original) => ({ ...(await original<object>()), wait: async () => {} }))
const confirm = vi.hoisted(() => vi.fn())
vi.mock('@/app/dialog', () => ({ dialog: { confirm } }))
const wechat = vi.hoisted(() => vi.fn())
vi.mock('@/phone/payment', async (original) => ({ ...(await original<object>()), requestPayment: wechat }))
const apiPost = vi.hoisted(() => vi.fn())
vi.mock('@/request/api', () => ({ apiPost }))

type Call = [path: string, body: object]
let calls: Call[] = []
/** The paths whose next answer gets lost. What they ask for is done all the same. */
let lost: string[] = []
/** What the next answers of a path are, in place of the usual. */
let other: Partial<Record<string, object>> = {}
let isPaid = false

const bill = { timeStamp: '1', nonceStr: 'n', package: 'prepay_id=7', signType: 'RSA', paySign: 's' }
const wallet = {
  money: '500.00',
  score: 900,
  about_score_balance: '',
  insufficient_balance: 0,
  underintegration: 0,
}
const order = { order_pay_id: 5501, order_id: 8801, order_status: 1, total_order_status: 1, fee: '60.00' }
const amount = { amount: '60.00', timeout_period: 905 }
const result = (known: string) => (id: unknown) =>
  String(id) === known
    ? {
        code: 200,
        data: { paymentStatus: isPaid ? 2 : 1, order_code: isPaid ? 'OK' : 'NOTPAY', payment: '60.00' },
      }
    : { code: 0, msg: '订单不存在' }

/** Every payment is known by its own number alone: 5501 a fee's, 3301 and 8801 those of orders, 88017 WeChat's bill. */
function answer(path: string, body: Partial<Record<string, unknown>>): object {
  if (other[path]) return other[path]
  if (/recharge|pay_order|pay_fee/.test(path)) {
    isPaid = true
    return {
      code: /built|deposit_r|general_r|cancellation_r|pay_fee/.test(path) ? 200 : 2000,
      data: { order_id: 7020 },
    }
  }
  if (path === '/chat/is_pay') return { code: 200, data: isPaid ? 1 : 2 }
  if (path === '/order/result_of_payment')
    return result(String(body.order_pay_id) === '3301' ? '3301' : '5501')(body.order_pay_id)
  if (path === '/order/get_order_result') return result('8801')(body.order_id)
  return {
    code: 200,
    data: { ...order, ...amount, ...wallet, order_info: { fee: '60.00', order_pay_time_remaining: 600 } },
  }
}

beforeEach(() => {
  vi.resetAllMocks()
  localStorage.clear()
  storage.set('userInfo', { id: 2, user_id: 3 } as never)
  calls = []
  lost = []
  other = {}
  isPaid = false
  apiPost.mockImplementation(async (path: string, body = {}) => {
    calls.push([path, body])
    const reply = answer(path, body)
    if (!lost.includes(path)) return { msg: '', data: null, ...reply }
    lost = lost.filter((one) => one !== path)
    throw new TypeError('Failed to fetch')
  })
})

async function start(settings: PaymentSettings, way?: PaymentWay) {
  const payment = usePayment(settings)
  if (way) payment.choose(way)
  await payment.refresh()
  calls = []
  return payment
}
const paths = () => calls.map(([path]) => path)
const agree = (answer: 'confirm' | 'cancel') =>
  confirm.mockImplementation((question: Record<typeof answer, () => void>) => question[answer]())

const test5501: Call = ['/order/test_order_pay', { order_pay_id: 5501 }]
const result5501: Call = ['/order/result_of_payment', { order_pay_id: 5501 }]
const result3301: Call = ['/order/result_of_payment', { order_pay_id: 3301 }]
const result8801: Call = ['/order/get_order_result', { order_id: 8801 }]

test.each<[string, () => PaymentSettings, ...Call[]]>([
  [
    'introduction fee',
    () => fees.introductionFee(4401, 5501),
    ['/order/pay_order', { order_pay_id: 5501, order_type: 1 }],
    test5501,
    result5501,
  ],
  [
    'introduction fee whose opener has no number',
    () => fees.introductionFee(4401),
    ['/order/pay_order', { order_pay_id: 5501, order_type: 1 }],
    test5501,
    result5501,
  ],
  [
    'introduction fee on its card',
    () => fees.feeOnCard(4401),
    ['/chat/pay_fee', { order_people_id: 4401 }],
    ['/order/test_order_pay', { order_pay_id: 7020 }],
    ['/chat/is_pay', { order_people_id: 4401 }],
  ],
  [
    'trade fee',
    () => fees.tradeFee(4403, 5501),
    ['/order/pay_order_v2', { order_pay_id: 5501, order_type: 1 }],
    ['/device/payment_successful', { order_pay_id: 5501 }],
    result5501,
  ],
  [
    'purchase of points',
    () => fees.pointsPurchase(3301, '50'),
    ['/order/recharge_score_pay', { order_id: 3301, order_type: 1 }],
    result3301,
  ],
  [
    'join fee',
    () => fees.joinFee(3301, 7, '9.9'),
    ['/order/recharge_gyq_pay', { order_id: 3301, order_type: 1, gyq_id: 7 }],
    result3301,
  ],
  [
    'cancellation fee',
    () => fees.cancellationFee(4401, 3),
    ['/order/boss_order_cancellation_recharge', { order_id: 8801, pay_type: 3 }],
    result8801,
  ],
  [
    'deposit',
    () => fees.deposit(8801),
    ['/order/weixiu_deposit_recharge', { order_id: 8801, pay_type: 3 }],
    result8801,
  ],
  [
    'unlocking',
    () => fees.unlocking('tender:5', 8801, 12),
    ['/order/general_recharge', { order_id: 8801, pay_type: 3, type: 12 }],
    result8801,
  ],
  [
    'publishing deposit',
    fees.publishingDeposit,
    ['/order/bus_oppor_deposit_recharge', { order_id: 8801, pay_type: 3 }],
    result8801,
  ],
])('a payment by its own number: %s', async (_, settings, ...road) => {
  const payment = await start(settings(), 'money')
  await Promise.all([payment.pay(), payment.pay()])
  expect(calls).toEqual(road)
  expect([payment.result?.paymentStatus, currentToast.value?.text]).toEqual([2, '支付成功'])
})

/** WeChat has to open: its bill has a number of its own, that of a publishing deposit has none. */
const opensWeChat = (path: string, code = 200, order_pay_id?: number) =>
  (other[path] = { code, data: { ...bill, order_pay_id } })
const test88017: Call = ['/order/test_order_pay', { order_pay_id: 88017 }]

test.each<
  [path: string, () => PaymentSettings, PaymentWay, code: number, number: number | undefined, ...Call[]]
>([
  ['/order/pay_order', () => fees.introductionFee(4401, 5501), 'money', 200, 88017, test88017, result5501],
  [
    '/order/recharge_score_pay',
    () => fees.pointsPurchase(3301, '50'),
    'money',
    200,
    88017,
    test88017,
    result3301,
  ],
  [
    '/order/recharge_gyq_pay',
    () => fees.joinFee(3301, 7, '9', true),
    'wechat',
    200,
    88017,
    test88017,
    result3301,
  ],
  ['/order/bus_oppor_deposit_recharge', fees.publishingDeposit, 'wechat', 200, undefined, result8801],
  ['/order/recharge_money', () => fees.topUp('50'), 'wechat', 220, 88017, test88017],
])('WeChat pays %s, and the result goes by the order', async (path, settings, way, code, number, ...road) => {
  const payment = await start(settings(), way)
  opensWeChat(path, code, number)
  wechat.mockImplementation(async () => ((isPaid = true), 'requestPayment:ok'))
  await payment.pay()
  expect(wechat).toHaveBeenCalledExactlyOnceWith(bill)
  expect(calls.slice(1)).toEqual(road)
  expect([payment.result?.paymentStatus, currentToast.value?.text]).toEqual([2, '支付成功'])
})

test.each<[ending: string | undefined, text: string, asks: boolean]>([
  ['requestPayment:fail cancel', '已取消支付', false],
  ['requestPayment:fail cancelled', '支付失败', false],
  // He came back by the app switcher.
  [undefined, '支付结果确认中', true],
])('after WeChat has said "%s" nothing is checked', async (ending, text, asks) => {
  const payment = await start(fees.introductionFee(4401, 5501))
  opensWeChat('/order/pay_order', 200, 88017)
  wechat.mockResolvedValue(ending)
  await payment.pay()
  expect([currentToast.value?.text, paths().includes('/order/test_order_pay')]).toEqual([text, false])
  agree('cancel')
  await payment.pay()
  expect([confirm.mock.calls.length, wechat.mock.calls.length]).toEqual(asks ? [1, 1] : [0, 2])
})

test.each([
  ['/order/pay_order', () => fees.introductionFee(4401, 5501)],
  ['/order/test_order_pay', () => fees.introductionFee(4401, 5501)],
  ['/order/result_of_payment', () => fees.introductionFee(4401, 5501)],
  ['/chat/pay_fee', () => fees.feeOnCard(4401)],
  ['/order/weixiu_deposit_recharge', () => fees.deposit(8801)],
  ['/order/get_order_result', () => fees.deposit(8801)],
])('whatever happens to the answer of %s, nothing is paid twice', async (path, settings) => {
  const payment = await start(settings())
  lost = [path]
  await payment.pay()
  await payment.pay()
  const paid = paths().filter((one) => /pay_order|pay_fee|recharge/.test(one))
  expect([paid.length, payment.result?.paymentStatus, confirm.mock.calls.length]).toEqual([1, 2, 0])
})

test('a session that has ended pays nothing, and leaves nothing to ask about', async () => {
  const payment = await start(fees.deposit(8801))
  apiPost.mockRejectedValueOnce({ code: 401, msg: '请重新登录' })
  await payment.pay()
  expect(currentToast.value?.text).toBe('请重新登录')
  await payment.pay()
  expect([confirm.mock.calls.length, payment.result?.paymentStatus]).toEqual([0, 2])
})

test('a payment that nobody has seen end is asked about, for the same thing alone, until it shows as paid', async () => {
  const unknown = { code: 0, msg: '订单不存在' }
  other['/order/result_of_payment'] = unknown
  await (await start(fees.pointsPurchase(3301, '50'))).pay()
  expect(currentToast.value?.text).toBe('支付结果确认中')

  // Another order for the same thing, after the phone has ended the app.
  const next = await start(fees.pointsPurchase(3302, '50'))
  agree('cancel')
  await next.pay()
  expect([confirm.mock.calls.length, paths().includes('/order/recharge_score_pay')]).toEqual([1, false])
  await (await start(fees.joinFee(3301, 7, '9.9'))).pay()
  expect([confirm.mock.calls.length, paths()[0]]).toEqual([1, '/order/recharge_gyq_pay'])

  delete other['/order/result_of_payment']
  const paid = await start(fees.pointsPurchase(3301, '50'))
  expect(paid.result?.paymentStatus).toBe(2)
  isPaid = false
  await (await start(fees.pointsPurchase(3301, '50'))).pay()
  expect(confirm).toHaveBeenCalledOnce()
})

test('the backend is told until it has heard of a payment', async () => {
  other['/order/test_order_pay'] = { code: 0, msg: '尚未收到付款' }
  other['/order/result_of_payment'] = { code: 200, data: { paymentStatus: 1 } }
  const payment = await start(fees.introductionFee(4401, 5501))
  await payment.pay()
  other = {}
  calls = []
  await payment.refresh()
  expect(calls).toContainEqual(test5501)
  expect(payment.result?.paymentStatus).toBe(2)
})

test('a recharge from an earlier opening says nothing about this one', async () => {
  opensWeChat('/order/recharge_money', 220, 88017)
  other['/order/test_order_pay'] = { code: 0 }
  wechat.mockResolvedValue('requestPayment:ok')
  const earlier = await start(fees.topUp('50'))
  await earlier.pay()
  expect(currentToast.value?.text).toBe('支付结果确认中，请查看余额')
  delete other['/order/test_order_pay']
  const payment = await start(fees.topUp('100'))
  expect([payment.result, paths()]).toEqual([undefined, []])
})

test.each<[string, object, () => PaymentSettings, text: string, result?: number]>([
  [
    '/order/pay_order',
    { code: 0, msg: '已超过支付时间' },
    () => fees.introductionFee(4401, 5501),
    '已超过支付时间',
  ],
  [
    '/order/result_of_payment',
    { code: 200, data: { paymentStatus: 3 } },
    () => fees.introductionFee(4401, 5501),
    '支付失败',
    3,
  ],
  [
    '/order/get_order_result',
    { code: 200, data: { order_code: 'NOTPAY' } },
    () => fees.deposit(8801),
    '支付失败',
    3,
  ],
  [
    '/order/boss_order_cancellation_recharge',
    { code: 0, msg: '请稍后' },
    () => fees.cancellationFee(4401, 3),
    '请稍后',
  ],
])('what %s refuses is said, and only "paid" is certain', async (path, reply, settings, text, result) => {
  const payment = await start(settings())
  other[path] = reply
  await payment.pay()
  expect([currentToast.value?.text, payment.result?.paymentStatus]).toEqual([text, result])
})

test('a purchase can be paid though nothing is known of the wallet', async () => {
  other['/order/getOrderInfoByOrderId'] = { code: 0, msg: '系统繁忙' }
  const payment = await start(fees.pointsPurchase(3301, '50'))
  await payment.pay()
  expect(payment.result?.paymentStatus).toBe(2)
})

test('nothing is paid that is not due, or whose amount could not be shown', async () => {
  other['/order/get_order_details'] = { code: 200, data: { ...order, order_pay_id: 0 } }
  const without = await start(fees.introductionFee(4401))
  other['/order/get_order_details'] = {
    code: 200,
    data: { ...order, total_order_status: 2, order_status: 6 },
  }
  const over = await start(fees.introductionFee(4401, 5501))
  const cancelled = await start(fees.cancellationFee(4401, 3))
  lost = ['/order/get_order_details']
  const unread = await start(fees.introductionFee(4401, 5501))
  await unread.pay()
  expect([without.missing, over.due?.endReason, cancelled.due?.endReason]).toEqual([
    'nothing',
    '接单已结束，无需支付',
    '取消申请已提交，无需支付',
  ])
  expect(paths().filter((path) => /pay_order|build/.test(path))).toEqual([])
})
