import type { Flag, Id } from './answer'
import type { Sex } from './seekers'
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

/** What the cards of postings show. Rows name their posting by `id`, some lists by `list_id`. */
export interface ListedPosting extends Partial<Omit<Poster, 'id'>> {
  id?: number
  list_id?: number
  list_type?: PostingListType
  /** The same code as `list_type`. */
  type?: PostingListType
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
  job_tag?: string[]
  content: string
  /** Only in lists grouped by date. */
  collection_time_view?: string
  /** Absent where the row itself carries the poster's fields. */
  users?: Poster
}

/** A posting whose poster can be called from the list. */
export interface JobPostingItem extends ListedPosting {
  id: number
  user_id: number
  /** 1 the viewer has unlocked the poster's number. */
  is_show_mobile: Flag
}

/** What a posting says about one work type, as the form keeps, sends and loads it. A row not yet filled is absent. */
export interface WageInfo {
  work_id?: Id
  /** 1 "面议"; `wages` and `wages_unit` keep what they held. */
  is_interview?: Flag
  /** "5000-8000": yuan, both ends also when they are equal. */
  wages?: string
  /** 0 for a range that was never filled in. */
  wages_unit?: WageUnit | 0
  /** "5-8 k/月" */
  wages_view?: string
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
export interface WorkItem {
  /** Its work type, where a posting has several. */
  work?: string
  /** "5-8", or "面议". */
  wages: string
  /** "k/月"; empty for "面议". */
  wages_view?: string
  is_ex: ExperienceRequirement
  /** "3-5"; 0 for none. */
  people_num: string | 0
  /** "2-3"; 0 for none. */
  time_limit: string | 0
  /** "天" or "个月". */
  time_limit_unit: string
  settlement?: string[] | string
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
  fee_ceil: Id
  fee_arrival_time: FeeArrivalTime
}

/** Who posted it. A boss reads no more about himself than what must be there. */
interface PosterText extends Partial<Poster> {
  avatar: string
  real_name: string
  is_real: Flag
  mobile: string
  /** "2小时前": last seen. */
  off_time?: string
}

/** What a posting says. */
export interface PostingText extends Omit<FeeTerms, 'fee_ceil'>, Partial<Pick<FeeTerms, 'fee_ceil'>> {
  id: number
  work: string
  city: string
  position_name: string
  position: string
  lat: Id
  lng: Id
  /** "3.2km"; missing while the viewer's place is unknown. */
  distance_views?: string
  /** "2小时前" */
  release_time: string
  content: string
  job_tag?: string[]
  is_fee: Flag
  users: PosterText
  zp_infos?: WorkItem[]
  /** The project, where the poster told about one. */
  zp_enginee?: Partial<ProjectInfo>
}

export interface JobPostingDetail extends PostingText {
  /** @beyond */
  type?: RecruitType
  list_type: PostingListType
  is_gyq_type?: Flag
  user_id: number
  province: string
  is_top: Flag
  is_delete: Flag
  /** Open only while this is 1 and `is_delete` is 0. */
  is_release: ReleaseState
  is_collection: Flag
  /** 1 the viewer has unlocked the number, which `users.mobile` then holds. */
  is_show_mobile: Flag
  /** Turns 1 with `is_show_mobile`. */
  user_status: Flag
  /** 1 the viewer owns the posting. */
  is_main: Flag
  /** 3 recruiting, 5 waiting to be opened, 4 closed. */
  order_state: 3 | 4 | 5
  /** The number of applications. */
  is_order_count: number
  users: PosterText & Poster
  /** One for each work type. */
  zp_infos?: (WorkItem & { wages_view: string; wages_desc: string; is_interview: Flag })[]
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
export interface JobPostingEditInfo extends Pick<FeeTerms, 'fee' | 'fee_ceil'> {
  type: RecruitType
  work_id: Id
  work_name: string
  /** Ids joined by ",". */
  job_tag_id?: string
  content: string
  is_fee: Flag
  is_release: ReleaseState
  position: string
  position_name: string
  lat: Id
  lng: Id
  /** 0 while none was chosen, in these two. */
  fee_type: FeeType | 0
  fee_arrival_time: FeeArrivalTime | 0
  /** 0 for a period that was never filled in. */
  time_limit_unit: DurationUnit | 0
  /**
   * `wages` is "面议" or a range, a monthly one in thousands; a range never filled is "0-0". Absent for a job without
   * details.
   */
  jobs?: Required<
    Pick<WageInfo, 'work_id' | 'wages' | 'wages_unit' | 'people_num' | 'time_limit' | 'settlement' | 'is_ex'>
  > &
    Pick<WageInfo, 'wages_view'>
  /** An empty list when the poster told nothing. */
  eng?: Partial<ProjectInfo> | never[]
}

/** A posting in a list of those that somebody looks after. */
interface ManagedPosting {
  id: number
  list_type: PostingListType
  /** Shown after "招". */
  work: string
  is_fee: Flag
  job_tag?: string[]
  content: string
  is_release: ReleaseState
  /** 3 fades the whole row. */
  is_show: number
}

/** A posting in its owner's list. */
export interface MyPostingItem extends ManagedPosting {
  is_gyq_type: Flag
  /** The circles that it is published in. */
  gyq_info?: { title: string }[]
  /** Applications wait for an answer. */
  isBeProcessed: boolean
}

/** A posting in the lists of a circle. */
export interface CirclePostingItem extends ManagedPosting, Omit<ListedPosting, keyof ManagedPosting> {
  is_order_count: number
  /** These stand in the members' list alone. */
  is_gyq_type?: Flag
  is_my?: Flag
  isBeProcessed?: boolean
}

export interface PublisherInfo {
  avatar: string
  real_name: string
  is_real: Flag
  sex: Sex
  age: number
  ethnic: string
  company_info?: { name: string; address: string }
}
