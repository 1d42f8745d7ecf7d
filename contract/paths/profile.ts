import type { Flag, Id, Path } from '../answer'
import type { CompanyIntroduction } from '../profile'
import type { ExpectedWageUnit, JobStatus, Sex } from '../seekers'
import type { FeeArrivalTime, RecruitType } from '../work'

/** What a user can change of their profile. Dates as "1990-3-7". */
export interface ProfileEdit {
  avatar: string
  real_name: string
  sex: Sex
  join_web_time: string
  wx: string
  email: string
  ethnic: string
  birthday: string
  work_id: Id
  /** Cuts of the avatar for the maps. */
  circle_avatar: string
  mini_avatar: string
  strengths: string
  job_status: JobStatus
  /** Stays: only an SMS code changes it. */
  mobile: string
}

export interface ExpectationBody {
  /** 0 adds one. */
  job_id: Id
  type: RecruitType
  work_id?: Id
  /** "3000-5000"; empty for "面议". */
  wages: string
  is_interview: '0' | '1'
  wages_unit: ExpectedWageUnit
  /** 0 the whole country. */
  city_id: Id
  /** Ids joined by ",". */
  job_tag_id: string
  is_fee: Flag
  fee: string
  fee_arrival_time: `${FeeArrivalTime}`
}

export interface ProjectBody {
  /** Missing for a new one. */
  pj_id?: Id
  title: string
  job?: Id
  start_time: string
  end_time: string
  desc: string
  files_url: string[]
}

/** Who a user is and what they can do. */
export interface ProfilePaths {
  /** Changes only the fields that it gets. */
  '/user/userinfo_edit': Path<Partial<ProfileEdit>, null>
  '/user/add_job': Path<ExpectationBody, null>
  '/user/del_job': Path<{ job_id: Id }, null>
  '/user/add_user_project': Path<ProjectBody, null>
  '/user/del_user_project': Path<{ pj_id: Id }, null>

  /** How good the resume is, of 100. */
  '/ai_mo/resume_score': Path<object, { score: number }>

  /** Ours: a backend has to add it. Only a name until the user has described the company. */
  '/my/company_introduction': Path<object, Partial<CompanyIntroduction>>
  /** Ours: a backend has to add it. */
  '/my/company_introduction_edit': Path<CompanyIntroduction, null>
}
