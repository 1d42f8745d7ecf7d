import type { Flag } from './answer'
import type { JobPostingDetail } from './jobs'
import type { EntryAuditStatus, OrderTerms } from './orders'
import type { JobSeekerItem } from './seekers'

/** A worker who works or has worked for the boss. */
export interface PersonnelItem extends JobSeekerItem {
  user_id: number
  /** "工作中" or "待业中" */
  job_status_views: string
  /** 0 the boss has not rated him. */
  is_scort: Flag
  authentication_status: EntryAuditStatus
  /** Their latest job that has begun, else the latest. */
  order_people_id: number
}

/** A boss's own posting with who wants to work for it and who does. */
export interface MyPostingDetail extends JobPostingDetail {
  order_people: (OrderTerms & {
    id: number
    avatar: string
    real_name: string
    nickname: string
    mobile: string
  })[]
  order_info: { id: number; real_name: string; mobile: string; entry_time: string }[]
}
