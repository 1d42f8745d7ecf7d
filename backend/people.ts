/*
 * Turns user records into what others get to see of a person: name, presence, age and work state.
 * Work details come from the resume, which resumeOf adds on first need, so even reading them can
 * write to the store. Ages and presence are measured against the store's clock.
 */
import { sexTexts, WORKER, type PersonInWords, type Poster, type WorkState } from '@contract'
import type { Resume } from './profile/records'
import type { User } from './records'
import type { Store } from './store'
import { MINUTE } from './time'
import { ago, flag, yearsSince } from './wording'

const ONLINE = 10 * MINUTE

export function presence(store: Store, user: User) {
  const lastSeen = ago(store.now(), user.seenAt)
  // Seen 9 minutes ago is still online, exactly 10 minutes ago no longer.
  const online = store.now() - user.seenAt < ONLINE
  return {
    is_online: flag(online),
    is_online_view: online ? '刚刚活跃' : `${lastSeen}活跃`,
    off_time: lastSeen,
  }
}

/** What others read for his name. */
export const shownName = ({ realName, nickname }: Pick<User, 'realName' | 'nickname'>) => realName || nickname

/** Users of postings and posts always exist. */
export const ownerOf = (store: Store, { userId }: { userId: number }) => store.users.get(userId)!

export function poster(store: Store, user: User): Poster {
  const { is_online, is_online_view } = presence(store, user)
  return {
    id: user.id,
    avatar: user.avatar,
    real_name: shownName(user),
    is_online,
    is_online_view,
  }
}

/** What a user told about his work: at first nothing. */
export const resumeOf = (store: Store, user: User): Resume =>
  store.resumes.get(user.id) ??
  store.resumes.add({
    id: user.id,
    jobStatus: 4,
    startedOn: '',
    strengths: '',
    workId: 0,
    keptWorkIds: [],
  })

/**
 * State 1 is for workers whose jobStatus is 4. A new resume starts with 4, so a worker who has
 * told nothing yet counts as out of work.
 */
export const workStateTexts: Record<WorkState, string> = { 1: '待业中', 2: '工作中' }

/** A boss is never out of work. */
export const workStateOf = (store: Store, user: User): WorkState =>
  user.role === WORKER && resumeOf(store, user).jobStatus === 4 ? 1 : 2

/** Whoever works already keeps what he has told. */
export function startWork(store: Store, user: User) {
  const resume = resumeOf(store, user)
  // Changes the stored resume in place, and only from 4 to 1. Somebody without a resume has just
  // been given one with 4, so he ends up at 1 too.
  if (resume.jobStatus === 4) resume.jobStatus = 1
}

/**
 * The years in join_web_years are counted from startedOn in the resume, which is empty until the
 * user fills it in.
 */
export const personInWords = (store: Store, user: User): PersonInWords => ({
  avatar: user.avatar,
  real_name: shownName(user),
  sex: sexTexts[user.sex],
  age: yearsSince(store.now(), user.birthday),
  join_web_years: yearsSince(store.now(), resumeOf(store, user).startedOn),
})
