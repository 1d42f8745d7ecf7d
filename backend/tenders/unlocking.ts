/*
 * Decides who may read a tender's notices and sells access to them. Access isn't stored on its
 * own: it follows from a fee of nothing or from a paid order of that user for that tender.
 * unlockOrder opens the order, and tenderPaid checks once more when it is paid.
 */
import { nothing } from '../money'
import { openPayOrder, paidOrderOf } from '../payment/payOrders'
import type { PayOrder } from '../payment/records'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { Tender } from './records'

/** Whether somebody may read its notices. */
export const isOpen = (store: Store, user: User | undefined, { id, fee }: Tender) =>
  fee === nothing || (!!user && !!paidOrderOf(store, user.id, 'tender', id))

function expectLocked(store: Store, userId: number, tenderId: number) {
  if (paidOrderOf(store, userId, 'tender', tenderId)) refuse('该信息已解锁')
}

/** Asks somebody for the fee. */
export function unlockOrder(store: Store, user: User, { id, fee }: Tender): PayOrder {
  // Comes first because a free tender is open without any order.
  if (fee === nothing) refuse('该信息可免费查看，请刷新后再试')
  expectLocked(store, user.id, id)
  return openPayOrder(store, {
    userId: user.id,
    purpose: 'tender',
    subjectId: id,
    price: fee,
    title: '公告解锁费',
    about: { type: 'tender', id },
  })
}

/** That it is paid opens the notices. */
export const tenderPaid = (store: Store, { userId, subjectId }: PayOrder) =>
  expectLocked(store, userId, subjectId)
