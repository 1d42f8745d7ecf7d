import { tipOf, type ChatMessage } from '@contract'
import { packed, write } from '../chat/messages'
import type { ChatRecord } from '../chat/records'
import { tellUnread } from '../notices/unread'
import { shownName } from '../people'
import { number } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { findMembership, isMember } from './access'
import type { Circle } from './records'

/** A circle that the user may talk and listen in. */
export const memberCircle = (store: Store, user: User, id: unknown): Circle =>
  isMember(store, number(id), user.id)
    ? store.circles.get(number(id))!
    : refuse('您不在这个圈子里，或圈子已解散')

/** Applications are for the circle's owner alone. */
export const isShownIn = ({ ownerId }: Circle, message: ChatRecord, userId: number) =>
  userId === ownerId || tipOf(message)?.type !== 'ApplyOrderData'

/** A message as a member of the circle sees it, its record still as text. What nobody has said has no sender. */
function messageFor(store: Store, circle: Circle, record: ChatRecord, userId: number): ChatMessage {
  const { fromId, at, ...content } = record
  const sender = store.users.get(fromId)
  return packed({
    ...content,
    conversationType: 'GROUP',
    time: String(Math.floor(at / 1000)),
    nick: sender ? shownName(sender) : '',
    avatar: sender?.avatar ?? '',
    from: fromId,
    to: tipOf(record)?.type === 'ApplyOrderData' ? circle.ownerId : 'all',
    flow: fromId === userId ? 'out' : 'in',
    status: 'success',
    isPeerRead: '',
  })
}

export const groupMessagesFor = (store: Store, circle: Circle, messages: ChatRecord[], userId: number) =>
  messages
    .filter((message) => isShownIn(circle, message, userId))
    .map((message) => messageFor(store, circle, message, userId))

/** Puts a message into a circle and shows it to its members. Whoever sent it from his phone has it already. */
export function postToCircle(
  store: Store,
  circle: Circle,
  fromId: number,
  draft: Parameters<typeof write>[3],
  sentBy?: number,
) {
  const message = write(store, circle, fromId, draft)
  for (const { userId } of store.memberships.filter(({ circleId }) => circleId === circle.id)) {
    if (userId !== sentBy)
      for (const each of groupMessagesFor(store, circle, [message], userId))
        store.live.send(userId, 'onGroupMessageReceived', { ...each, groupId: circle.id })
    store.live.send(userId, 'onConversationListUpdated', null)
    if (userId !== fromId) tellUnread(store, userId)
  }
}

/** The user has seen everything in a circle. */
export function markGroupRead(store: Store, user: User, circleId: number) {
  const membership = findMembership(store, circleId, user.id)
  const last = store.circles.get(circleId)?.messages.length
  if (!membership || membership.readTo === last) return
  membership.readTo = last!
  tellUnread(store, user.id)
}

/** A circle's chat is gone for somebody, with what he hasn't read in it. */
export function closeChat(store: Store, userId: number) {
  store.live.send(userId, 'onConversationListUpdated', null)
  tellUnread(store, userId)
}
