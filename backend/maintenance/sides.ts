import { ownerOf } from '../people'
import { number } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { Repair, Service } from './records'

export const providerOfRepair = (store: Store, { service }: Repair) =>
  store.providers.get(service.providerId)!
/** Who is asked for a repair. */
export const repairerOf = (store: Store, repair: Repair) => ownerOf(store, providerOfRepair(store, repair))

export type Side = 'customer' | 'provider'

export function sideOf(store: Store, repair: Repair, user: User): Side | undefined {
  if (repair.customerId === user.id) return 'customer'
  return repairerOf(store, repair) === user ? 'provider' : undefined
}

/** What a user has asked for, or was asked for. */
export const repairsOf = (store: Store, user: User, side: Side) =>
  store.repairs.filter((repair) => sideOf(store, repair, user) === side)

/** Whether a user has asked for a service and its provider hasn't answered. */
export const waitsFor = (store: Store, user?: User, wanted?: Service) =>
  store.repairs.find(
    ({ customerId, service, step }) =>
      customerId === user?.id && service.id === wanted?.id && step === 'invited',
  ) !== undefined

/** A repair of the user. Others don't learn that it exists. */
export function repairOf(store: Store, user: User, id: unknown) {
  const repair = store.repairs.get(number(id))
  return repair && sideOf(store, repair, user) ? repair : refuse('订单不存在')
}
