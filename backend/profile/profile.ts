import type { UserProfile } from '@contract'
import { companyPageState } from '../certificates/company'
import { profileCounters } from '../jobs/encounters'
import { resumeOf, workStateOf } from '../people'
import { publicProfile } from '../jobs/seekers'
import type { User } from '../records'
import type { Store } from '../store'

const ofUser = ['realName', 'avatar', 'sex', 'birthday', 'ethnic', 'wechat', 'email', 'isReal'] as const
const ofResume = ['startedOn', 'workId', 'strengths'] as const

/** How much of the profile is filled in, in percent. */
export function completeness(store: Store, user: User) {
  const resume = resumeOf(store, user)
  const isOwn = ({ userId }: { userId: number }) => userId === user.id
  const facts = [
    ...ofUser.map((field) => user[field]),
    ...ofResume.map((field) => resume[field]),
    store.seekerPosts.find(isOwn),
    store.projects.find(isOwn),
  ]
  return Math.round((facts.filter(Boolean).length / facts.length) * 100)
}

export function profileOf(store: Store, user: User): UserProfile {
  const known = publicProfile(store, user, user)
  return {
    ...known,
    ...profileCounters(store, user),
    role_status: user.role,
    cel: completeness(store, user),
    is_company: companyPageState[user.company],
    user_info: {
      ...known.user_info,
      role_status: user.role,
      is_unemployed: workStateOf(store, user),
      email: user.email,
      birthday: user.birthday,
    },
  }
}
