/*
 * Lists the cancellations of orders and decides on one of them. An unknown number or decision
 * changes nothing and brings the usage with the whole list.
 */
import { decide, isDecision, reviewOf } from '../orders/cancellation'
import type { Store } from '../store'
import type { Command } from './command'

const line = (store: Store, id: number) => {
  const cancellation = store.cancellations.get(id)!
  const { orderId, by, reason } = cancellation
  return `${id}  order ${orderId}  by the ${by}  ${reason}  ${reviewOf(store, cancellation)}`
}

export const cancellations: Record<string, Command> = {
  cancellation(store, id = '', decision = '') {
    const cancellation = store.cancellations.get(Number(id))
    if (!cancellation || !isDecision(decision))
      return [
        'cancellation NUMBER pass, refuse or, once it has passed, refund',
        ...store.cancellations.all.map(({ id }) => line(store, id)),
      ].join('\n')
    // The decision is made before the line is put together, so the line tells the review as it
    // stands afterwards.
    return (decide(store, cancellation, decision) ? '' : 'Not possible: ') + line(store, cancellation.id)
  },
}
