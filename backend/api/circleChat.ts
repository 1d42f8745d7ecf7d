/*
 * Tells a circle's chat about the circle itself, its open jobs and the applications for them.
 * Whatever is asked about a circle passes memberCircle with the caller first, and the jobs then
 * come from openJobs. Applications carry a seen mark: newApplications counts the waiting ones
 * without it, and markApplicationsSeen sets it, which brings a boss's count back to zero until
 * someone new applies.
 */
import { hasFailed } from '@contract'
import type { CirclePaths } from '@contract/paths/circles'
import type { Answers } from '../answering'
import { requestState } from '../chat/orders'
import { memberCircle } from '../circles/chat'
import { hasNewJobs, openJobs } from '../circles/jobs'
import { membersOf } from '../circles/members'
import { ordersIn } from '../circles/rows'
import { applications, isOpen } from '../jobs/postings'
import type { Posting } from '../jobs/records'
import { workName } from '../jobs/workTypes'
import { orderOf } from '../orders/sides'
import { stepOf } from '../orders/steps'
import { presence } from '../people'
import { ratingOf } from '../ratings/summary'
import { number } from '../read'
import type { User } from '../records'
import type { Store } from '../store'
import { flag } from '../wording'

/** Applications that wait and that the boss hasn't read. */
const newApplications = (store: Store, posting: Posting) =>
  applications(store, posting).filter((order) => !order.seen && stepOf(store, order) === 'waiting')

/** A boss has read the applications for a job of his. */
export function markApplicationsSeen(store: Store, boss: User, postingId: unknown) {
  // An unknown job or one of another boss is passed over without a refusal. For his own, every
  // application is marked, whatever its step, so one that waits again later isn't counted as new.
  const posting = store.postings.get(number(postingId))
  if (posting?.userId === boss.id) for (const order of applications(store, posting)) order.seen = true
}

/** What the chat of a circle asks besides its messages. */
export const circleChat = {
  '/chatgroup/group_works_info': ({ group_chat }, { store, me }) => {
    const circle = memberCircle(store, me, group_chat)
    // Read once, so that the nine pictures, the number of members and the number online all speak
    // of the same list.
    const members = membersOf(store, circle)
    return {
      id: circle.id,
      name: circle.title,
      desc: circle.desc,
      logo: members.slice(0, 9).map(({ avatar }) => avatar),
      group_profile_picture: circle.logo,
      member_num: members.length,
      online_num: members.filter((member) => presence(store, member).is_online).length,
      order_num: ordersIn(store, circle),
      rate_score: ratingOf(store, 'circle', circle.id),
      zp_num: openJobs(store, circle).length,
      create_user_id: circle.ownerId,
    }
  },
  '/gyq/getsIfItHasBeenApplied': ({ gyq_id }, { store, me }) => ({
    is_new_zp: hasNewJobs(store, memberCircle(store, me, gyq_id), me, 'bannerSeen'),
  }),
  '/gyq/getLookAtTheNumberOfUnviewedApplicationMessages': ({ gyq_id }, { store, me }) => {
    // Narrowed to the caller's own jobs, so other members aren't told of applications that don't
    // concern them. Jobs with nothing new drop out: counts of 2, 0 and 1 leave two rows.
    const list = openJobs(store, memberCircle(store, me, gyq_id))
      .filter(({ userId }) => userId === me.id)
      .map((posting) => ({
        count: newApplications(store, posting).length,
        list_name: workName(store, posting.workId),
        list_id: posting.id,
      }))
      .filter(({ count }) => count > 0)
    return { is_new_application: list.length > 0, list }
  },
  '/gyq/setLookAtTheNumberOfUnviewedApplicationMessages': ({ list_id }, { store, me }) => {
    markApplicationsSeen(store, me, list_id)
    return null
  },
  '/chatgroup/is_order_gyq_zp': ({ zp_id }, { store, me }) => {
    const posting = store.postings.get(number(zp_id))
    // An id without a job leaves posting undefined, so no order matches and the answer below
    // becomes 2.
    const own = store.orders.filter(
      ({ postingId, workerId }) => postingId === posting?.id && workerId === me.id,
    )
    // The caller's own order comes before the state of the job: with a live order the answer is 1
    // even if the job has closed. Failed orders don't count, so after one the answer is 0 while
    // the job is open and 2 once it isn't.
    if (own.some((order) => !hasFailed(stepOf(store, order)))) return { is_order: 1 }
    return { is_order: posting && isOpen(posting) ? 0 : 2 }
  },
  '/chatgroup/is_agree_order': ({ order_people_id }, { store, me }) => {
    const order = orderOf(store, me, number(order_people_id))
    // Relies on a job staying in the store as long as it has orders.
    const posting = store.postings.get(order.postingId)!
    return { status: requestState(store, order).status, isCloseZp: flag(!isOpen(posting)) }
  },
} satisfies Partial<Answers<CirclePaths>>
