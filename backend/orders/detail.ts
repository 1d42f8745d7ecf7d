/*
 * Builds the full page of one order for the user who looks at it, and the shorter summary that a
 * cancellation repeats. `orderDetail` spreads summary and terms first, then adds status, payment,
 * people, job and the progress of the fee. What depends on the clock is worked out at the call, so
 * an overdue order shows as late although its record still holds the earlier step. The viewer
 * matters too: the worker's mobile goes to the boss alone, and only once `knowsNumber` holds.
 */
import { BOSS, orderNumbers, WORKER, type JobOrder, type Role } from '@contract'
import { isUnlocked } from '../contact/unlocks'
import { yuanText } from '../money'
import { shownName } from '../people'
import type { User } from '../records'
import type { Store } from '../store'
import { DAY } from '../time'
import { dateText, flag, monthAndDay, timeText } from '../wording'
import { canApply } from './cancellation'
import { auditStatus, certificateOf, entryIdOf } from './certification'
import { paymentOf } from './fee'
import { canCancel } from './moves'
import type { Order } from './records'
import { releaseTime } from './release'
import { sideOf } from './sides'
import { payStatus, secondsLeft, stepOf } from './steps'
import { termsOf, wagesOf } from './terms'
import { applicant, hasRated, jobOf, sidesOf, timeOf } from './views'

/** Who applied gave his number away. Who was invited does so with his yes. */
const knowsNumber = (store: Store, order: Order, user: User) =>
  order.bossId === user.id &&
  (order.from === 'worker' || !!order.agreedAt || isUnlocked(store, user, order.workerId))

/** Whom a boss has invited he knows by his job-seeker post. */
export const matches = ({ from }: Order) => flag(from === 'boss')

/** The way of a paid fee to the boss. */
function feeSteps(store: Store, order: Order): JobOrder['step'] {
  const { paidAt, releasedAt, fee } = order
  if (!paidAt) return []
  const certificate = certificateOf(store, order)
  // A refusal sets `reviewedAt` as well, so that time counts as an approval only together with
  // state 1.
  const approvedAt = certificate?.state === 1 ? certificate.reviewedAt : undefined
  // Undefined until the start of work is approved. With `feeArrival` 1 and a certified start on
  // 2025-06-09 it is 2025-06-24, or the moment of approval if that came later.
  const until = releaseTime(store, order)
  // An invitation's steps have their number in the other field.
  const numbered = (step: 1 | 2 | 3) => (order.from === 'boss' ? { step_id: step } : { step })
  // Step 2 turns to done and step 3 appears together, both by `releasedAt`. Until then step 2 can
  // already carry the time of approval and the time when the fee is due.
  return [
    { ...numbered(1), state: 1, fee: yuanText(fee), completion_time: timeText(paidAt) },
    {
      ...numbered(2),
      state: flag(releasedAt),
      authentication_status: auditStatus(store, order),
      authentication_success: flag(approvedAt),
      ...(approvedAt && { completion_time: timeText(approvedAt) }),
      ...(until && { deduct_time: timeText(until) }),
    },
    ...(releasedAt ? [{ ...numbered(3), state: 1, completion_time: timeText(releasedAt) } as const] : []),
  ]
}

/** What a cancellation repeats of its order. */
export const orderSummary = (store: Store, order: Order, user: User) => ({
  order_people_id: order.id,
  is_invitation: flag(order.from === 'boss'),
  role_status: sideOf(order, user) === 'boss' ? BOSS : (WORKER as Role),
  is_fee: order.isFee,
  order_application_time: timeText(order.at),
  order_agree_time: timeOf(order.agreedAt),
  order_pay_time: timeOf(order.paidAt),
  deduct_time: timeOf(order.releasedAt),
  mobile: knowsNumber(store, order, user) ? store.users.get(order.workerId)!.mobile : '',
})

export function orderDetail(store: Store, order: Order, user: User): JobOrder {
  const step = stepOf(store, order)
  const worker = store.users.get(order.workerId)!
  // An empty date parses to NaN, which is falsy, so the count of days below stays 0 until the boss
  // has set the start.
  const start = Date.parse(order.entryDate)
  // Nobody ends an order whose payment is late, so it has no `endedAt`; the deadline itself serves
  // as the time of failure.
  const failedAt = step === 'feeLate' ? order.until : step === 'refused' ? order.endedAt : undefined
  const job_info = jobOf(store, order)
  // The order of the spreads counts: `entry_time` must follow `termsOf`, whose empty string it
  // replaces with null. `authentication_day` runs only while there is no certificate: a start on
  // 2025-06-09 seen on 2025-06-12 gives 3, and a start still to come gives 0.
  return {
    ...orderSummary(store, order, user),
    ...termsOf(order),
    entry_time: order.entryDate || null,
    order_status: orderNumbers[step].status,
    total_order_status: orderNumbers[step].page,
    order_pay_status: payStatus(store, order) || undefined,
    order_pay_id: paymentOf(store, order)?.id ?? 0,
    remainTime: secondsLeft(store, order) || undefined,
    entry_time_short: order.entryDate && monthAndDay(new Date(`${order.entryDate}T00:00`)),
    wages: wagesOf(order),
    failure_to_accept_order_time: timeOf(failedAt),
    show_cancel_orders: canApply(store, order) || canCancel(store, user, order),
    ...sidesOf(store, order, user),
    user_man: {
      user_id: worker.id,
      avatar: worker.avatar,
      real_name: shownName(worker),
      is_real: worker.isReal,
      list_id: applicant(store, order).id,
    },
    job_info,
    list_id: job_info.list_id,
    list_type: job_info.list_type,
    is_matching_job: matches(order),
    user_management_id: entryIdOf(order),
    authentication_status: auditStatus(store, order),
    authentication_day:
      start && auditStatus(store, order) === 5
        ? Math.max(0, Math.floor((Date.parse(dateText(store.now())) - start) / DAY))
        : 0,
    isAuth: auditStatus(store, order) === 1,
    is_scoring: flag(hasRated(store, order, user)),
    step: feeSteps(store, order),
  }
}
