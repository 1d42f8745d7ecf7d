import type { Flag } from './answer'
import type { JobOrder, OrderPosting } from './orders'
import type { WorkerCard } from './seekers'
import type { Role } from './session'

/** On what terms a taken job could be cancelled now. Scales are fractions of 1. */
export interface CancelConfig {
  /** The introduction fee in yuan. */
  fee: string
  /** What the boss keeps of it. */
  boss_day_scale: number
  /** What the platform takes: from a worker's fee, or from a boss on top. */
  platform_collection_scale: number
  /** Days on duty that the boss's share counts. */
  days_duty: number
  /** Cancelling costs nothing in the first hours. */
  free_hour: number
  /** Seconds left of them. */
  unaccountable_time: number
  is_unaccountable_time: Flag
  /** 1 the start of work is proved. */
  is_auth: Flag
}

/** An application to cancel a taken job. Amounts are in yuan, scales fractions of 1. */
export interface CancelInfo {
  /** 1 under way, 2 failed, 3 the order is cancelled, 4 the order failed. */
  cancel_status: 1 | 2 | 3 | 4
  /** 0 the boss reviews, 1 the worker, 2 the platform, 3 the fee is being refunded, 4 done, 5 refused. */
  current_step: 0 | 1 | 2 | 3 | 4 | 5
  /** Who applied. */
  application_information_role: Role
  /** 0 the applicant owes nothing, and the fee comes back whole. */
  liability_state: Flag
  /** The platform has stepped in. */
  is_platform_intervention: Flag | boolean
  /** Seconds left for the review. */
  examine_remaining_time: number
  /** Empty before. */
  cancellation_completion_time: string
  application_information_view: string
  application_label: string
  application_reason: string
  application_imgs: string[]
  /** The introduction fee that was paid. */
  total_amount: string
  /** What the worker gets back, into his balance. */
  nr_amount: string
  platform_scale: number
  platform_amount: string
  boss_scale: number
  boss_amount: string
  /** Days on duty that the boss's share counts. */
  days_duty: number
  /**
   * The other side's no.
   *
   * @beyond
   */
  refusal?: { reason: string; imgs: string[]; time: string }
}

/** The worker of an order, with what he looks for. */
export interface CancelledWorker extends WorkerCard {
  /** His job-seeker post. */
  list_id: number
  is_real: Flag | boolean
  is_online: Flag
  is_online_view: string
  work: string
  wages: string
  wages_unit: string
  is_fee: Flag
  job_tag: string[]
  content?: string
}

/** An application to cancel a taken job, with the job. */
export interface CancellationDetail extends Pick<
  JobOrder,
  | 'order_people_id'
  | 'is_invitation'
  | 'order_application_time'
  | 'order_agree_time'
  | 'order_pay_time'
  | 'deduct_time'
  | 'mobile'
  | 'role_status'
  | 'is_fee'
> {
  /** 1 shows the worker with his job-seeker post. */
  is_matching_job: Flag
  user_man: CancelledWorker
  job_info: Omit<OrderPosting, 'wages_unit' | 'is_fee'>
  cancel_info: CancelInfo
}

export interface CancellationStep {
  title: string
  /** 0 not begun, 1 current, 2 done. */
  step_status: 0 | 1 | 2
  /** Seconds left. */
  time_remaining: number
  completion_time?: string
  desc?: string
}

export interface CancellationSteps {
  /** 1 marks only the last step. */
  fee_view: Flag
  step: CancellationStep[]
}
