import type { Flag } from './answer'
import type { JobOrder } from './orders'
import type { PayPurse } from './payment'
import type { Role } from './session'

/** Who gets what of a paid introduction fee when a taken job is cancelled. Amounts are in yuan, scales fractions of 1. */
export interface FeeSplit {
  total_amount: string
  /** What the worker gets back. */
  nr_amount: string
  /** The purse that he gets it into. */
  refund_purse: PayPurse
  boss_scale: number
  boss_amount: string
  /** What a liable applicant costs the platform: a worker's comes out of the fee, a boss pays it on top. */
  platform_scale: number
  platform_amount: string
  /** Days on duty that the boss's share counts. */
  days_duty: number
}

/** On what terms a job could be cancelled now. */
export interface CancelConfig extends FeeSplit {
  /** The viewer's side in the order. */
  role_status: Role
  /** Cancelling costs nothing in the first hours. */
  free_hour: number
  /** Seconds left of them. */
  unaccountable_time: number
  is_unaccountable_time: Flag
  /** 1 the start of work is proved. */
  is_auth: Flag
}

export interface CancelAnswer {
  reason: string
  imgs: string[]
  time: string
}

/** An application to cancel a taken job. */
export interface CancelInfo extends FeeSplit {
  cancel_id: number
  /** 1 under way, 2 failed, 3 the order is cancelled. */
  cancel_status: 1 | 2 | 3
  /** 0 the boss reviews, 1 the worker, 2 the platform, 3 the fee is being refunded, 4 done, 5 refused. */
  current_step: 0 | 1 | 2 | 3 | 4 | 5
  /** Who applied. */
  application_information_role: Role
  /** 0 the applicant owes nothing. */
  liability_state: Flag
  /** 1 because he applied in the first hours. */
  is_unaccountable_time: Flag
  /** 1 the two didn't agree, so the platform decides. */
  is_platform_intervention: Flag
  /** Seconds left for the review. */
  examine_remaining_time: number
  cancellation_completion_time: string
  application_information_view: string
  application_label: string
  application_reason: string
  application_imgs: string[]
  /** The other side's no. */
  refusal: CancelAnswer | null
}

/** An order with the application to cancel it. */
export interface CancellationDetail extends JobOrder {
  cancel_info: CancelInfo
}

export interface CancellationStep {
  title: string
  /** 0 not begun, 1 current, 2 done. */
  step_status: 0 | 1 | 2
  /** Seconds left. */
  time_remaining: number
  completion_time: string
  desc: string
}

export interface CancellationSteps {
  /** 1 marks only the last step. */
  fee_view: Flag
  step: CancellationStep[]
}
