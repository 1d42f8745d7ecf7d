/*
 * Builds the list of chats that a user sees: rooms with one peer, his circles and his tasks,
 * merged and sorted by the second of their last message. A room or circle gives a row only if it
 * holds a message that this user may see, and that message supplies both the preview and the sort
 * time. Rows of the same second keep the order in which they were joined: rooms, circles, tasks.
 */
import { isShownTo, tipOf, type Conversation } from '@contract'
import { findCircle } from '../circles/access'
import { isShownIn } from '../circles/chat'
import { shownName } from '../people'
import type { User } from '../records'
import { ago } from '../wording'
import type { Store } from '../store'
import { previewOf } from './messages'
import { unreadOf } from './counts'
import type { ChatRecord } from './records'
import { sidesOf, typeOf } from './rooms'
import { tasks } from './tasks'

/**
 * `at` is in milliseconds, `lastTime` in whole seconds: 5999 becomes 5.
 */
const lastOf = (store: Store, { at }: ChatRecord, messageForShow: string) => ({
  lastTimeAgo: ago(store.now(), at),
  lastMessage: { messageForShow, lastTime: Math.floor(at / 1000) },
})

/** In a circle what somebody has said stands after his name. Lines name whom they are about. */
function senderOf(store: Store, message: ChatRecord) {
  if (tipOf(message)?.type === 'GyqTip') return ''
  return `${shownName(store.users.get(message.fromId)!)}: `
}

/** The chats of a user's circles. They begin when he joins. */
const ofCircles = (store: Store, user: User): Conversation[] =>
  store.memberships
    .filter((member) => member.userId === user.id)
    .flatMap((member): Conversation[] => {
      const circle = findCircle(store, member.circleId)
      const last = circle?.messages.findLast((message) => isShownIn(circle, message, user.id))
      // A membership whose circle can't be found gives no row, just like a circle with nothing to
      // show him.
      if (!circle || !last) return []
      return [
        {
          conversationID: String(circle.id),
          avatar: circle.logo,
          name: circle.title,
          introduction: circle.desc,
          unreadCount: unreadOf(circle, member),
          ...lastOf(store, last, senderOf(store, last) + previewOf(last, user.id)),
        },
      ]
    })

/** A user's conversations in his present role, the latest first. Rooms where nobody spoke don't count. */
export const conversations = (store: Store, { id: userId, role }: User): Conversation[] =>
  store.rooms
    .filter((room) =>
      room.members.some((member) => member.userId === userId && (room.isPrivate || member.role === role)),
    )
    .flatMap((room): Conversation[] => {
      // `sidesOf` takes anybody who isn't the first member for the second, so the filter above
      // must have proved his membership.
      const [me, { userId: peerId }] = sidesOf(room, userId)
      const peer = store.users.get(peerId)!
      // This is his role in the room, which in a private chat may differ from his present one.
      const last = room.messages.findLast((message) => isShownTo(me.role, message))
      if (!last) return []
      return [
        {
          type: typeOf(room),
          conversationID: `${typeOf(room)}${peerId}`,
          room_id: room.id,
          avatar: peer.avatar,
          name: shownName(peer),
          unreadCount: unreadOf(room, me),
          ...lastOf(store, last, previewOf(last, userId)),
        },
      ]
    })
    .concat(ofCircles(store, store.users.get(userId)!), tasks(store, userId, role))
    .sort((one, other) => other.lastMessage.lastTime! - one.lastMessage.lastTime!)
