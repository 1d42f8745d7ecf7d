import type { Entry, User } from './records'
import type { Store } from './store'

/** What a user has left, in points or in yuan. */
export const balance = (store: Store, user: User, purse: Entry['purse']) =>
  store.entries
    .filter((entry) => entry.userId === user.id && entry.purse === purse)
    .reduce((sum, entry) => sum + entry.amount, 0)

/** Moves points or money in (above 0) or out. */
export const book = (
  store: Store,
  user: User,
  purse: Entry['purse'],
  amount: number,
  reason: Entry['reason'],
) => store.entries.add({ userId: user.id, purse, amount, reason, at: store.now() })
