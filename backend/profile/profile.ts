/*
 * Puts together a user's own profile and measures how complete it is. The same collection of facts
 * serves both the percentage and the question whether he is new, so a fact added there affects
 * both the measure and what asTold can look at. A profile is built in full first and then cut down
 * for somebody who has told nothing yet.
 */
import type { PublicProfile, UserProfile } from '@contract'
import { companyPageState } from '../certificates/company'
import { profileCounters } from '../jobs/encounters'
import { resumeOf, workStateOf } from '../people'
import { expectations, personalInfo, projects } from '../jobs/seekers'
import type { User } from '../records'
import type { Store } from '../store'

/** What a full resume holds, by the name of each thing. */
export function resumeFacts(store: Store, user: User) {
  const { realName, avatar, sex, birthday, ethnic, wechat, email, isReal } = user
  const { startedOn, workId, strengths } = resumeOf(store, user)
  // One expectation and one project are enough to count, so the first that is found will do.
  const isOwn = ({ userId }: { userId: number }) => userId === user.id
  return {
    ...{ realName, avatar, sex, birthday, ethnic, wechat, email, isReal, startedOn, workId, strengths },
    expectation: store.seekerPosts.find(isOwn),
    project: store.projects.find(isOwn),
  }
}

/** How much of the profile is filled in, in percent. */
export function completeness(store: Store, user: User) {
  // Empty texts, zeros and missing records count as not filled. With 6 of the 13 facts present the
  // result is 46.
  const facts = Object.values(resumeFacts(store, user))
  return Math.round((facts.filter(Boolean).length / facts.length) * 100)
}

/** A new user's profile comes without what he hasn't told. */
export function asTold<Profile extends PublicProfile | UserProfile>(
  store: Store,
  user: User,
  profile: Profile,
) {
  const facts = resumeFacts(store, user)
  // Name, avatar and isReal are left out on purpose of this test: somebody with only those still
  // counts as new. One of the listed facts is enough to get the whole profile.
  const { sex, birthday, ethnic, wechat, email, startedOn, workId, strengths, expectation, project } = facts
  const told = [sex, birthday, ethnic, wechat, email, startedOn, workId, strengths, expectation, project]
  const isNew = !told.some(Boolean)
  return isNew ? { ...profile, user_info: undefined, jobs: undefined, projects: undefined } : profile
}

export function profileOf(store: Store, user: User): UserProfile {
  // For a new user asTold takes away user_info, jobs and projects; the return below puts only
  // user_info back.
  const profile: UserProfile = {
    user_id: user.id,
    real_name: user.realName,
    nickname: user.nickname,
    avatar: user.avatar,
    is_real: user.isReal,
    ...profileCounters(store, user),
    role_status: user.role,
    cel: completeness(store, user),
    is_company: companyPageState[user.company],
    user_info: {
      ...personalInfo(store, user, user),
      role_status: user.role,
      is_unemployed: workStateOf(store, user),
      email: user.email,
      birthday: user.birthday,
    },
    jobs: expectations(store, user),
    projects: projects(store, user),
  }
  // Everybody has told his number: he signs in with it.
  return { ...asTold(store, user, profile), user_info: profile.user_info }
}
