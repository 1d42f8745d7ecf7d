import { findCircle } from '../circles/access'
import type { Store } from '../store'
import type { Member, Room } from './records'
import { isJobChat } from './rooms'

/** In the room of two users, or in a circle. */
export const unreadOf = (
  { messages }: Pick<Room, 'messages'>,
  { userId, readTo }: Pick<Member, 'userId' | 'readTo'>,
) => messages.slice(readTo).filter(({ fromId, isRedDot }) => fromId !== userId && isRedDot).length

/** What a user has not read in the rooms of one kind, whatever his present role is. */
export const unreadIn = (store: Store, userId: number, kind: 'job' | 'private') =>
  store.rooms
    .filter((room) => isJobChat(room) === (kind === 'job'))
    .flatMap((room) => room.members.map((member) => (member.userId === userId ? unreadOf(room, member) : 0)))
    .reduce((sum, count) => sum + count, 0)

export const unreadInCircles = (store: Store, userId: number) =>
  store.memberships
    .filter((member) => member.userId === userId)
    .map((member) => unreadOf(findCircle(store, member.circleId) ?? { messages: [] }, member))
    .reduce((sum, count) => sum + count, 0)
