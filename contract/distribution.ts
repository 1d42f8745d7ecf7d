import type { Id } from './answer'

/** What an invited user brought in: a registration, an order on a posting, an order of equipment. */
export type CommissionKind = 'register' | 'order_zp' | 'order_sb'

/** Amounts are yuan. */
export interface DistributionSummary {
  amount: string
  profit_count: number
  invite_count: number
  invitation_amount: string
}

export interface CommissionRecord {
  id: number
  type: CommissionKind
  title: string
  amount: string
  description: string
  time: string
}

export interface CommissionMonthGroup {
  short_month: Id
  type: CommissionKind | ''
  total_sum: string
  zp_sum: string
  sb_sum: string
  list: CommissionRecord[]
}

export interface CommissionDetail {
  type: CommissionKind
  title: string
  amount: string
  related_user_name: string
  desc: string
  /** Empty without an order. */
  order_people_id: Id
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
  /** The inviter; missing while there is none. */
  super_user_info?: { avatar: string; real_name: string; nickname: string }
  super_invitation_code: string
  create_time: string
}
