import { notify } from '../notices/notify'
import type { Circle } from './records'
import type { User } from '../records'
import { nothing } from '../money'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { findUser } from '../users'

export const isMember = (store: Store, circleId: number, userId: number) =>
  store.memberships.find((member) => member.circleId === circleId && member.userId === userId) !== undefined

export const circleOf = (store: Store, id: number): Circle =>
  store.circles.get(id) ?? refuse('圈子不存在或已解散')

export function join(store: Store, circleId: number, userId: number) {
  if (!isMember(store, circleId, userId)) store.memberships.add({ circleId, userId, at: store.now() })
}

/** Asks a circle's owner to let somebody in. A circle with an entry fee takes the fee instead. */
export function askToJoin(store: Store, user: User, circle: Circle) {
  if (isMember(store, circle.id, user.id)) refuse('您已经在圈子里了')
  if (circle.fee > nothing) refuse('入圈需要支付入圈费', 220)
  const waits = store.notices.find(
    ({ userId, content }) =>
      userId === circle.ownerId &&
      content.kind === 'joinRequest' &&
      content.circleId === circle.id &&
      content.applicantId === user.id &&
      content.state === 0,
  )
  if (waits) return
  notify(store, circle.ownerId, {
    kind: 'joinRequest',
    circleId: circle.id,
    applicantId: user.id,
    state: 0,
  })
  notify(store, user.id, { kind: 'circle', circleId: circle.id, state: 6 })
}

/** The owner's answer to a request, which he can give once. */
export function answerRequest(store: Store, owner: User, noticeId: number, agrees: boolean) {
  const content = store.notices.get(noticeId)?.content
  if (content?.kind !== 'joinRequest') return refuse('该申请不存在')
  if (circleOf(store, content.circleId).ownerId !== owner.id) refuse('只有圈主可以处理申请')
  if (content.state !== 0) refuse('该申请已处理')
  const { circleId, applicantId } = content
  if (!findUser(store, applicantId)) refuse('该用户已注销')
  content.state = agrees ? 1 : 2
  if (agrees) join(store, circleId, applicantId)
  // The outcome takes the place of the notice that he waits for it.
  const waiting = store.notices.find(
    ({ userId, content: told }) =>
      userId === applicantId && told.kind === 'circle' && told.circleId === circleId && told.state === 6,
  )
  if (waiting) store.notices.remove(waiting.id)
  notify(store, applicantId, { kind: 'circle', circleId, state: agrees ? 5 : 1 })
}
