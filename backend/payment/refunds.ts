import { book } from '../purse'
import type { Store } from '../store'
import { priceIn } from './payOrders'

/** Puts a payment back into the purse that it came from. */
export function giveBack(store: Store, payOrderId: number, title: string) {
  const order = store.payOrders.get(payOrderId)!
  const purse = order.way === 'points' ? 'points' : 'money'
  book(store, store.users.get(order.userId)!, purse, priceIn(purse, order), {
    cause: 'refund',
    title,
    about: order.about,
  })
}
