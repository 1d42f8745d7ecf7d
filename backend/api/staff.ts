/*
 * Answers what a boss asks about his people: one of his own postings with those who applied and
 * those already agreed, and the list of workers who are or were with him. The list starts from his
 * orders, keeps one per worker, joins the worker's user record, filters by work state and cuts the
 * page last, so that a filter never leaves gaps in a page. Both answers judge an order by the step
 * worked out from the store.
 */
import { isTaken, type OrderStep } from '@contract'
import type { StaffPaths } from '@contract/paths/staff'
import type { Answers, Call } from '../answering'
import { jobRoom } from '../chat/rooms'
import { pageOf } from '../lists'
import { applications, ownPosting, postingText, workTerms } from '../jobs/postings'
import { wageLine } from '../jobs/wages'
import { workName } from '../jobs/workTypes'
import { flag } from '../wording'
import type { Order } from '../orders/records'
import { auditStatus } from '../orders/certification'
import { stepOf } from '../orders/steps'
import { applicant, hired } from '../orders/views'
import { shownName, workStateOf, workStateTexts } from '../people'
import { number } from '../read'

/** Also before the date is set and the fee paid. */
const isAgreed = (step: OrderStep) => isTaken(step) || step === 'agreed' || step === 'feeDue'

/** A job of each worker who works for the boss or has: the latest that has begun, else the latest. */
function staffOf({ store, me }: Call) {
  const hasBegun = (order: Order) => auditStatus(store, order) === 1
  // A job that has begun stays in even when its step no longer counts as taken, which is how
  // former workers remain listed. The newest come first, and the loop below depends on that.
  const jobs = store.orders
    .filter((order) => order.bossId === me.id && (isTaken(stepOf(store, order)) || hasBegun(order)))
    .sort((one, other) => other.at - one.at)
  // A Map keeps a key's first place when its value is replaced. If a worker's newest job has not
  // begun and an older one has, the older is shown, but he stays where the newest put him.
  const people = new Map<number, Order>()
  for (const job of jobs) {
    const known = people.get(job.workerId)
    // A job that has begun is never replaced, so the first one met, the latest, wins.
    if (!known || (!hasBegun(known) && hasBegun(job))) people.set(job.workerId, job)
  }
  return [...people.values()]
}

export const staff: Answers<StaffPaths> = {
  '/my/my_zp_detail': ({ id }, call) => {
    const { store, me, position } = call
    const posting = ownPosting(call, id)
    const person = ({ id, workerId }: Order) => {
      const { avatar, realName, nickname, mobile } = store.users.get(workerId)!
      return { id, avatar, real_name: realName, nickname, mobile }
    }
    return {
      ...postingText(store, posting, position),
      users: { avatar: me.avatar, real_name: shownName(me), is_real: me.isReal, mobile: me.mobile },
      zp_infos: [{ work: workName(store, posting.workId), wages: wageLine(posting), ...workTerms(posting) }],
      order_people: applications(store, posting)
        .filter((order) => stepOf(store, order) === 'waiting')
        .map(person),
      order_info: store.orders
        .filter((order) => order.postingId === posting.id && isAgreed(stepOf(store, order)))
        .map((order) => {
          // Once agreed, the row needs only name and phone, so id and avatar are dropped here.
          const { real_name, mobile } = person(order)
          return { real_name, mobile, entry_time: order.entryDate }
        }),
    }
  },
  '/my/personnel_management': ({ job_state, page }, call) => {
    const { store, me } = call
    // 0 asks for every work state.
    const wanted = number(job_state)
    const people = staffOf(call)
      .map((order) => ({ order, worker: store.users.get(order.workerId)! }))
      .filter(({ worker }) => !wanted || workStateOf(store, worker) === wanted)
    // Any rating this boss gave the worker for a job counts, whichever order it was for.
    const isRated = (workerId: number) =>
      store.ratings.find(
        ({ kind, raterId, subjectId }) => kind === 'zp' && raterId === me.id && subjectId === workerId,
      )
    return pageOf(people, page).map(({ order, worker: { id }, worker }) => {
      const card = applicant(store, order)
      return {
        ...hired(card),
        job_tag: card.job_tag,
        is_fee: card.is_fee,
        user_id: id,
        from_user_id: me.id,
        room_id: jobRoom(store, me.id, id).id,
        job_status_views: workStateTexts[workStateOf(store, worker)],
        is_scort: flag(isRated(id)),
      }
    })
  },
  '/chat/setShareThePopover': () => null,
}
