import { balance, charge } from '../purse'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { effects } from './effects'
import { endReason, payState, priceIn } from './payOrders'
import type { PayOrder, PayPurpose, PayWay } from './records'

/** From where each purpose can be paid. A top-up comes from WeChat. */
const purses: Record<PayPurpose, PayWay[]> = {
  introductionFee: ['money', 'points'],
  cancellationFee: ['money', 'points'],
  tradeFee: ['money', 'points'],
  circle: ['money', 'points'],
  points: ['money'],
  topUp: [],
  deposit: ['money'],
  publishing: ['money'],
  opportunity: ['money'],
  tender: ['money'],
  boost: ['money', 'points'],
}

const short: Record<PayWay, [msg: string, code: number]> = {
  money: ['余额不足', 221],
  points: ['积分不足', 222],
}

export const canPay = (store: Store, user: User, purse: PayWay, order: PayOrder) =>
  balance(store, user, purse) >= priceIn(purse, order)

/** The effect comes first: should it refuse, nothing has been paid. */
function settle(store: Store, order: PayOrder, way: PayWay | 'wechat') {
  effects[order.purpose](store, order)
  order.paidAt = store.now()
  order.way = way
}

/** Refuses what nobody has to pay any more. */
export function expectPayable(store: Store, order: PayOrder) {
  if (order.paidAt) refuse('该订单已支付')
  if (payState(store, order) === 40) refuse(endReason(store, order) || '已超过支付时间，请重新发起')
}

/** Refuses what can't be paid like this. */
export function checkPayable(store: Store, user: User, order: PayOrder, purse: PayWay) {
  expectPayable(store, order)
  if (!purses[order.purpose].includes(purse)) refuse('不支持这种支付方式')
  if (!canPay(store, user, purse, order)) refuse(...short[purse])
}

export function payFrom(store: Store, user: User, order: PayOrder, purse: PayWay) {
  checkPayable(store, user, order, purse)
  settle(store, order, purse)
  const { purpose: cause, title, about } = order
  charge(store, user, purse, priceIn(purse, order), { cause, title, about })
}

/** WeChat tells that it has taken the money. */
export function paidByWeChat(store: Store, order: PayOrder) {
  if (!order.paidAt) settle(store, order, 'wechat')
}
