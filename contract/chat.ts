import type { Flag, Id } from './answer'
import type { WorkerCard } from './seekers'
import { BOSS, WORKER, type SessionUser, type UserLatLng } from './session'
import type { OrderStatus } from './orders'
import type { ChatTip, PostingCardData, PostingCardType } from './tips'

/** The chat about jobs, the private one of two, the chat of a circle. */
export type ConversationType = 'C2C' | 'PRIVATE_C2C' | 'GROUP'

/** What a message holds, by its type. */
export interface ChatPayloads {
  TIMTextElem: { text: string }
  /** `data` and `extension` travel as JSON text; the history brings them already read. */
  TIMCustomElem: { data: unknown; description: string; extension?: unknown; desc?: string }
  TIMImageElem: { url: string }
  TIMSoundElem: { url: string; second: number }
  TIMVideoFileElem: { videoUrl: string; remoteVideoUrl: string; thumbUrl: string }
  TIMFileElem: { fileName: string }
  TIMFaceElem: { data: string }
  TIMRelayElem: unknown
}

interface ChatMessageOf<Type extends keyof ChatPayloads> {
  ID: string
  type: Type
  payload: ChatPayloads[Type]
  conversationType: ConversationType
  /** Unix seconds. */
  time: string | number
  nick: string
  from: Id
  to: Id
  flow: 'in' | 'out'
  status: string
  isPeerRead: boolean | ''
  /** One-to-one messages: the peer's id after the conversation type. */
  conversationID?: string
  /** One-to-one messages: the sender's role. */
  role_status?: SessionUser['role_status'] | ''
  isRedDot?: boolean
  isResumeTips?: boolean
  /** Messages of a circle. */
  groupId?: Id
  avatar?: string
}

export type ChatContent = {
  [Type in keyof ChatPayloads]: { type: Type; payload: ChatPayloads[Type] }
}[keyof ChatPayloads]

/** The record inside a custom message. Whoever sent it may have written anything. */
export function tipOf(message: ChatContent) {
  const tip = message.type === 'TIMCustomElem' && message.payload?.data
  return tip && typeof tip === 'object' ? (tip as ChatTip) : undefined
}

/** A request for a resume shows each side its own half. */
export function isShownTo(role: number, message: ChatContent & { isResumeTips?: boolean }) {
  if (message.isResumeTips) return role !== WORKER
  const tip = tipOf(message)
  if (tip?.tipType === 'electronicResume') return role !== BOSS
  return tip?.tipType !== 'topResumeRequestType' || tip.data?.fromRoleStatus === role
}

export type ChatMessage = { [Type in keyof ChatPayloads]: ChatMessageOf<Type> }[keyof ChatPayloads]

/** A piece of a conversation's history. */
export interface MessageListPage {
  /** Newest first. */
  messageList: ChatMessage[]
  /** Asks for the next older messages. */
  nextReqMessageID: string
  isCompleted: boolean
}

/** The peer confirmed an introduction fee: `msg` is the order's new feedback record. */
export interface FeeNotice {
  type: 'TIMC2CConfirmTheReferralFeeNoticeElem'
  msg: { order_people_id: Id }
}

/** There is a new job in a circle. Either of the first two tells it from a message. */
export interface GroupSystemNotice {
  type: 'TIMGroupSystemNoticeElem'
  conversationType: '@TIM#SYSTEM'
  msg: string
}

/** Each count is a whole number or its digits. */
export interface UnreadCounts {
  chat_data: Id
  private_data: Id
  /** Notices other than chat messages. */
  other_data: Id
  /** The job chat's share, as the message centre shows it: without the chats of circles. */
  pt_data: Id
}

/** How far each of the four buttons over a job chat is: 0 the peer hasn't replied, 1 free, 2 under way, 3 done. */
export interface ChatButtons {
  /** The boss's order button and his resume button. */
  is_invite: ButtonState
  is_agree: ButtonState
  /** The worker's order button and his resume button. */
  is_apply: ButtonState
  is_vitae: ButtonState
}
export type ButtonState = 0 | 1 | 2 | 3

/** The two users of a chat, as the signed-in one sees them. */
export interface ChatProfile {
  user: { id: number; real_name: string; nickname: string; avatar: string }
  to_user: { id: number; real_name: string; avatar: string }
}

