import type { Flag, Id } from './answer'
import type { PostingListType } from './jobs'
import type { PersonInWords } from './people'
import type { JobSeekerItem, Sex } from './seekers'
import { BOSS, WORKER, type Role } from './session'
import type { FeeType, RecruitType } from './work'

/** The introduction fee: 0 none due yet, 10 to pay, 30 paid, 40 not paid in time. */
export type OrderPayStatus = 0 | 10 | 30 | 40

/** The proof that work has begun: 5 none yet, 4 withdrawn, 0 waits for review, 1 approved, 2 refused. */
export type EntryAuditStatus = 0 | 1 | 2 | 4 | 5

/**
 * An order in a list: 0 waits for an answer, 1 agreed, 2 the fee is due or late, 3 refused, 4 cancelled, 5 taken, 6 not
 * answered in time, 7 being cancelled.
 */
export type OrderItemState = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7

/**
 * An order on its own page: 0 waits for an answer, 1 agreed, 2 refused, 3 taken, 4 cancelled, 5 not answered in time, 6
 * being cancelled.
 */
export type OrderStatus = 0 | 1 | 2 | 3 | 4 | 5 | 6

/** Which page shows an order: 1 ongoing, 2 failed, 3 taken. */
export type TotalOrderStatus = 1 | 2 | 3

/** What an order says about its introduction fee, and about the start of work once that is set. */
export interface OrderTerms {
  order_people_id: number
  is_fee: Flag
  fee_type: FeeType
  /** Yuan. For a share of the wages it is worked out once these are known. */
  fee: string
  /** Percent of the wages. */
  fee_ceil: string
  /** "2025-06-09"; empty or null until the boss has set it. */
  entry_time: string | null
}

/** Where the other side of an order is told of a step, as the rows of lists say it. */
export interface OrderChat {
  room_id: Id
  /** The card in the chat that asked for the answer. */
  msg_id: string
  /** The user himself. */
  from_user: { id: Id; name: string }
  to_user_id: Id
}

/** The least fee in yuan that a boss can settle. Only what his posting names itself may be lower. */
export const leastFee = 10

/** The posting that an order is about. */
export interface OrderPosting {
  list_id: number
  list_type: PostingListType
  is_close: Flag
  work: string
  wages: string
  /** 1 thousands a month, 2 yuan a day, 3 yuan a square metre. */
  wages_unit: number
  wages_desc: string
  job_tag: string[]
  content: string
  is_fee: Flag
}

/** A cancellation that runs or has ended an order. */
export interface CancelSummary {
  /** Empty without a cancellation. */
  cancel_title: string
  cancel_reasons: string
  /** 1 the viewer can withdraw it. */
  is_cancel_cancel: Flag
  /** 1 it waits for a review. */
  is_review: Flag
  /** 1 the platform can be called in. */
  is_platform_intervention: Flag
}

/** What a list says of the fee. */
export interface RowTerms extends OrderTerms {
  /** Yuan: what a fixed fee comes to. */
  balance: string
}

/** The posting in a list of orders. */
export type RowPosting = Omit<OrderPosting, 'list_id' | 'list_type' | 'is_close'>

/** What the lists of both sides tell of an order. */
interface OrderRow extends RowTerms, OrderChat {
  /** 0 the worker applied, 1 the boss invited. */
  initia_type: Flag
  order_pay_status: OrderPayStatus
  /** Seconds left for the answer or the payment that the order waits for. */
  order_pay_time_remaining: number
  order_pay_id: number
  /** The key of the proof that work has begun. */
  user_management_id: number
  agree_time: string
  list_id: number
  list_type: PostingListType
  /** 0 the posting is closed. */
  job_state: Flag
}

/** An order in the order centre. The card shows the posting to a worker and the worker to a boss. */
export interface JobOrderItem extends OrderRow {
  /** What a refusal names the order by. */
  order_id: number
  order_state: OrderItemState
  /** 1 a new order has followed this one. */
  is_reapply: Flag
  show_cancel_orders: Flag | boolean
  /** 1 with a cancellation to look at. */
  cancel_type: Flag
  cancel_id: number
  cancel_info: CancelSummary
  authentication_status: EntryAuditStatus
  is_scoring: Flag
  /** A word about the order that needs attention, in one of three looks. An empty record or list without one. */
  orderPeopleTip?: { status?: 1 | 2 | 3; message?: string }
  create_time: string
  job_id: number
  job_info: RowPosting

