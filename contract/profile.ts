import type { Flag } from './answer'
import type { WorkAddress } from './places'
import type { JobExpectation, JobStatus, ProjectRecord, WorkerCard } from './seekers'

/** What a user has told of himself. */
export interface PersonalInfo extends Omit<WorkerCard, 'user_id'> {
  /** "2015-03-01" */
  join_web_time: string
  job_status: JobStatus
  strengths: string
  work_id: number
  work_name: string
  mobile: string
  wx: string
}

/** What a worker looks for, as cards that recommend him tell it. */
interface PublicExpectation extends JobExpectation {
  /** What else he wants: "只上白班". */
  habit?: string
  wages_desc: string
  /** 1 "面议" */
  is_interview: Flag
}

/** A user's resume as others see it. */
export interface PublicProfile {
  user_id: number
  real_name: string
  avatar: string
  /** Missing for somebody new, as are the lists without entries. */
  user_info?: PersonalInfo & {
    join_web_years: number
    /** Average rating. */
    rate: string
  }
  jobs?: PublicExpectation[]
  projects?: ProjectRecord[]
}

/** A profile as it is read: what its user hasn't told is empty. */
export type Whole<Profile extends { user_info?: object; jobs?: unknown[]; projects?: unknown[] }> = Omit<
  Profile,
  'user_info' | 'jobs' | 'projects'
> & {
  user_info: Partial<NonNullable<Profile['user_info']>>
  jobs: NonNullable<Profile['jobs']>
  projects: NonNullable<Profile['projects']>
}

export interface CompanyIntroduction {
  companyTitle: string
  /** Pictures by their stored paths. */
  logoImg: string
  /** "20-99人" */
  companyscale: string
  industry: string
  financingStage: string
  introduce: string
  addressInfo: WorkAddress
  /** "08:00"; empty until the hours are set. */
  startTime: string
  endTime: string
  /** 0 "双休", 1 "单休". */
  vacation_method: Flag
  welfareLabel: string[]
  companyImgs: string[]
}
