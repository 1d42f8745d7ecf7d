/*
 * Builds a user's own profile out of the public one, adding counters, role and private details.
 * Its user_info replaces the public one, so that is spread inside it again.
 */
import type { UserProfile } from '@contract'
import { profileCounters } from './jobs/encounters'
import { publicProfile } from './jobs/seekers'
import type { User } from './records'
import type { Store } from './store'

/**
 * These fields decide cel: five of the eight filled give 62.5, rounded to 63.
 */
const filled = ['realName', 'avatar', 'sex', 'birthday', 'ethnic', 'wechat', 'email', 'isReal'] as const

export function profileOf(store: Store, user: User): UserProfile {
  const known = publicProfile(store, user, user)
  return {
    ...known,
    ...profileCounters(store, user),
    role_status: user.role,
    cel: Math.round((filled.filter((field) => user[field]).length / filled.length) * 100),
    is_company: user.company,
    user_info: {
      ...known.user_info,
      role_status: user.role,
      is_unemployed: user.workState,
      email: user.email,
      birthday: user.birthday,
    },
  }
}
