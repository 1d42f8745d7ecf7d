import { isTaken } from '@contract'
import { auditStatus } from '../orders/certification'
import { stepOf } from '../orders/steps'
import { refuse } from '../refusal'
import type { Store } from '../store'

/**
 * The job that one side rates the other for: the latest that he hasn't rated yet. It can be rated once it is taken, also
 * after the worker left.
 */
export function jobBetween(store: Store, kind: 'zp' | 'qz', raterId: number, subjectId: number) {
  const [bossId, workerId] = kind === 'zp' ? [raterId, subjectId] : [subjectId, raterId]
  const jobs = store.orders.filter(
    (order) =>
      order.bossId === bossId &&
      order.workerId === workerId &&
      (isTaken(stepOf(store, order)) || auditStatus(store, order) === 1),
  )
  const isRated = ({ id }: { id: number }) =>
    store.ratings.find(
      (rating) => rating.kind === kind && rating.raterId === raterId && rating.orderId === id,
    )
  return jobs.findLast((job) => !isRated(job)) ?? jobs.at(-1) ?? refuse('接单成功后才能评价')
}
