import {
  BOSS,
  hasFailed,
  orderNumbers,
  personName,
  WORKER,
  type JobApplicationItem,
  type JobOrder,
  type JobOrderItem,
  type NewOrder,
  type OrderPosting,
  type TakingRecordItem,
} from '@contract'
import { isOpen, listTypeOf } from '../jobs/postings'
import { ownerOf, resumeOf, shownName } from '../people'
import { workerRow } from '../jobs/seekers'
import { wageView } from '../jobs/wages'
import { yuanText } from '../money'
import { DAY } from '../time'
import { dateText, flag, monthAndDay, timeText, yearsSince } from '../wording'
import type { User } from '../records'
import type { Store } from '../store'
import { isUnlocked } from '../contact/unlocks'
import { tagNames, workName } from '../jobs/workTypes'
import { canApply, reviewOf, shownCancellation } from './cancellation'
import { auditStatus, certificateOf } from './certification'
import { paymentOf } from './fee'
import { canCancel, sideOf } from './moves'
import type { Order } from './records'
import { releaseTime } from './release'
import { payStatus, secondsLeft, stepOf } from './steps'
import { termsOf, wagesOf } from './terms'

/** The postings and the people of orders always exist. */
const postingOf = (store: Store, { postingId }: Order) => store.postings.get(postingId)!
const otherId = (order: Order, { id }: User) => (order.workerId === id ? order.bossId : order.workerId)
const at = (time?: number) => (time ? timeText(time) : null)

function posting(store: Store, order: Order): OrderPosting {
  const posting = postingOf(store, order)
  const { wages, wages_desc } = wageView(posting)
  return {
    list_id: posting.id,
    list_type: listTypeOf(posting),
    is_close: flag(!isOpen(posting)),
    work: workName(store, posting.workId),
    wages,
    wages_desc,
    job_tag: tagNames(store, posting.tagIds),
    content: posting.content,
    is_fee: posting.isFee,
  }
}

/** The worker's post for the kind of work that the order is about, else his latest. */
export function applicant(store: Store, order: Order) {
  const { workId } = postingOf(store, order)
  const posts = store.seekerPosts.filter(({ userId }) => userId === order.workerId)
  const post = posts.find((post) => post.workId === workId) ?? posts.at(-1)
  return workerRow(store, order.workerId, post)
}

export const hasRated = (store: Store, order: Order, user: User) =>
  store.ratings.find(
    ({ kind, raterId, orderId }) =>
      orderId === order.id && raterId === user.id && (kind === 'zp' || kind === 'qz'),
  )

/** What every list and page says of an order. */
const common = (store: Store, order: Order, user: User) => ({
  ...termsOf(order),
  order_pay_status: payStatus(store, order),
  order_pay_id: paymentOf(store, order)?.id ?? 0,
  user_management_id: order.id,
  authentication_status: auditStatus(store, order),
  is_scoring: flag(hasRated(store, order, user)),
})

const cancelTitles = {
  otherSide: ['您已申请取消接单，等待对方审核', '对方申请取消接单，请您审核'],
  platform: ['您已申请取消接单，平台审核中', '对方申请取消接单，平台审核中'],
  refund: ['取消申请已通过，介绍费退还中', '取消申请已通过，介绍费退还中'],
  done: ['接单已取消', '接单已取消'],
  refused: ['您的取消申请未通过', ''],
  withdrawn: ['', ''],
}

/** The application to cancel a taken job, as the lists show it. */
function cancelSummary(store: Store, order: Order, user: User) {
  const side = sideOf(order, user)
  const cancellation = shownCancellation(store, order, side)
  const review = cancellation && reviewOf(store, cancellation)
  const isMine = cancellation?.by === side
  return {
    cancel_type: flag(cancellation),
    cancel_id: cancellation?.id ?? 0,
    cancel_info: {
      cancel_title: review ? cancelTitles[review][isMine ? 0 : 1]! : order.cancelReason ? '接单已取消' : '',
      cancel_reasons: cancellation?.reason ?? order.cancelReason ?? '',
      is_cancel_cancel: flag(isMine && (review === 'otherSide' || review === 'platform')),
      is_review: flag(!isMine && review === 'otherSide'),
      is_platform_intervention: 0 as const,
    },
  }
}

