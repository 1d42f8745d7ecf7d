// @vitest-environment node
import type { Api, ApiAnswer, PayParams } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { payState } from '../payment/payOrders'
import { balance } from '../purse'
import { createServer } from '../server'
import { signIn } from '../session'

let backend: Awaited<ReturnType<typeof createServer>>
let token: string
beforeEach(async () => {
  backend = await createServer()
  token = signIn(backend.store, me())
})

const me = () => backend.store.users.get(2)!
const money = () => balance(backend.store, me(), 'money')
const points = () => balance(backend.store, me(), 'points')

async function post(url: string, payload: object, as = token) {
  return (await backend.server.inject({ method: 'POST', url, headers: { token: as }, payload })).json()
}
const ask = <P extends keyof Api>(path: P, body: Api[P]['body'], as?: string) =>
  post(`/api${path}`, body, as) as Promise<ApiAnswer<Api[P]['data']>>

const joinFee = async () => (await ask('/order/recharge_gyq', { gyq_id: 3 })).data.order_id

test('an order is paid once, however often and from wherever it is paid', async () => {
  const order_id = await joinFee()
  expect(await joinFee()).toBe(order_id)
  const pay = (order_type: 1 | 2) => ask('/order/recharge_gyq_pay', { order_id, order_type, gyq_id: 3 })

  const before = money()
  const answers = await Promise.all([pay(1), pay(1), pay(2)])
  expect(answers.map(({ code }) => code)).toEqual([2000, 2000, 2000])
  expect(before - money()).toBeCloseTo(9.9)
  expect(points()).toBe(200)
  expect(backend.store.memberships.filter((one) => one.circleId === 3 && one.userId === 2)).toHaveLength(1)
  expect((await ask('/order/result_of_payment', { order_pay_id: order_id })).data).toMatchObject({
    paymentStatus: 2,
    payment: 9.9,
  })
})

test('too little of either, a late payment and the order of another change nothing', async () => {
  const { order_id } = (await ask('/order/recharge_score', { score: 100 })).data
  const pay = (as?: string) => ask('/order/recharge_score_pay', { order_id, order_type: 1 }, as)
  expect((await pay()).code).toBe(221)

  const other = signIn(backend.store, backend.store.users.get(1)!)
  expect(await pay(other)).toMatchObject({ code: 0, msg: '支付订单不存在' })

  backend.store.clockOffset = 31 * 60_000
  expect(await pay()).toMatchObject({ code: 0, msg: '已超过支付时间，请重新发起' })
  expect((await ask('/order/get_order_result', { order_id })).data.order_code).toBe('CLOSED')
  expect([money(), points()]).toEqual([86.5, 200])
})

test('a top-up arrives once WeChat has the money, even when the app never asks', async () => {
  const topUp = () => ask('/order/recharge_money', { money: '50' })
  const { code, data } = await topUp()
  expect(code).toBe(220)
  const check = () => ask('/order/test_order_pay', { order_pay_id: data!.order_pay_id })
  expect((await check()).code).toBe(0)

  const payAtWeChat = (bill: PayParams) => post('/outside/wechat/pay', bill)
  expect(await payAtWeChat({ ...data!, paySign: 'forged' })).toEqual({ paid: false })
  expect(await payAtWeChat((await topUp()).data!)).toEqual({ paid: true })
  expect(await payAtWeChat(data!)).toEqual({ paid: false })
  expect(money()).toBe(136.5)
  expect((await check()).code).toBe(200)
  expect(payState(backend.store, backend.store.payOrders.get(data!.order_pay_id)!)).toBe(30)
})
