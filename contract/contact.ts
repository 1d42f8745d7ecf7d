import type { ListedPosting } from './jobs'
import type { ListedSeeker } from './seekers'

/** What a phone number or a favourite belongs to. */
export type ListType =
  /** Job posting. */
  | 'zp'
  /** Job-seeker post. */
  | 'qz'
  /** Circle post. */
  | 'gyq'
  /** Circle. */
  | 'gyq_qz'
  /** Job posting of a circle. */
  | 'gyq_zp'
  /** Worker. */
  | 'gy'
  /** Equipment. */
  | 'sb'
  /** Maintenance service. */
  | 'wx'
  /** Maintenance provider. */
  | 'wxh'
  /** Business opportunity. */
  | 'sj'

/** Rights that can be bought: for bosses, for workers. */
export type MarketType =
  | 'BOSS_QUICK_CALL_CARD'
  | 'BOSS_UNLIMITED_CONVERSATION'
  | 'BOSS_REFRESH_POSITION'
  | 'BOSS_POSITION_AT_THE_TOP'
  | 'NR_QUICK_CALL_CARD'
  | 'NR_UNLIMITED_CONVERSATION'
  | 'NR_REFRESH_YOUR_RESUME'
  | 'NR_URGENT_RESUME'

export interface EquityCheck {
  /** 0 points are charged, 1 a bought right is used, 2 the right is used up, 3 it is used up for today. */
  is_equity: 0 | 1 | 2 | 3
  title: string
  /** Uses left. */
  not_in_use: number
}

/**
 * 1 posts whose owner the user was in contact with, 2 posts viewed, 3 people who viewed the user, 4 resumes
 * exchanged, 5 people the user called, 6 people who called the user.
 */
export type ContactRecordType = 1 | 2 | 3 | 4 | 5 | 6

/** A recruiter gets workers, whose posts are `job_id`, and a worker gets postings, which are `list_id`. */
export type ContactRecordItem = (Omit<ListedPosting, 'id'> | ListedSeeker) & {
  /** "今天", "昨天", "5月12日". */
  collection_time_view: string
  /** The day as a number that grows, 20250512, and in words. Only who has seen the user stands under these. */
  view_time?: number
  view_time_view?: string
  /** @beyond */
  id?: number
  /** @beyond */
  user_id?: number
}
