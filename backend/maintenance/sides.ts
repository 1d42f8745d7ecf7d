import { ownerOf } from '../people'
import { number } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { Repair } from './records'

export const providerOfRepair = (store: Store, { service }: Repair) =>
  store.providers.get(service.providerId)!
/** Who is asked for a repair. */
export const repairerOf = (store: Store, repair: Repair) => ownerOf(store, providerOfRepair(store, repair))

export type Side = 'customer' | 'provider'

export function sideOf(store: Store, repair: Repair, user: User): Side | undefined {
  if (repair.customerId === user.id) return 'customer'
  return repairerOf(store, repair) === user ? 'provider' : undefined
}

/** Whom a user deals with in a repair of his. */
export const otherOf = (store: Store, repair: Repair, user: User) =>
  sideOf(store, repair, user) === 'customer' ? repairerOf(store, repair) : store.users.get(repair.customerId)!

/** What a user has asked for, or was asked for. */
export const repairsOf = (store: Store, user: User, side: Side) =>
  store.repairs.filter((repair) => sideOf(store, repair, user) === side)

/** A repair of the user. Others don't learn that it exists. */
export function repairOf(store: Store, user: User, id: unknown) {
  const repair = store.repairs.get(number(id))
  return repair && sideOf(store, repair, user) ? repair : refuse('订单不存在')
}
