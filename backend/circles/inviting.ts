/*
 * Lets an owner ask people into his circle and lets them accept. An invitation is a stored record
 * with a flag for its use; joining sets that flag on all invitations of the user to this circle,
 * so none of them lets him back in after he has left.
 */
import { notify } from '../notices/notify'
import { ownRecord } from '../ownRecord'
import { shownName } from '../people'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { findUser } from '../users'
import { circleOf, isMember, joinState } from './access'
import { invitesOf, join } from './joining'
import type { Circle } from './records'

/** 1 invited, 2 he has asked himself, 3 he is in. */
export function inviteState(store: Store, circleId: number, userId: number) {
  const state = joinState(store, circleId, userId)
  if (state === 1) return 3
  if (state === 3) return 2
  // Used invitations don't count: who accepted, joined and left again gets 0 and can be invited
  // anew.
  return invitesOf(store, circleId, userId).some(({ accepted }) => !accepted) ? 1 : 0
}

/** Asks somebody to join a circle of the user's. */
export function invite(store: Store, circle: Circle, userId: number) {
  const { id: circleId, ownerId: fromId, title } = circle
  if (!findUser(store, userId)) refuse('该用户已注销')
  const state = inviteState(store, circleId, userId)
  if (state === 3) refuse('该工友已在圈子里')
  if (state === 2) refuse('该工友已申请入圈，请在入圈申请中处理')
  // An open invitation is neither stored nor announced a second time.
  if (state === 1) return
  store.circleInvites.add({ circleId, fromId, userId, accepted: false, at: store.now() })
  notify(store, userId, {
    kind: 'system',
    title: '邀请你加入圈子',
    desc: `${shownName(store.users.get(fromId)!)}邀请你加入“${title}”`,
    page: '/pagesX/gyqInvite',
    state: 0,
  })
}

/** Who accepts an invitation is in at once and pays nothing. */
export function acceptInvite(store: Store, user: User, inviteId: number) {
  const invite = ownRecord(store.circleInvites, user, inviteId, '该邀请不存在')
  const circle = circleOf(store, invite.circleId)
  // A member who accepts again passes this check, and joining then changes nothing, so a repeated
  // call does no harm.
  if (invite.accepted && !isMember(store, circle.id, user.id)) refuse('该邀请已使用，请重新申请加入')
  join(store, circle.id, user.id)
}
