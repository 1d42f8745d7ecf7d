import { isOngoing, isTaken, type ButtonState, type ChatButtons, type Role } from '@contract'
import { stepOf } from '../orders/steps'
import type { Store } from '../store'
import type { Room } from './records'
import { peopleOf } from './rooms'

/** The orders of the two, oldest first. */
export function ordersOf(store: Store, room: Room) {
  const { bossId, workerId } = peopleOf(room)
  return store.orders.filter((order) => order.bossId === bossId && order.workerId === workerId)
}

/** An order is under way, or the one for the present subject is taken, or all came to nothing. */
function orderState(store: Store, room: Room): ButtonState | undefined {
  const orders = ordersOf(store, room)
  if (orders.some((order) => isOngoing(stepOf(store, order)))) return 2
  const latest = orders.findLast(({ postingId }) => postingId === room.subject?.listId)
  if (latest && isTaken(stepOf(store, latest))) return 3
  return orders.length > 0 ? 1 : undefined
}

/** A resume that was handed over is done for both, until one asks again. */
function resumeState(store: Store, room: Room, role: Role): ButtonState | undefined {
  const requests = store.resumeRequests.filter(({ roomId }) => roomId === room.id)
  if (requests.findLast(({ askedBy }) => askedBy === role)?.status === 0) return 2
  const answered = requests.findLast(({ status }) => status)
  return answered && (answered.status === 1 ? 3 : 1)
}

/** How far the buttons over a job chat are. They open once the peer has written. */
export function buttonsOf(store: Store, room: Room): ChatButtons {
  const [boss, worker] = room.members
  const hasWritten = (userId: number) =>
    room.messages.some(({ fromId, type }) => fromId === userId && type === 'TIMTextElem')
  const forBoss = hasWritten(worker.userId) ? 1 : 0
  const forWorker = hasWritten(boss.userId) ? 1 : 0
  const order = orderState(store, room)
  return {
    is_invite: order ?? forBoss,
    is_agree: resumeState(store, room, 1) ?? forBoss,
    is_apply: order ?? forWorker,
    is_vitae: resumeState(store, room, 2) ?? forWorker,
  }
}

export function tellButtons(store: Store, room: Room) {
  const data = { ...buttonsOf(store, room), room_id: room.id }
  for (const { userId } of room.members)
    store.live.send(userId, 'onMessageReceivedButStatus', { type: 'C2CTopButtonStatus', data })
}