/** What a job chat is about, with the states of the buttons over it. */
export interface ChatInitJob extends ChatButtons {
  /** Reads the context of the same subject again. */
  id: Id
  list_id: Id
  /** 1 posting, 2 job-seeker post, 3 machine, 5 posting of a circle. */
  list_type: number
  /** Shown under the peer's name. */
  title: string
  /** 1 it is the user's own. */
  is_mine: Flag
  /** 1 the app shows the subject in the chat with a card. */
  is_send_job: Flag
  /** That card, for kinds other than 1, 2 and 5. */
  sendData?: PostingCardData | null
  sendType?: PostingCardType | ''
  sendDesc?: string
  /** The latest order of the two, and how it stands. 0 without one. */
  order_people_id: Id
  order_status: OrderStatus
  /** What an order from here is for: 0 the subject itself, 1 a posting to be chosen, 2 the posting named below. */
  is_share_the_popover: 0 | 1 | 2
  zp_same_list_id: Id
  zp_same_list_type: number
  /** The circle of the posting. */
  gyq_id: Id
  /** 0 the two haven't written to each other. */
  is_interaction: Flag
}

/** The posting or the worker that a card in the chat shows. */
export interface ChatPostingInfo {
  id: number
  work: string
  is_show_wages: Flag
  wages: string
  wages_desc: string
  is_fee: Flag
  job_tag?: string[]
  content?: string
  user_info?: { avatar: string; real_name: string }
}
export interface ChatSeekerInfo {
  id: number
  is_online: Flag
  work: string
  wages: string
  wages_view: string
  /** Missing for who has never filled it in. */
  user_info?: Pick<WorkerCard, 'avatar' | 'sex' | 'real_name' | 'nickname' | 'age'> & {
    join_web_years: number
    job_status_views: string
    strengths: string
  }
}

/** A ready-made reply. */
export interface CommonPhrase {
  id: number
  value: string
  /** 1 a phrase of the app's own, which can't be edited. */
  is_resume_tips: Flag
  /** 1 it also asks for the worker's resume. */
  sys_type: Flag
}

/** A row of the user's conversations, in his present role. */
export interface Conversation {
  /** Chats of two name it, and their room. */
  type?: ConversationType
  room_id?: number
  /** The peer's id after the conversation type, or a circle's; "C2CorderTask" and "C2CgyqTask" gather applications. */
  conversationID: Id
  avatar: string
  name: string
  /** What a circle says of itself. */
  introduction?: string
  unreadCount?: number
  lastTimeAgo: string
  lastMessage: { messageForShow: string; lastTime?: number }
}

/** What the backend sends through the open connection, by the frame's name. `null` only says: ask again. */
export interface WsFrames {
  onMessageReceived: (ChatMessage | FeeNotice)[]
  onMessageReceivedButStatus: {
    type: 'C2CTopButtonStatus'
    data: ChatButtons
  }
  /** A peer has read what was written to him. */
  onReadAlready: null
  onMessageSameRoleReceived: ChatMessage[]
  onSameRoleReadAlready: null
  onGroupMessageReceived: ChatMessage | GroupSystemNotice
  onConversationListUpdated: null
  onTotalUnreadMessageCountUpdated: UnreadCounts
  onTotalUnreadGeneralMessageNotification: null
  /** "TIMKickedElem": the account signed in elsewhere, which ended the session of `token`. */
  onSystemEmergencyMessage: { type: string; message: { msg: string; token: string } }
  /** The next piece of an answer of the AI assistant. */
  onAiMessageReceived: { room_id: Id; message: string }[]
}

export interface WsFrame<Name extends keyof WsFrames = keyof WsFrames> {
  name: Name
  data: WsFrames[Name]
}

type FramePosition = Record<keyof UserLatLng, number | ''>

export interface LoginFrame extends FramePosition {
  conversationType: 'LOGIN'
  token: string
  'device-type': 'app'
}

export interface PingFrame extends FramePosition {
  conversationType: 'PING'
}

/** The user has read a conversation. In a circle `to` and `group_id` are both the circle's id. */
export interface ReadFrame {
  readType: ConversationType
  conversationType: 'MESSAGE_READ'
  group_id?: Id
  to: Id
  from: Id
}
