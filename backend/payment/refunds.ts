import { book } from '../purse'
import type { Store } from '../store'
import { priceIn } from './payOrders'
import type { PayOrder } from './records'

/** Gives back a payment to the purse that it came from. What WeChat has paid goes to the balance. */
export function giveBack(store: Store, order: PayOrder, title: string) {
  const purse = order.way === 'points' ? 'points' : 'money'
  book(store, store.users.get(order.userId)!, purse, priceIn(purse, order), {
    cause: 'refund',
    title,
    about: order.about,
  })
}
