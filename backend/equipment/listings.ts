import { isFor } from '../circles/linking'
import { ownRecord } from '../ownRecord'
import { number } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { stillThere } from '../users'
import type { Equipment } from './records'
import { isSide } from './sides'

/** Whether a listing is on offer for somebody. One of a circle is for its members. */
export const isOffered = (store: Store, machine: Equipment, user?: User) =>
  machine.onShelf &&
  !machine.deleted &&
  stillThere(store, machine) !== undefined &&
  isFor(store, machine, user)

/** A listing as it can be read: its owner and those who trade it still do when it isn't on offer any more. */
export function listingFor(store: Store, user: User | undefined, id: unknown): Equipment {
  const machine = store.equipment.get(number(id))
  if (!machine) refuse('该设备信息已被删除')
  const isOwner = machine.userId === user?.id && !machine.deleted
  const trades = () =>
    user && store.trades.find((trade) => trade.machine.id === machine.id && isSide(trade, user.id))
  if (isOffered(store, machine, user) || isOwner || trades()) return machine
  return refuse(machine.deleted || !stillThere(store, machine) ? '该设备信息已被删除' : '该设备已下架')
}

/** A listing may be changed by its owner only. */
export const ownListing = (store: Store, user: User, id: unknown) =>
  ownRecord(store.equipment, user, id, '设备不存在或已删除')
