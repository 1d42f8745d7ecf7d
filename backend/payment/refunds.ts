import type { PayPurse } from '@contract'
import type { Money } from '../money'
import { book } from '../purse'
import type { Store } from '../store'
import { priceIn } from './payOrders'
import type { PayOrder } from './records'

/** Where a payment goes back to: the purse that it came from. What WeChat has paid goes to the balance. */
export const refundPurse = (order?: PayOrder): PayPurse => (order?.way === 'points' ? 'points' : 'money')

/** Gives back a payment, or a part of it. */
export function giveBack(store: Store, order: PayOrder, title: string, price: Money = order.price) {
  const purse = refundPurse(order)
  book(store, store.users.get(order.userId)!, purse, priceIn(purse, { ...order, price }), {
    cause: 'refund',
    title,
    about: order.about,
  })
}
