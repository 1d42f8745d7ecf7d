import { MINUTE } from './time'
import type { Poster } from '@contract'
import type { Resume } from './profile/records'
import type { User } from './records'
import type { Store } from './store'
import { ago, flag } from './wording'

const ONLINE = 10 * MINUTE

export function presence(store: Store, user: User) {
  const lastSeen = ago(store.now(), user.seenAt)
  const online = store.now() - user.seenAt < ONLINE
  return {
    is_online: flag(online),
    is_online_view: online ? '刚刚活跃' : `${lastSeen}活跃`,
    off_time: lastSeen,
  }
}

/** Users of postings and posts always exist. */
export const ownerOf = (store: Store, { userId }: { userId: number }) => store.users.get(userId)!

export function poster(store: Store, user: User): Poster {
  const { is_online, is_online_view } = presence(store, user)
  return {
    id: user.id,
    avatar: user.avatar,
    real_name: user.realName || user.nickname,
    is_online,
    is_online_view,
  }
}

/** What a user told about his work: at first nothing. */
export const resumeOf = (store: Store, user: User): Resume =>
  store.resumes.get(user.id) ??
  store.resumes.add({
    id: user.id,
    jobStatus: 1,
    startedOn: '',
    strengths: '',
    workId: 0,
    keptWorkIds: [],
  })
