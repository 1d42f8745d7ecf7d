import { POINTS_PER_YUAN } from '@contract'
import { MINUTE } from '../time'
import { inPoints } from '../purse'
import { dayNumber } from '../wording'
import type { Store } from '../store'
import type { PayOrder, PayPurpose, PayWay } from './records'

/** The fees for a job order and for a trade: the number of one is none of the other. */
export const orderFees: PayPurpose[] = ['introductionFee', 'tradeFee']

/** 10 to pay, 30 paid, 40 timed out. */
export const payState = (store: Store, { paidAt, until }: PayOrder) =>
  paidAt ? 30 : until > store.now() ? 10 : 40

export const secondsLeft = (store: Store, order: PayOrder) =>
  payState(store, order) === 10 ? Math.ceil((order.until - store.now()) / 1000) : 0

/** Why an unpaid order has ended, if not for its time. */
export function endReason(store: Store, { purpose, subjectId, paidAt }: PayOrder) {
  if (paidAt) return ''
  if (purpose !== 'tradeFee' && store.orders.get(subjectId)?.step === 'cancelled')
    return '接单已取消，无需支付'
  return purpose === 'tradeFee' && store.trades.get(subjectId)?.step === 'cancelled'
    ? '交易已取消，无需支付'
    : ''
}

/** The price, as the purse counts. */
export const priceIn = (purse: PayWay, { purpose, price }: PayOrder) =>
  purse === 'points' ? inPoints(price, purpose === 'boost' ? POINTS_PER_YUAN : undefined) : price

/** What somebody has to pay, or had, for a subject: the payment that is open, else the last one. */
export function payOrderOf(store: Store, userId: number, purposes: PayPurpose[], subjectId: number) {
  const orders = store.payOrders.filter(
    (order) => order.userId === userId && order.subjectId === subjectId && purposes.includes(order.purpose),
  )
  return orders.findLast((order) => payState(store, order) === 10) ?? orders.at(-1)
}

/** What somebody has paid for a subject, once and for good. */
export const paidOrderOf = (store: Store, userId: number, purpose: PayPurpose, subjectId: number) =>
  store.payOrders.find(
    (order) =>
      order.userId === userId &&
      order.purpose === purpose &&
      order.subjectId === subjectId &&
      order.paidAt !== undefined,
  )

type Wanted = Omit<PayOrder, 'id' | 'until' | 'paidAt' | 'way'> & { minutes?: number }

/** Asks for a payment. Asked again, it is another one: both can be paid. */
export function openPayOrder(store: Store, { minutes = 30, ...wanted }: Wanted): PayOrder {
  const now = store.now()
  const number = dayNumber(now) * 100_000 + store.payOrders.all.length + 1
  return store.payOrders.add({ ...wanted, id: number, until: now + minutes * MINUTE })
}
