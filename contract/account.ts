import type { PublicProfile, PublicUserInfo } from './profile'
import type { WorkState } from './seekers'
import type { SessionUser } from './session'

/** The personal record of a user. */
export interface UserInfo extends PublicUserInfo {
  role_status: SessionUser['role_status']
  /** Empty until the user says so. */
  is_unemployed: WorkState | ''
  email: string
  birthday: string
}

/** The signed-in user's own profile. */
export interface UserProfile extends PublicProfile {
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
  user_info: UserInfo
}
