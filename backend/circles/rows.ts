import type { CircleItem, CircleMemberItem } from '@contract'
import { publicProfile } from '../jobs/seekers'
import { workStateOf, workStateTexts } from '../people'
import { flag } from '../wording'
import { follows } from '../posts/posts'
import { ratingOf } from '../ratings/summary'
import type { Circle } from './records'
import type { User } from '../records'
import type { Store } from '../store'

export const membersOf = (store: Store, circle: Circle) =>
  store.memberships
    .filter((member) => member.circleId === circle.id)
    .flatMap((member) => store.users.get(member.userId) ?? [])

/** The orders that a member has brought to an end, on the side of his role. */
export const ordersOf = (store: Store, member: User) =>
  store.orders.filter(
    ({ workerId, bossId, step }) => step === 'taken' && (member.role === 1 ? bossId : workerId) === member.id,
  ).length

export const circleRow = (store: Store, circle: Circle, viewer?: User): CircleItem => ({
  id: circle.id,
  title: circle.title,
  desc: circle.desc,
  logo: circle.logo,
  member_num: membersOf(store, circle).length,
  order_num: circle.orders,
  rate_score: ratingOf(store, 'circle', circle.id),
  is_main: flag(circle.ownerId === viewer?.id),
})

/** A member as somebody who shares a circle with him sees him. */
export function memberRow(store: Store, member: User, viewer?: User): CircleMemberItem {
  const circles = store.circles.filter((circle) => membersOf(store, circle).includes(member))
  const circle = circles.find(({ ownerId }) => ownerId === member.id) ?? circles[0]
  const { user_info } = publicProfile(store, member, viewer)
  const workState = workStateOf(store, member)
  return {
    user_id: member.id,
    gyq_id: circle?.id ?? 0,
    avatar: member.avatar,
    real_name: member.realName || member.nickname,
    is_mine: flag(circle?.ownerId === member.id),
    job_status: workState === 1 ? 2 : 1,
    job_status_view: workStateTexts[workState],
    join_web_years: user_info.join_web_years,
    order_num: ordersOf(store, member),
    scoring: Number(user_info.rate),
    is_sub: follows(store, viewer, member.id),
    work_name: user_info.work_name,
    strengths: user_info.strengths,
  }
}
