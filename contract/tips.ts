import type { Flag, Id } from './answer'
import type { PostingListType } from './jobs'
import type { NewOrder, OrderTerms } from './orders'
import type { GroupCards } from './groupCards'

/** A line that each side reads in its own words. */
interface Lines {
  /** What the receiver reads. */
  to: string
  /** What the sender reads. */
  from: string
}

/** An answer to an earlier card, by that card's message id. */
interface AnswerLines extends Lines {
  message_id: string
  /** 1 agreed, 2 refused. */
  status: 1 | 2
}

interface ItemPointer {
  list_id: Id
  /** 1 posting, 2 job-seeker post, 5 posting of a circle. */
  list_type: number
}

interface OrderRequestCard extends OrderTerms {
  list_id: number
  list_type: PostingListType
  title: string
  /** It starts at 0: the card asks for the present state itself. */
  status: number
}

export interface ResumeCard {
  resume_id: Id
  /** 0 waits, 1 agreed, 2 refused. */
  status: 0 | 1 | 2
}

/** A place that somebody sends. */
export interface ChatLocation {
  name: string
  address: string
  latitude: number
  longitude: number
}

/** An item that has no page of its own in the chat. Each card shows the fields that it knows. */
export interface PostingCardData {
  title: string
  content: string
  avatar: string
  real_name: string
  wages?: string | number
  wages_desc?: string
  diff_day?: number
  people_num?: string | number
  settlement?: string[]
  start_time?: string
  end_time?: string
  city?: string
  sex?: string
  age?: string | number
  ethnic?: string
  join_web_years?: string | number
  is_fee?: Flag
  /** Joined by ",". */
  tags?: string
}

export type PostingCardType = 'TCZP' | 'TCQZ' | 'SBSELL' | 'SBHIRE' | 'ST' | 'BS'

/** Notices stand between the messages, without a face. */
interface NoticeTips {
  tipOrder: AnswerLines & { is_status?: 1; to_user_id?: Id }
  tipOrderReceivingApplication: Lines
  tipInvitationToOrders: Lines
  /** Only the sender's role sees it. */
  topResumeRequestType: Lines & { fromRoleStatus: number }
  hairResumeAgree: AnswerLines
  bossHairResumeAgree: AnswerLines
  ZpData: ItemPointer & { is_sharing?: boolean }
  QzData: ItemPointer & { is_sharing?: boolean }
  tipTime: { time: Id }
}

/** Cards stand beside their sender's face. */
interface CardTips {
  orderTaking: OrderRequestCard
  orderInvitation: OrderRequestCard & {
    order_remaining_time?: number
    to_user_id?: Id
  }
  /** How the order goes on is asked of the backend, whatever the rest says. */
  orderFeedback: OrderTerms & {
    feedback_view: string
    order_id: Id
    order_status: 1
    order_pay_status: 0
    order_pay_id: null
    wages: null
    to_user_id?: Id
  }
  electronicResume: ResumeCard
  electronicHairResume: ResumeCard
  /** A resume to look at: `id` is its owner. */
  electronicInvitation: { id: Id; name: string }
}

type Family<Type extends string, Kinds> = {
  [Kind in keyof Kinds]: { type: Type; tipType: Kind; data: Kinds[Kind] }
}[keyof Kinds]

export type NoticeTip = Family<'TIP', NoticeTips>
export type CardTip = Family<'msgTip', CardTips>
export type PostingCardTip = { type: PostingCardType; tipType?: undefined; data: PostingCardData }

/** What was published to a circle, and what became of its jobs. */
export type GroupCardTip = {
  [Kind in keyof GroupCards]: { type: Kind; tipType?: undefined; data: GroupCards[Kind] }
}[keyof GroupCards]

/** A line among the messages of a circle: somebody applies for a job, or what `content` tells. */
export type GroupNoticeTip =
  | {
      type: 'GyqTip'
      tipType: 'tipOrderReceivingApplication'
      /** Who applies. */
      chatID: Id
      /** `apply_msg_id` is the job's card. */
      data: Lines & { apply_msg_id: string }
    }
  | { type: 'GyqTip'; tipType: 'GyqTip'; data?: undefined; content: string }
  /** The applicant's own copy, which nobody sees. */
  | {
      type: 'GIOneselfView'
      tipType: 'GIOneselfView'
      chatType: 'GroupOrderTask'
      chatID: Id
      data: NewOrder
    }

/** The record inside a custom message. */
export type ChatTip =
  | NoticeTip
  | CardTip
  | PostingCardTip
  | GroupCardTip
  | GroupNoticeTip
  | { type: 'map'; tipType: 'mapData'; data: ChatLocation }
  | { type: 'OrderPay'; tipType?: undefined; data: { order_people_id: Id; fee: string | number } }

/** What a tip of a kind carries. */
export type TipData<Kind extends NonNullable<ChatTip['tipType']>> = Extract<
  ChatTip,
  { tipType: Kind }
>['data']
