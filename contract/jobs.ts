import type { Flag, Id } from './answer'
import type {
  DurationUnit,
  ExperienceRequirement,
  FeeArrivalTime,
  FeeType,
  RecruitType,
  SettlementType,
  WageUnit,
} from './work'

/** 1 a job posting, 5 a posting of a circle. Both have one row of ids. */
export type PostingListType = 1 | 5

/** 0 saved and not yet open, 1 open, 2 closed. */
export type ReleaseState = 0 | 1 | 2

export interface Poster {
  id: number
  avatar: string
  real_name: string
  is_online: Flag
  /** "刚刚活跃", "2小时前活跃". */
  is_online_view: string
}

/** A posting in a list. */
export interface JobPostingItem extends Partial<Omit<Poster, 'id'>> {
  id: number
  /** The same number as `id`. */
  list_id: number
  /** The same number as `id`. */
  job_id: number
  list_type: PostingListType
  /** The same code as `list_type`; in the lists of one's own postings the kind of job. */
  type: PostingListType | RecruitType
  is_gyq_type: Flag
  user_id: number
  /** Shown after "招". */
  work: string
  /** "6-9", or "面议". */
  wages: string
  /** "k/月"; empty for "面议". */
  wages_view: string
  wages_desc: string
  /** The number of work items. */
  info_num: number
  /** 1 the wage is negotiable. */
  is_interview: Flag
  /** 1 shows the wage of a posting with several work items. */
  is_show_wages: Flag
  /** 1 "急招": placed at the top. */
  is_top: Flag
  is_fee: Flag
  job_tag: string[]
  content: string
  /** 1 the viewer has unlocked the poster's number. */
  is_show_mobile: Flag
  /** Only in lists grouped by date. */
  collection_time_view?: string
  /** Absent where the row itself carries the poster's fields. */
  users?: Poster
}

/** What a posting says about one work type, as the form keeps, sends and loads it. A row not yet filled is absent. */
export interface WageInfo {
  work_id?: Id
  /** 1 "面议"; `wages` and `wages_unit` keep what they held. */
  is_interview?: Flag
  /** "5000-8000": yuan, both ends also when they are equal. */
  wages?: string
  wages_unit?: WageUnit
  /** "5-8 k/月" */
  wages_view?: string
  wages_views?: string | null
  /** "3-5" */
  people_num?: string
  people_limit_unit?: 1
  people_limit_views?: string | null
  time_limit?: string
  time_limit_unit?: DurationUnit
  time_limit_views?: string | null
  settlement?: SettlementType[]
  /** "日结,月结," */
  settlement_views?: string
  is_ex?: ExperienceRequirement
  is_ex_view?: string
}

/** Indexed by work type. On the wire the empty places hold null. */
export type JobInfoList = WageInfo[]

/** One work item of a posting, worded for display. */
export interface WageInfoView {
  work_id: number
  /** "5-8", or "面议". */
  wages: string
  /** "k/月"; empty for "面议". */
  wages_view: string
  wages_desc: string
  is_interview: Flag
  is_ex: ExperienceRequirement
  /** "3-5"; 0 for none. */
  people_num: string | 0
  /** "2-3"; 0 for none. */
  time_limit: string | 0
  /** "天" or "个月". */
  time_limit_unit: string
  settlement: string[]
}

/** The construction project behind a posting. */
export interface ProjectInfo {
  name: string
  unit_name: string
  work_env_desc: string
  /** Full addresses, at most six. */
  work_env_imgs: string[]
}

/** Introduction fee: the terms. */
interface FeeTerms {
  fee_type: FeeType
  /** Yuan with two places; "0.00" when none is set. */
  fee: string
  /** Percent of the wages. */
  fee_ceil: string
  fee_arrival_time: FeeArrivalTime
}

