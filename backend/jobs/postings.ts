/*
 * Decides who may find or read a posting, and shapes stored postings into what each page shows.
 * `postingCard` is the base of the public and circle rows, and `managedPosting` adds or replaces
 * what somebody looking after the posting needs. The detail page is put together from
 * `postingText`, the wage view and `workTerms`. The card holds no id, because its callers disagree
 * on whether that is called `id` or `list_id`. Figures such as ages of postings, top placement and
 * waiting orders are worked out from the store at each call.
 */
import {
  distanceText,
  maskMobile,
  placeFields,
  type CirclePostingItem,
  type JobPostingDetail,
  type JobPostingItem,
  type ListedPosting,
  type MyPostingItem,
  type PostingListType,
  type PostingText,
  type ReleaseState,
  type SettlementType,
  type UserLatLng,
} from '@contract'
import type { Call } from '../answering'
import { topSince } from '../boosts/lifting'
import { findFavourite } from '../contact/favourites'
import { stepOf } from '../orders/steps'
import type { Posting } from './records'
import type { User } from '../records'
import { placeNames } from '../regions'
import type { Store } from '../store'
import { inYuan } from '../money'
import { isUnlocked } from '../contact/unlocks'
import { ownRecord } from '../ownRecord'
import { tagNames, workName } from './workTypes'
import { ownerOf, poster, presence } from '../people'
import { wageView } from './wages'
import { ago, dayName, flag, spanText } from '../wording'

/**
 * These are the codes that postings store. The search filter in lists.ts numbers 2 and 3 the other
 * way round and translates them before comparing.
 */
const settlements: Record<SettlementType, string> = {
  1: '日结',
  2: '周结',
  3: '月结',
  4: '工期完结',
  5: '现结',
}

/**
 * State and deletion are separate fields: a posting can be deleted while its state is still 1, so
 * both have to be tested. An open posting of a circle passes here but not in `isPublic`.
 */
export const isOpen = (posting: Posting) => posting.state === 1 && !posting.deleted
/** A circle's job is found in its circle alone. */
export const isPublic = (posting: Posting) => isOpen(posting) && !posting.circleId
/** Who has paid for the number keeps it. Others read no drafts, and nothing that was deleted. */
export const isReadable = (store: Store, posting: Posting, reader?: User) =>
  posting.userId === reader?.id ||
  isUnlocked(store, reader, posting.userId) ||
  (posting.state !== 0 && !posting.deleted)

export const ownPosting = ({ store, me }: Call, id: unknown) =>
  ownRecord(store.postings, me, id, '职位不存在或已删除')

/** The states that the tabs of a poster's own lists stand for; 0 is all. */
const tabStates: Partial<Record<number, ReleaseState>> = { 1: 1, 5: 0, 4: 2 }

/**
 * Tab 5 lists state 0 and tab 4 lists state 2. A tab without an entry matches no state and stays
 * empty. Deleted postings are on no tab, not even on 0.
 */
export const isOnTab = (posting: Posting, tab: number) =>
  !posting.deleted && (tab === 0 || posting.state === tabStates[tab])

/**
 * A comparator for `sort`: a positive result puts the second posting first, so the highest
 * `releasedAt` leads.
 */
export const latestFirst = (one: Posting, other: Posting) => other.releasedAt - one.releasedAt

/**
 * Orders about the posting that came from the other side are left out. The result holds orders in
 * whatever step, finished ones too. Each call goes through all orders, which adds up when it is
 * made for every row of a list.
 */
export const applications = (store: Store, { id }: Posting) =>
  store.orders.filter(({ postingId, from }) => postingId === id && from === 'worker')

/**
 * Rests on 0 meaning no circle: a `circleId` of 0 gives 1, any other gives 5.
 */
export const listTypeOf = ({ circleId }: Posting): PostingListType => (circleId ? 5 : 1)

/** What a card shows of a posting. */
export const postingCard = (store: Store, posting: Posting) => ({
  work: workName(store, posting.workId),
  ...wageView(posting),
  info_num: 1,
  is_show_wages: 0 as const,
  is_top: flag(topSince(store, posting)),
  is_fee: posting.isFee,
  job_tag: tagNames(store, posting.tagIds),
  content: posting.content,
  users: poster(store, ownerOf(store, posting)),
})

/**
 * The number is unlocked for the publisher, not for the posting: a viewer who has unlocked it sees
 * `is_show_mobile` set on all postings of the same user.
 */
export const postingRow = (store: Store, posting: Posting, viewer?: User): JobPostingItem => ({
  id: posting.id,
  user_id: posting.userId,
  ...postingCard(store, posting),
  is_show_mobile: flag(isUnlocked(store, viewer, posting.userId)),
})

