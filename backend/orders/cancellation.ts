import { HOUR, DAY } from '../time'
import { cents, inCents, nothing, type Money } from '../money'
import { workName } from '../jobs/workTypes'
import { notify } from '../notices/notify'
import { shownName } from '../people'
import { giveBack } from '../payment/refunds'
import { book } from '../purse'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { certificateOf } from './certification'
import { moveButtons } from './notices'
import type { Cancellation, CancelWish, Order, Side, Split } from './records'
import { reasons, sideOf } from './sides'
import { stepOf } from './steps'

/** In the first hours after a job was taken cancelling it costs nothing. */
export const FREE_HOURS = 12
/** How long the other side may take to answer, and the platform to decide. */
const REVIEW_TIME = 2 * DAY

/** Percent of the introduction fee. */
const PLATFORM_SHARE = 10
/** What a boss keeps of it whose worker leaves: more with each day on duty. */
const bossShare = (days: number) => Math.min(10 + 2 * days, 70)

const secondsTo = (store: Store, time: number) => Math.max(0, Math.ceil((time - store.now()) / 1000))

export const freeSecondsLeft = (store: Store, { paidAt, agreedAt = 0 }: Order) =>
  secondsTo(store, (paidAt ?? agreedAt) + FREE_HOURS * HOUR)

const isLiable = (store: Store, order: Order, { blameless }: CancelWish) =>
  !blameless && freeSecondsLeft(store, order) === 0

function daysOnDuty(store: Store, order: Order) {
  const certificate = certificateOf(store, order)
  if (certificate?.state !== 1) return 0
  return Math.max(0, Math.floor((store.now() - Date.parse(certificate.entryDate)) / DAY))
}

/** Who gets what of the fee when one side is liable. A boss pays the platform's share on top. */
export function splitOf(store: Store, order: Order, by: Side): Split {
  const fee = order.paidAt ? inCents(order.fee) : 0
  const days = by === 'worker' ? daysOnDuty(store, order) : 0
  const bossPercent = by === 'worker' ? bossShare(days) : 0
  const boss = Math.round((fee * bossPercent) / 100)
  const platform = Math.round((fee * PLATFORM_SHARE) / 100)
  return {
    refund: cents(fee - boss - platform),
    bossPercent,
    boss: cents(boss),
    platformPercent: PLATFORM_SHARE,
    platform: cents(platform),
    daysOnDuty: days,
  }
}

const freeSplit = (order: Order): Split => ({
  refund: order.paidAt ? order.fee : nothing,
  bossPercent: 0,
  boss: nothing,
  platformPercent: 0,
  platform: nothing,
  daysOnDuty: 0,
})

/** What a boss has to pay before his application starts. */
export const serviceFee = (store: Store, order: Order, wish: CancelWish) =>
  isLiable(store, order, wish) ? splitOf(store, order, 'boss').platform : nothing

/** A fee that the boss has got already settles the matter. */
export const canApply = (store: Store, order: Order) => stepOf(store, order) === 'taken' && !order.releasedAt

export function expectCancellable(store: Store, order: Order) {
  if (!canApply(store, order))
    refuse(order.releasedAt ? '介绍费已发放，不能再取消接单' : reasons[stepOf(store, order)])
}

const otherSide = { boss: 'worker', worker: 'boss' } as const

function tell(store: Store, { orderId }: Cancellation, to: Side, title: string, desc: string) {
  const order = store.orders.get(orderId)!
  const [userId, otherId] = to === 'boss' ? [order.bossId, order.workerId] : [order.workerId, order.bossId]
  const other = shownName(store.users.get(otherId)!)
  const work = workName(store, store.postings.get(order.postingId)!.workId)
  notify(store, userId, {
    kind: 'service',
    service: to === 'boss' ? 'zp_service' : 'qz_service',
    event: 'order_cancellation',
    title,
    desc: `您与${other}的接单（${work}）：${desc}`,
    jump: { orderId },
  })
}

function tellBoth(store: Store, cancellation: Cancellation, title: string, desc: string) {
  for (const side of ['boss', 'worker'] as const) tell(store, cancellation, side, title, desc)
}

/** One side applies to cancel a taken job. A liable boss has paid the service fee. */
export function startCancellation(
  store: Store,
  order: Order,
  by: Side,
  wish: CancelWish,
  payOrderId?: number,
) {
  expectCancellable(store, order)
  const liable = payOrderId !== undefined || isLiable(store, order, wish)
  const cancellation = store.cancellations.add({
    ...wish,
    orderId: order.id,
    by,
    liable,
    split: liable ? splitOf(store, order, by) : freeSplit(order),
    payOrderId,
    step: liable ? 'otherSide' : 'platform',
    at: store.now(),
    until: store.now() + REVIEW_TIME,
  })
  order.step = 'cancelling'
  tell(
    store,
    cancellation,
    otherSide[by],
    `${by === 'boss' ? '老板' : '牛人'}申请取消接单`,
    liable ? '请在2日内处理，超时将由平台介入审核。' : '该申请由平台直接审核，结果会及时通知您。',
  )
  return cancellation
}

