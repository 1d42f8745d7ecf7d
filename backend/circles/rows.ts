/*
 * Turns circles into list rows and the detail page. The fields that all of them share come from
 * head; front adds the viewer's join state and some faces, and both circleRow and circleDetail
 * build on it. The members are looked up once for each answer and handed down, so the count and
 * the faces come from the same list.
 */
import type { CircleDetail, CircleItem, WorkersCircleItem } from '@contract'
import { findFavourite } from '../contact/favourites'
import { inYuan, nothing } from '../money'
import type { Order } from '../orders/records'
import { ratingOf } from '../ratings/summary'
import type { User } from '../records'
import type { Store } from '../store'
import { flag } from '../wording'
import { joinState } from './access'
import { membersOf, workGroups } from './members'
import type { Circle } from './records'

/** What has been done in a circle's jobs. */
export const ordersIn = (store: Store, circle: Circle, counts: (order: Order) => boolean = () => true) =>
  store.orders.filter(
    (order) =>
      order.step === 'taken' && counts(order) && store.postings.get(order.postingId)?.circleId === circle.id,
  ).length

const shownFaces = 5
export const facesOf = (members: User[]) => members.slice(0, shownFaces).map(({ avatar }) => avatar)

/**
 * The count covers the whole list of members, though facesOf shows five at most: 12 members give
 * member_num 12 and five faces.
 */
function head(store: Store, { id, title, desc, logo }: Circle, members: User[]) {
  return { id, title, desc, logo, member_num: members.length, rate_score: ratingOf(store, 'circle', id) }
}

/**
 * Spreading false adds nothing, so a circle that hides its members has no qy_picture_list at all,
 * rather than an empty one. Its member_num stays.
 */
const front = (store: Store, circle: Circle, members: User[], viewer?: User) => ({
  ...head(store, circle, members),
  is_join: joinState(store, circle.id, viewer?.id),
  ...(!circle.hidesMembers && { qy_picture_list: facesOf(members) }),
})

/** A circle in the list of all. */
export function workersRow(store: Store, circle: Circle, viewer?: User): WorkersCircleItem {
  const members = membersOf(store, circle)
  // Faces go out as objects under "member" here, not as the plain list that front makes.
  return {
    ...head(store, circle, members),
    is_join: joinState(store, circle.id, viewer?.id),
    member: facesOf(members).map((avatar) => ({ avatar })),
  }
}

/**
 * Without a viewer the owner's id is compared with undefined, so is_main is the flag for false.
 */
export const circleRow = (store: Store, circle: Circle, viewer?: User): CircleItem => ({
  ...front(store, circle, membersOf(store, circle), viewer),
  order_num: ordersIn(store, circle),
  is_main: flag(circle.ownerId === viewer?.id),
})

/**
 * Ratings of several kinds share one table, so a subjectId means a circle only together with its
 * kind.
 */
export const hasRated = (store: Store, { id }: Circle, viewer?: User) =>
  store.ratings.find(
    ({ kind, subjectId, raterId }) => kind === 'circle' && subjectId === id && raterId === viewer?.id,
  ) !== undefined

/**
 * A dissolved circle is still described, with is_delete set. The faces and work_list both hang on
 * hidesMembers, so a further field about members needs the same condition.
 */
export function circleDetail(store: Store, circle: Circle, viewer?: User): CircleDetail {
  const members = membersOf(store, circle)
  return {
    ...front(store, circle, members, viewer),
    bg_img: circle.picture,
    is_fee: flag(circle.fee > nothing),
    fee: inYuan(circle.fee),
    is_mine: flag(circle.ownerId === viewer?.id),
    is_collection: flag(findFavourite(store, viewer, 'gyq_qz', circle.id)),
    is_delete: flag(circle.dissolved),
    is_scoring: flag(hasRated(store, circle, viewer)),
    order_success_num: ordersIn(store, circle),
    ...(!circle.hidesMembers && { work_list: workGroups(store, members) }),
  }
}
