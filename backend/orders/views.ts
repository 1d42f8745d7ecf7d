/*
 * Shapes orders into the rows of the lists, the order centre, the worker's records and the answer
 * for a new order. A row is put together from shared blocks for terms, payment, chat and posting;
 * where blocks have a key in common, the one spread later wins, so their order is part of the
 * result. Two things steer the content: the step, taken from `stepOf` so that the clock counts,
 * and the side of the user who looks. `isOnTab` goes by the same two to decide which orders a tab
 * holds.
 */
import {
  hasFailed,
  orderNumbers,
  personName,
  type HiredWorker,
  type JobApplicationItem,
  type JobOrderItem,
  type JobSeekerItem,
  type NewOrder,
  type OrderChat,
  type OrderPosting,
  type RowPosting,
  type TakingRecordItem,
} from '@contract'
import { isOpen, listTypeOf } from '../jobs/postings'
import { jobRoom } from '../chat/rooms'
import { ownerOf, resumeOf, shownName } from '../people'
import { pick } from '../pick'
import { workerRow } from '../jobs/seekers'
import { wageView } from '../jobs/wages'
import { flag, timeText, yearsSince } from '../wording'
import type { User } from '../records'
import type { Store } from '../store'
import { tagNames, workName } from '../jobs/workTypes'
import { canApply, reviewOf } from './cancellation'
import { auditStatus, entryIdOf } from './certification'
import { paymentOf } from './fee'
import { canCancel } from './moves'
import type { Order, Side } from './records'
import { shownCancellation, sideOf } from './sides'
import { payStatus, secondsLeft, stepOf } from './steps'
import { termsOf, wagesOf } from './terms'

/** The postings and the people of orders always exist. */
const postingOf = (store: Store, { postingId }: Order) => store.postings.get(postingId)!
/**
 * Expects one of the two people of the order, as `orderOf` ensures: whoever isn't the worker is
 * taken for the boss.
 */
export const otherId = (order: Order, { id }: User) => (order.workerId === id ? order.bossId : order.workerId)
export const timeOf = (time?: number) => (time ? timeText(time) : null)

/**
 * Reads the posting as it stands now, while the fee terms were copied to the order when it
 * started. So `is_fee` here can differ from the order's own: an invited worker may owe a promised
 * fee for a posting that asks for none.
 */
