import { DAY } from '../time'
import { nothing } from '../money'
import { openPayOrder, payOrderOf } from '../payment/payOrders'
import { number } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { isOffered } from './listings'
import type { Equipment, Trade, TradeStep } from './records'
import { buyerId, isSide, ownerId } from './sides'
import { tellTrade } from './tradeNotices'

const ANSWER_TIME = 3 * DAY
const PAY_MINUTES = 24 * 60

/** Trades are numbered above all job orders. */
export const nextTradeId = (store: Store) => 10_000_001 + store.trades.all.length

const lateSteps: Partial<Record<TradeStep, TradeStep>> = { asked: 'late', feeDue: 'feeLate' }

export const stepOf = (store: Store, { step, until }: Trade): TradeStep =>
  (store.now() >= until && lateSteps[step]) || step

/** Where a trade is on its way: 0 waits for a yes, 1 in trade, 2 succeeded, 3 came to nothing. */
export const states = {
  asked: 0,
  feeDue: 1,
  agreed: 1,
  received: 2,
  late: 3,
  feeLate: 3,
  cancelled: 3,
} as const satisfies Record<TradeStep, 0 | 1 | 2 | 3>

export const isOpen = (store: Store, trade: Trade) => states[stepOf(store, trade)] < 2

/** Whether somebody is about to get a machine, or to part with one that is wanted. */
export const isTrading = (store: Store, machine: Equipment, user?: User) =>
  !!store.trades.find(
    (trade) => trade.machine.id === machine.id && trade.partnerId === user?.id && isOpen(store, trade),
  )

/** Only who has got the machine rates it. */
export const canRate = (trade: Trade, userId: number) =>
  trade.step === 'received' && buyerId(trade) === userId

/** Somebody still has to act, or to get money. */
export const isUnsettled = (store: Store, trade: Trade) =>
  isOpen(store, trade) || (trade.paidAt !== undefined && !trade.settledAt)

/** Why a step can't be taken, by where the trade stands. */
const reasons: Record<TradeStep, string> = {
  asked: '该交易还在等待对方同意',
  late: '该交易超时未同意，已关闭',
  feeDue: '该交易正在等待支付介绍费',
  feeLate: '介绍费支付超时，交易已关闭',
  agreed: '该交易正在进行中',
  received: '该交易已完成',
  cancelled: '该交易已取消',
}

/** Others don't learn that a trade exists. */
const asSide = (trade: Trade | undefined, user: User) =>
  trade && isSide(trade, user.id) ? trade : refuse('交易订单不存在')

/** A trade of the user, by its number. */
export const tradeOf = (store: Store, user: User, id: unknown) => asSide(store.trades.get(number(id)), user)

/** Its other name, under which it is agreed to, and called about. */
export const tradeName = ({ id }: Trade) => `SB${id}`
export const namedTrade = (store: Store, user: User, name: unknown) =>
  asSide(
    store.trades.find((trade) => tradeName(trade) === name),
    user,
  )

/** Refuses a step that is not the user's, or not now. */
function expectStep(store: Store, trade: Trade, allowed: boolean, ...steps: TradeStep[]) {
  const step = stepOf(store, trade)
  if (!steps.includes(step)) refuse(reasons[step])
  if (!allowed) refuse('请等待对方处理')
}

export function startTrade(store: Store, user: User, machine: Equipment) {
  if (machine.userId === user.id) refuse('不能交易自己发布的设备')
  if (!isOffered(store, machine, user)) refuse('该设备已下架')
  if (isTrading(store, machine, user)) refuse('您已申请交易该设备，可在交易记录中查看进度')
  const trade = store.trades.add({
    id: nextTradeId(store),
    machine: { ...machine },
    partnerId: user.id,
    step: 'asked',
    until: store.now() + ANSWER_TIME,
    at: store.now(),
    deletedBy: [],
  })
  tellTrade(store, trade, user, 'started')
  return trade
}

/** What the owner has to pay for a trade, or has paid. */
export const feePaymentOf = (store: Store, trade: Trade) =>
  payOrderOf(store, ownerId(trade), ['tradeFee'], trade.id)

/** The owner says yes, and owes the fee that he has offered. */
export function agreeToTrade(store: Store, user: User, trade: Trade) {
  expectStep(store, trade, user.id === ownerId(trade), 'asked')
  trade.agreedAt = store.now()
  trade.step = 'agreed'
  if (trade.machine.fee > nothing) askForFee(store, trade)
  tellTrade(store, trade, user, 'agreed')
}

export function askForFee(store: Store, trade: Trade, minutes = PAY_MINUTES) {
  const payment = openPayOrder(store, {
    userId: ownerId(trade),
    purpose: 'tradeFee',
    subjectId: trade.id,
    price: trade.machine.fee,
    title: '设备介绍费',
    about: { type: 'sb', id: trade.machine.id },
    minutes,
  })
  Object.assign(trade, { step: 'feeDue', until: payment.until })
  return payment
}

/** A trade that has ended meanwhile takes no money. */
export function tradeFeePaid(store: Store, trade: Trade) {
  if (trade.step !== 'feeDue') refuse(reasons[trade.step])
  Object.assign(trade, { step: 'agreed', paidAt: store.now() })
  tellTrade(store, trade, store.users.get(ownerId(trade))!, 'paid')
}

export function confirmReceipt(store: Store, user: User, trade: Trade) {
  expectStep(store, trade, user.id === buyerId(trade), 'agreed')
  Object.assign(trade, { step: 'received', endedAt: store.now() })
  tellTrade(store, trade, user, 'received')
}

export function cancelTrade(store: Store, user: User, trade: Trade) {
  expectStep(store, trade, true, 'asked', 'feeDue', 'agreed')
  Object.assign(trade, { step: 'cancelled', endedAt: store.now(), cancelledBy: user.id })
  const payment = feePaymentOf(store, trade)
  if (payment && !payment.paidAt) payment.until = store.now()
  tellTrade(store, trade, user, 'cancelled')
}

/** Takes a trade off the user's own list. */
export function deleteTrade(store: Store, user: User, trade: Trade) {
  if (isOpen(store, trade)) refuse('交易还未结束，不能删除')
  if (!trade.deletedBy.includes(user.id)) trade.deletedBy.push(user.id)
}
