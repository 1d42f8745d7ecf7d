import type { MarketType } from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** What a user orders. It becomes a right once it is paid. */
export interface Purchase {
  id: number
  userId: number
  market: MarketType
  /** Such as "置顶24小时". */
  title: string
  price: Money
  /** What the discount took off. */
  saved: Money
  days: number
  /** People to call, or to chat with every day. */
  uses: number
  /** The posting that is placed at the top. */
  postingId?: number
  /** Where a posting or a resume comes first. */
  regionIds: number[]
  /** When postings or a resume are refreshed every day, such as "09:15". */
  times: string[]
  /** When a placement shall begin. */
  bookedFor?: number
}

export interface Right extends Purchase {
  from: number
  until: number
  /** Uses so far; of chats those of the day of `usedAt`. */
  used: number
  usedAt?: number
  /** The user was told that it took effect. */
  announced: boolean
}

export const boostTables = () => ({
  // Phones remember which one they have paid. A fresh start must not give its number again.
  purchases: new Table<Purchase>(Math.floor(Date.now() / 1000)),
  rights: new Table<Right>(),
})