export function centreRow(store: Store, order: Order, user: User): JobOrderItem {
  const step = stepOf(store, order)
  const job_info = posting(store, order)
  const worker = applicant(store, order)
  return {
    ...common(store, order, user),
    order_id: order.id,
    initia_type: flag(order.from === 'boss'),
    order_state: orderNumbers[step].centre,
    order_pay_time_remaining: secondsLeft(store, order),
    is_reapply: flag(order.restarted),
    show_cancel_orders: flag(canApply(store, order) || canCancel(store, user, order)),
    ...cancelSummary(store, order, user),
    to_user_id: otherId(order, user),
    create_time: timeText(order.at),
    agree_time: at(order.agreedAt) ?? '',
    list_id: job_info.list_id,
    list_type: job_info.list_type,
    job_id: job_info.list_id,
    job_state: flag(!job_info.is_close),
    job_info,
    is_gyq_name: store.circles.get(postingOf(store, order).circleId)?.title ?? '',
    avatar: worker.avatar,
    user_name: personName(worker),
    sex: worker.sex,
    age: worker.age,
    ethnic: worker.ethnic,
    join_web_years: yearsSince(
      store.now(),
      resumeOf(store, ownerOf(store, { userId: order.workerId })).startedOn,
    ),
    work_name: worker.work,
    wages: worker.wages,
    wages_unit_view: worker.wages_view,
    strengths: worker.strengths ?? '',
  }
}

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
    ...common(store, order, user),
    order_status: orderNumbers[step].status,
    total_order_status: orderNumbers[step].page,
    is_invitation: flag(order.from === 'boss'),
    role_status: sideOf(order, user) === 'boss' ? BOSS : WORKER,
    remainTime: secondsLeft(store, order),
    entry_time_short: order.entryDate && monthAndDay(new Date(start)),
    wages: wagesOf(order),
    order_application_time: timeText(order.at),
    order_agree_time: at(order.agreedAt),
    order_pay_time: at(order.paidAt),
    deduct_time: at(order.releasedAt),
    failure_to_accept_order_time: at(failedAt),
    show_cancel_orders: flag(canApply(store, order) || canCancel(store, user, order)),
    cancel_reasons: step === 'cancelled' ? (order.cancelReason ?? '') : '',
    cancel_id: step === 'cancelling' ? (shownCancellation(store, order, sideOf(order, user))?.id ?? 0) : 0,
    is_reapply: flag(order.restarted),
    mobile: knowsNumber(store, order, user) ? worker.mobile : '',
    to_user: { user_id: otherId(order, user) },
    user_man: {
      user_id: worker.id,
      avatar: worker.avatar,
      real_name: shownName(worker),
      is_real: worker.isReal,
    },
    job_info: posting(store, order),
    is_matching_job: 0,
    authentication_day:
      start && [4, 5].includes(auditStatus(store, order))
        ? Math.max(0, Math.floor((Date.parse(dateText(store.now())) - start) / DAY))
        : 0,
    isAuth: auditStatus(store, order) === 1,
    authentication_time: at(certificateOf(store, order)?.reviewedAt),
    step: feeSteps(store, order),
  }
}

export function applicationRow(store: Store, order: Order, count: number): JobApplicationItem {
  return {
    ...termsOf(order),
    id: order.id,
    order_state: orderNumbers[stepOf(store, order)].centre,
    wages: wagesOf(order),
    create_time: timeText(order.at),
    is_order_count: count,
    apply_user: applicant(store, order),
  }
}

/** The worker's records know only what there is to review. */
const recordStatus = { 0: 0, 1: 1, 2: 2, 4: '', 5: '' } as const

export function recordRow(store: Store, order: Order, user: User): TakingRecordItem {
  const { record, recordState, centre } = orderNumbers[stepOf(store, order)]
  const job = posting(store, order)
  return {
    ...common(store, order, user),
    id: order.id,
    order_id: order.id,
    status: record,
    order_state: recordState ?? (centre as TakingRecordItem['order_state']),
    initia_type: flag(order.from === 'boss'),
    is_pay: order.isFee,
    pay_status: flag(order.paidAt),
    order_pay_time_remaining: secondsLeft(store, order),
    agree_time: at(order.agreedAt) ?? '',
    create_time: timeText(order.at),
    info: {
      title: `招${job.work}`,
      wages: job.wages,
      wages_desc: job.wages_desc,
      is_fee: job.is_fee,
      fee_type: order.feeType,
      tags: job.job_tag,
      content: job.content,
    },
    ccor_status: flag(hasRated(store, order, user)),
    entry_audit_status: recordStatus[auditStatus(store, order)],
    user_id: order.bossId,
    list_id: job.list_id,
    list_type: job.list_type,
    job_state: flag(!job.is_close),
  }
}

export function newOrder(store: Store, order: Order, user: User): NewOrder {
  const job = posting(store, order)
  return {
    ...termsOf(order),
    order_remaining_time: secondsLeft(store, order),
    title: job.work,
    list_id: job.list_id,
    job_id: job.list_id,
    list_type: job.list_type,
    to_user_id: otherId(order, user),
  }
}

/** The tabs of the order centre, by the step and who started. */
export function isOnTab(store: Store, order: Order, user: User, tab: number) {
  const step = stepOf(store, order)
  const mine = sideOf(order, user) === order.from
  if (tab === 1 || tab === 3) return step === 'waiting' && mine === (tab === 3)
  if (tab === 5) return hasFailed(step) && step !== 'cancelled'
  const steps: Partial<Record<number, string>> = { 4: 'taken', 6: 'cancelled', 7: 'cancelling' }
  return tab === 0 || step === steps[tab]
}
