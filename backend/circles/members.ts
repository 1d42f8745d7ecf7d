import { BOSS, type CircleMemberItem, type InviteCandidate } from '@contract'
import type { CirclePaths } from '@contract/paths/circles'
import type { Unchecked } from '../answering'
import { publicProfile } from '../jobs/seekers'
import { isWork, workName } from '../jobs/workTypes'
import { keywordFilter } from '../lists'
import { personInWords, presence, resumeOf, shownName, workStateOf, workStateTexts } from '../people'
import { follows } from '../posts/posts'
import { number } from '../read'
import type { User } from '../records'
import { nearestRegion, within } from '../regions'
import type { Store } from '../store'
import { flag } from '../wording'
import { inviteState } from './inviting'
import type { Circle } from './records'

/** The owner comes first, then the others as they came. */
export function membersOf(store: Store, { id, ownerId }: Circle) {
  const members = store.memberships
    .filter(({ circleId }) => circleId === id)
    .flatMap(({ userId }) => store.users.get(userId) ?? [])
  return members.sort((one, other) => Number(other.id === ownerId) - Number(one.id === ownerId))
}

/** The orders that a member has brought to an end, on the side of his role. */
export const ordersOf = (store: Store, member: User) =>
  store.orders.filter(
    ({ workerId, bossId, step }) =>
      step === 'taken' && (member.role === BOSS ? bossId : workerId) === member.id,
  ).length

/** "工作中" 1, "待业中" 2: the other way round than elsewhere. */
const jobStatusOf = (store: Store, user: User) => (workStateOf(store, user) === 1 ? 2 : 1)

type Wanted = Unchecked<
  Pick<CirclePaths['/gyq/search_user_add']['body'], 'keyword' | 'work_id' | 'job_status' | 'city_id'>
>

/** Whom a search for people finds. */
export function peopleFilter(store: Store, { keyword, work_id, job_status, city_id }: Wanted) {
  const mentions = keywordFilter(keyword)
  const [workId, status, cityId] = [work_id, job_status, city_id].map(number) as [number, number, number]
  return (user: User) =>
    mentions(shownName(user)) &&
    isWork(store, resumeOf(store, user).workId, workId) &&
    (!status || jobStatusOf(store, user) === status) &&
    (!cityId || within(nearestRegion(user.latitude, user.longitude).id, cityId))
}

/** The group of work types that a type belongs to: "钢筋工" with all its kinds. */
function groupOf(store: Store, workId: number) {
  const type = store.workTypes.get(workId)
  const above = store.workTypes.get(type?.parent ?? 0)
  return above?.parent ? above : type
}

/** The work of some people, the most common first, below the entry that stands for all of them. */
export function workGroups(store: Store, members: User[]) {
  const counts = new Map<number, number>()
  for (const member of members) {
    const id = groupOf(store, resumeOf(store, member).workId)?.id
    if (id) counts.set(id, (counts.get(id) ?? 0) + 1)
  }
  const groups = [...counts].sort(([, one], [, other]) => other - one)
  return [
    { work_id: 0, work_name: '全部工种' },
    ...groups.map(([id]) => ({ work_id: id, work_name: workName(store, id) })),
  ]
}

/** A circle that somebody is known from: his own, if he has one. */
function circleAround(store: Store, member: User) {
  const joined = store.memberships.filter(({ userId }) => userId === member.id)
  const circles = joined.flatMap(({ circleId }) => store.circles.get(circleId) ?? [])
  return circles.find(({ ownerId }) => ownerId === member.id) ?? circles[0]
}

/** A member as a circle's list shows him. */
export function memberRow(
  store: Store,
  member: User,
  viewer?: User,
  circle = circleAround(store, member),
): CircleMemberItem {
  const { user_info } = publicProfile(store, member, viewer)
  return {
    user_id: member.id,
    gyq_id: circle?.id ?? 0,
    avatar: member.avatar,
    real_name: shownName(member),
    is_mine: flag(circle?.ownerId === member.id),
    job_status: jobStatusOf(store, member),
    job_status_view: workStateTexts[workStateOf(store, member)],
    join_web_years: user_info.join_web_years,
    order_num: ordersOf(store, member),
    scoring: Number(user_info.rate),
    is_sub: follows(store, viewer, member.id),
    work_name: user_info.work_name,
    strengths: user_info.strengths,
  }
}

/** A worker as the owner sees him who looks for new members. */
export function candidateRow(store: Store, user: User, circle: Circle): InviteCandidate {
  return {
    ...personInWords(store, user),
    user_id: user.id,
    is_real: user.isReal,
    is_online: presence(store, user).is_online,
    ethnic: user.ethnic,
    work_name: workName(store, resumeOf(store, user).workId),
    join_status: inviteState(store, circle.id, user.id),
  }
}
