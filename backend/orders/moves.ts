import { hasFailed, leastFee, type OrderStep } from '@contract'
import { HOUR } from '../time'
import { isOpen } from '../jobs/postings'
import { cents, inCents, nothing, yuan, yuanText, type Money } from '../money'
import { dateText } from '../wording'
import type { Posting } from '../jobs/records'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { announce, askForDate, dropDateNotice } from './announce'
import { askForFee, paymentOf } from './fee'
import { tellMove, tellStart, tellTerms } from './notices'
import type { Order, Side } from './records'
import { reasons, sideOf } from './sides'
import { stepOf } from './steps'
import { findUser } from '../users'

/** How long an answer may take. */
const ANSWER_TIME = 2 * HOUR

/** Refuses a step that is not the user's, or not now. */
function expectStep(store: Store, order: Order, allowed: boolean, ...steps: OrderStep[]) {
  const step = stepOf(store, order)
  if (!steps.includes(step)) refuse(reasons[step])
  if (!allowed) refuse('请等待对方处理')
}

/** The fee that a posting asks for. Where it asks for none, an invited worker pays what he has promised for such work. */
function askedFee(store: Store, posting: Posting, workerId: number, from: Side) {
  const { isFee, feeType, fee, feePercent, feeArrival, workId } = posting
  const promise = store.seekerPosts.find(
    (post) => post.userId === workerId && post.workId === workId && post.isFee === 1,
  )
  if (from === 'boss' && !isFee && promise)
    return { isFee: 1, feeType: 1, fee: promise.fee, feePercent: 0, feeArrival: promise.feeArrival } as const
  return {
    isFee,
    feeType,
    fee: feeType === 1 ? fee : nothing,
    feePercent: feeType === 2 ? feePercent : 0,
    feeArrival,
  }
}

/** A worker applies for a posting, or its boss invites a worker. */
export function startOrder(store: Store, posting: Posting, workerId: number, from: Side) {
  const bossId = posting.userId
  if (workerId === bossId) refuse('不能接自己发布的职位')
  if (!findUser(store, workerId)) refuse('对方已注销账号')
  if (!isOpen(posting)) refuse('该职位已关闭')
  const order = store.orders.add({
    postingId: posting.id,
    workerId,
    bossId,
    from,
    step: 'waiting',
    until: store.now() + ANSWER_TIME,
    at: store.now(),
    entryDate: '',
    wages: nothing,
    ...askedFee(store, posting, workerId, from),
    messageId: '',
    restarted: false,
    deletedBy: [],
  })
  tellStart(store, order)
  return order
}

const restartedByOther: Record<Side, string> = {
  boss: '对方已重新申请接单，请在聊天中查看',
  worker: '对方已重新邀请您，请在聊天中查看',
}

/** Uses up an order that came to nothing for a new one. */
export function restart(store: Store, user: User, order: Order) {
  const side = sideOf(order, user)
  const step = stepOf(store, order)
  if (!hasFailed(step)) refuse(reasons[step])
  if (order.restarted) refuse(order.restarted === side ? '您已重新发起过接单' : restartedByOther[side])
  order.restarted = side
}

/**
 * The other side says yes. The start date and the fee are still to be set, unless the invitation named them: then the
 * worker pays at once. Gives that payment.
 */
export function agree(store: Store, user: User, order: Order) {
  const side = sideOf(order, user)
  expectStep(store, order, side !== order.from, 'waiting')
  Object.assign(order, { step: 'agreed', agreedAt: store.now() })
  const payment = order.entryDate && order.isFee ? askForFee(store, order) : undefined
  tellMove(store, order, side, 'agreed')
  if (side === 'boss') askForDate(store, order)
  return payment
}

export function decline(store: Store, user: User, order: Order) {
  const side = sideOf(order, user)
  expectStep(store, order, side !== order.from, 'waiting')
  Object.assign(order, { step: 'refused', endedAt: store.now() })
  tellMove(store, order, side, 'refused')
}