export interface JobPostingDetail extends FeeTerms {
  id: number
  list_id: number
  zp_id: number
  list_type: PostingListType
  is_gyq_type: Flag
  /** The circle that it was published in first; 0 for none. */
  gyq_id: number
  type: RecruitType
  user_id: number
  work: string
  wages: string
  wages_desc: string
  province: string
  city: string
  position_name: string
  position: string
  lat: number
  lng: number
  /** "3.2km"; empty while the viewer's place is unknown. */
  distance_views: string
  /** "2小时前" */
  release_time: string
  content: string
  job_tag: string[]
  is_top: Flag
  /** 1 a placement at the top runs or is booked. */
  is_placed: Flag
  /** A text here, a number in the lists. */
  is_fee: Flag
  is_delete: Flag
  /** Open only while this is 1 and `is_delete` is 0. */
  is_release: ReleaseState
  is_collection: Flag
  /** 1 the viewer has unlocked the number; `users.mobile` is then whole, else masked. */
  is_show_mobile: Flag
  /** Turns 1 with `is_show_mobile`. */
  user_status: Flag
  /** 1 the viewer owns the posting. */
  is_main: Flag
  /** 3 recruiting, 5 waiting to be opened, 4 closed. */
  order_state: 3 | 4 | 5
  /** The number of applications. */
  is_order_count: number
  users: Poster & {
    mobile: string
    is_real: Flag
    /** "2小时前": last seen. */
    off_time: string
    /** What workers rate the poster: "4.8"; empty without any rating. */
    scoring: string
  }
  /** One entry: a posting recruits for one work type. */
  zp_infos: WageInfoView[]
  /** An empty record when the poster told nothing. */
  zp_enginee: ProjectInfo | Record<string, never>
}

/** What the posting form sends. One posting is stored for each work type. */
export interface JobReleaseBody {
  type: RecruitType
  /** Ids joined by ",". */
  work_id: string
  title: string
  content: string
  is_fee: Flag
  fee: string
  fee_type: FeeType
  fee_ceil: string
  fee_arrival_time: number
  position?: string
  position_name?: string
  lat?: Id
  lng?: Id
  /** Ids joined by ",". */
  job_tag_id: string
  jobs: JobInfoList
  /** An empty list when never filled. */
  eng: ProjectInfo | never[]
  is_release: ReleaseState
  release_type: number
  /** Ids of circles joined by ",". */
  gyq_ids: string
}

export interface JobEditBody extends JobReleaseBody {
  id: Id
  is_gyq_type?: Id
}

/** A posting as the edit forms load it. */
export interface JobPostingEditInfo extends FeeTerms {
  type: RecruitType
  work_id: number
  work_name: string
  job_tag_id: string
  content: string
  is_fee: Flag
  is_release: ReleaseState
  position: string
  position_name: string
  lat: number
  lng: number
  time_limit_unit: DurationUnit
  /** `wages` is "面议" or a range; a range never filled is "0-0". */
  jobs: WageInfo &
    Required<Pick<WageInfo, 'work_id' | 'wages' | 'people_num' | 'time_limit' | 'settlement' | 'is_ex'>>
  eng: ProjectInfo
}

/** A posting in its owner's list. */
export interface MyPostingItem extends JobPostingItem {
  zp_id: number
  type: RecruitType
  city: string
  is_release: ReleaseState
  /** As in the posting's record. */
  is_placed: Flag
  /** 3 fades the whole row. */
  is_show: number
  /** The circles that it is published in. */
  gyq_info: { id: number; title: string }[]
  is_order_count: number
  /** Applications wait for an answer. */
  isBeProcessed: boolean
  is_my: Flag
}

export interface PublisherInfo {
  user_id: number
  avatar: string
  real_name: string
  is_real: Flag
  /** 1 man, 2 woman, 0 unknown. */
  sex: 0 | 1 | 2
  age: number
  ethnic: string
  /** As in a posting's record. */
  scoring: string
  company_info?: { name: string; address: string }
}
