import { DAY } from '../time'
import { shareFee } from '../distribution/commissions'
import { payOut } from '../payment/payOut'
import type { Store } from '../store'
import { certificateOf } from './certification'
import type { Order } from './records'

/** How many days of work the platform holds a fee for. */
const holdingDays = { 1: 15, 2: 30 }

/** The platform still holds the fee of a taken job: it goes to the boss, or back to the worker if they part. */
export const holdsFee = ({ step, paidAt, releasedAt }: Order) => step === 'taken' && !!paidAt && !releasedAt

/** When the boss gets the fee of a job. Not known before he has approved the start of work. */
export function releaseTime(store: Store, order: Order) {
  const certificate = certificateOf(store, order)
  if (!order.paidAt || order.step !== 'taken' || !certificate?.reviewedAt || certificate.state !== 1) return
  const worked = Date.parse(certificate.entryDate) + holdingDays[order.feeArrival] * DAY
  return Math.max(worked, certificate.reviewedAt)
}

/** Hands the bosses the fees whose time has come. The workers' inviters get their share now that no fee can go back. */
export function releaseFees(store: Store) {
  for (const order of store.orders.all) {
    if (order.releasedAt || (releaseTime(store, order) ?? Infinity) > store.now()) continue
    order.releasedAt = store.now()
    const about = { type: 'order', id: order.id } as const
    payOut(store, order.bossId, order.fee, { cause: 'feeIncome', title: '介绍费到账', about })
    shareFee(store, order.workerId, order.bossId, { kind: 'order_zp', amount: order.fee, orderId: order.id })
  }
}
