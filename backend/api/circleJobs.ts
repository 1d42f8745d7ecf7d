/*
 * Lists a circle's jobs for its members and keeps track of what each has seen. There are two
 * marks, jobsSeen and bannerSeen, each set by a call of its own, so clearing the one doesn't name
 * the other. An owner can also have an open job shown as a card in the chat.
 */
import type { CirclePaths } from '@contract/paths/circles'
import type { Answers } from '../answering'
import { showJob } from '../circles/cards'
import { hasNewJobs, markSeen } from '../circles/jobs'
import { isMember } from '../circles/access'
import { circlePostingRow, isOnTab, isOpen, latestFirst } from '../jobs/postings'
import { pageOf } from '../lists'
import { number } from '../read'
import { refuse } from '../refusal'

/** What a circle's members find in it, and whether they have seen it. */
export const circleJobs = {
  /** Only the circle's owner sees a job that isn't open. */
  '/gyq/my_release_list': ({ status_type, gyq_id, page, type }, { store, caller }) => {
    const circleId = number(gyq_id)
    // Visitors and people outside the circle get an empty list and no refusal.
    if (!caller || !isMember(store, circleId, caller.id)) return []
    const found = store.postings.filter(
      (posting) =>
        posting.circleId === circleId &&
        isOnTab(posting, number(status_type)) &&
        (isOpen(posting) || posting.userId === caller.id),
    )
    // Sorted before it is cut, as pages would otherwise not run from the latest job to the oldest.
    return pageOf(found.sort(latestFirst), page).map((posting) =>
      circlePostingRow(store, posting, caller, number(type) === 3),
    )
  },
  '/gyq/get_gyq_zp_red_dot': ({ gyq_id }, { store, caller }) => {
    // An unknown circle simply has no red dot.
    const circle = store.circles.get(number(gyq_id))
    return { show_red_dot: circle !== undefined && hasNewJobs(store, circle, caller) }
  },
  '/gyq/gyq_zp_is_read': ({ gyq_id }, { store, me }) => {
    markSeen(store, me, number(gyq_id), 'jobsSeen')
    return null
  },
  '/gyq/setUnviewedZpInfo': ({ gyq_id }, { store, me }) => {
    markSeen(store, me, number(gyq_id), 'bannerSeen')
    return null
  },
  '/gyq/push_zp_card': ({ zp_id }, { store, me }) => {
    const posting = store.postings.get(number(zp_id))
    // One message covers a job that is unknown, belongs to no circle, is another's or isn't open,
    // so the answer doesn't tell which.
    if (!posting?.circleId || posting.userId !== me.id || !isOpen(posting))
      return refuse('职位不存在或已关闭')
    showJob(store, posting)
    return null
  },
} satisfies Partial<Answers<CirclePaths>>
