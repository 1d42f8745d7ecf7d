import type { FeeType, Flag } from '@contract'

export type Side = 'worker' | 'boss'

/** Where an order stands. What waits too long is late: ask `stepOf`. */
export type OrderStep =
  'waiting' | 'agreed' | 'feeDue' | 'feeLate' | 'refused' | 'cancelled' | 'taken' | 'late' | 'cancelling'

/** One taking of a job, from the application or the invitation on. */
export interface Order {
  id: number
  postingId: number
  workerId: number
  bossId: number
  /** The worker applied or the boss invited. */
  from: Side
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
  /** Amounts are in cents. */
  wages: number
  isFee: Flag
  feeType: FeeType
  fee: number
  feePercent: number
  cancelReason?: string
  /** The card in the chat that asked for the answer. */
  messageId: string
  /** A new order has followed this one. */
  restarted: boolean
  /** Who took it off his lists. */
  deletedBy: number[]
}
