/*
 * Carries a repair from invitation to its end. The moves table says which side may take which step
 * from where, and only an ended repair can leave a user's list. Changes are stored before
 * tellRepair runs, because the notice is worded by the new step.
 */
import type { MaintenanceOrderStatus } from '@contract'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { providerOfService } from './providers'
import type { Repair, RepairStep } from './records'
import { tellRepair } from './repairNotices'
import { sideOf, type Side } from './sides'

export const statuses = {
  invited: 0,
  agreed: 1,
  refused: 2,
  finished: 3,
  cancelled: 4,
} as const satisfies Record<RepairStep, MaintenanceOrderStatus>

/**
 * The codes in statuses decide this: invited is 0 and agreed is 1, while the endings start at 2. A
 * new step needs a code on the right side of that border.
 */
export const isOpen = ({ step }: Repair) => statuses[step] < 2

/** Repairs are numbered above all job orders and trades. */
export const nextRepairId = (store: Store) => 20_000_001 + store.repairs.all.length

/** A customer asks for a service. */
export function invite(store: Store, user: User, id: number) {
  const service = store.services.get(id)
  const provider = providerOfService(store, id)
  if (!provider || service?.state !== 'offered') refuse('该服务已下架')
  if (provider.userId === user.id) refuse('不能邀请自己接单')
  // With three repairs stored, the new id is 20000004. It follows from the count, so removing a
  // repair from the table would let an id come up twice.
  const repair = store.repairs.add({
    id: nextRepairId(store),
    customerId: user.id,
    service: { ...service },
    step: 'invited',
    at: store.now(),
    deletedBy: [],
  })
  tellRepair(store, repair, user)
}

/** Who may take a repair where, and from which steps. */
const moves: Record<Exclude<RepairStep, 'invited'>, Record<Side, RepairStep[]>> = {
  agreed: { provider: ['invited'], customer: [] },
  refused: { provider: ['invited'], customer: [] },
  finished: { provider: ['agreed'], customer: [] },
  cancelled: { provider: ['agreed'], customer: ['invited', 'agreed'] },
}

/** Why a step can't be taken, by where the repair stands. */
const reasons: Record<RepairStep, string> = {
  invited: '该订单正在等待师傅接单',
  agreed: '该订单正在进行中',
  refused: '该订单已被拒绝',
  finished: '该订单已完成',
  cancelled: '该订单已取消',
}

export function moveRepair(store: Store, user: User, repair: Repair, step: keyof typeof moves) {
  // This must run before the step changes, as both the check and the reason read the old one.
  if (!moves[step][sideOf(store, repair, user)!].includes(repair.step)) refuse(reasons[repair.step])
  repair.step = step
  // The three endings share endedAt. agreedAt survives a later cancellation, so orderCount still
  // counts that repair.
  repair[step === 'agreed' ? 'agreedAt' : 'endedAt'] = store.now()
  if (step === 'cancelled') repair.cancelledBy = user.id
  tellRepair(store, repair, user)
}

/** Takes a repair off the user's own list. */
export function deleteRepair(user: User, repair: Repair) {
  if (isOpen(repair)) refuse('订单还未结束，不能删除')
  // Hides the repair from this user alone; the record stays for the other side.
  if (!repair.deletedBy.includes(user.id)) repair.deletedBy.push(user.id)
}
