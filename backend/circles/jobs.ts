import { isOpen } from '../jobs/postings'
import type { User } from '../records'
import type { Store } from '../store'
import { circleOf, findMembership } from './joining'
import type { Circle, Membership } from './records'

/** The jobs that a circle offers now. */
export const openJobs = (store: Store, { id }: Pick<Circle, 'id'>) =>
  store.postings.filter((posting) => posting.circleId === id && isOpen(posting))

/** From now on there is a job that no member has seen. A dissolved circle has none to come. */
export function announceJob(store: Store, circleId: number) {
  circleOf(store, circleId)
  for (const member of store.memberships.filter((each) => each.circleId === circleId))
    Object.assign(member, { jobsSeen: false, bannerSeen: false } satisfies Partial<Membership>)
}

/** A circle's owner has published them himself, and who isn't a member can't see them yet. */
export const hasNewJobs = (store: Store, circle: Circle, viewer?: User) =>
  circle.ownerId !== viewer?.id &&
  !findMembership(store, circle.id, viewer?.id)?.jobsSeen &&
  openJobs(store, circle).length > 0

export function markSeen(store: Store, user: User, circleId: number, mark: 'jobsSeen' | 'bannerSeen') {
  const membership = findMembership(store, circleId, user.id)
  if (membership) membership[mark] = true
}