  /** To a boss what the worker looks for, to a worker the posting. */
  work_name: string
  /** To a worker with their unit. Empty or 0 when they aren't stated: then the two others say so. */
  wages: string | 0
  wages_unit_view: string
  /** These three come to a worker alone. */
  wages_desc?: string
  job_tag?: string[]
  content?: string

  /** The others come to a boss alone. Stands before the posting's own title. */
  expect_work_name?: string
  /** The circle of the posting. */
  is_gyq_name?: string
  job_type?: RecruitType
  avatar?: string
  user_name?: string
  sex?: Sex
  age?: number
  ethnic?: string
  join_web_years?: number
  strengths?: string
}

export interface OrderCentrePage {
  /** Can be missing when there are none. */
  list?: JobOrderItem[]
  /** The number of orders that wait for the viewer's answer. */
  type_1: number
  /** The number that wait for the other side's. */
  type_3: number
  is_boss: Flag
}

/** Where the introduction fee stands: 1 its payment, 2 kept by the platform, 3 handed to the boss. */
export interface FeeStepEntry {
  step?: 1 | 2 | 3
  /** Gives the number where `step` is missing. */
  step_id?: 1 | 2 | 3
  /** 0 in progress, 1 done, 2 failed. */
  state: 0 | 1 | 2
  fee?: string
  authentication_status?: EntryAuditStatus
  authentication_success?: Flag
  completion_time?: string
  /** Stands for `completion_time` beside the title. */
  overTime?: string
  /** When the fee goes to the boss. */
  deduct_time?: string
  /** Seconds. */
  remainTime?: number
}

/** One taking of a job, for its own page. Times are null until they have come. */
export interface JobOrder extends OrderTerms {
  order_status: OrderStatus
  total_order_status: TotalOrderStatus
  /** Can be missing before a fee is due. */
  order_pay_status?: OrderPayStatus
  order_pay_id: number
  /** 1 the boss invited, 0 the worker applied. */
  is_invitation: Flag
  /** The viewer's side in this order, whatever role he has now. */
  role_status: Role
  /** Seconds left for the step that the order waits for. */
  remainTime?: number
  /** "6月9日" */
  entry_time_short: string
  /** Yuan; empty when not agreed. */
  wages: string
  order_application_time: string
  order_agree_time: string | null
  order_pay_time: string | null
  deduct_time: string | null
  failure_to_accept_order_time: string | null
  show_cancel_orders: Flag | boolean
  /** The worker's number, for the boss once he may have it. */
  mobile: string
  /** Their chat, and the card there that asked for the answer. */
  room_id: Id
  msg_id: string
  /** The user himself. */
  from_user: { user_id: Id; real_name: string }
  to_user: { user_id: number }
  user_man: { user_id: number; avatar: string; real_name: string; is_real: Flag | boolean; list_id: number }
  job_info: OrderPosting
  list_id: number
  list_type: PostingListType
  /** 0 shows the worker on the page of a failed order. */
  is_matching_job: Flag
  /** The key of the proof that work has begun. */
  user_management_id: number
  authentication_status: EntryAuditStatus
  /** Days since the start date while nothing proves that work has begun. */
  authentication_day: number
  isAuth: boolean
  is_scoring: Flag
  step: FeeStepEntry[]
}

export interface CancelReason {
  id: number
  name: string
  /** 1 a paid fee comes back whole. */
  is_full: Flag
}

/** What the lists of a boss tell of a worker and of what he looks for. */
export type HiredWorker = Pick<
  JobSeekerItem,
  | 'avatar'
  | 'real_name'
  | 'nickname'
  | 'sex'
  | 'age'
  | 'ethnic'
  | 'work'
  | 'wages'
  | 'wages_view'
  | 'strengths'
>

