import { shownName } from '../people'
import { note, notify } from '../notices/notify'
import { findMembership, findOutsider, joinState, ownCircle } from './access'
import type { Circle, Outsider } from './records'
import type { User } from '../records'
import { nothing } from '../money'
import { tellUnread } from '../notices/unread'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { findUser } from '../users'
import { custom } from '../chat/messages'
import { closeChat, postToCircle } from './chat'

function putOutside(store: Store, circleId: number, userId: number, state: Outsider['state']) {
  const earlier = findOutsider(store, circleId, userId)
  if (earlier) earlier.state = state
  else store.outsiders.add({ circleId, userId, state })
}

/** A request that has its answer says so to the owner, and tells its asker no longer that he waits. */
export function closeRequest(store: Store, circleId: number, userId: number, state: 1 | 2) {
  for (const { id, userId: told, content } of store.notices.all) {
    if (content.kind === 'joinRequest' && content.circleId === circleId && content.applicantId === userId)
      content.state ||= state
    if (content.kind === 'circle' && content.circleId === circleId && content.state === 6 && told === userId)
      store.notices.remove(id)
  }
}

export const invitesOf = (store: Store, circleId: number, userId: number) =>
  store.circleInvites.filter((invite) => invite.circleId === circleId && invite.userId === userId)

export function join(store: Store, circleId: number, userId: number) {
  if (findMembership(store, circleId, userId)) return
  closeRequest(store, circleId, userId, 1)
  for (const invite of invitesOf(store, circleId, userId)) invite.accepted = true
  store.outsiders.remove(findOutsider(store, circleId, userId)?.id ?? 0)
  const circle = store.circles.get(circleId)!
  store.memberships.add({ circleId, userId, at: store.now(), readTo: circle.messages.length })
  postToCircle(store, circle, 0, arrival(store, circle, userId))
}

/** The line about a new member. With the founder's a circle's chat begins. Nobody has said it, so it counts as read. */
export function arrival(store: Store, { ownerId }: Circle, userId: number) {
  const content = `${shownName(store.users.get(userId)!)}${userId === ownerId ? '创建' : '加入'}了圈子`
  return { ...custom({ type: 'GyqTip', tipType: 'GyqTip', content }, content), isRedDot: false }
}

/** Asks a circle's owner to let somebody in. A circle with an entry fee takes the fee instead. */
export function askToJoin(store: Store, user: User, circle: Circle) {
  const state = joinState(store, circle.id, user.id)
  if (state === 1) refuse('您已经在圈子里了')
  if (circle.fee > nothing) refuse('入圈需要支付入圈费', 220)
  if (state === 3) return
  putOutside(store, circle.id, user.id, 'waiting')
  notify(store, circle.ownerId, {
    kind: 'joinRequest',
    circleId: circle.id,
    applicantId: user.id,
    state: 0,
  })
  note(store, user.id, { kind: 'circle', circleId: circle.id, state: 6 })
}

const requestIn = (store: Store, noticeId: number) => {
  const content = store.notices.get(noticeId)?.content
  return content?.kind === 'joinRequest' ? content : undefined
}

function turnAway(store: Store, circleId: number, userId: number) {
  closeRequest(store, circleId, userId, 2)
  putOutside(store, circleId, userId, 'refused')
  notify(store, userId, { kind: 'circle', circleId, state: 1 })
}

/** The owner's answer to a request, which he can give once. */
export function answerRequest(store: Store, owner: User, noticeId: number, agrees: boolean) {
  const { circleId, applicantId, state } = requestIn(store, noticeId) ?? refuse('该申请不存在')
  ownCircle(store, owner, circleId)
  if (state !== 0) refuse('该申请已处理')
  if (!findUser(store, applicantId)) refuse('该用户已注销')
  if (!agrees) return turnAway(store, circleId, applicantId)
  join(store, circleId, applicantId)
  notify(store, applicantId, { kind: 'circle', circleId, state: 5 })
}

/** An owner who deletes a request without an answer has refused it, or its asker would wait for ever. */
export function dropRequest(store: Store, noticeId: number) {
  const request = requestIn(store, noticeId)
  if (request?.state === 0) turnAway(store, request.circleId, request.applicantId)
}

/** Ends a membership. Asked again after a lost answer, it has ended already. */
function putOut(store: Store, circleId: number, userId: number, state: 'left' | 'removed') {
  const membership = findMembership(store, circleId, userId)
  if (!membership && findOutsider(store, circleId, userId)?.state !== state) refuse('不在该圈子里')
  if (!membership) return
  store.memberships.remove(membership.id)
  putOutside(store, circleId, userId, state)
  if (state === 'left') note(store, userId, { kind: 'circle', circleId, state: 2, text: '您已退出该圈子' })
  else notify(store, userId, { kind: 'circle', circleId, state: 3 })
  closeChat(store, userId)
  // Whoever has the list of members open sees it.
  for (const member of store.memberships.filter((each) => each.circleId === circleId))
    tellUnread(store, member.userId)
}

export function leaveCircle(store: Store, user: User, circle: Circle) {
  if (circle.ownerId === user.id) refuse('圈主不能退出自己的圈子')
  putOut(store, circle.id, user.id, 'left')
}

export function removeMember(store: Store, circle: Circle, userId: number) {
  if (circle.ownerId === userId) refuse('不能移出圈主')
  putOut(store, circle.id, userId, 'removed')
}
