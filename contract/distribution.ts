import type { Id } from './answer'
import type { Amount } from './wallet'

/** What an invited user brought in: a registration, an order on a posting, an order of equipment. */
export type CommissionKind = 'register' | 'order_zp' | 'order_sb'

/** Amounts are yuan. */
export interface DistributionSummary {
  amount: Amount
  profit_count: number
  invite_count: number
  invitation_amount: Amount
}

export interface CommissionRecord {
  id: Id
  type: CommissionKind
  title: string
  amount: Amount
  description: string
  time: string
}

export interface CommissionMonthGroup {
  short_month: Id
  type: CommissionKind | ''
  total_sum: Amount
  zp_sum: Amount
  sb_sum: Amount
  list: CommissionRecord[]
}

export interface CommissionDetail {
  type: CommissionKind
  title: string
  amount: Amount
  related_user_name: string
  desc: string
  /** Missing or empty without an order. */
  order_people_id?: Id
  profit_time: string
}

export interface InvitedUser {
  avatar: string
  real_name: string
  nickname: string
  create_time: string
}

export interface InviteCodeInfo {
  invitation_code: string
  /** The inviter, his code and since when; missing while there is none. */
  super_user_info?: { avatar: string; real_name: string; nickname: string }
  super_invitation_code?: string
  create_time?: string
}