/** The postings of one publisher have an `id`. Elsewhere some have a `list_id` in its place. */
export const listedPosting = (store: Store, posting: Posting, ofOne: boolean): ListedPosting => ({
  ...((ofOne || posting.id % 2 === 1) && { id: posting.id, type: listTypeOf(posting) }),
  ...((ofOne || posting.id % 2 === 0) && { list_id: posting.id, list_type: listTypeOf(posting) }),
  ...postingCard(store, posting),
})

/** A posting as who looks after it finds it. */
const managedPosting = (store: Store, posting: Posting) => ({
  id: posting.id,
  list_type: listTypeOf(posting),
  work: workName(store, posting.workId),
  is_fee: posting.isFee,
  job_tag: tagNames(store, posting.tagIds),
  content: posting.content,
  is_release: posting.state,
  is_show: 1,
})

/**
 * One waiting application is enough. The step is worked out by `stepOf` and not read from a field
 * of the order.
 */
const isAwaited = (store: Store, posting: Posting) =>
  applications(store, posting).some((order) => stepOf(store, order) === 'waiting')

/** In the list of all of one's own postings. */
export function ownPostingRow(store: Store, posting: Posting): MyPostingItem {
  // An ordinary posting has `circleId` 0 and finds no circle here, so its row goes out without
  // `gyq_info`.
  const circle = store.circles.get(posting.circleId)
  return {
    ...managedPosting(store, posting),
    is_gyq_type: flag(posting.circleId),
    ...(circle && { gyq_info: [{ title: circle.title }] }),
    isBeProcessed: isAwaited(store, posting),
  }
}

/** In the list of a circle: that of its owner, or that of its members. */
export const circlePostingRow = (
  store: Store,
  posting: Posting,
  viewer: User,
  forMembers: boolean,
): CirclePostingItem => ({
  ...postingCard(store, posting),
  ...managedPosting(store, posting),
  is_order_count: applications(store, posting).length,
  ...(forMembers
    ? {
        is_gyq_type: 1,
        is_my: flag(posting.userId === viewer.id),
        isBeProcessed: isAwaited(store, posting),
      }
    : { collection_time_view: dayName(store.now(), posting.releasedAt) }),
})

/** The terms of the introduction fee, but for its share of the wages. */
export const feeTerms = ({ feeType, fee, feeArrival }: Posting) => ({
  fee_type: feeType,
  fee: inYuan(fee).toFixed(2),
  fee_arrival_time: feeArrival,
})

/** What a posting says to everybody. */
export const postingText = (store: Store, posting: Posting, from?: UserLatLng) =>
  ({
    id: posting.id,
    work: workName(store, posting.workId),
    city: placeNames(posting.regionId).city,
    ...placeFields(posting.place),
    lat: String(posting.place.latitude),
    lng: String(posting.place.longitude),
    ...(from && { distance_views: distanceText(from, posting.place) }),
    release_time: ago(store.now(), posting.releasedAt),
    content: posting.content,
    job_tag: tagNames(store, posting.tagIds),
    is_fee: posting.isFee,
    ...feeTerms(posting),
    ...(posting.project && { zp_enginee: posting.project }),
  }) satisfies Omit<PostingText, 'users' | 'zp_infos'>

/** What its work item asks for. */
export const workTerms = (posting: Posting) => ({
  is_ex: posting.experience,
  people_num: posting.people[1] && spanText(posting.people),
  time_limit: posting.period[1] && spanText(posting.period),
  time_limit_unit: posting.periodUnit === 1 ? '天' : '个月',
  settlement: posting.settlement.map((each) => settlements[each]),
})

/**
 * Builds the whole detail page for one reader. It doesn't ask whether he may read the posting at
 * all: `isReadable` is a separate test, to be made before this. Without `from` the distance is
 * left out, and without a viewer `is_main` is not set.
 */
export function postingDetail(
  store: Store,
  posting: Posting,
  viewer?: User,
  from?: UserLatLng,
): JobPostingDetail {
  const owner = ownerOf(store, posting)
  // One answer serves both flags and the mobile, so the page can't announce a number as unlocked
  // and then show it masked.
  const unlocked = isUnlocked(store, viewer, owner.id)
  // `is_release` gives the state as stored, and `order_state` translates it by position: 0 becomes
  // 5, 1 becomes 3 and 2 becomes 4. A new state needs a place in that tuple. `fee_ceil` is added
  // here because `feeTerms` leaves the percentage out.
  return {
    ...postingText(store, posting, from),
    fee_ceil: posting.feePercent,
    list_type: listTypeOf(posting),
    is_gyq_type: flag(posting.circleId),
    user_id: owner.id,
    province: placeNames(posting.regionId).province,
    is_top: flag(topSince(store, posting)),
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
      mobile: unlocked ? owner.mobile : maskMobile(owner.mobile),
    },
    zp_infos: [{ ...wageView(posting), ...workTerms(posting) }],
  }
}
