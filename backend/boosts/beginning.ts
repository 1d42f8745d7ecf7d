import { refreshEnd } from '@contract'
import { isOpen } from '../jobs/postings'
import type { PayOrder } from '../payment/records'
import { refuse } from '../refusal'
import { within } from '../regions'
import type { Store } from '../store'
import { DAY } from '../time'
import type { Purchase, Right } from './records'

type Wish = Pick<Purchase, 'userId' | 'market' | 'postingId' | 'regionIds' | 'times' | 'days' | 'bookedFor'>

/** Whether two purchases lift the same thing, so that both at once would do no more than one. */
function isSameLift(one: Wish, other: Wish) {
  if (one.userId !== other.userId || one.market !== other.market) return false
  if (one.postingId) return one.postingId === other.postingId
  return (
    one.times.some((time) => other.times.includes(time)) ||
    one.regionIds.some((id) => other.regionIds.some((region) => within(id, region) || within(region, id)))
  )
}

/** When a purchase holds that is paid now: what lifts the same thing already comes to its end first. */
export function periodOf(
  store: Store,
  wish: Wish,
  from = Math.max(store.now(), wish.bookedFor ?? 0),
): Pick<Right, 'from' | 'until'> {
  const { days, times } = wish
  const until = times.length ? refreshEnd(from, days, times) : from + days * DAY
  const held = store.rights.find(
    (right) => right.from < until && from < right.until && isSameLift(wish, right),
  )
  return held ? periodOf(store, wish, held.until) : { from, until }
}

/** A purchase was paid: its right begins. */
export function beginRight(store: Store, order: PayOrder) {
  const purchase = store.purchases.get(order.subjectId)!
  const posting = purchase.postingId && store.postings.get(purchase.postingId)
  if (posting && !isOpen(posting)) refuse('该职位已关闭，无法置顶')
  const right = store.rights.add({
    ...purchase,
    id: undefined,
    ...periodOf(store, purchase),
    used: 0,
    announced: false,
  })
  order.about = { type: 'right', id: right.id }
}
