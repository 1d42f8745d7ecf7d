/*
 * Handles the people of a circle: listing and reading members, asking to join, leaving, and an
 * owner's search for workers to invite or members to remove. Lists are filtered and sorted before
 * the page is cut, so pages cover the matching people alone. What an owner does goes through
 * ownCircle with the caller, ahead of the change itself.
 */
import { WORKER } from '@contract'
import type { CirclePaths } from '@contract/paths/circles'
import { Reply, type Answers } from '../answering'
import { invite } from '../circles/inviting'
import { circleOf, joinState, ownCircle } from '../circles/access'
import { askToJoin, leaveCircle, removeMember } from '../circles/joining'
import { candidateRow, memberRow, membersOf, ordersOf, peopleFilter } from '../circles/members'
import { findFavourite } from '../contact/favourites'
import { readItem } from '../contact/items'
import { isUnlocked, unlock } from '../contact/unlocks'
import { pastWork, publicProfile } from '../jobs/seekers'
import { pageOf } from '../lists'
import { nothing } from '../money'
import { personInWords, resumeOf, workStateOf } from '../people'
import { number } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { findUser } from '../users'
import { flag } from '../wording'

/** How an owner may sort those whom he could invite. */
const orders: Record<number, (store: Store, one: User, other: User) => number> = {
  // Birthdays are compared as text, which puts the oldest person first as long as dates are
  // written alike: 1980-05-01 comes before 1990-01-01.
  1: (_store, one, other) => one.birthday.localeCompare(other.birthday),
  2: (_store, one, other) => other.birthday.localeCompare(one.birthday),
  // The earliest start comes first, which means the longest experience; the next entry swaps the
  // two people to turn that round.
  3: (store, one, other) => resumeOf(store, one).startedOn.localeCompare(resumeOf(store, other).startedOn),
  4: (store, one, other) => resumeOf(store, other).startedOn.localeCompare(resumeOf(store, one).startedOn),
}

/** The people of a circle, and how they come in and go. */
export const members = {
  '/gyq/gyq_user_list': ({ gyq_id, page, cityID, order, ...wanted }, { store, user }) => {
    const circle = store.circles.get(number(gyq_id)) ?? refuse('圈子不存在')
    const found = membersOf(store, circle)
    // This reverses the array in place, so membersOf has to hand out one that nothing else holds
    // on to. Done before paging, it brings the last members onto the first page.
    if (order === 'new') found.reverse()
    const isWanted = peopleFilter(store, { ...wanted, city_id: cityID })
    return pageOf(found.filter(isWanted), page).map((member) => memberRow(store, member, user, circle))
  },
  '/gyq/gy_info': ({ gy_id }, { store, user }) => {
    const member = findUser(store, number(gy_id)) ?? refuse('该用户不存在')
    const { ethnic, work_name, rate, strengths } = publicProfile(store, member).user_info
    // The general facts are spread first, so the fields below win wherever both have the same
    // name.
    return {
      ...personInWords(store, member),
      user_id: member.id,
      job_status: workStateOf(store, member),
      is_real: member.isReal,
      ethnic,
      work_name,
      strengths,
      rate: Number(rate),
      order_num: ordersOf(store, member),
      is_collection: flag(findFavourite(store, user, 'gy', member.id)),
      is_show_mobile: flag(isUnlocked(store, user, member.id)),
      role_status: member.role,
      pj: pastWork(store, member),
    }
  },
  '/gyq/get_gy_mobile': ({ gy_id }, { store, me }) => {
    const member = readItem(store, 'gy', gy_id)
    // Unlocking comes before the number is read. If it throws, the number isn't given out.
    unlock(store, me, member, 'call')
    return store.users.get(member.ownerId)!.mobile
  },

  '/gyq/join_workers': ({ workers_id }, { store, me }) => {
    const circle = circleOf(store, number(workers_id))
    // Asks to join just when the caller has no tie to the circle yet and it costs nothing.
    // Otherwise nothing happens, and the answer is null either way.
    if (joinState(store, circle.id, me.id) === 0 && circle.fee === nothing) askToJoin(store, me, circle)
    return null
  },
  '/gyq/exit_gyq': ({ gyq_id }, { store, me }) => {
    leaveCircle(store, me, circleOf(store, number(gyq_id)))
    return new Reply(200, null, '已退出圈子')
  },
  '/gyq/rm_user_gyq': ({ gyq_id, gy_id }, { store, me }) => {
    removeMember(store, ownCircle(store, me, number(gyq_id)), number(gy_id))
    return new Reply(200, null, '已移出圈子')
  },
  '/gyq/search_user_add': ({ gyq_id, page, order, ...wanted }, { store, me }) => {
    const circle = ownCircle(store, me, number(gyq_id))
    const isWanted = peopleFilter(store, wanted)
    // The search covers workers with an open account, leaving out the owner himself. It isn't
    // limited to people outside the circle; candidateRow gets the circle along with each person.
    const workers = store.users.filter(
      (user) => user.role === WORKER && !user.left && user.id !== me.id && isWanted(user),
    )
    const compare = orders[number(order)]
    // An order without an entry in the table leaves the workers as the store gave them.
    if (compare) workers.sort((one, other) => compare(store, one, other))
    return pageOf(workers, page).map((user) => candidateRow(store, user, circle))
  },
  '/gyq/invite_user_join_gyq': ({ gyq_id, user_id }, { store, me }) => {
    invite(store, ownCircle(store, me, number(gyq_id)), number(user_id))
    return new Reply(200, null, '邀请已发送')
  },
} satisfies Partial<Answers<CirclePaths>>
