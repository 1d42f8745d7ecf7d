import type { Flag, Id } from './answer'
import type { PersonInWords } from './people'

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

export interface NoticeRecord {
  id: number
  title: string
  desc: string
  created_at: string
  is_read: Flag
}

/** What has happened in the user's dealings. */
export interface ServiceNotice extends NoticeRecord {
  /** The event. A few have a page of their own. */
  type: string
  service_notification_type: ServiceKind
  /** What has an entry here tells of a movement of money. */
  expansion: string | unknown[]
  /** Where it leads: a page of the app, without a query, and what that loads. */
  jump_info: {
    page_home: string
    business_id?: number
    /** The role that the page is for: 1 boss, 2 worker, anything else both. */
    boss_view?: Id
  }
}

/** What became of a certification. */
export interface SystemNotice extends NoticeRecord {
  /** The page that shows it, and its state in the numbers of that page. */
  jump_info: { page_home: string; is_company: number }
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
}

/** Somebody asks to join one of the user's circles: 0 waits, 1 agreed, 2 refused. */
export interface CircleJoinRequest {
  id: number
  gyq_id: number
  user_id: number
  title: string
  user_info: PersonInWords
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
  /**
   * Whoever comments wrote the post too.
   * @beyond
   */
  is_author?: Flag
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
