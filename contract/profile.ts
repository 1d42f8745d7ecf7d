import type { Flag } from './answer'
import type { WorkAddress } from './places'
import type { JobExpectation, JobStatus, ProjectRecord, WorkerCard } from './seekers'

export interface PublicUserInfo extends WorkerCard {
  /** "2015-03-01" */
  join_web_time: string
  join_web_years: number
  job_status: JobStatus
  strengths: string
  work_id: number
  work_name: string
  mobile: string
  wx: string
  /** Average rating. */
  rate: string
}

/** A user's resume as others see it. */
export interface PublicProfile {
  user_id: number
  real_name: string
  nickname: string
  avatar: string
  is_real: Flag
  user_info: PublicUserInfo
  jobs: JobExpectation[]
  projects: ProjectRecord[]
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
