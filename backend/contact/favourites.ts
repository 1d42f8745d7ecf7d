import type { ListType } from '@contract'
import type { User } from '../records'
import type { Store } from '../store'

export const findFavourite = (store: Store, user: User | undefined, listType: ListType, listId: number) =>
  store.favourites.find(
    (favourite) =>
      favourite.userId === user?.id && favourite.listType === listType && favourite.listId === listId,
  )
