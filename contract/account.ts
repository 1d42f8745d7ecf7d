import type { Flag } from './answer'
import type { PersonalInfo, Whole } from './profile'
import type { JobExpectation, ProjectRecord, WorkState } from './seekers'
import type { SessionUser } from './session'

/** The signed-in user's own profile. */
export interface UserProfile {
  user_id: number
  real_name: string
  nickname: string
  avatar: string
  is_real: Flag
  role_status: SessionUser['role_status']
  /** How much of the profile is filled in, in percent. */
  cel: number
  chat_num: number
  /** Applications sent by a worker, visitors of a boss. */
  views_num: number
  /** Points. */
  score: number
  /** Balance in yuan. */
  money: number
  /** As the enterprise's state page counts: 0 nothing filed, 1 under review, 2 passed, 3 refused. */
  is_company: 0 | 1 | 2 | 3
  /** Missing for somebody new, as are the lists without entries. */
  user_info?: PersonalInfo & {
    role_status: SessionUser['role_status']
    /** Empty until the user says so. */
    is_unemployed: WorkState | ''
    email: string
    birthday: string
  }
  jobs?: JobExpectation[]
  projects?: ProjectRecord[]
}

export type OwnProfile = Whole<UserProfile>
export type UserInfo = OwnProfile['user_info']
