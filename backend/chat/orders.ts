/*
 * Turns an order into what its cards in a chat show. Both functions work out the order's step at
 * the time of the call and look it up in `orderNumbers`, but the card that asked takes the `card`
 * number and the one that answered takes `answer`, or 0 where a step has none.
 */
import { orderNumbers, type OrderPeopleState, type TaskOrderInfo } from '@contract'
import { flag } from '../wording'
import { paymentOf } from '../orders/fee'
import type { Order } from '../orders/records'
import { shownCancellation, sideOf } from '../orders/sides'
import { payStatus, secondsLeft, stepOf } from '../orders/steps'
import { termsOf } from '../orders/terms'
import type { User } from '../records'
import type { Store } from '../store'
import { listTypeOf } from '../jobs/postings'
import { workName } from '../jobs/workTypes'

/** For the card that asked: the application or the invitation. */
export function requestState(store: Store, order: Order): OrderPeopleState {
  // Read once, so that the status and the remaining time speak of the same step.
  const step = stepOf(store, order)
  return {
    status: orderNumbers[step].card,
    is_reapply: flag(order.restarted),
    order_time_remaining: step === 'waiting' ? secondsLeft(store, order) : 0,
  }
}

/** For the card that answered. */
export function answerState(store: Store, order: Order, reader: User): TaskOrderInfo {
  // Depends on the reader's side, so the two people may get different cancel fields for one order.
  const cancellation = shownCancellation(store, order, sideOf(order, reader))
  // The posting must still be in the store, even if closed: without it the title lookup throws.
  const posting = store.postings.get(order.postingId)!
  return {
    ...termsOf(order),
    entry_time: order.entryDate || null,
    order_pay_id: paymentOf(store, order)?.id ?? 0,
    order_status: orderNumbers[stepOf(store, order)].answer ?? 0,
    order_pay_status: payStatus(store, order),
    order_pay_time_remaining: secondsLeft(store, order),
    feedback_view: order.from === 'boss' ? '邀请反馈' : '申请反馈',
    title: workName(store, posting.workId),
    is_invitation: flag(order.from === 'boss'),
    is_reapply: flag(order.restarted),
    cancel_type: flag(cancellation),
    cancel_id: cancellation?.id ?? 0,
    list_id: posting.id,
    list_type: listTypeOf(posting),
  }
}
