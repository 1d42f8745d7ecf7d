import type { Store } from './store'

/** Nobody finds a user who has left. Their own dealings with others keep the record. */
export function findUser(store: Store, id: number) {
  const user = store.users.get(id)
  return user?.left ? undefined : user
}

/** The same for what a user has posted. */
export const stillThere = <Item extends { userId: number }>(store: Store, item: Item | undefined) =>
  item && findUser(store, item.userId) ? item : undefined
