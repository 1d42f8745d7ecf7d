import type { ListType } from '@contract'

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
