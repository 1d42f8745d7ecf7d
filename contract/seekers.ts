import type { Flag, Id } from './answer'
import type { FeeArrivalTime, RecruitType } from './work'

/** 1 "在职-暂不考虑", 2 "在职-考虑机会", 3 "在职-月内到岗", 4 "离职-随时到岗". */
export type JobStatus = 1 | 2 | 3 | 4

/** 1 "待业中", 2 "工作中". */
export type WorkState = 1 | 2

/** 1 "k/月", 2 "元/天", 3 "元/平米", 4 "面议". */
export type ExpectedWageUnit = 1 | 2 | 3 | 4

/** 1 man, 2 woman, 0 not told. */
export type Sex = 0 | 1 | 2

/** Who a worker is, on every card. */
export interface WorkerCard {
  user_id: number
  avatar: string
  real_name: string
  /** Shown where there is no real name. */
  nickname: string
  sex: Sex
  /** 0 unknown. */
  age: number
  ethnic: string
}

/** What the cards of workers show. */
export interface ListedSeeker extends Omit<WorkerCard, 'user_id'> {
  /** The post, in lists whose rows may have another `id`. */
  job_id?: number
  work: string
  /** "6-9", or "面议". */
  wages: string
  wages_view: string
  job_tag?: string[]
  is_fee: Flag
  strengths?: string
  is_online: Flag
  is_online_view: string
  /** Only in lists grouped by date. */
  collection_time_view?: string
}

/** A worker's post that he can be called from. */
export interface JobSeekerItem extends ListedSeeker {
  id: number
  user_id: number
  /** 1 "加急". */
  is_urgent?: Flag
  /** 1 the viewer has unlocked the worker's number. */
  is_show_mobile: Flag
}

/** The search names a post's owner in its own way, too. */
export interface FoundSeeker extends JobSeekerItem {
  to_user_id: number
}

/** One kind of work that a worker looks for: the post that recruiters see. */
export interface JobExpectation {
  id: number
  type: RecruitType
  work_id: number
  work: string
  city_id: number
  /** "全国" for the whole country. */
  city: string
  /** "6-9"; "0-0" for "面议". */
  wages: string
  wages_view: string
  /** 0 for wages that were never filled in. */
  wages_unit: ExpectedWageUnit | 0
  /** Yuan. */
  min_wages: number
  max_wages: number
  /** A page may join the list into one text before it hands the record on. */
  job_tag?: string[] | string
  /** Ids joined by ",". */
  job_tag_id: string
  is_fee: Flag
  fee: string
  fee_arrival_time?: FeeArrivalTime
}

export interface ProjectRecord {
  id: number
  title: string
  /** A work type. */
  job: Id
  job_name: string
  /** "2023-03" */
  start_time: string
  end_time: string
  desc: string
  files_url: string[]
}

/** A post with its worker. */
export interface JobSeekerDetail extends JobExpectation {
  job_tag?: string[]
  user_id: number
  is_urgent: Flag
  /** "4.8"; missing without ratings. */
  scoring?: string
  is_collection: Flag
  /** 1 the viewer has unlocked the number, which `user_info.mobile` then holds. */
  is_show_mobile: Flag
  user_status: Flag
  release_time: string
  projects?: Pick<ProjectRecord, 'title' | 'start_time' | 'end_time' | 'desc' | 'files_url'>[]
  user_info: WorkerCard & {
    join_web_years: number
    is_real: Flag
    is_online: Flag
    is_online_view: string
    off_time: string
    job_status_views: string
    strengths?: string
    mobile: string
    scoring?: string
  }
}
