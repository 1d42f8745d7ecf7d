import {
  maskMobile,
  placeFields,
  type JobPostingDetail,
  type JobPostingItem,
  type MyPostingItem,
  type PostingListType,
  type ReleaseState,
  type SettlementType,
  type UserLatLng,
} from '@contract'
import type { Call } from '../answering'
import { isPlaced, topSince } from '../boosts/lifting'
import { distanceText } from '../regions/distance'
import { findFavourite } from '../contact/favourites'
import { stepOf } from '../orders/steps'
import type { Posting } from './records'
import type { User } from '../records'
import { placeNames } from '../regions'
import type { Store } from '../store'
import { inYuan } from '../money'
import { isUnlocked } from '../contact/unlocks'
import { ratingText } from '../ratings/summary'
import { ownRecord } from '../ownRecord'
import { tagNames, workName } from './workTypes'
import { ownerOf, poster, presence } from '../people'
import { wageView } from './wages'
import { ago, flag, spanText } from '../wording'

const settlements: Record<SettlementType, string> = {
  1: '日结',
  2: '周结',
  3: '月结',
  4: '工期完结',
  5: '现结',
}

export const isOpen = (posting: Posting) => posting.state === 1 && !posting.deleted
/** A circle's job is found in its circle alone. */
export const isPublic = (posting: Posting) => isOpen(posting) && !posting.circleId
/**
 * Drafts are their owner's alone. A closed posting tells everybody that it is closed; a deleted one tells that to who has
 * paid for the number on it, and keeps it.
 */
export const isReadable = (store: Store, posting: Posting, reader?: User) =>
  posting.userId === reader?.id ||
  (posting.state !== 0 && (!posting.deleted || isUnlocked(store, reader, posting.userId)))

export const ownPosting = ({ store, me }: Call, id: unknown) =>
  ownRecord(store.postings, me, id, '职位不存在或已删除')

/** The states that the tabs of a poster's own lists stand for; 0 is all. */
const tabStates: Partial<Record<number, ReleaseState>> = { 1: 1, 5: 0, 4: 2 }

export const isOnTab = (posting: Posting, tab: number) =>
  !posting.deleted && (tab === 0 || posting.state === tabStates[tab])

export const latestFirst = (one: Posting, other: Posting) => other.releasedAt - one.releasedAt

export const applications = (store: Store, { id }: Posting) =>
  store.orders.filter(({ postingId, from }) => postingId === id && from === 'worker')

export const listTypeOf = ({ circleId }: Posting): PostingListType => (circleId ? 5 : 1)

const kind = (posting: Posting) => {
  const { id, userId, circleId } = posting
  return {
    id,
    list_id: id,
    user_id: userId,
    list_type: listTypeOf(posting),
    is_gyq_type: flag(circleId),
  }
}

export function postingRow(store: Store, posting: Posting, viewer?: User): JobPostingItem {
  const common = kind(posting)
  return {
    ...common,
    job_id: posting.id,
    type: common.list_type,
    work: workName(store, posting.workId),
    ...wageView(posting),
    info_num: 1,
    is_show_wages: 0,
    is_top: flag(topSince(store, posting)),
    is_fee: posting.isFee,
    job_tag: tagNames(store, posting.tagIds),
    content: posting.content,
    is_show_mobile: flag(isUnlocked(store, viewer, posting.userId)),
    users: poster(store, ownerOf(store, posting)),
  }
}

/** A posting as its owner's lists show it. */
export function ownPostingRow(store: Store, posting: Posting, viewer?: User): MyPostingItem {
  const applied = applications(store, posting)
  const circle = store.circles.get(posting.circleId)
  return {
    ...postingRow(store, posting, viewer),
    zp_id: posting.id,
    type: posting.type,
    city: placeNames(posting.regionId).city,
    is_release: posting.state,
    is_placed: flag(isPlaced(store, posting)),
    is_show: 1,
    gyq_info: circle ? [{ id: circle.id, title: circle.title }] : [],
    is_order_count: applied.length,
    isBeProcessed: applied.some((order) => stepOf(store, order) === 'waiting'),
    is_my: flag(posting.userId === viewer?.id),
  }
}

/** The terms of the introduction fee. */
export const feeTerms = ({ feeType, fee, feePercent, feeArrival }: Posting) => ({
  fee_type: feeType,
  fee: inYuan(fee).toFixed(2),
  fee_ceil: String(feePercent),
  fee_arrival_time: feeArrival,
})

export function postingDetail(
  store: Store,
  posting: Posting,
  viewer?: User,
  from?: UserLatLng,
): JobPostingDetail {
  const owner = ownerOf(store, posting)
  const unlocked = isUnlocked(store, viewer, owner.id)
  const wages = wageView(posting)
  return {
    ...kind(posting),
    zp_id: posting.id,
    gyq_id: posting.circleId,
    type: posting.type,
    work: workName(store, posting.workId),
    wages: wages.wages,
    wages_desc: wages.wages_desc,
    ...placeNames(posting.regionId),
    ...placeFields(posting.place),
    distance_views: distanceText(from, posting.place),
    release_time: ago(store.now(), posting.releasedAt),
    content: posting.content,
    job_tag: tagNames(store, posting.tagIds),
    is_top: flag(topSince(store, posting)),
    is_placed: flag(isPlaced(store, posting)),
    is_fee: posting.isFee,
    ...feeTerms(posting),
    is_delete: flag(posting.deleted),
    is_release: posting.state,
    is_collection: flag(findFavourite(store, viewer, 'zp', posting.id)),
    is_show_mobile: flag(unlocked),
    user_status: flag(unlocked),
    is_main: flag(owner.id === viewer?.id),
    order_state: ([5, 3, 4] as const)[posting.state],
    is_order_count: applications(store, posting).length,
    users: {
      ...poster(store, owner),
      off_time: presence(store, owner).off_time,
      is_real: owner.isReal,
      scoring: ratingText(store, 'qz', owner.id),
      mobile: unlocked ? owner.mobile : maskMobile(owner.mobile),
    },
    zp_infos: [
      {
        work_id: posting.workId,
        ...wages,
        is_ex: posting.experience,
        people_num: posting.people[1] && spanText(posting.people),
        time_limit: posting.period[1] && spanText(posting.period),
        time_limit_unit: posting.periodUnit === 1 ? '天' : '个月',
        settlement: posting.settlement.map((each) => settlements[each]),
      },
    ],
    zp_enginee: posting.project ?? {},
  }
}
