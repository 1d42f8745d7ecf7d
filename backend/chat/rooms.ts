import { BOSS, WORKER, type ConversationType } from '@contract'
import { text } from '../read'
import type { User } from '../records'
import type { Store } from '../store'
import type { Member, Room } from './records'

type OneToOne = Exclude<ConversationType, 'GROUP'>

/** Why nobody can write to somebody. */
export const peerHasLeft = '对方已注销账号，不能再发消息'

export const isJobChat = ({ isPrivate }: Room) => !isPrivate

export const typeOf = (room: Room): OneToOne => (isJobChat(room) ? 'C2C' : 'PRIVATE_C2C')

/** A member and his peer. */
export function sidesOf({ members: [one, other] }: Room, userId: number): [me: Member, peer: Member] {
  return one.userId === userId ? [one, other] : [other, one]
}

const findJobRoom = (store: Store, bossId: number, workerId: number) =>
  store.rooms.find(
    (room) => isJobChat(room) && room.members[0].userId === bossId && room.members[1].userId === workerId,
  )

/** Where a boss and a worker talk about jobs. It begins with the first thing that is said or done between them. */
export const jobRoom = (store: Store, bossId: number, workerId: number) =>
  findJobRoom(store, bossId, workerId) ??
  store.rooms.add({
    members: [
      { userId: bossId, role: BOSS, readTo: 0 },
      { userId: workerId, role: WORKER, readTo: 0 },
    ],
    messages: [],
  })

const findPrivateRoom = (store: Store, userId: number, peerId: number) =>
  store.rooms.find((room) => {
    const [me, peer] = sidesOf(room, userId)
    return !isJobChat(room) && me.userId === userId && peer.userId === peerId
  })

/** Where two people talk, whatever their roles are. Whoever greets the other meets him in the role that he has now. */
export function privateRoom(store: Store, one: User, other: User) {
  const room =
    findPrivateRoom(store, one.id, other.id) ??
    store.rooms.add({
      isPrivate: true,
      members: [
        { userId: one.id, role: one.role, readTo: 0 },
        { userId: other.id, role: other.role, readTo: 0 },
      ],
      messages: [],
    })
  for (const member of room.members) member.role = member.userId === one.id ? one.role : other.role
  return room
}

/** The room that a request means: it names the peer only. Of the job chats the user's present role picks one. */
export function roomWith(store: Store, { id, role }: User, peerId: number, type: OneToOne) {
  if (type === 'PRIVATE_C2C') return findPrivateRoom(store, id, peerId)
  return role === BOSS ? findJobRoom(store, id, peerId) : findJobRoom(store, peerId, id)
}

/** A peer's id arrives bare or after the conversation type. */
export const readPeer = (value: unknown) => Number(text(value, 40).replace(/^(PRIVATE_)?C2C/, '')) || 0

/** The two sides of a job chat. */
export const peopleOf = ({ members: [boss, worker] }: Room) => ({
  bossId: boss.userId,
  workerId: worker.userId,
})
