import type { BalanceInfo, BuiltOrder, BuiltOrderFee, FeeInfo } from '@contract'
import type { Call } from '../answering'
import { appRules } from '../appRules'
import { inYuan } from '../money'
import { billFor } from '../outside/wechatPay'
import { balance } from '../purse'
import { ownRecord } from '../ownRecord'
import { number } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { flag } from '../wording'
import { canPay, expectPayable, payFrom } from './pay'
import { secondsLeft } from './payOrders'
import type { PayOrder, PayWay } from './records'

/** A payment that the user was asked for. */
export const ownOrder = ({ store, me }: Call, id: unknown): PayOrder =>
  ownRecord(store.payOrders, me, id, '支付订单不存在')

const balanceInfo = ({ store, me }: Call, order?: PayOrder): BalanceInfo => ({
  money: inYuan(balance(store, me, 'money')),
  insufficient_balance: flag(order && !canPay(store, me, 'money', order)),
})

export function feeInfo(call: Call, order?: PayOrder): FeeInfo {
  const { store, me } = call
  const score = balance(store, me, 'points')
  return {
    ...balanceInfo(call, order),
    score,
    about_score_balance: `（约${Math.round((score / appRules.exchange) * 100) / 100}元）`,
    underintegration: flag(order && !canPay(store, me, 'points', order)),
  }
}

export const builtOrder = (store: Store, order: PayOrder): BuiltOrder => ({
  order_id: order.id,
  timeout_period: secondsLeft(store, order),
})

export const builtOrderFee = (call: Call, id: unknown): BuiltOrderFee => {
  const order = ownOrder(call, id)
  return {
    ...balanceInfo(call, order),
    amount: inYuan(order.price),
    timeout_period: secondsLeft(call.store, order),
  }
}

/** The numbers under which the ways to pay travel: those of built orders have one of their own for the balance. */
export const purseOf = (way: unknown): PayWay =>
  (({ 1: 'money', 2: 'points', 3: 'money' }) as const)[number(way)] ?? refuse('请选择支付方式')

export function payBuilt(call: Call, id: unknown, way: unknown) {
  payFrom(call.store, call.me, ownOrder(call, id), purseOf(way))
  return null
}

/** What the phone needs to pay through WeChat, and the number of its bill. */
export function payOnline(call: Call, id: unknown) {
  const order = ownOrder(call, id)
  expectPayable(call.store, order)
  return billFor(call.store, order)
}
