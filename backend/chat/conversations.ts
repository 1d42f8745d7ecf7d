import { isShownTo, type Conversation } from '@contract'
import { ago } from '../wording'
import type { Store } from '../store'
import { previewOf } from './messages'
import { unreadOf } from './counts'
import { sidesOf, typeOf } from './rooms'
import { tasks } from './tasks'

/** A user's conversations in both of his roles, the latest first. Rooms where nobody spoke don't count. */
export const conversations = (store: Store, userId: number): Conversation[] =>
  store.rooms
    .filter(({ members }) => members.some((member) => member.userId === userId))
    .flatMap((room): Conversation[] => {
      const [me, { userId: peerId }] = sidesOf(room, userId)
      const { avatar, realName, nickname } = store.users.get(peerId)!
      const last = room.messages.findLast((message) => isShownTo(me.role, message))
      if (!last) return []
      return [
        {
          type: typeOf(room),
          conversationID: `${typeOf(room)}${peerId}`,
          room_id: room.id,
          role_status: me.role,
          avatar,
          name: realName || nickname,
          unreadCount: unreadOf(room, me),
          lastTimeAgo: ago(store.now(), last.at),
          lastMessage: { messageForShow: previewOf(last, userId), lastTime: Math.floor(last.at / 1000) },
        },
      ]
    })
    .concat(tasks(store, userId))
    .sort((one, other) => other.lastMessage.lastTime - one.lastMessage.lastTime)
