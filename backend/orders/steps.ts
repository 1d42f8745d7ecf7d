import { unpaid, type OrderPayStatus, type OrderStep } from '@contract'
import type { Store } from '../store'
import type { Order } from './records'

/** Nobody ended these. They did it themselves, by waiting too long. */
const lateSteps: Partial<Record<OrderStep, OrderStep>> = { waiting: 'late', feeDue: 'feeLate' }

export function stepOf(store: Store, { step, until }: Order): OrderStep {
  return (store.now() >= until && lateSteps[step]) || step
}

/** Seconds left for the answer or the payment that an order waits for. */
export const secondsLeft = (store: Store, order: Order) =>
  stepOf(store, order) in lateSteps ? Math.ceil((order.until - store.now()) / 1000) : 0

export const payStatus = (store: Store, order: Order): OrderPayStatus =>
  unpaid[stepOf(store, order)] ?? (order.paidAt ? 30 : 0)
