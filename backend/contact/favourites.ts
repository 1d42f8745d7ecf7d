/*
 * Looks up a user's favourites and switches them on or off, with at most one for each user, type
 * and id.
 */
import type { ListType } from '@contract'
import { notifyWhile } from '../notices/notify'
import type { User } from '../records'
import type { Store } from '../store'
import type { Item } from './unlocks'

/**
 * Without a user nothing matches, as a favourite has a numeric userId.
 */
export const findFavourite = (store: Store, user: User | undefined, listType: ListType, listId: number) =>
  store.favourites.find(
    (favourite) =>
      favourite.userId === user?.id && favourite.listType === listType && favourite.listId === listId,
  )

/** Keeps something among a user's favourites, or no longer. Whose post or circle it is hears of it. */
export function keepFavourite(store: Store, user: User, { listType, listId, ownerId }: Item, kept: boolean) {
  const favourite = findFavourite(store, user, listType, listId)
  // Asking for what already holds changes nothing, so a repeated request adds no second favourite
  // and reaches no notice.
  if (kept === !!favourite) return
  if (favourite) store.favourites.remove(favourite.id)
  else store.favourites.add({ userId: user.id, listType, listId, at: store.now() })
  if (listType === 'gyq' || listType === 'gyq_qz')
    notifyWhile(store, kept, ownerId, { kind: 'favourite', fromId: user.id, listType, listId })
}