export function jobOf(store: Store, order: Order): OrderPosting {
  const posting = postingOf(store, order)
  const { wages, wages_desc } = wageView(posting)
  return {
    list_id: posting.id,
    list_type: listTypeOf(posting),
    is_close: flag(!isOpen(posting)),
    work: workName(store, posting.workId),
    wages,
    wages_unit: posting.wagesUnit,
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
  // With posts for kinds 3 and 5, an order about 5 takes the second. An order about 9 matches
  // neither and takes the last in the store's order. Without posts this is undefined.
  const post = posts.find((post) => post.workId === workId) ?? posts.at(-1)
  return workerRow(store, order.workerId, post)
}

/** The chat of the two, and the card there that asked for the answer. */
const roomOf = (store: Store, { bossId, workerId, messageId }: Order) => ({
  room_id: jobRoom(store, bossId, workerId).id,
  msg_id: messageId,
})

/** The same for the order's own page, which names people in its own way. */
export const sidesOf = (store: Store, order: Order, user: User) => ({
  ...roomOf(store, order),
  from_user: { user_id: user.id, real_name: shownName(user) },
  to_user: { user_id: otherId(order, user) },
})

export const chatOf = (store: Store, order: Order, user: User): OrderChat => ({
  ...roomOf(store, order),
  from_user: { id: user.id, name: shownName(user) },
  to_user_id: otherId(order, user),
})

/**
 * Copies just these ten fields, so a caller that wants the id or the online state has to add them,
 * as `applicationRow` does.
 */
export const hired = (worker: JobSeekerItem): HiredWorker => ({
  ...pick(worker, 'avatar', 'real_name', 'nickname', 'sex', 'age', 'ethnic'),
  ...pick(worker, 'work', 'wages', 'wages_view', 'strengths'),
})

/**
 * Gives the rating itself or undefined, which callers turn into a flag. It looks for the user's
 * own rating, so one side's rating leaves the other side's flag alone.
 */
export const hasRated = (store: Store, order: Order, user: User) =>
  store.ratings.find(
    ({ kind, raterId, orderId }) =>
      orderId === order.id && raterId === user.id && (kind === 'zp' || kind === 'qz'),
  )

/** What every list and page says of an order. */
export const basics = (store: Store, order: Order, user: User) => ({
  ...termsOf(order),
  order_pay_status: payStatus(store, order),
  order_pay_id: paymentOf(store, order)?.id ?? 0,
  user_management_id: entryIdOf(order),
  authentication_status: auditStatus(store, order),
  is_scoring: flag(hasRated(store, order, user)),
})

/**
 * The first title is for the side that applied, the second for the other. The blanks belong to
 * what `shownCancellation` leaves out: withdrawn applications, and refused ones for the side that
 * didn't apply.
 */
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
  // Asks `reviewOf` instead of reading the stored step, because an application left unanswered too
  // long passes to the platform without a change to its record.
  const review = cancellation && reviewOf(store, cancellation)
  const isMine = cancellation?.by === side
  // An order called off before the job was taken has no cancellation, only `cancelReason`, which
  // then supplies title and reason. The applicant can take his wish back while the other side or
  // the platform has it; the other side can review it only in its own turn.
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

/** The second number of an order: some lists refuse or delete it by this. */
export const otherNumber = ({ id }: Pick<Order, 'id'>) => 500_000 + id
/** The order's own number, by whichever of the two it was named. */
export const ownNumber = (number: number) => (number > 500_000 ? number - 500_000 : number)

const rowTerms = (order: Order) => {
  // Takes `fee` out so that it lands in one field only: a fixed fee of 200 goes to `balance` and
  // leaves `fee` at "0.00", a percentage fee the other way round. Rows must spread this after
  // `basics`, or the plain `fee` from there would win.
  const { fee, ...terms } = termsOf(order)
  // A fixed fee stands in `balance` alone.
  return { ...terms, fee: order.feeType === 1 ? '0.00' : fee, balance: order.feeType === 1 ? fee : '0.00' }
}

function rowPosting(store: Store, order: Order) {
  const { list_id, list_type, is_close, ...job_info } = jobOf(store, order)
  // `job_state` is the reverse of `is_close`: set while the posting is open.
  return { list_id, list_type, job_state: flag(!is_close), job_info }
}

/** What a boss sees of the worker, and a worker of the posting. */
function cardOf(store: Store, order: Order, side: Side, job: RowPosting) {
  // Wages "300" with the description "元/天" give "300元/天". Without a description the whole text
  // moves to `wages_unit_view` and `wages` is 0.
  if (side === 'worker')
    return {
      work_name: job.work,
      ...(job.wages_desc
        ? { wages: job.wages + job.wages_desc, wages_unit_view: job.wages_desc }
        : { wages: 0 as const, wages_unit_view: job.wages }),
      wages_desc: '',
      job_tag: job.job_tag,
      content: job.content,
    }
  const worker = applicant(store, order)
  const { startedOn } = resumeOf(store, ownerOf(store, { userId: order.workerId }))
  // Read directly, since `jobOf` passes on neither the circle nor the type.
  const posting = postingOf(store, order)
  return {
    expect_work_name: '',
    is_gyq_name: store.circles.get(posting.circleId)?.title ?? '',
    job_type: posting.type,
    avatar: worker.avatar,
    user_name: personName(worker),
    sex: worker.sex || undefined,
    age: worker.age || undefined,
    ethnic: worker.ethnic,
    join_web_years: yearsSince(store.now(), startedOn),
    work_name: worker.work,
    wages: worker.wages,
    wages_unit_view: worker.wages_view,
    strengths: worker.strengths ?? '',
  }
}

export function centreRow(store: Store, order: Order, user: User): JobOrderItem {
  const step = stepOf(store, order)
  const side = sideOf(order, user)
  const posting = rowPosting(store, order)
  // `order_id` is the second number here: order 42 has 500042, while `order_people_id` from the
  // terms stays 42.
  return {
    ...basics(store, order, user),
    ...rowTerms(order),
    order_id: otherNumber(order),
    initia_type: flag(order.from === 'boss'),
    order_state: orderNumbers[step].centre,
    order_pay_time_remaining: secondsLeft(store, order),
    is_reapply: flag(order.restarted),
    show_cancel_orders: canApply(store, order) || canCancel(store, user, order),
    ...cancelSummary(store, order, user),
    orderPeopleTip:
      step === 'feeDue' && side === 'worker'
        ? { status: 1, message: '请尽快支付介绍费，超时接单将失败' }
        : {},
    ...chatOf(store, order, user),
    create_time: timeText(order.at),
    agree_time: timeOf(order.agreedAt) ?? '',
    job_id: posting.list_id,
    ...posting,
    ...cardOf(store, order, side, posting.job_info),
  }
}

export function applicationRow(store: Store, order: Order, user: User, count: number): JobApplicationItem {
  const worker = applicant(store, order)
  // `wages` are those agreed for this order, empty until the boss has set them; what the worker
  // asks for stands in `apply_user`.
  return {
    ...termsOf(order),
    ...chatOf(store, order, user),
    id: order.id,
    order_state: orderNumbers[stepOf(store, order)].centre,
    wages: wagesOf(order),
    create_time: timeText(order.at),
    is_order_count: count,
    apply_user: {
      id: worker.id,
      is_online_view: worker.is_online ? '在线中' : worker.is_online_view,
      ...hired(worker),
    },
  }
}

/** The worker's records know only what there is to review. */
const recordStatus = { 0: 0, 1: 1, 2: 2, 4: '', 5: '' } as const

export function recordRow(store: Store, order: Order, user: User): TakingRecordItem {
  // `recordState` goes first where the step has one; otherwise the records show the same state as
  // the order centre.
  const { record, recordState, centre } = orderNumbers[stepOf(store, order)]
  const { job_info: job, ...posting } = rowPosting(store, order)
  // These two are taken out because the records name them `entry_audit_status` and `ccor_status`.
  const { authentication_status, is_scoring, ...common } = basics(store, order, user)
  // The numbers are swapped against `centreRow`: here `id` is the second number and `order_id` the
  // order's own. `is_pay` says that a fee is asked, `pay_status` that it has been paid.
  return {
    ...common,
    ...rowTerms(order),
    ...posting,
    ...chatOf(store, order, user),
    id: otherNumber(order),
    order_id: order.id,
    status: record,
    order_state: recordState ?? (centre as TakingRecordItem['order_state']),
    initia_type: flag(order.from === 'boss'),
    is_pay: order.isFee,
    pay_status: flag(order.paidAt),
    order_pay_time_remaining: secondsLeft(store, order),
    agree_time: timeOf(order.agreedAt) ?? '',
    info: {
      title: `招${job.work}`,
      wages: job.wages,
      wages_desc: job.wages_desc,
      is_fee: job.is_fee,
      tags: job.job_tag,
      content: job.content,
    },
    ccor_status: is_scoring,
    entry_audit_status: recordStatus[authentication_status],
    user_id: order.bossId,
  }
}

export function newOrder(store: Store, order: Order, user: User): NewOrder {
  const job = jobOf(store, order)
  // Straight after `startOrder` the time left is 7200 seconds, the two hours that an answer may
  // take.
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
  // By the clock, so an application that waited too long leaves tabs 1 and 3 for the failed ones
  // by itself.
  const step = stepOf(store, order)
  const mine = sideOf(order, user) === order.from
  // Tab 3 holds the waiting orders that the user started, tab 1 those that wait for his answer.
  if (tab === 1 || tab === 3) return step === 'waiting' && mine === (tab === 3)
  // Cancelled orders are kept out because they have tab 6 to themselves.
  if (tab === 5) return hasFailed(step) && step !== 'cancelled'
  const steps: Partial<Record<number, string>> = { 4: 'taken', 6: 'cancelled', 7: 'cancelling' }
  // Tab 0 takes every order. A number without an entry, such as 2, gives undefined, which equals
  // no step, so that tab stays empty.
  return tab === 0 || step === steps[tab]
}
