import type { GroupSystemNotice } from '@contract'
import { isOpen } from '../jobs/postings'
import type { Posting } from '../jobs/records'
import type { User } from '../records'
import type { Store } from '../store'
import { showJob } from './cards'
import { findMembership } from './access'
import type { Circle } from './records'

/** The jobs that a circle offers now. */
export const openJobs = (store: Store, { id }: Circle) =>
  store.postings.filter((posting) => posting.circleId === id && isOpen(posting))

/** A circle has a new job: no member has seen it yet, and its chat shows it. */
export function announceJob(store: Store, posting: Posting) {
  const { circleId, userId } = posting
  for (const member of store.memberships.filter((each) => each.circleId === circleId)) {
    Object.assign(member, { jobsSeen: false, bannerSeen: false } satisfies Record<Mark, boolean>)
    if (member.userId === userId) continue
    const notice: GroupSystemNotice = {
      type: 'TIMGroupSystemNoticeElem',
      conversationType: '@TIM#SYSTEM',
      msg: '圈子有新的招聘',
    }
    store.live.send(member.userId, 'onGroupMessageReceived', notice)
  }
  showJob(store, posting)
}

type Mark = 'jobsSeen' | 'bannerSeen'

/** A circle's owner has published them himself, and who isn't a member can't see them yet. */
export const hasNewJobs = (store: Store, circle: Circle, viewer?: User, mark: Mark = 'jobsSeen') =>
  circle.ownerId !== viewer?.id &&
  !findMembership(store, circle.id, viewer?.id)?.[mark] &&
  openJobs(store, circle).length > 0

export function markSeen(store: Store, user: User, circleId: number, mark: Mark) {
  const membership = findMembership(store, circleId, user.id)
  if (membership) membership[mark] = true
}
