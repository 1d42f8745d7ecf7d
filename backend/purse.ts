import type { Entry, Purse } from './payment/records'
import type { User } from './records'
import type { Store } from './store'

/** What a unit of each purse is kept in, so that sums are exact: cents of a yuan, tenths of a point. */
const parts: Record<Purse, number> = { points: 10, money: 100, deposit: 100 }

/** What a user has left, in points or in yuan. */
export const balance = (store: Store, user: User, purse: Purse) =>
  store.entries
    .filter((entry) => entry.userId === user.id && entry.purse === purse)
    .reduce((sum, entry) => sum + entry.amount, 0) / parts[purse]

/** The points or the yuan of a movement; below 0 they went out. */
export const amountOf = ({ purse, amount }: Entry) => amount / parts[purse]

type Why = Pick<Entry, 'cause' | 'title' | 'about'> & { at?: number }

/** Moves points or yuan in (above 0) or out. */
export const book = (store: Store, user: User, purse: Purse, amount: number, why: Why) =>
  store.entries.add({
    userId: user.id,
    purse,
    amount: Math.round(amount * parts[purse]),
    at: store.now(),
    ...why,
  })