/** An application for a posting, as its boss sees it. */
export interface JobApplicationItem extends OrderTerms, OrderChat {
  /** Names the order to every step. */
  id: number
  order_state: OrderItemState
  /** Yuan; empty when not agreed. */
  wages: string
  create_time: string
  /** The number of applications that the posting has had. */
  is_order_count: number
  /** The applicant's job-seeker post; its `id` is 0 when he has none. */
  apply_user: HiredWorker & Pick<JobSeekerItem, 'id' | 'is_online_view'>
}

/** An application for any of the user's postings. */
export interface OrderApplicationItem {
  /** The order's `order_people_id`. */
  id: number
  info: { title: string } & Pick<OrderTerms, 'is_fee' | 'fee_type'>
  /** 1 the posting is closed. */
  is_close: Flag
  /** 0 waits for an answer, 1 agreed, 2 refused, 3 over. */
  status: 0 | 1 | 2 | 3
  user_info: PersonInWords & { ethnic: string; strengths: string }
  create_time: string
}

/** One of the worker's own orders in his records. */
export interface TakingRecordItem extends OrderRow {
  /** The record's own number: it is deleted by this. */
  id: number
  order_id: number
  /** 0 waits for an answer, 1 under way, 2 came to nothing, 3 taken. */
  status: 0 | 1 | 2 | 3
  order_state: 0 | 1 | 2 | 3 | 4 | 5 | 6
  /** 1 an introduction fee is part of it. */
  is_pay: Flag
  /** 1 it is paid. */
  pay_status: Flag
  info: {
    title: string
    wages: string
    wages_desc: string
    is_fee: Flag
    tags: string[]
    content: string
  }
  /** 1 the worker has rated the boss. */
  ccor_status: Flag
  /** Empty while there is nothing to review. */
  entry_audit_status: 0 | 1 | 2 | ''
  /** The boss. */
  user_id: number
}

/** What `/chat/order_taking` answers about the new order. */
export interface NewOrder extends Omit<OrderTerms, 'entry_time'> {
  /** Of an invitation, as are the seconds left for the answer. */
  entry_time?: string | null
  order_remaining_time?: number
  /** The posting's work. */
  title: string
  list_id: Id
  job_id: number
  list_type: PostingListType
  to_user_id: Id
}

/** What a card with an application or an invitation asks. */
export interface OrderPeopleState {
  /** 0 waits, 1 agreed, 2 refused, 4 cancelled, 5 not answered in time, 6 being cancelled. */
  status: 0 | 1 | 2 | 4 | 5 | 6
  is_reapply: Flag
  /** Seconds left for the answer. */
  order_time_remaining: number
}

/** What a card with an answer asks. */
export interface TaskOrderInfo extends Omit<OrderTerms, 'entry_time'> {
  order_pay_id: number
  /** 0 the boss has still to set date and fee, 1 the fee is due, 2 refused, 3 taken, 4 cancelled, 5 late, 6 being cancelled. */
  order_status: OrderStatus
  order_pay_status: OrderPayStatus
  /** Seconds left for the payment. */
  order_pay_time_remaining: number
  /** The headline: "申请反馈" or "邀请反馈". */
  feedback_view: string
  title: string
  /** 1 the order began with an invitation. */
  is_invitation: Flag
  /** Null until the boss has set it. */
  entry_time: string | null
  is_reapply: Flag
  /** 1 a cancellation is to be looked at. */
  cancel_type: Flag
  cancel_id: number
  list_id: number
  list_type: PostingListType
}

/** The other side may be rated once the start of work was approved, also after he left. */
export const mayRate = (start: EntryAuditStatus | '', rated: Flag) => start === 1 && rated === 0

/** The page of an order, by its `total_order_status`. */
export const orderPages = {
  1: '/pagesCommon/orderOngoing',
  2: '/pagesCommon/orderFail',
  3: '/pagesCommon/orderOver',
} as const

/** The page of its cancellation, by the viewer's role. */
export const cancellationPages = {
  [BOSS]: '/pagesCommon/boss/cancelOrderBoss',
  [WORKER]: '/pagesCommon/job/cancelOrderJob',
} as const
