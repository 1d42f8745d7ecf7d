/*
 * Writes into the chat of boss and worker the messages that fit how far an order has come: the
 * request, the answer, the demand for the fee, the payment or the cancelling. Messages go through
 * postMessage and are then given the time from the order. The request comes first, because its
 * message id is kept on the order and the later lines point to it.
 */
import { chatLines, lineSummaries, type ChatTip } from '@contract'
import { custom, postMessage } from '../chat/messages'
import { jobRoom } from '../chat/rooms'
import { subjectOf } from '../chat/subject'
import { yuanText } from '../money'
import type { Order, Side } from '../orders/records'
import { termsOf } from '../orders/terms'
import { newOrder } from '../orders/views'
import type { Store } from '../store'

type Step = keyof typeof chatLines

/** By who answers. */
const answers: Record<Side, Record<'yes' | 'no', Step>> = {
  boss: { yes: 'agreeApplication', no: 'refuseApplication' },
  worker: { yes: 'agreeInvitation', no: 'refuseInvitationHere' },
}

/** What the apps of the two have written into their chat about an order. */
export function talkOver(store: Store, order: Order) {
  // The defaults only spare the calls below an undefined time. Whether an order was agreed must be
  // asked of order.agreedAt, since agreedAt is set here in any case.
  const { from, at, agreedAt = at, endedAt = at, paidAt } = order
  const other = from === 'boss' ? 'worker' : 'boss'
  const room = jobRoom(store, order.bossId, order.workerId)
  room.subject = subjectOf(store.postings.get(order.postingId)!)

  const say = (time: number, by: Side, tip: ChatTip, description: string) => {
    const userId = by === 'boss' ? order.bossId : order.workerId
    const message = postMessage(store, room, userId, custom(tip, description))
    message.at = time
    return message.ID
  }
  // The line about the payment has an empty message_id; the others refer to the request, so
  // order.messageId must be set by then.
  const line = (time: number, by: Side, step: Step) => {
    const { tipType, ...words } = chatLines[step]
    const data = { ...words, message_id: step === 'pay' ? '' : order.messageId }
    say(time, by, { type: 'TIP', tipType, data } as ChatTip, lineSummaries[tipType])
  }
  // Two messages from the side that was asked: the feedback with the terms, then the line that
  // says yes or no. The fields of start come after the terms and win over them, so wages is null.
  const answer = (time: number, yes: 'yes' | 'no') => {
    const feedback_view = from === 'boss' ? '邀请反馈' : '申请反馈'
    const start = { order_status: 1, order_pay_status: 0, order_pay_id: null, wages: null } as const
    const data = { ...termsOf(order), entry_time: '', ...start, order_id: order.id, feedback_view }
    say(time, other, { type: 'msgTip', tipType: 'orderFeedback', data }, feedback_view)
    line(time, other, answers[other][yes])
  }

  const asked = newOrder(store, order, store.users.get(from === 'boss' ? order.bossId : order.workerId)!)
  const tipType = from === 'boss' ? 'orderInvitation' : 'orderTaking'
  const request = { type: 'msgTip', tipType, data: { ...asked, status: 0 } } as ChatTip
  // Has to stand before the next line, which reads messageId.
  order.messageId = say(at, from, request, from === 'boss' ? '接单邀请' : '接单申请')
  line(at, from, from === 'boss' ? 'invite' : 'apply')

  if (order.agreedAt) answer(agreedAt, 'yes')
  // Only for a worker's application whose fee is still due; the demand comes from the boss at the
  // moment of agreement.
  if (order.step === 'feeDue' && from === 'worker') {
    const data = { order_people_id: order.id, fee: yuanText(order.fee) }
    say(agreedAt, 'boss', { type: 'OrderPay', data }, '支付接单介绍费')
  }
  if (paidAt) line(paidAt, 'worker', 'pay')
  if (order.step === 'refused') answer(endedAt, 'no')
  if (order.step === 'cancelled')
    line(endedAt, from, from === 'boss' ? 'cancelInvitation' : 'cancelApplication')
}
