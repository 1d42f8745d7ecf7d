// @vitest-environment node
import type { PayParams } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { join } from '../circles/joining'
import { inYuan, yuan } from '../money'
import { decide, startCancellation } from '../orders/cancellation'
import { paymentOf } from '../orders/fee'
import { balance, book } from '../purse'
import { boss, startBackend, worker } from '../testing'

/**
 * Started afresh before each test, so that the worker begins with 86.5 yuan and 200 points every
 * time, the figures the sums below rest on.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

const holder = (id: number) => backend.store.users.get(id)!
const left = (of = worker) => inYuan(balance(backend.store, holder(of), 'money'))
const points = () => balance(backend.store, holder(worker), 'points')

/**
 * Opens a pay order for circle 3 without paying it, and gives its id.
 */
const joinFee = async () => (await backend.get('/order/recharge_gyq', { gyq_id: 3 }, worker)).order_id

test('an order is paid once, and each new one costs again', async () => {
  const order_id = await joinFee()
  expect(await joinFee()).not.toBe(order_id)
  const { ownerId } = backend.store.circles.get(3)!
  const before = left(ownerId)
  const pay = (order_type: 1 | 2) =>
    backend.ask('/order/recharge_gyq_pay', { order_id, order_type, gyq_id: 3 }, worker)

  // Sent together, twice from money and once from points. One payment goes through with 2000 and
  // the other two are refused with 0. The worker is left with 86.5 - 9.9 = 76.6 yuan, and his
  // points are untouched.
  const answers = await Promise.all([pay(1), pay(1), pay(2)])
  expect(answers.map(({ code }) => code)).toEqual([2000, 0, 0])
  expect([left(), points()]).toEqual([76.6, 200])
  // Compared loosely because subtracting two fractional amounts can leave a tiny rounding error.
  expect(left(ownerId) - before, 'what its owner gets').toBeCloseTo(9.9)
  const joined = backend.store.memberships.filter((one) => one.circleId === 3 && one.userId === worker)
  expect(joined).toHaveLength(1)
  expect(await backend.get('/order/result_of_payment', { order_pay_id: order_id }, worker)).toMatchObject({
    paymentStatus: 2,
    payment: 9.9,
  })
})

test('who came into a circle meanwhile pays no fee for it', async () => {
  const order_id = await joinFee()
  // Joins after the order was opened, so it is the payment itself that has to notice the
  // membership.
  join(backend.store, 3, worker)
  const pay = await backend.ask('/order/recharge_gyq_pay', { order_id, order_type: 1, gyq_id: 3 }, worker)
  expect([pay.msg, left()]).toEqual(['您已经在圈子里了', 86.5])
})

test('too little of either, a late payment and the order of another change nothing', async () => {
  // A score of 100 costs 100 yuan, more than the 86.5 the worker has, hence the 221 below.
  const { order_id } = await backend.get('/order/recharge_score', { score: 100 }, worker)
  const pay = (as: number) => backend.ask('/order/recharge_score_pay', { order_id, order_type: 1 }, as)
  expect((await pay(worker)).code).toBe(221)
  // The boss hears that the order does not exist, not that it belongs to somebody else.
  expect(await pay(boss)).toMatchObject({ code: 0, msg: '支付订单不存在' })

  // Moves the backend's clock on by 31 minutes, past the time allowed for paying.
  backend.store.clockOffset = 31 * 60_000
  expect(await pay(worker)).toMatchObject({ code: 0, msg: '已超过支付时间，请重新发起' })
  expect((await backend.get('/order/get_order_result', { order_id }, worker)).order_code).toBe('CLOSED')
  expect([left(), points()]).toEqual([86.5, 200])
})

test('a top-up arrives once WeChat has the money, even when the app never asks', async () => {
  const bill = (await backend.ask('/order/recharge_money', { money: '50' }, worker)).data!
  // Asks as the app would; code 0 means that no payment has arrived yet.
  const check = () => backend.ask('/order/test_order_pay', { order_pay_id: bill.order_pay_id! }, worker)
  expect((await check()).code).toBe(0)

  const payAtWeChat = async (payload: PayParams) =>
    (await backend.server.inject({ method: 'POST', url: '/outside/wechat/pay', payload })).json()
  // The forged signature goes first, while the bill is still open, so that its refusal cannot come
  // from the bill being paid already. The third call shows that a bill is taken once.
  expect(await payAtWeChat({ ...bill, paySign: 'forged' })).toEqual({ paid: false })
  expect(await payAtWeChat(bill)).toEqual({ paid: true })
  expect(await payAtWeChat(bill)).toEqual({ paid: false })
  // Read before check is called again: the payment at WeChat alone brings 86.5 + 50 = 136.5.
  expect(left()).toBe(136.5)
  const [notice] = await backend.get('/my/service_notice_list', { type: 'pay_service', page: 1 }, worker)
  expect(notice!.desc).toContain('￥50')
  expect((await check()).code).toBe(200)
})

