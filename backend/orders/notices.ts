import type { FeeNotice } from '@contract'
import { tellButtons } from '../chat/buttons'
import { answerState } from '../chat/orders'
import { jobRoom } from '../chat/rooms'
import { subjectOf } from '../chat/subject'
import { showApplication } from '../circles/cards'
import type { Store } from '../store'
import { announce } from './announce'
import type { Order, Side } from './records'

const roomOf = (store: Store, { bossId, workerId }: Order) => jobRoom(store, bossId, workerId)

/** The buttons over the chat of the two follow their orders. What stands in it comes from their apps. */
export const moveButtons = (store: Store, order: Order) => tellButtons(store, roomOf(store, order))

/** What a side did. */
export function tellMove(store: Store, order: Order, by: Side, move: Parameters<typeof announce>[3]) {
  announce(store, order, by === 'boss' ? 'worker' : 'boss', move)
  moveButtons(store, order)
}

/** A new order makes its posting what the two talk about. */
export function tellStart(store: Store, order: Order) {
  roomOf(store, order).subject = subjectOf(store.postings.get(order.postingId)!)
  if (order.from === 'worker') showApplication(store, order)
  tellMove(store, order, order.from, 'started')
}

/** The boss has set date and fee: the open chats of both read the order again. */
export function tellTerms(store: Store, order: Order) {
  for (const userId of [order.bossId, order.workerId]) {
    const notice: FeeNotice = {
      type: 'TIMC2CConfirmTheReferralFeeNoticeElem',
      msg: answerState(store, order, store.users.get(userId)!),
    }
    store.live.send(userId, 'onMessageReceived', [notice])
  }
  moveButtons(store, order)
}
