/*
 * Answers the requests around cancelling an order: what it would cost, applying, following the
 * review, answering an application and withdrawing it. The rules and the changes are in the moves
 * module; the code here reads input, finds the record on behalf of the caller and turns it into
 * the contract's numbers and texts. One cancellation is shown in two ways, by infoOf as its
 * present state with the amounts and by stepsOf as a road of stages.
 */
import { BOSS, WORKER, type CancelInfo, type CancelledWorker, type CancellationStep } from '@contract'
import type { CancellationPaths } from '@contract/paths/cancellation'
import { Reply, type Answers, type Call } from '../answering'
import { nothing, yuanText } from '../money'
import { flag, timeText } from '../wording'
import * as moves from '../orders/cancellation'
import { readWish } from '../orders/cancelReasons'
import { auditStatus } from '../orders/certification'
import { orderOf, sideOf } from '../orders/sides'
import type { Cancellation, Order } from '../orders/records'
import { matches, orderSummary } from '../orders/detail'
import { applicant, hired, jobOf } from '../orders/views'
import { list, number, text } from '../read'
import { refuse } from '../refusal'
import { uploadPath } from '../uploads'

const roles = { boss: BOSS, worker: WORKER } as const
const names = { boss: '老板', worker: '牛人' }

/**
 * A fee counts once it is paid; before that the amount shown is zero.
 */
const paidFee = ({ paidAt, fee }: Order) => yuanText(paidAt ? fee : nothing)

/**
 * The review by the other side is missing on purpose: infoOf derives its number from who applied,
 * 0 for the worker and 1 for the boss.
 */
const currentStep = { platform: 2, refund: 3, done: 4, refused: 5, withdrawn: 5 } as const

function infoOf({ store, origin }: Call, order: Order, cancellation: Cancellation): CancelInfo {
  const { by, liable, answer, reason, note, pictures, split, endedAt } = cancellation
  const review = moves.reviewOf(store, cancellation)
  // While the platform reviews, its intervention is told only if the applicant is liable and the
  // other side has not agreed, be it by a no or by silence. Shares are kept in percent and sent as
  // fractions, so 30 becomes 0.3. The end time is read for a finished cancellation alone, which
  // has to have one.
  return {
    cancel_status: review === 'done' ? 3 : review === 'refused' ? 2 : 1,
    current_step: review === 'otherSide' ? (by === 'worker' ? 0 : 1) : currentStep[review],
    application_information_role: roles[by],
    liability_state: flag(liable),
    // Only the platform can refuse in the end.
    is_platform_intervention: review === 'refused' || (review === 'platform' && liable && !answer?.agreed),
    examine_remaining_time: moves.reviewTimeLeft(store, cancellation),
    cancellation_completion_time: review === 'done' ? timeText(endedAt!) : '',
    application_information_view: `${names[by]}申请取消接单`,
    application_label: `取消原因：${reason}`,
    application_reason: note,
    application_imgs: pictures.map((path) => origin + path),
    total_amount: paidFee(order),
    nr_amount: yuanText(split.refund),
    boss_scale: split.bossPercent / 100,
    boss_amount: yuanText(split.boss),
    platform_scale: split.platformPercent / 100,
    platform_amount: yuanText(split.platform),
    days_duty: split.daysOnDuty,
  }
}

function workerOf({ store }: Call, order: Order): CancelledWorker {
  const worker = applicant(store, order)
  const { id, is_online, is_online_view, is_fee, job_tag } = worker
  // Two fields are taken out of the rest because they go out under other names: wages_view as
  // wages_unit, strengths as content. Empty strengths become undefined, so the field drops out of
  // the JSON.
  const { wages_view, strengths, ...person } = hired(worker)
  return {
    ...person,
    user_id: order.workerId,
    list_id: id,
    is_real: store.users.get(order.workerId)!.isReal,
    is_online,
    is_online_view,
    is_fee,
    job_tag,
    wages_unit: wages_view,
    content: strengths || undefined,
  }
}

/**
 * A stage without doneAt has not been reached. The description goes behind the time, so it is
 * shown for finished stages alone.
 */
type Stage = [title: string, doneAt: number | undefined, desc?: string]