test('the fee of a job is paid, and its boss pays to give the job up later than the same day', async () => {
  const { store } = backend
  const job = store.orders.find(({ workerId, step }) => workerId === worker && step === 'feeDue')!
  // Both get 1000 yuan so that neither payment fails for lack of money. The boss has nothing
  // before this, as the last sum shows.
  for (const id of [worker, job.bossId])
    book(store, store.users.get(id)!, 'money', yuan(1000), { cause: 'topUp', title: '微信充值' })
  const before = left()
  const order = { order_people_id: job.id, cancel_reason_id: 1, content: '', imgs: [] }
  const giveUp = () => backend.ask('/order/boss_order_cancellation_build_order', order, job.bossId)
  // While the worker's fee is still due, the boss gets no order for a cancellation fee.
  expect((await giveUp()).code).toBe(0)

  const { order_pay_id, fee } = await backend.get('/order/get_order_details', order, worker)
  const payment = { order_pay_id, order_type: 1 }
  expect((await backend.ask('/order/pay_order', payment, worker)).code).toBe(2000)
  expect([job.step, left()]).toEqual(['taken', before - Number(fee)])

  // Just after the job is taken, cancelling costs nothing, so there is no fee order to open.
  expect((await giveUp()).msg).toBe('该订单取消无需支付服务费')
  // Thirteen hours later the same request does open an order with an amount.
  store.clockOffset += 13 * 3_600_000
  const { order_id, amount } = (await giveUp()).data
  // Way 3 draws on the boss's balance, which the next line finds lower by the amount.
  await backend.get('/order/boss_order_cancellation_recharge', { order_id, pay_type: 3 }, job.bossId)
  expect([job.step, left(job.bossId)]).toEqual(['cancelling', 1000 - Number(amount)])
})

test('a fee whose order was cancelled is not taken', async () => {
  const job = backend.store.orders.find(({ workerId, step }) => workerId === worker && step === 'feeDue')!
  const order = { order_people_id: job.id }
  // Fetched before cancelling, so that the worker still holds the number of a fee whose job is
  // gone.
  const { order_pay_id } = await backend.get('/order/get_order_details', order, worker)
  await backend.get('/order/cancel_order', { ...order, cancel_reason_id: 1, name: '其他原因' }, worker)
  const pay = await backend.ask('/order/pay_order', { order_pay_id, order_type: 1 }, worker)
  expect(pay.msg).toBe('接单已取消，无需支付')
})

test('exactly enough points pay a fee, and come back as money', async () => {
  const { store } = backend
  const job = store.orders.find(({ workerId, step }) => workerId === worker && step === 'feeDue')!
  // Changes the stored payment in place and takes its id from the same object. The job's own fee
  // is set to match below.
  const { id: order_pay_id } = Object.assign(paymentOf(store, job)!, { price: yuan(0.56) })
  job.fee = yuan(0.56)
  // Books 5.6 - 200 = -194.4, which leaves 5.6 points: just enough for 0.56 yuan at ten points to
  // the yuan.
  book(store, holder(worker), 'points', 5.6 - points(), { cause: 'call', title: '查看联系电话' })
  expect((await backend.ask('/order/pay_order', { order_pay_id, order_type: 2 }, worker)).code).toBe(2000)
  const before = [left(), points()]
  const wish = { reason: '其他原因', note: '', pictures: [], blameless: false }
  const cancellation = startCancellation(store, job, 'worker', wish)
  // The order matters: the cancellation is passed first and refunded after that.
  for (const decision of ['pass', 'refund'] as const) decide(store, cancellation, decision)
  // Points stay at 0 while money grows by the fee, 86.5 + 0.56 = 87.06.
  expect([before, [left(), points()]]).toEqual([
    [86.5, 0],
    [87.06, 0],
  ])
})
