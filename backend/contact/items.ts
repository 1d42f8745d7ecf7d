/*
 * Resolves the list type and id in a request to an item and its owner. Each supported type has a
 * finder for its own kind of record, and all answer in one shape, with the owner as userId. An
 * unknown type and a missing record are refused alike.
 */
import type { ListType } from '@contract'
import { findCircle } from '../circles/access'
import { findProvider, providerOfService } from '../maintenance/providers'
import { findPost } from '../posts/posts'
import { refuse } from '../refusal'
import { number, text } from '../read'
import type { Store } from '../store'
import type { Item } from './unlocks'
import { findUser, stillThere } from '../users'

type Finder = (store: Store, id: number) => { userId: number } | undefined

const posting: Finder = (store, id) => store.postings.get(id)

/** Where the items of each list type stand. */
const finders: Partial<Record<ListType, Finder>> = {
  zp: posting,
  gyq_zp: posting,
  qz: (store, id) => store.seekerPosts.get(id),
  // A circle names its owner ownerId, so it is reshaped; a missing circle stays undefined.
  gyq_qz: (store, id) => {
    const circle = findCircle(store, id)
    return circle && { userId: circle.ownerId }
  },
  gyq: findPost,
  // A person is his own owner.
  gy: (store, id) => findUser(store, id) && { userId: id },
  sb: (store, id) => stillThere(store, store.equipment.get(id)),
  wx: providerOfService,
  wxh: findProvider,
  sj: (store, id) => stillThere(store, store.opportunities.get(id)),
}

/**
 * Looks at own keys only, so an inherited name such as "constructor" doesn't pass for a list type.
 */
const isListType = (type: string): type is ListType => Object.hasOwn(finders, type)

/** The item that a request names. */
export function readItem(store: Store, listType: unknown, listId: unknown): Item {
  const type = text(listType)
  const id = number(listId)
  const found = isListType(type) ? finders[type]?.(store, id) : undefined
  // Testing the type again narrows it for the return below.
  if (!isListType(type) || !found) refuse('信息不存在或已删除')
  // Some pages name a posting by the type that it has in a circle.
  return { listType: type === 'gyq_zp' ? 'zp' : type, listId: id, ownerId: found.userId }
}