/** The road of an application, and how far it has come. */
function stepsOf({ store }: Call, cancellation: Cancellation): CancellationStep[] {
  const { by, liable, answer, split, at, until, decidedAt, endedAt, step } = cancellation
  const other = names[by === 'boss' ? 'worker' : 'boss']
  // Silence past the deadline finishes the other side's stage, with the deadline itself as its
  // time.
  const isLate = !answer && store.now() >= until
  // An open stage gets the timeout text here as well, but the description is blanked below until
  // the stage is done.
  const answered = answer ? (answer.agreed ? '已同意' : '不同意，平台介入') : '超时未处理，平台介入'
  const refused = step === 'refused'
  // The stages depend on the case. Without liability the other side is not asked, and the refund
  // stage appears only if there is something to refund. If a liable boss applies and the worker
  // lets the time pass, the first two stages are done, the platform's is current and the rest
  // wait.
  const stages: Stage[] = [
    ['提交取消申请', at, '已提交'],
    ...(liable ? [[`${other}审核`, answer?.at ?? (isLate ? until : undefined), answered] as Stage] : []),
    ['平台审核', decidedAt, refused ? '未通过' : '已通过'],
    ...(refused
      ? [['取消接单失败', endedAt, '接单继续进行'] as Stage]
      : [
          ...(split.refund > nothing ? [['退回介绍费', endedAt, '已退回牛人余额'] as Stage] : []),
          ['已取消接单', endedAt] as Stage,
        ]),
  ]
  // The first unfinished stage is the current one. When all are done this is -1, which matches no
  // place, so no stage shows time remaining.
  const current = stages.findIndex(([, doneAt]) => !doneAt)
  return stages.map(([title, doneAt, desc], place) => ({
    title,
    step_status: doneAt ? 2 : place === current ? 1 : 0,
    time_remaining: place === current ? moves.reviewTimeLeft(store, cancellation) : 0,
    completion_time: doneAt ? timeText(doneAt) : '',
    // Without a description the time stands alone.
    desc: doneAt ? desc && ` ${desc}` : '',
  }))
}

const ownOrder = ({ store, me }: Call, id: unknown) => orderOf(store, me, number(id))

export const cancellation: Answers<CancellationPaths> = {
  '/order/get_cancel_config_info': ({ order_people_id }, call) => {
    const order = ownOrder(call, order_people_id)
    // Stands before the figures, so an order that cannot be cancelled yields no quote.
    moves.expectCancellable(call.store, order)
    const secondsLeft = moves.freeSecondsLeft(call.store, order)
    // The shares depend on who would cancel, so the caller's side goes in.
    const split = moves.splitOf(call.store, order, sideOf(order, call.me))
    return {
      fee: paidFee(order),
      boss_day_scale: split.bossPercent / 100,
      platform_collection_scale: split.platformPercent / 100,
      days_duty: split.daysOnDuty,
      free_hour: moves.FREE_HOURS,
      unaccountable_time: secondsLeft,
      is_unaccountable_time: flag(secondsLeft),
      is_auth: flag(auditStatus(call.store, order) === 1),
    }
  },
  '/order/add_cancel_info': ({ order_people_id, ...wanted }, call) => {
    const order = ownOrder(call, order_people_id)
    const side = sideOf(order, call.me)
    const wish = readWish(side, wanted)
    moves.expectCancellable(call.store, order)
    // A boss is stopped as soon as his wish would cost a service fee; a worker is not stopped by
    // this check. Reading the wish and both checks come before startCancellation, so a refusal
    // files nothing.
    if (side === 'boss' && moves.serviceFee(call.store, order, wish) > nothing)
      refuse('无责取消时间已过，取消需支付服务费')
    moves.startCancellation(call.store, order, side, wish)
    return new Reply(200, null, '提交成功')
  },
  '/order/cancellation_details': ({ cancel_id }, call) => {
    const { cancellation, order } = moves.cancellationOf(call.store, call.me, number(cancel_id))
    const job = jobOf(call.store, order)
    const { list_id, list_type, is_close, work, wages, wages_desc, job_tag, content } = job
    // The job's fields are listed one by one, so a field added to jobOf does not reach the client
    // by itself.
    return {
      ...orderSummary(call.store, order, call.me),
      is_matching_job: matches(order),
      user_man: workerOf(call, order),
      job_info: { list_id, list_type, is_close, work, wages, wages_desc, job_tag, content },
      cancel_info: infoOf(call, order, cancellation),
    }
  },
  '/order/cancellation_step_details': ({ cancel_id }, call) => {
    const { cancellation } = moves.cancellationOf(call.store, call.me, number(cancel_id))
    // The fee view is switched on for a refused application alone.
    return { fee_view: flag(cancellation.step === 'refused'), step: stepsOf(call, cancellation) }
  },
  '/order/examine_and_approve': ({ cancel_id, status, opinion, imgs }, call) => {
    // Anything but 1 counts as a no. Opinion and pictures are read for a no alone; with a yes
    // whatever was sent is dropped.
    const agreed = number(status) === 1
    moves.answerCancellation(call.store, call.me, number(cancel_id), {
      agreed,
      text: agreed ? '' : text(opinion, 200),
      pictures: agreed ? [] : list(imgs, uploadPath, 6),
    })
    return null
  },
  '/order/cancel_cancel_order': ({ cancel_id }, call) => {
    moves.withdrawCancellation(call.store, call.me, number(cancel_id))
    return null
  },
}
