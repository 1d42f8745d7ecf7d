import { isTaken } from '@contract'
import { auditStatus } from '../orders/certification'
import { stepOf } from '../orders/steps'
import { refuse } from '../refusal'
import type { Store } from '../store'

/**
 * The job that one side rates the other for: the one that he names, else the latest that he hasn't rated yet. It can be
 * rated once it is taken, also after the worker left.
 */
export function jobBetween(
  store: Store,
  kind: 'zp' | 'qz',
  raterId: number,
  subjectId: number,
  orderId: number,
) {
  const [bossId, workerId] = kind === 'zp' ? [raterId, subjectId] : [subjectId, raterId]
  const jobs = store.orders.filter(
    (order) =>
      order.bossId === bossId &&
      order.workerId === workerId &&
      (isTaken(stepOf(store, order)) || auditStatus(store, order) === 1),
  )
  const missing = () => refuse('接单成功后才能评价')
  if (orderId) return jobs.find(({ id }) => id === orderId) ?? missing()
  const isRated = ({ id }: { id: number }) =>
    store.ratings.find(
      (rating) => rating.kind === kind && rating.raterId === raterId && rating.orderId === id,
    )
  return jobs.findLast((job) => !isRated(job)) ?? jobs.at(-1) ?? missing()
}
