import {
  chatLines,
  lineSummaries,
  type CardTip,
  type ChatTip,
  type Id,
  type JobOrder,
  type NewOrder,
  type OrderChat,
  type OrderTerms,
} from '@contract'
import { apiPost } from '@/request/api'
import { MyImChat, type ChatSendContext, type GroupSendContext } from '@/request/myImChat'
import { sendCards } from '@/request/outbox'

interface Told {
  context: ChatSendContext
  /** Where the step was taken: in the job chat of the two, in the chat of a circle, or on any other page. */
  place: 'chat' | 'circle' | 'page'
}

/** A new order: the worker applies, the boss invites. */
export interface NewOrderStep extends Told {
  step: 'apply' | 'invite'
  order: NewOrder
  /** The circle that the job was offered in, and its card there. */
  circle?: { sender: GroupSendContext; apply_msg_id: string }
}

/** The answer to an order, or its end before the job is taken. */
export interface OrderMove extends Told {
  step:
    | 'agreeApplication'
    | 'refuseApplication'
    | 'agreeInvitation'
    | 'refuseInvitation'
    | 'cancelInvitation'
    | 'cancelApplication'
  /** `msg_id` is the card that asked. */
  order: Omit<OrderTerms, 'entry_time'> & { msg_id: string }
}

/** The answer to a card that asks for a resume or offers one. */
export interface ResumeAnswer extends Told {
  step: 'sendResume' | 'keepResume' | 'takeResume' | 'declineResume'
  resume: { resume_id: Id; message_id: string }
  /** What the two talk about. */
  subject?: { list_id: Id; list_type: Id }
}

/** The two sides of an order, for the messages that tell of it: from its own page, or from the row of a list. */
export function contextOf(
  order: Pick<JobOrder, 'room_id' | 'from_user' | 'to_user'> | Omit<OrderChat, 'msg_id'>,
): ChatSendContext {
  const [id, name, peerId] =
    'to_user' in order
      ? [order.from_user.user_id, order.from_user.real_name, order.to_user.user_id]
      : [order.from_user.id, order.from_user.name, order.to_user_id]
  const user = { id, real_name: name, nickname: name }
  return { room_id: order.room_id, profile: { user, to_user: { id: peerId } } }
}

/** Lets the backend note something that no page depends on. */
export const note = ((...request: Parameters<typeof apiPost>) => {
  apiPost(...request).catch(console.error)
}) as typeof apiPost

/** A card or a line for the job chat of two. */
export function newTip(context: ChatSendContext, tip: ChatTip, description: string, isRedDot = true) {
  const data = JSON.stringify(tip)
  const payload = { data, description, extension: data }
  const to = context.profile.to_user.id
  return MyImChat.createCustomMessage({ conversationType: 'C2C', to, isRedDot, payload }, context)
}

/** Sends a card into the job chat of two, whatever page shows. */
export const sendTip = (...tip: Parameters<typeof newTip>) => sendCards(newTip(...tip))

/** The line of a step. `more` names the card that it answers, if there is one. */
export function newLine(
  context: ChatSendContext,
  step: keyof typeof chatLines,
  more: { message_id?: string; is_status?: 1; to_user_id?: Id; fromRoleStatus?: number } = {},
) {
  const { tipType, ...words } = chatLines[step]
  const tip = { type: 'TIP', tipType, data: { ...words, ...more } } as ChatTip
  // Whoever is asked for his resume sees the card alone.
  return newTip(context, tip, lineSummaries[tipType], tipType !== 'topResumeRequestType')
}

/** A card or a line for a circle. */
export function newGroupTip(sender: GroupSendContext, tip: ChatTip, description: string) {
  const payload = { data: JSON.stringify(tip), desc: description, description }
  return MyImChat.createGroupCustomMessage({ payload }, sender)
}

/** What a circle reads of an application: first the applicant's own copy, then a line for all. */
function tellCircle(
  { sender, apply_msg_id }: NonNullable<NewOrderStep['circle']>,
  order: NewOrder,
  ownerId: Id,
) {
  const { from: chatID, name } = sender
  const copy = { type: 'GIOneselfView', tipType: 'GIOneselfView', chatType: 'GroupOrderTask' } as const
  const line = { type: 'GyqTip', tipType: 'tipOrderReceivingApplication' } as const
  const did = `已申请“${order.title}”岗位`
  const data = { to: name + did, from: `您${did}`, apply_msg_id }
  return [
    newGroupTip({ ...sender, to: ownerId }, { ...copy, chatID, data: order }, '接单申请'),
    newGroupTip({ ...sender, to: 'all' }, { ...line, chatID, data }, '接单申请提示'),
  ]
}

