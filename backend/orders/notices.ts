import type { ChatTip, FeeNotice, PostingListType } from '@contract'
import { tellButtons } from '../chat/buttons'
import { postTip } from '../chat/messages'
import { tellApplication, tellTaken } from '../circles/cards'
import { jobRoom } from '../chat/rooms'
import type { Store } from '../store'
import { secondsLeft } from './steps'
import { announce } from './announce'
import type { Order, Side } from './records'
import { termsOf } from './terms'

/** What the other side and the doer read about a step, and what becomes of the card that asked for it. */
type Line = [to: string, from: string, status: 1 | 2]

/** By who did it and, for answers, to whom: the worker's application or the boss's invitation. */
const lines = {
  agreed: {
    boss: ['对方已同意您的接单申请', '您已同意对方的接单申请', 1],
    worker: ['对方已同意您的邀请', '您已同意对方的邀请', 1],
  },
  refused: {
    boss: ['对方已拒绝您的接单申请', '您已拒绝对方的接单申请', 2],
    worker: ['对方已拒绝您的接单邀请', '您已拒绝对方的接单邀请', 2],
  },
  /** Whoever asked takes it back. */
  cancelled: {
    boss: ['对方已取消邀请', '您已取消邀请', 2],
    worker: ['对方已取消申请', '您已取消申请', 2],
  },
  /** Any other end of what was agreed. */
  calledOff: {
    boss: ['对方已取消接单', '您已取消接单', 2],
    worker: ['对方已取消接单', '您已取消接单', 2],
  },
} satisfies Record<string, Record<Side, Line>>

/** Writes into the chat of the two, in the name of one side. */
function tell(store: Store, order: Order, by: Side, description: string, tip: ChatTip) {
  const room = jobRoom(store, order.bossId, order.workerId)
  return postTip(store, room, by === 'boss' ? order.bossId : order.workerId, tip, description)
}

/** Answers the card that asked. */
const tellLine = (
  store: Store,
  order: Order,
  by: Side,
  [to, from, status]: Line,
  message_id = order.messageId,
) =>
  tell(store, order, by, '订单消息提醒', {
    type: 'TIP',
    tipType: 'tipOrder',
    data: { to, from, status, message_id },
  })

/** The card that asks for an answer, and a line about it. */
export function postRequest(
  store: Store,
  order: Order,
  posting: { title: string; list_id: number; list_type: PostingListType },
) {
  const invited = order.from === 'boss'
  const word = invited ? '邀请' : '申请'
  const data = {
    ...termsOf(order),
    ...posting,
    order_remaining_time: secondsLeft(store, order),
    status: 0,
  }
  const card: ChatTip = invited
    ? { type: 'msgTip', tipType: 'orderInvitation', data }
    : { type: 'msgTip', tipType: 'orderTaking', data }
  order.messageId = tell(store, order, order.from, `接单${word}`, card)
  tell(store, order, order.from, `接单${word}提示`, {
    type: 'TIP',
    tipType: invited ? 'tipInvitationToOrders' : 'tipOrderReceivingApplication',
    data: { to: `对方发出接单${word}`, from: `您已发出接单${word}` },
  })
}

export function tellStart(store: Store, order: Order, posting: Parameters<typeof postRequest>[2]) {
  postRequest(store, order, posting)
  if (order.from === 'worker') tellApplication(store, order)
  announce(store, order, order.from === 'boss' ? 'worker' : 'boss', 'started')
}

/** A line about what a side did. An answer comes with a card that tells how the order goes on. */
export function postMove(store: Store, order: Order, by: Side, move: keyof typeof lines) {
  const feedback_view = order.from === 'boss' ? '邀请反馈' : '申请反馈'
  if (move === 'agreed' || move === 'refused')
    tell(store, order, by, feedback_view, {
      type: 'msgTip',
      tipType: 'orderFeedback',
      data: {
        ...termsOf(order),
        order_id: order.id,
        order_status: 1,
        order_pay_status: 0,
        order_pay_id: null,
        wages: null,
        feedback_view,
      },
    })
  tellLine(store, order, by, lines[move][by])
}

export function tellMove(store: Store, order: Order, by: Side, move: keyof typeof lines) {
  postMove(store, order, by, move)
  announce(store, order, by === 'boss' ? 'worker' : 'boss', move)
}

export const postPaid = (store: Store, order: Order) =>
  tellLine(store, order, 'worker', ['对方已支付成功', '您已支付成功', 1], '')

export function tellPaid(store: Store, order: Order) {
  postPaid(store, order)
  tellTaken(store, order)
  announce(store, order, 'boss', 'settled')
}

/** A job that was taken is off. */
export const tellCancelled = (store: Store, order: Order, by: Side) =>
  tellLine(store, order, by, lines.calledOff[by])

/** The boss has set date and fee after the worker's yes: the open chats of both read the order again. */
export function tellTerms(store: Store, { id, bossId, workerId }: Order) {
  const notice: FeeNotice = {
    type: 'TIMC2CConfirmTheReferralFeeNoticeElem',
    msg: { order_people_id: id },
  }
  for (const userId of [bossId, workerId]) store.live.send(userId, 'onMessageReceived', [notice])
  tellButtons(store, jobRoom(store, bossId, workerId))
}
