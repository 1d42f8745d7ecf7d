import type { EntryAuditStatus, FeeArrivalTime, FeeType, Flag, OrderStep, WorkAddress } from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

export type Side = 'worker' | 'boss'

/** One taking of a job, from the application or the invitation on. */
export interface Order {
  id: number
  postingId: number
  workerId: number
  bossId: number
  /** The worker applied or the boss invited. */
  from: Side
  /** What waits too long is late: ask `stepOf`. */
  step: OrderStep
  /** How long the answer or the payment that the order waits for may take. */
  until: number
  at: number
  agreedAt?: number
  paidAt?: number
  /** Refused or cancelled. */
  endedAt?: number
  /** The start of work, such as "2025-06-09". Empty until the boss has set it. */
  entryDate: string
  wages: Money
  isFee: Flag
  feeType: FeeType
  fee: Money
  feePercent: number
  feeArrival: FeeArrivalTime
  /** The platform has handed the fee to the boss. */
  releasedAt?: number
  cancelReason?: string
  /** The card in the chat that asked for the answer. */
  messageId: string
  /** The notice that asks the boss for the start of work. */
  dateNotice?: number
  /** The boss has read the application. */
  seen?: true
  /** Who has used it up for a new order. */
  restarted: Side | false
  /** Who took it off his lists. */
  deletedBy: number[]
}

/** The worker's proof that work has begun. An order has one at most. */
export interface EntryCertificate {
  id: number
  orderId: number
  state: Exclude<EntryAuditStatus, 5>
  /** The day when work began, such as "2025-06-09". */
  entryDate: string
  /** How long it lasts; 0 when the worker didn't say. */
  days: number
  place: WorkAddress
  pictures: string[]
  at: number
  reviewedAt?: number
  /** Why the boss refused it. */
  reason: string
}

/** What somebody says who wants to cancel a taken job. */
export interface CancelWish {
  reason: string
  /** The reason is no fault of his, so it costs him nothing. */
  blameless: boolean
  note: string
  pictures: string[]
}

/** Who gets what of a job's fee when it is cancelled. */
export interface Split {
  refund: Money
  bossPercent: number
  boss: Money
  platformPercent: number
  platform: Money
  daysOnDuty: number
}

/** An application to cancel a taken job. */
export interface Cancellation extends CancelWish {
  id: number
  orderId: number
  by: Side
  liable: boolean
  /** Settled when he applies. */
  split: Split
  /** The service fee that a liable boss has paid. */
  payOrderId?: number
  /** Where it stands. What the other side leaves unanswered goes to the platform: ask `reviewOf`. */
  step: 'otherSide' | 'platform' | 'refund' | 'done' | 'refused' | 'withdrawn'
  at: number
  /** How long the other side may take. */
  until: number
  answer?: { agreed: boolean; text: string; pictures: string[]; at: number }
  /** When the platform decided. */
  decidedAt?: number
  endedAt?: number
}

export const orderTables = () => ({
  orders: new Table<Order>(),
  entryCertificates: new Table<EntryCertificate>(),
  cancellations: new Table<Cancellation>(),
})
