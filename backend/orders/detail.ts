import { BOSS, orderNumbers, WORKER, type JobOrder } from '@contract'
import { isUnlocked } from '../contact/unlocks'
import { yuanText } from '../money'
import { shownName } from '../people'
import type { User } from '../records'
import type { Store } from '../store'
import { DAY } from '../time'
import { dateText, flag, monthAndDay, timeText } from '../wording'
import { canApply, shownCancellation } from './cancellation'
import { auditStatus, certificateOf } from './certification'
import { canCancel, sideOf } from './moves'
import type { Order } from './records'
import { releaseTime } from './release'
import { secondsLeft, stepOf } from './steps'
import { wagesOf } from './terms'
import { basics, jobOf, sidesOf, timeOf } from './views'

/** Who applied gave his number away. Who was invited does so with his yes. */
const knowsNumber = (store: Store, order: Order, user: User) =>
  order.bossId === user.id &&
  (order.from === 'worker' || !!order.agreedAt || isUnlocked(store, user, order.workerId))

/** The way of a paid fee to the boss. */
function feeSteps(store: Store, order: Order): JobOrder['step'] {
  const { paidAt, releasedAt, fee } = order
  if (!paidAt) return []
  const certificate = certificateOf(store, order)
  const approvedAt = certificate?.state === 1 ? certificate.reviewedAt : undefined
  const until = releaseTime(store, order)
  return [
    { step: 1, state: 1, fee: yuanText(fee), completion_time: timeText(paidAt) },
    {
      step: 2,
      state: flag(releasedAt),
      authentication_status: auditStatus(store, order),
      authentication_success: flag(approvedAt),
      ...(approvedAt && { completion_time: timeText(approvedAt) }),
      ...(until && { deduct_time: timeText(until) }),
    },
    ...(releasedAt ? [{ step: 3, state: 1, completion_time: timeText(releasedAt) } as const] : []),
  ]
}

export function orderDetail(store: Store, order: Order, user: User): JobOrder {
  const step = stepOf(store, order)
  const worker = store.users.get(order.workerId)!
  const start = Date.parse(order.entryDate)
  const failedAt = step === 'feeLate' ? order.until : step === 'refused' ? order.endedAt : undefined
  return {
    ...basics(store, order, user),
    order_status: orderNumbers[step].status,
    total_order_status: orderNumbers[step].page,
    is_invitation: flag(order.from === 'boss'),
    role_status: sideOf(order, user) === 'boss' ? BOSS : WORKER,
    remainTime: secondsLeft(store, order),
    entry_time_short: order.entryDate && monthAndDay(new Date(start)),
    wages: wagesOf(order),
    order_application_time: timeText(order.at),
    order_agree_time: timeOf(order.agreedAt),
    order_pay_time: timeOf(order.paidAt),
    deduct_time: timeOf(order.releasedAt),
    failure_to_accept_order_time: timeOf(failedAt),
    show_cancel_orders: flag(canApply(store, order) || canCancel(store, user, order)),
    cancel_reasons: step === 'cancelled' ? (order.cancelReason ?? '') : '',
    cancel_id: step === 'cancelling' ? (shownCancellation(store, order, sideOf(order, user))?.id ?? 0) : 0,
    is_reapply: flag(order.restarted),
    mobile: knowsNumber(store, order, user) ? worker.mobile : '',
    ...sidesOf(store, order, user),
    user_man: {
      user_id: worker.id,
      avatar: worker.avatar,
      real_name: shownName(worker),
      is_real: worker.isReal,
    },
    job_info: jobOf(store, order),
    is_matching_job: 0,
    authentication_day:
      start && [4, 5].includes(auditStatus(store, order))
        ? Math.max(0, Math.floor((Date.parse(dateText(store.now())) - start) / DAY))
        : 0,
    isAuth: auditStatus(store, order) === 1,
    authentication_time: timeOf(certificateOf(store, order)?.reviewedAt),
    step: feeSteps(store, order),
  }
}
