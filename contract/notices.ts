import type { Flag } from './answer'
import type { PayPurse } from './payment'

/** What a service notice is about. */
export type ServiceKind = 'qz_service' | 'zp_service' | 'sb_service' | 'wx_service' | 'pay_service'
export type ServiceNoticeType = 'all' | ServiceKind

/** Marks of unread notices: one name for a whole list, one for each of its kinds. */
export type RedDotCategory = 'service' | 'gyq' | 'interaction'
export type RedDotKind =
  'gyq_notification' | 'gyq_application' | 'follow' | 'comment' | 'likes_and_favorites' | 'system'

/** How many of each are unread. An answer holds the names that were asked for. */
export type RedDots = Partial<
  Record<
    | ServiceNoticeType
    | 'gyq_notification'
    | 'gyq_application'
    | 'comment'
    | 'follow'
    | 'favorites'
    | 'likes'
    | RedDotCategory
    | 'system',
    number
  >
>

/** Where a notice leads. */
export interface NoticeJumpInfo {
  /** A page of the app, without a query. */
  page_home: string
  /** What that page loads. */
  business_id?: number
  /** The role that the page is for: 1 boss, 2 worker, 0 both. */
  boss_view?: 0 | 1 | 2
  /** The state of a certification, in the numbers of the page that shows it. */
  is_company?: number
}

export interface NoticeRecord {
  id: number
  /** The event. A few have a page of their own. */
  type: string
  service_notification_type: ServiceKind | ''
  title: string
  desc: string
  created_at: string
  is_read: Flag
  /** The purse whose movement the notice tells of. */
  expansion: PayPurse | ''
  jump_info: NoticeJumpInfo
}

/** 5 accepted, 1 refused, 2 left, 3 removed, 4 the fee is due, 6 waiting, 7 dissolved. */
export type CircleNoticeStatus = 1 | 2 | 3 | 4 | 5 | 6 | 7

/** How the user's dealings with a circle went. */
export interface CircleNotice {
  id: number
  gyq_id: number
  logo: string[]
  gyq_name: string
  create_time: string
  status: CircleNoticeStatus
  msg: string
  is_fee: Flag
  fee: string
  /** 1 after a refusal the user has asked again: that request waits, or was granted. */
  is_reapply: Flag
}

/** Somebody asks to join one of the user's circles: 0 waits, 1 agreed, 2 refused. */
export interface CircleJoinRequest {
  id: number
  gyq_id: number
  user_id: number
  title: string
  user_info: { avatar: string; real_name: string; sex: string; age: number; join_web_years: number }
  create_time: string
  status: 0 | 1 | 2
}

export interface CircleInvitation {
  id: number
  avatar: string
  real_name: string
  /** The circle's name. */
  title: string
  create_time: string
  status: Flag
}

interface Actor {
  avatar: string
  real_name: string
  nickname: string
  create_time: string
}

export interface FollowerNoticeItem extends Actor {
  id: number
  user_id: number
  /** 1 they follow each other. */
  is_sub: Flag
}

export interface CommentNoticeItem extends Actor {
  /** The comment's id. */
  id: number
  notice_id: number
  /** 0 for a comment on a post, else the comment that it answers. */
  pid: number
  /** Whoever comments wrote the post too. */
  is_author: Flag
  /** 2 a question, 1 a post. */
  type: 1 | 2
  workers_list_id: number
  content: string
  is_delete: Flag
  /** What was commented on. */
  reply_content: string
  is_like: Flag
  imgs: string
}

export interface LikeFavouriteNoticeItem extends Actor {
  id: number
  /** A post or circle was favourited, a post or comment liked. */
  list_type: 'collection' | 'collection_qz' | 'devUp' | 'wccLike'
  list_id: number
  content: string
  imgs: string
}
