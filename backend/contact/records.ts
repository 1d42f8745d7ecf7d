import type { ListType } from '@contract'
import { Table } from '../table'

/** What a record of a user points to. */
interface Pointer {
  id: number
  userId: number
  listType: ListType
  listId: number
  at: number
}

export type Favourite = Pointer

interface Meeting extends Pointer {
  /** Whose item it is. */
  ownerId: number
}

export type View = Meeting

/** A paid way to somebody. It holds for everything that the owner has posted. */
export interface Unlock extends Meeting {
  way: 'call' | 'chat'
}

export const contactTables = () => ({
  favourites: new Table<Favourite>(),
  views: new Table<View>(),
  unlocks: new Table<Unlock>(),
})
