import type { ListType } from '@contract'
import { refuse } from './refusal'
import { number, text } from './read'
import type { Store } from './store'
import type { Item } from './unlocks'

type Finder = (store: Store, id: number) => { userId: number } | undefined

const posting: Finder = (store, id) => store.postings.get(id)

/** Where the items of each list type stand. */
const finders: Partial<Record<ListType, Finder>> = {
  zp: posting,
  gyq_zp: posting,
  qz: (store, id) => store.seekerPosts.get(id),
  gyq_qz: (store, id) => {
    const circle = store.circles.get(id)
    return circle && { userId: circle.ownerId }
  },
  gy: (store, id) => store.users.get(id) && { userId: id },
}

const isListType = (type: string): type is ListType => Object.hasOwn(finders, type)

/** The item that a request names. A posting of a circle counts as the posting that it is. */
export function readItem(store: Store, listType: unknown, listId: unknown): Item {
  const type = text(listType)
  const id = number(listId)
  const found = isListType(type) ? finders[type]?.(store, id) : undefined
  if (!isListType(type) || !found) refuse('信息不存在或已删除')
  return { listType: type === 'gyq_zp' ? 'zp' : type, listId: id, ownerId: found.userId }
}
