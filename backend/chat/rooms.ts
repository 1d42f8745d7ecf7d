import type { ConversationType } from '@contract'
import { text } from '../read'
import type { Role, User } from '../records'
import type { Store } from '../store'
import type { Member, Room } from './records'

type OneToOne = Exclude<ConversationType, 'GROUP'>

/** Why nobody can write to somebody. */
export const peerHasLeft = '对方已注销账号，不能再发消息'

export const isJobChat = ({ members: [one, other] }: Room) => one.role !== other.role

export const typeOf = (room: Room): OneToOne => (isJobChat(room) ? 'C2C' : 'PRIVATE_C2C')

/** A member and his peer. */
export function sidesOf({ members: [one, other] }: Room, userId: number): [me: Member, peer: Member] {
  return one.userId === userId ? [one, other] : [other, one]
}

type Speaker = Pick<Member, 'userId' | 'role'>

const isSame = (one: Speaker, other: Speaker) => one.userId === other.userId && one.role === other.role

const find = (store: Store, one: Speaker, other: Speaker) =>
  store.rooms.find(
    ({ members: [first, second] }) =>
      (isSame(first, one) && isSame(second, other)) || (isSame(first, other) && isSame(second, one)),
  )

const open = (store: Store, one: Speaker, other: Speaker): Room =>
  find(store, one, other) ??
  store.rooms.add({
    members: [
      { ...one, readTo: 0 },
      { ...other, readTo: 0 },
    ],
    messages: [],
  })

/** Where a boss and a worker talk. It begins with the first thing that is said or done between them. */
export const jobRoom = (store: Store, bossId: number, workerId: number) =>
  open(store, { userId: bossId, role: 1 }, { userId: workerId, role: 2 })

/** Where a user talks to somebody of his own present role. */
export const sameRoleRoom = (store: Store, { id, role }: User, peerId: number) =>
  open(store, { userId: id, role }, { userId: peerId, role })

const otherRole: Record<Role, Role> = { 1: 2, 2: 1 }

/** The room that a request means: it names the peer only, the user's present role picks the room. */
export const roomWith = (store: Store, { id, role }: User, peerId: number, type: OneToOne) =>
  find(store, { userId: id, role }, { userId: peerId, role: type === 'C2C' ? otherRole[role] : role })

/** A peer's id arrives bare or after the conversation type. */
export const readPeer = (value: unknown) => Number(text(value, 40).replace(/^(PRIVATE_)?C2C/, '')) || 0

/** The two sides of a job chat. */
export const peopleOf = ({ members: [boss, worker] }: Room) => ({
  bossId: boss.userId,
  workerId: worker.userId,
})
