import type { UserProfile } from '@contract'
import { companyPageState } from '../certificates/company'
import { profileCounters } from '../jobs/encounters'
import { resumeOf, workStateOf } from '../people'
import { publicProfile } from '../jobs/seekers'
import type { User } from '../records'
import type { Store } from '../store'

/** What a full resume holds, by the name of each thing. */
export function resumeFacts(store: Store, user: User) {
  const { realName, avatar, sex, birthday, ethnic, wechat, email, isReal } = user
  const { startedOn, workId, strengths } = resumeOf(store, user)
  const isOwn = ({ userId }: { userId: number }) => userId === user.id
  return {
    ...{ realName, avatar, sex, birthday, ethnic, wechat, email, isReal, startedOn, workId, strengths },
    expectation: store.seekerPosts.find(isOwn),
    project: store.projects.find(isOwn),
  }
}

/** How much of the profile is filled in, in percent. */
export function completeness(store: Store, user: User) {
  const facts = Object.values(resumeFacts(store, user))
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
