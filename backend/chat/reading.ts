import { tellUnread } from '../notices/unread'
import type { Store } from '../store'
import type { Room } from './records'
import { sidesOf, typeOf } from './rooms'

/** The user has seen everything in a room: his counts fall and his peer hears of it. */
export function markRead(store: Store, room: Room, userId: number) {
  const [me, peer] = sidesOf(room, userId)
  if (me.readTo === room.messages.length) return
  me.readTo = room.messages.length
  const frame = typeOf(room) === 'C2C' ? 'onReadAlready' : 'onSameRoleReadAlready'
  store.live.send(peer.userId, frame, null)
  tellUnread(store, userId)
}
