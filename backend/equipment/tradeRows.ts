/*
 * Shows a trade to one of its two sides, as a row in a list or as a full page. Both views take the
 * step from `stepOf`, because a missed deadline is worked out from the clock and not written into
 * the trade. The viewer decides who the other side is, which buttons appear and whether a payment
 * is named. The machine is the copy made when the trade began, so later changes to the listing
 * don't show.
 */
import {
  BUYER,
  SELLER,
  sideNames,
  type EquipmentTradeItem,
  type EquipmentTradeOrder,
  type TradeFeeStep,
  type TradeSide,
} from '@contract'
import { isUnlocked } from '../contact/unlocks'
import { inYuan, nothing } from '../money'
import type { User } from '../records'
import type { Store } from '../store'
import { ago, flag, timeText } from '../wording'
import { priceText, tagsOf, unitText } from './facts'
import type { Trade, TradeStep } from './records'
import { otherId, sellerId } from './sides'
import { feePaymentOf, states, stepOf, tradeName } from './trades'

/**
 * Coarser than the steps: the app sees 交易中 both before and after the fee is paid, and
 * `current_step` tells the two apart.
 */
const stateTexts: Record<TradeStep, string> = {
  asked: '待同意',
  feeDue: '交易中',
  agreed: '交易中',
  received: '交易成功',
  late: '交易失败',
  feeLate: '交易失败',
  cancelled: '交易已取消',
}

const feeText = ({ machine }: Trade) => String(inYuan(machine.fee))

/** What lists and the page tell alike. */
function common(store: Store, trade: Trade, viewer: User) {
  const { id, machine } = trade
  const step = stepOf(store, trade)
  // Only the owner agrees and pays, so only he gets the button and the id of the payment; his
  // partner gets 0.
  const isOwner = machine.userId === viewer.id
  // The `!` relies on both users keeping their records for as long as the trade can be shown.
  const other = store.users.get(otherId(trade, viewer))!
  return {
    order_people_id: id,
    device_order: tradeName(trade),
    order_pay_id: isOwner ? (feePaymentOf(store, trade)?.id ?? 0) : 0,
    current_step: flag(step === 'feeDue'),
    is_processing_button: flag(isOwner && (step === 'asked' || step === 'feeDue')),
    is_fee: flag(machine.fee > nothing),
    is_evaluation: flag(
      store.ratings.find(
        ({ kind, orderId, raterId }) => kind === 'sb' && orderId === id && raterId === viewer.id,
      ),
    ),
    is_show_mobile: flag(isUnlocked(store, viewer, other.id)),
  }
}

/**
 * `nickname` stays outside `to_user_info`, because the row leaves it out and the page puts it back
 * in.
 */
function otherSide(store: Store, trade: Trade, viewer: User) {
  const { avatar, realName, nickname, isReal } = store.users.get(otherId(trade, viewer))!
  return { nickname, to_user_info: { avatar, real_name: realName, is_real: isReal } }
}

/** The machine as it was when the trade began. */
const subject = ({ machine }: Trade) => ({
  title: machine.title,
  tags: tagsOf(machine),
  price: priceText(machine) + unitText(machine),
  img: machine.pictures[0] ?? '',
})

/**
 * `tradeStatus` and its text come from the same step, so they match even for a trade that has just
 * run late.
 */
export function tradeRow(store: Store, trade: Trade, viewer: User): EquipmentTradeItem {
  const step = stepOf(store, trade)
  return {
    ...common(store, trade, viewer),
    ...subject(trade),
    to_user_info: otherSide(store, trade, viewer).to_user_info,
    device_id: trade.machine.id,
    tradeStatus: states[step],
    tradeStatusText: stateTexts[step],
    date: ago(store.now(), trade.at),
    release_type: trade.machine.type,
    fee: feeText(trade),
  }
}

/** The way of the fee so far: paid, kept until the trade was over, handed over. */
function feeSteps(trade: Trade): TradeFeeStep[] {
  // An ending counts only after a payment, so a trade cancelled unpaid has no steps. As
  // `settleTradeFees` needs both earlier times, no gap can arise and the place gives the id: paid
  // and ended, but not settled, makes steps 1 and 2.
  const reached = [trade.paidAt, trade.paidAt && trade.endedAt, trade.settledAt].filter((time) => !!time)
  return reached.map((time, place) => ({
    step_id: (place + 1) as TradeFeeStep['step_id'],
    state: 1,
    fee: feeText(trade),
    overTime: timeText(time!),
    remainTime: 0,
  }))
}

/**
 * Both late steps wait for the owner, hence his side is named. Without a canceller the result is
 * 0, which `tradeDetail` turns into an empty text.
 */
function failureReason(step: TradeStep, owner: TradeSide, cancelledBy: TradeSide | 0) {
  if (step === 'late') return `${sideNames[owner]}未在规定时间内同意交易`
  if (step === 'feeLate') return `${sideNames[owner]}未在规定时间内支付介绍费`
  return cancelledBy && `${sideNames[cancelledBy]}取消了交易`
}

export function tradeDetail(store: Store, trade: Trade, viewer: User): EquipmentTradeOrder {
  const { id, machine, until, at, agreedAt, paidAt, endedAt, cancelledBy } = trade
  const step = stepOf(store, trade)
  // Whoever isn't the seller counts as the buyer, so this holds only for the two sides of the
  // trade.
  const side = (userId: number) => (userId === sellerId(trade) ? SELLER : BUYER)
  const owner = side(machine.userId)
  const { nickname, to_user_info } = otherSide(store, trade, viewer)
  const cancelRole = cancelledBy ? side(cancelledBy) : 0
  // Times not reached are dropped below. A late trade has no `endedAt`, so the label 取消时间 never
  // shows for it.
  const times: [string, number | undefined][] = [
    ['申请时间', at],
    ['同意时间', agreedAt],
    ['支付时间', paidAt],
    [step === 'received' ? '收货时间' : '取消时间', endedAt],
  ]
  // The remaining time is in whole seconds, rounded up: 1500 ms left reads 2. Other steps wait for
  // no deadline and get an empty text.
  return {
    ...common(store, trade, viewer),
    total_order_status: states[step],
    title: stateTexts[step],
    remain_time: step === 'asked' || step === 'feeDue' ? Math.ceil((until - store.now()) / 1000) : '',
    failure_reasons: failureReason(step, owner, cancelRole) || '',
    role: side(viewer.id),
    order_type: owner,
    cancel_order_role: cancelRole,
    is_pay: flag(paidAt),
    to_user_info: { ...to_user_info, nickname },
    step: feeSteps(trade),
    device_info: { id: machine.id, ...subject(trade) },
    orderDetails: [
      { label: '订单编号', value: String(id), msg: '' },
      ...times.flatMap(([label, time]) => (time ? [{ label, value: timeText(time), msg: '' }] : [])),
    ],
  }
}
