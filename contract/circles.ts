import type { Flag } from './answer'
import type { WorkState } from './seekers'

/** A circle in a list. */
export interface CircleItem {
  id: number
  title: string
  desc: string
  logo: string
  member_num: number
  /** Orders that succeeded. */
  order_num: number
  /** 0 to 5, with a fraction. */
  rate_score: number
  /** 1 the user created it. */
  is_main: Flag
}

export interface CircleDetail {
  id: number
  title: string
  desc: string
  logo: string
  /** 1 joining costs an entry fee. */
  is_fee: Flag
  member_num: number
  order_success_num: number
  /** 0 to 5, with a fraction. */
  rate_score: number
}

/** A person as the members of his circles see him. */
export interface MemberProfile {
  user_id: number
  real_name: string
  avatar: string
  job_status: WorkState
  is_real: Flag
  sex: string
  age: number
  ethnic: string
  join_web_years: number
  work_name: string
  /** 0 none yet. */
  rate: number
  order_num: number
  strengths: string
  is_collection: Flag
  /** 1 the reader has unlocked the phone number. */
  is_show_mobile: Flag
  role_status: 1 | 2
}

/** A circle as its group chat shows it. */
export interface GroupWorksInfo {
  /** The circle's id. */
  id: number
  name: string
  desc: string
  /** Up to nine faces. */
  logo: string[]
  member_num: number
  order_num: number
  rate_score: number
  zp_num: number
  create_user_id: number
}

/** Somebody met through a circle, in a list. */
export interface CircleMemberItem {
  user_id: number
  /** The circle that they were met through. */
  gyq_id: number
  avatar: string
  real_name: string
  /** 1 the circle is theirs. */
  is_mine: Flag
  /** 1 "工作中", 2 "待业中": not the numbers of a `WorkState`. */
  job_status: 1 | 2
  job_status_view: string
  join_web_years: number
  order_num: number
  /** 0 unrated. */
  scoring: number
  /** 1 the viewer follows them. */
  is_sub: Flag
  work_name: string
  strengths: string
}
