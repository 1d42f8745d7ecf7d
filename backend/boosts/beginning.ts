import { refreshEnd } from '@contract'
import { isOpen } from '../jobs/postings'
import type { PayOrder } from '../payment/records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { Purchase } from './records'

const DAY = 24 * 3_600_000

/** From when on a posting can be placed: a placement that holds at that moment comes to its end first. */
export function placeableFrom(store: Store, postingId: number, at = store.now()): number {
  const held = store.rights.find(
    (right) => right.postingId === postingId && right.from <= at && at < right.until,
  )
  return held ? placeableFrom(store, postingId, held.until) : at
}

function period(store: Store, { postingId, times, days, bookedFor = 0 }: Purchase) {
  const now = store.now()
  if (times.length) return { from: now, until: refreshEnd(now, days, times) }
  const earliest = Math.max(now, bookedFor)
  const from = postingId ? placeableFrom(store, postingId, earliest) : earliest
  return { from, until: from + days * DAY }
}

/** A purchase was paid: its right begins, now or when it was booked for. */
export function beginRight(store: Store, order: PayOrder) {
  const purchase = store.purchases.get(order.subjectId)!
  const posting = purchase.postingId && store.postings.get(purchase.postingId)
  if (posting && !isOpen(posting)) refuse('该职位已关闭，无法置顶')
  const right = store.rights.add({
    ...purchase,
    id: undefined,
    ...period(store, purchase),
    used: 0,
    announced: false,
  })
  order.about = { type: 'right', id: right.id }
}
