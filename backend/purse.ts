import { appRules } from './appRules'
import { cents, inCents, yuanText, type Money } from './money'
import type { Entry, Purse } from './payment/records'
import type { User } from './records'
import type { Store } from './store'

/** Points may have one decimal; the other purses hold money. */
type Amount<P extends Purse> = P extends 'points' ? number : Money

/** What entries count, so that sums are exact: whole cents, or whole tenths of a point. */
const units = (purse: Purse, amount: number | Money) =>
  purse === 'points' ? Math.round((amount as number) * 10) : inCents(amount as Money)

/** What a user has left. */
export const balance = <P extends Purse>(store: Store, user: User, purse: P) => {
  const sum = store.entries
    .filter((entry) => entry.userId === user.id && entry.purse === purse)
    .reduce((sum, entry) => sum + entry.amount, 0)
  return (purse === 'points' ? sum / 10 : cents(sum)) as Amount<P>
}

/** The size of a movement, or of several, as logs write it: "20.5" points, "9.9" yuan. */
export const amountText = (purse: Purse, amount: number) =>
  purse === 'points' ? String(amount / 10) : yuanText(cents(amount))

type Why = Pick<Entry, 'cause' | 'title' | 'about'> & { at?: number }

/** Puts something into a purse. */
export const book = <P extends Purse>(store: Store, user: User, purse: P, amount: Amount<P>, why: Why) =>
  store.entries.add({ userId: user.id, purse, amount: units(purse, amount), at: store.now(), ...why })

/** Takes something out of a purse. */
export const charge = <P extends Purse>(store: Store, user: User, purse: P, amount: Amount<P>, why: Why) =>
  store.entries.add({ userId: user.id, purse, amount: -units(purse, amount), at: store.now(), ...why })

/** What money is worth in points, at so many for a yuan. They come in tenths. */
export const inPoints = (amount: Money, rate = appRules.exchange) =>
  Math.round((inCents(amount) * rate) / 10) / 10
