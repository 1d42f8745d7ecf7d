import type { MarketType } from '@contract'
import { dayNumber } from '../wording'
import type { User } from '../records'
import type { Store } from '../store'
import type { Right } from './records'

export const isInForce = (store: Store, { from, until }: Right) => from <= store.now() && store.now() < until

/** The rights of a kind that are in force today, used up ones too. */
export const rightsInForce = (store: Store, user: User, market: string) =>
  store.rights.filter(
    (right) => right.userId === user.id && right.market === market && isInForce(store, right),
  )

/** When the rights of a kind end that hold or are booked, of a posting if one is named. */
export const endsOf = (store: Store, user: User, market: string, postingId: number) =>
  store.rights
    .filter(
      (right) =>
        right.userId === user.id &&
        right.market === market &&
        right.until > store.now() &&
        (!postingId || right.postingId === postingId),
    )
    .map(({ until }) => until)

/** Chats are counted by the day. */
export const isDaily = (market: string) => market.endsWith('UNLIMITED_CONVERSATION')

export function usesLeft(store: Store, { market, uses, used, usedAt = 0 }: Right) {
  const isFresh = isDaily(market) && dayNumber(usedAt) !== dayNumber(store.now())
  return isFresh ? uses : uses - used
}

/** Takes a use of the right that was bought first. Answers whether there was one. */
export function spendRight(store: Store, user: User, market: MarketType) {
  const right = rightsInForce(store, user, market).find((each) => usesLeft(store, each) > 0)
  if (!right) return false
  right.used = right.uses - usesLeft(store, right) + 1
  right.usedAt = store.now()
  return true
}
