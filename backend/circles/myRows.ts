/*
 * Builds a circle's row for somebody's own lists by laying counts, flags and the owner's face over
 * what circleRow gives. Each number is worked out from the store's tables on every call, so none
 * has to be kept in step elsewhere.
 */
import type { MyCircleItem } from '@contract'
import { isOffered } from '../equipment/listings'
import { applications } from '../jobs/postings'
import { nothing } from '../money'
import { closedReason } from '../opportunities/access'
import { poster } from '../people'
import type { User } from '../records'
import type { Store } from '../store'
import { flag } from '../wording'
import { hasNewJobs, openJobs } from './jobs'
import type { Circle } from './records'
import { circleRow, hasRated } from './rows'

/** A circle on the lists of its owner and of its members. */
export function myRow(store: Store, circle: Circle, me: User): MyCircleItem {
  // Opportunities and equipment carry a list of circles, a posting just one circleId, hence the
  // two ways of matching below.
  const isHere = ({ circleIds }: { circleIds: number[] }) => circleIds.includes(circle.id)
  // The table also keeps people who were refused, left or were removed, so the state has to be
  // tested. With three waiting the owner reads "3人申请加入"; other members get an empty text.
  const waiting = store.outsiders.filter(
    ({ circleId, state }) => circleId === circle.id && state === 'waiting',
  )
  const isOwner = circle.ownerId === me.id
  // These are the owner's, not the viewer's. The owner must still have a record among the users.
  const { avatar, real_name, is_online, is_online_view } = poster(store, store.users.get(circle.ownerId)!)
  return {
    ...circleRow(store, circle, me),
    type: circle.type,
    is_fee: flag(circle.fee > nothing),
    zp_num: openJobs(store, circle).length,
    sj_num: store.opportunities.filter((each) => isHere(each) && !closedReason(store, each)).length,
    sb_num: store.equipment.filter((each) => isHere(each) && isOffered(store, each, me)).length,
    gyq_desc: isOwner && waiting.length ? `${waiting.length}人申请加入` : '',
    apply_order_num: store.postings
      .filter(({ circleId }) => circleId === circle.id)
      .flatMap((job) => applications(store, job)).length,
    is_zp: flag(hasNewJobs(store, circle, me)),
    is_mine: flag(isOwner),
    created_me: isOwner,
    is_scoring: flag(hasRated(store, circle, me)),
    avatar,
    real_name,
    is_online_view: is_online ? '在线中' : is_online_view,
  }
}
