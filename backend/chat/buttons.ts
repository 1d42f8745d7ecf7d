import { isOngoing, isTaken, type ButtonState, type ChatButtons } from '@contract'
import { stepOf } from '../orders/steps'
import type { Store } from '../store'
import type { Room } from './records'
import { peopleOf } from './rooms'

/** The orders of the two, oldest first. */
export function ordersOf(store: Store, room: Room) {
  const { bossId, workerId } = peopleOf(room)
  return store.orders
    .filter((order) => order.bossId === bossId && order.workerId === workerId)
    .sort((one, other) => one.at - other.at)
}

/** The order that the two are busy with, or else their latest. */
export function currentOrder(store: Store, room: Room) {
  const orders = ordersOf(store, room)
  return orders.findLast((order) => isOngoing(stepOf(store, order))) ?? orders.at(-1)
}

/** An order is under way, or the one for the present subject is taken, or all came to nothing. */
function orderState(store: Store, room: Room): ButtonState | undefined {
  const orders = ordersOf(store, room)
  if (orders.some((order) => isOngoing(stepOf(store, order)))) return 2
  const latest = orders.findLast(({ postingId }) => postingId === room.subject?.listId)
  if (latest && isTaken(stepOf(store, latest))) return 3
  return orders.length > 0 ? 1 : undefined
}

/** How far the buttons over a job chat are. The apps say so, but what becomes of an order the backend knows itself. */
export function buttonsOf(store: Store, room: Room): ChatButtons {
  const order = orderState(store, room)
  return {
    ...{ is_invite: 0, is_agree: 0, is_apply: 0, is_vitae: 0 },
    ...room.buttons,
    ...(order && { is_invite: order, is_apply: order }),
  }
}

/** The buttons by their numbers. */
const names = ['is_invite', 'is_agree', 'is_apply', 'is_vitae'] as const

export function setButton(store: Store, room: Room, button: 0 | 1 | 2 | 3, state: ButtonState) {
  room.buttons = { ...room.buttons, [names[button]]: state }
  tellButtons(store, room)
}

export function tellButtons(store: Store, room: Room) {
  for (const { userId } of room.members)
    store.live.send(userId, 'onMessageReceivedButStatus', {
      type: 'C2CTopButtonStatus',
      data: buttonsOf(store, room),
    })
}