/** Until the job is taken, whoever asked can think better of it, and after a yes both can. */
export const canCancel = (store: Store, user: User, order: Order) => {
  const step = stepOf(store, order)
  return step === 'waiting' ? sideOf(order, user) === order.from : step === 'agreed' || step === 'feeDue'
}

export function cancel(store: Store, user: User, order: Order, reason: string) {
  expectStep(store, order, canCancel(store, user, order), 'waiting', 'agreed', 'feeDue')
  Object.assign(order, { step: 'cancelled', endedAt: store.now(), cancelReason: reason })
  const payment = paymentOf(store, order)
  if (payment) payment.until = store.now()
  dropDateNotice(store, order)
  const side = sideOf(order, user)
  tellMove(store, order, side, side === order.from ? 'cancelled' : 'calledOff')
}

/** What the boss settles. */
interface Terms {
  entryDate: string
  wages: Money
  fee: Money
  feePercent: number
}

function readDate(store: Store, date: string) {
  const [, year, month, day] = /^(\d{4})-(\d{1,2})-(\d{1,2})$/.exec(date) ?? []
  const time = new Date(Number(year), Number(month) - 1, Number(day))
  if (!year || time.getDate() !== Number(day)) refuse('请选择上岗时间')
  const entryDate = dateText(time.getTime())
  if (entryDate < dateText(store.now())) refuse('上岗时间不能早于今天')
  return entryDate
}

/** The fee that a worker owes; a share is worked out from the wages. Only what the posting names itself may be little. */
function feeOf(order: Order, { wages, fee, feePercent }: Terms) {
  if (!order.isFee) return { fee: nothing, feePercent: 0 }
  const tooLittle = () => refuse(`设置介绍费不能少于${leastFee}`)
  // What the invitation named holds.
  const isAgreed = order.from === 'boss'
  if (order.feeType === 1) {
    const isNamed = fee > nothing && fee === order.fee
    if (!isNamed && fee < yuan(leastFee)) tooLittle()
    if (isAgreed && order.fee > nothing && fee > order.fee)
      refuse(`介绍费不能高于牛人已同意的${yuanText(order.fee)}元`)
    return { fee, feePercent: 0 }
  }
  if (!(feePercent > 0 && feePercent <= 100)) refuse('请输入正确的介绍费比例')
  if (isAgreed && order.feePercent && feePercent > order.feePercent)
    refuse(`介绍费不能高于牛人已同意的${order.feePercent}%`)
  if (!(wages > nothing)) refuse('请输入工资金额')
  const share = cents((inCents(wages) * feePercent) / 100)
  return share < yuan(leastFee) ? tooLittle() : { fee: share, feePercent }
}

/** The boss sets when work begins and what the fee is. That is also his yes to an application that waits. */
export function confirmDateAndFee(store: Store, user: User, order: Order, terms: Terms) {
  const steps: OrderStep[] = order.from === 'worker' ? ['waiting', 'agreed'] : ['agreed']
  expectStep(store, order, sideOf(order, user) === 'boss', ...steps)
  if (terms.wages < nothing) refuse('请输入正确的工资金额')
  const entryDate = readDate(store, terms.entryDate)
  const isYes = order.step === 'waiting'
  Object.assign(order, {
    ...feeOf(order, terms),
    entryDate,
    wages: terms.wages,
    agreedAt: order.agreedAt ?? store.now(),
  })
  if (order.isFee) askForFee(store, order)
  else order.step = 'taken'
  dropDateNotice(store, order)
  announce(store, order, 'worker', isYes ? 'agreed' : 'settled')
  tellTerms(store, order)
}

/** The worker has paid the introduction fee: the job is his. An order that has ended meanwhile takes no money. */
export function feePaid(store: Store, order: Order) {
  if (order.step !== 'feeDue') refuse(reasons[order.step])
  Object.assign(order, { step: 'taken', paidAt: store.now() })
  tellMove(store, order, 'worker', 'settled')
}
