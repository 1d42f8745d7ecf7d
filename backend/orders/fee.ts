import { openPayOrder, payOrderOf } from '../payment/payOrders'
import type { Store } from '../store'
import type { Order } from './records'

const PAY_MINUTES = 120

/** What the worker has to pay for the job, or has paid. */
export const paymentOf = (store: Store, { id, workerId }: Order) =>
  payOrderOf(store, workerId, ['introductionFee'], id)

/** Asks the worker for the introduction fee. The order waits as long as the payment does. */
export function askForFee(store: Store, order: Order, minutes = PAY_MINUTES) {
  const payment = openPayOrder(store, {
    userId: order.workerId,
    purpose: 'introductionFee',
    subjectId: order.id,
    price: order.fee,
    title: '接单介绍费',
    about: { type: 'order', id: order.id },
    minutes,
  })
  Object.assign(order, { step: 'feeDue', until: payment.until })
  return payment
}
