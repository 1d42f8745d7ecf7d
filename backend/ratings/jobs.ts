import { mayRate } from '@contract'
import { auditStatus } from '../orders/certification'
import { refuse } from '../refusal'
import type { Store } from '../store'

/** The job that one side may rate the other for: the given one, or the latest that they had together. */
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
      mayRate(auditStatus(store, order), 0) &&
      (!orderId || order.id === orderId),
  )
  return jobs.at(-1) ?? refuse('上岗认证通过后才能评价')
}
