import type { Store } from '../store'
import type { Member, Room } from './records'
import { isJobChat } from './rooms'

export const unreadOf = ({ messages }: Room, { userId, readTo }: Member) =>
  messages.slice(readTo).filter(({ fromId, isRedDot }) => fromId !== userId && isRedDot).length

/** What a user has not read in the rooms of one kind, whatever his present role is. */
export const unreadIn = (store: Store, userId: number, kind: 'job' | 'sameRole') =>
  store.rooms
    .filter((room) => isJobChat(room) === (kind === 'job'))
    .flatMap((room) => room.members.map((member) => (member.userId === userId ? unreadOf(room, member) : 0)))
    .reduce((sum, count) => sum + count, 0)
