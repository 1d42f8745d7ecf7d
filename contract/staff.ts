import type { Flag, Id } from './answer'
import type { PostingText } from './jobs'
import type { HiredWorker } from './orders'
import type { JobSeekerItem } from './seekers'

/** A worker who works or has worked for the boss. */
export interface PersonnelItem extends HiredWorker, Pick<JobSeekerItem, 'job_tag' | 'is_fee'> {
  user_id: number
  /** The boss himself. */
  from_user_id: number
  /** Their chat. */
  room_id: Id
  /** "工作中" or "待业中" */
  job_status_views: string
  /** 0 the boss has not rated him. */
  is_scort: Flag
}

/** A boss's own posting with who wants to work for it and who does. */
export interface MyPostingDetail extends PostingText {
  order_people?: { id: number; avatar: string; real_name: string; nickname: string; mobile: string }[]
  order_info?: { real_name: string; mobile: string; entry_time: string }[]
}
