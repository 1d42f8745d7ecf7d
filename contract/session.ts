/** Degrees, GCJ-02. */
export interface UserLatLng {
  latitude: number
  longitude: number
}

/** The two sides of the trade. An account changes between them. */
export const BOSS = 1
export const WORKER = 2
export type Role = typeof BOSS | typeof WORKER

/** The signed-in user as a sign-in answers it. */
export interface SessionUser {
  token: string
  id: number
  /** The same number as `id`; items carry their owner under this name. */
  user_id: number
  role_status: Role
  /** 1 when this sign-in created the account. */
  is_users: 0 | 1
  real_name: string
  nickname: string
  username: string
  avatar: string
  mobile: string
}

/** What an SMS code is asked for; without it the code proves a phone number. */
export type SmsEvent = 'login' | 'resetpwd'
