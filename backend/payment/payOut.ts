/*
 * Books a fee into a user's money purse and then sends him a notice with the same title and the
 * amount in yuan.
 */
import { yuanText, type Money } from '../money'
import { notify } from '../notices/notify'
import { book } from '../purse'
import type { Store } from '../store'
import type { Entry } from './records'

/** Gives somebody a fee that the platform has kept, and tells him. */
export function payOut(
  store: Store,
  userId: number,
  fee: Money,
  why: Pick<Entry, 'cause' | 'title' | 'about'>,
) {
  // The id has to be that of an existing user. Booking comes first, so a failed booking sends no
  // notice.
  book(store, store.users.get(userId)!, 'money', fee, why)
  notify(store, userId, {
    kind: 'service',
    service: 'pay_service',
    event: 'introduction_fee_released',
    title: why.title,
    desc: `${yuanText(fee)}元已发放到您的余额。`,
    movement: [yuanText(fee)],
  })
}
