import type { Flag, Id } from './answer'
import type { PersonInWords } from './people'
import type { BuiltProject } from './resume'
import type { WorkState } from './seekers'
import type { Role } from './session'

/** The user and a circle: 0 he never asked for it, 1 he is in, 3 he waits for its owner, 2 he may ask again. */
export type JoinState = 0 | 1 | 2 | 3

/** What every record of a circle tells. */
interface CircleHead {
  id: number
  title: string
  desc: string
  logo: string
  member_num: number
  /** 0 to 5, with a fraction; 0 unrated. */
  rate_score: number
}

/** What all but one list tell besides. */
interface CircleFront extends CircleHead {
  is_join: JoinState
  /** The faces of some members. */
  qy_picture_list?: string[]
}

/** A circle that something was published to. */
export type LinkedCircle = Pick<CircleHead, 'id' | 'desc' | 'logo'> & Partial<Pick<CircleHead, 'title'>>

/** A circle in a list. */
export interface CircleItem extends CircleFront {
  /** Orders that succeeded. */
  order_num: number
  /** 1 the user created it. */
  is_main: Flag
}

/** A circle on the user's own lists. */
export interface MyCircleItem extends CircleItem {
  /** 2 personal, else of a company. */
  type?: 2 | 3
  is_fee: Flag
  /** What was published to it and is still on offer: jobs, business opportunities, machines. */
  zp_num: number
  sj_num: number
  sb_num: number
  /** Tells its owner who waits to join; empty without anybody. */
  gyq_desc: string
  /** Applications for its open jobs. */
  apply_order_num?: number
  /** 1 there are jobs that the user hasn't seen. */
  is_zp?: Flag
  /** 1 the user owns it. */
  is_mine?: Flag
  created_me?: boolean
  /** 1 the user has rated it. */
  is_scoring?: Flag
  /** The owner's. */
  avatar?: string
  real_name?: string
  /** "在线中", "2小时前活跃". */
  is_online_view?: string
}

/** What the form of a circle sends. An edit leaves out what stays as it is. */
export interface CircleForm {
  /** 2 personal, 3 of a company. */
  type: Id
  title: string
  desc: string
  /** The stored path of the picture, and the whole address of the logo that was cut out of it. */
  imgs: string
  circle_avatar?: string
  /** 1 joining costs `fee`, in yuan. */
  is_fee: Flag
  fee?: string
  position?: string
  position_name?: string
  lat?: Id
  lng?: Id
}

/** A circle as its form loads it. */
export interface CircleEditInfo {
  title: string
  desc: string
  type: 2 | 3
  /** The whole address of its picture; empty without one. */
  imgs: string
  is_fee: Flag
  fee: Id
  position: string
  position_name: string
  /** Stands in for a missing address. */
  city: string
  lat: Id
  lng: Id
}

/** A circle in the list of all. */
export interface WorkersCircleItem extends CircleHead {
  is_join?: JoinState
  member?: { avatar: string }[]
}

export interface CircleDetail extends CircleFront {
  /** The ground of its head; empty where the page has one of its own. */
  bg_img: string
  /** 1 joining costs an entry fee. */
  is_fee: Flag
  /** In yuan. */
  fee: number
  /** 1 the user owns it. */
  is_mine: Flag
  is_collection: Flag
  /** 1 it was dissolved. */
  is_delete: Flag
  /** 1 the user has rated it. */
  is_scoring: Flag
  order_success_num: number
  /** The kinds of work by which its members are told apart. */
  work_list?: { work_id: number; work_name: string }[]
}

/** A circle's place in the ranking follows from its place in the list. */
export interface BestCircleRow {
  id: number
  logo: string
  title: string
  desc: string
  /** A figure, what follows it, and what it tells. */
  info_array: { key: string; unit: string; name: string }[]
  qy_picture_list: string[]
  qy_desc: string
}

/** What circles tell of a person. */
interface CirclePerson extends PersonInWords {
  user_id: number
  is_real: Flag
  ethnic: string
  work_name: string
}

/** Somebody whom a circle's owner may invite. */
export interface InviteCandidate extends CirclePerson {
  is_online: Flag
  /** 1 invited, 2 he has asked to join, 3 he is in. */
  join_status: 0 | 1 | 2 | 3
}

/** A person as the members of his circles see him. */
export interface MemberProfile extends CirclePerson {
  job_status: WorkState
  /** 0 none yet. */
  rate: number
  order_num: number
  strengths: string
  is_collection: Flag
  /** 1 the reader has unlocked the phone number. */
  is_show_mobile: Flag
  role_status: Role
  pj?: BuiltProject[]
}

/** A circle as its group chat shows it. */
export interface GroupWorksInfo {
  /** The circle's id. */
  id: number
  name: string
  desc: string
  /** Up to nine faces. */
  logo: string[]
  /** Stands on the circle's card. */
  group_profile_picture: string
  member_num: number
  online_num: number
  order_num: number
  rate_score: number
  zp_num: number
  create_user_id: number
}

/** Applications for a job that its owner hasn't read yet. */
export interface NewApplications {
  count: number
  /** The job. */
  list_name: string
  list_id: number
}

/** A member of a circle, in a list. */
export interface CircleMemberItem {
  user_id: number
  /** The circle; among favourites one that they are in. */
  gyq_id: number
  avatar: string
  real_name: string
  /** 1 the circle is theirs. */
  is_mine: Flag
  /** 1 "工作中", 2 and 4 "待业中": not the numbers of a `WorkState`. */
  job_status: number
  job_status_view: string
  join_web_years: number
  order_num: number
  /** 0 unrated. */
  scoring: number
  /** 1 the viewer follows them. */
  is_sub: Flag
  work_name?: string
  strengths: string
}
