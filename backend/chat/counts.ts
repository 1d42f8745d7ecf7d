import { BOSS, type SettingName } from '@contract'
import { isOn } from '../account/settings'
import { findCircle } from '../circles/access'
import type { Store } from '../store'
import type { Member, Room } from './records'
import { isJobChat, sidesOf } from './rooms'

/** In the room of two users, or in a circle. */
export const unreadOf = (
  { messages }: Pick<Room, 'messages'>,
  { userId, readTo }: Pick<Member, 'userId' | 'readTo'>,
) => messages.slice(readTo).filter(({ fromId, isRedDot }) => fromId !== userId && isRedDot).length

/** Whom he has never answered in a private chat has only greeted him. */
function switchOf(room: Room, userId: number): SettingName {
  const isGreeting = !isJobChat(room) && !room.messages.some(({ fromId }) => fromId === userId)
  if (isGreeting) return 'nearby_greeting'
  return sidesOf(room, userId)[1].role === BOSS ? 'boss_message_notification' : 'expert_message_notification'
}

/** What a user has silenced waits in its chat, but isn't counted for him. */
const isHeard = (store: Store, userId: number, name: SettingName) =>
  isOn(store, userId, 'chat_message_notification') &&
  !isOn(store, userId, 'do_not_disturb') &&
  isOn(store, userId, name)

/** What a user has not read in the rooms of one kind, whatever his present role is. */
export const unreadIn = (store: Store, userId: number, kind: 'job' | 'private') =>
  store.rooms
    .filter((room) => isJobChat(room) === (kind === 'job'))
    .flatMap((room) => room.members.map((member) => ({ room, member })))
    .filter(({ room, member }) => member.userId === userId && isHeard(store, userId, switchOf(room, userId)))
    .reduce((sum, { room, member }) => sum + unreadOf(room, member), 0)

export const unreadInCircles = (store: Store, userId: number) =>
  store.memberships
    .filter((member) => member.userId === userId && isHeard(store, userId, 'circle_message_notification'))
    .reduce(
      (sum, member) => sum + unreadOf(findCircle(store, member.circleId) ?? { messages: [] }, member),
      0,
    )