/** What the cards that ask for an answer are called in lists of conversations. */
const newOrderCards = { apply: '接单申请', invite: '接单邀请' }

/** The card is named to the backend, so that a later answer finds it. */
function tellNewOrder({ step, order, context, place, circle }: NewOrderStep) {
  const { order_people_id, is_fee, fee_type, fee, fee_ceil, title, list_id, list_type } = order
  const to_user_id = context.profile.to_user.id
  const asked = { order_people_id, is_fee, fee_type, fee, fee_ceil, title, list_id, list_type, status: 0 }
  const { entry_time, order_remaining_time } = order
  const tip = {
    type: 'msgTip',
    ...(step === 'apply'
      ? { tipType: 'orderTaking', data: asked }
      : { tipType: 'orderInvitation', data: { ...asked, entry_time, order_remaining_time, to_user_id } }),
  } as CardTip
  const card = newTip(context, tip, newOrderCards[step])
  note('/order/order_binding_msg_id', { order_people_id, msg_id: card.ID })
  sendCards(...(circle ? tellCircle(circle, order, to_user_id) : []), card, newLine(context, step))
  if (place !== 'page') note('/chat/records_exchange_information', { room_id: context.room_id })
  // The buttons of their chat, which doesn't show here.
  if (place !== 'chat')
    for (const but_type of [0, 2] as const)
      note('/chat/editJobChatButStatus', { to_user_id, but_type, but_status: 2, is_reset: 1 })
}

/** The headline of the card that tells how an answered order goes on. */
const headlines: Partial<Record<OrderMove['step'], string>> = {
  agreeApplication: '申请反馈',
  refuseApplication: '申请反馈',
  agreeInvitation: '邀请反馈',
  refuseInvitation: '邀请反馈',
}

function answerCard({ step, order, context, place }: OrderMove) {
  const { order_people_id, is_fee, fee_type, fee, fee_ceil } = order
  const feedback_view = headlines[step]
  if (!feedback_view) return []
  const terms = { order_people_id, is_fee, fee_type, fee, fee_ceil, entry_time: '' }
  const start = { order_status: 1, order_pay_id: null, order_pay_status: 0, wages: null } as const
  const to = place === 'page' && { to_user_id: context.profile.to_user.id }
  const data = { ...terms, ...start, ...to, order_id: order_people_id, feedback_view }
  return [newTip(context, { type: 'msgTip', tipType: 'orderFeedback', data }, feedback_view)]
}

function moveLine({ step, order, context, place }: OrderMove) {
  // Of a boss's yes on another page the card tells alone.
  if (step === 'agreeApplication' && place === 'page') return []
  const isYes = step === 'agreeApplication' || step === 'agreeInvitation'
  const to_user_id = context.profile.to_user.id
  const name = step === 'refuseInvitation' && place === 'chat' ? 'refuseInvitationHere' : step
  const yes = isYes && (place === 'page' ? { to_user_id } : ({ is_status: 1 } as const))
  return [newLine(context, name, { message_id: order.msg_id, ...yes })]
}

/** The worker has paid the introduction fee from the card that asks for it. */
export const tellPaid = (context: ChatSendContext) => sendCards(newLine(context, 'pay', { message_id: '' }))

/** What an answer makes of the button behind the question: the boss's, or the worker's. */
const resumeButtons = {
  sendResume: { but_type: 1, but_status: 3 },
  keepResume: { but_type: 1, but_status: 1 },
  takeResume: { but_type: 3, but_status: 3 },
  declineResume: { but_type: 3, but_status: 1 },
} as const

function tellResumeAnswer({ step, resume, subject, context }: ResumeAnswer) {
  const to_user_id = context.profile.to_user.id
  note('/chat/editJobChatButStatus', { to_user_id, ...resumeButtons[step], is_reset: 0 })
  sendCards(newLine(context, step, { message_id: resume.message_id }))
  if (step === 'sendResume') noteResume(context, subject)
}

/** The worker's resume is with the boss. */
export function noteResume(context: ChatSendContext, subject: ResumeAnswer['subject']) {
  note('/chat/records_exchange_information', { room_id: context.room_id })
  const { list_id = '', list_type = '' } = subject ?? {}
  note('/my/resume_exchange', { list_id, list_type, to_user_id: context.profile.to_user.id })
}

const isNewOrder = (notice: NewOrderStep | OrderMove): notice is NewOrderStep => notice.step in newOrderCards

/** Tells the other side of a step that the backend has taken. */
export function tellStep(notice: NewOrderStep | OrderMove | ResumeAnswer) {
  if ('resume' in notice) tellResumeAnswer(notice)
  else if (isNewOrder(notice)) tellNewOrder(notice)
  else sendCards(...answerCard(notice), ...moveLine(notice))
}