/** An application of the user's orders. */
export function cancellationOf(store: Store, user: User, id: number) {
  const cancellation = store.cancellations.get(id)
  const order = store.orders.get(cancellation?.orderId ?? 0)
  if (!cancellation || !order || (order.workerId !== user.id && order.bossId !== user.id))
    refuse('取消申请不存在')
  if (cancellation.step === 'withdrawn') refuse('取消申请已撤回，接单继续进行')
  return { cancellation, order }
}

/** What the other side left unanswered goes to the platform. */
export const reviewOf = (store: Store, { step, until }: Cancellation) =>
  step === 'otherSide' && store.now() >= until ? 'platform' : step

/** Seconds left for whoever reviews it now. */
export function reviewTimeLeft(store: Store, cancellation: Cancellation) {
  const { at, until, liable, answer } = cancellation
  const review = reviewOf(store, cancellation)
  if (review === 'otherSide') return secondsTo(store, until)
  return review === 'platform' ? secondsTo(store, (answer?.at ?? (liable ? until : at)) + REVIEW_TIME) : 0
}

/** The other side agrees, or says why not. Either way the platform has the last word. */
export function answerCancellation(
  store: Store,
  user: User,
  id: number,
  answer: Omit<NonNullable<Cancellation['answer']>, 'at'>,
) {
  const { cancellation, order } = cancellationOf(store, user, id)
  if (reviewOf(store, cancellation) !== 'otherSide') refuse('该申请已由平台审核，请耐心等待')
  if (sideOf(order, user) === cancellation.by) refuse('请等待对方处理')
  if (!answer.agreed && !answer.text) refuse('请输入拒绝原因')
  Object.assign(cancellation, { step: 'platform', answer: { ...answer, at: store.now() } })
  tell(
    store,
    cancellation,
    cancellation.by,
    answer.agreed ? '对方已同意取消接单' : '对方不同意取消接单',
    answer.agreed ? '现移交平台审核，请耐心等待。' : '平台已介入审核，请耐心等待。',
  )
}

/** The order goes on. What the applicant paid for the attempt comes back. */
function resume(store: Store, cancellation: Cancellation, step: 'refused' | 'withdrawn') {
  Object.assign(cancellation, { step, endedAt: store.now() })
  store.orders.get(cancellation.orderId)!.step = 'taken'
  const serviceFee = store.payOrders.get(cancellation.payOrderId ?? 0)
  if (serviceFee) giveBack(store, serviceFee, '取消接单服务费退回')
}

export function withdrawCancellation(store: Store, user: User, id: number) {
  const { cancellation, order } = cancellationOf(store, user, id)
  if (sideOf(order, user) !== cancellation.by) refuse('只有申请人可以撤回')
  if (!['otherSide', 'platform'].includes(cancellation.step)) refuse('该申请已审核，不能撤回')
  resume(store, cancellation, 'withdrawn')
  tell(store, cancellation, otherSide[cancellation.by], '对方已撤回取消申请', '接单继续进行。')
}

/** The fee goes where the split says, and the order is over. */
function finish(store: Store, cancellation: Cancellation) {
  const order = store.orders.get(cancellation.orderId)!
  const about = { type: 'order', id: order.id } as const
  const { refund, boss } = cancellation.split
  Object.assign(cancellation, { step: 'done', endedAt: store.now() })
  Object.assign(order, { step: 'cancelled', endedAt: store.now(), cancelReason: cancellation.reason })
  // However the fee was paid, both get money.
  const pay = (userId: number, amount: Money, cause: 'refund' | 'feeIncome', title: string) =>
    amount > nothing && book(store, store.users.get(userId)!, 'money', amount, { cause, title, about })
  pay(order.workerId, refund, 'refund', '介绍费退回')
  pay(order.bossId, boss, 'feeIncome', '取消接单补偿')
  moveButtons(store, order)
  for (const side of ['boss', 'worker'] as const)
    tell(
      store,
      cancellation,
      side,
      '接单已取消',
      side === 'worker' && refund > nothing ? '介绍费已退回您的余额。' : '感谢使用Zentrovi平台。',
    )
}

const decisions = {
  pass(store: Store, cancellation: Cancellation) {
    cancellation.decidedAt = store.now()
    if (cancellation.split.refund === nothing) return finish(store, cancellation)
    cancellation.step = 'refund'
    tellBoth(store, cancellation, '取消申请已通过', '介绍费退还中，请耐心等待。')
  },
  refuse(store: Store, cancellation: Cancellation) {
    cancellation.decidedAt = store.now()
    resume(store, cancellation, 'refused')
    tellBoth(store, cancellation, '取消申请未通过', '平台审核未通过，接单继续进行。')
  },
  refund: finish,
}

type Decision = keyof typeof decisions

export const isDecision = (word: string): word is Decision => Object.hasOwn(decisions, word)

/** The platform decides, and then pays back. Answers whether that was possible. */
export function decide(store: Store, cancellation: Cancellation, decision: Decision) {
  const isNext = reviewOf(store, cancellation) === (decision === 'refund' ? 'refund' : 'platform')
  if (isNext) decisions[decision](store, cancellation)
  return isNext
}
