/*
 * Leads the trade of a machine between two users from the start to its deletion. The paths differ
 * mainly in how they name the trade, by number or by name, so two small builders turn a step into
 * an answer: look up the trade for this user, run the step, answer null. The list and the phone
 * number depend on which side the user is on.
 */
import { BUYER, type Api } from '@contract'
import type { Answers, Call } from '../answering'
import { unlock } from '../contact/unlocks'
import { listingFor } from '../equipment/listings'
import type { Trade } from '../equipment/records'
import { tradeDetail, tradeRow } from '../equipment/tradeRows'
import { buyerId, otherId, sellerId } from '../equipment/sides'
import {
  agreeToTrade,
  cancelTrade,
  confirmReceipt,
  deleteTrade,
  namedTrade,
  startTrade,
  tradeOf,
} from '../equipment/trades'
import { pageOf } from '../lists'
import { number } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { findUser } from '../users'

/**
 * Shared by two paths, so reserving and wanting to trade start a trade in exactly the same way.
 */
const start: Answers<Api>['/device/reservation'] = ({ id }, { store, me }) => {
  startTrade(store, me, listingFor(store, me, id))
  return null
}

type Step = (store: Store, user: User, trade: Trade) => void

/** The answers of paths that take a trade a step further, by its number or by its name. */
const take =
  (step: Step) =>
  ({ order_people_id }: { order_people_id?: unknown }, { store, me }: Call) => {
    step(store, me, tradeOf(store, me, order_people_id))
    return null
  }
const takeNamed =
  (step: Step) =>
  ({ device_order }: { device_order?: unknown }, { store, me }: Call) => {
    step(store, me, namedTrade(store, me, device_order))
    return null
  }

/** Two people trade a machine, from the reservation to its end. */
export const trades = {
  '/device/reservation': start,
  '/device/want_to_trade': start,

  '/device/trade_list': ({ page, trade_type }, { store, me }) => {
    // Any type other than the buyer's lists what the user sells.
    const sideOf = number(trade_type) === BUYER ? buyerId : sellerId
    // Deleting hides a trade only from the one who did it. The other side still finds it.
    const own = store.trades.filter((trade) => sideOf(trade) === me.id && !trade.deletedBy.includes(me.id))
    // Trades of the same moment go by number, the higher first, so that pages don't shift between
    // requests.
    own.sort((one, other) => other.at - one.at || other.id - one.id)
    return pageOf(own, page).map((trade) => tradeRow(store, trade, me))
  },
  '/device/details': ({ order_people_id }, { store, me }) =>
    tradeDetail(store, tradeOf(store, me, order_people_id), me),
  '/device/agree_order': takeNamed(agreeToTrade),
  '/device/confirm_receipt_of_goods': takeNamed(confirmReceipt),
  '/device/manual_cancellation': take(cancelTrade),
  '/device/order_del': take(deleteTrade),

  '/device/device_order_get_mobile': ({ device_order }, { store, me }) => {
    const trade = namedTrade(store, me, device_order)
    const { id, userId } = trade.machine
    // Refused before the unlock, so nothing is unlocked for a user who no longer exists.
    const other = findUser(store, otherId(trade, me)) ?? refuse('对方已注销账号')
    // Must succeed before the number is given out. When the other side owns the machine, the
    // answer is the number on the listing, otherwise the one of his account.
    unlock(store, me, { listType: 'sb', listId: id, ownerId: other.id }, 'call')
    return { mobile: other.id === userId ? store.equipment.get(id)!.mobile : other.mobile }
  },
} satisfies Partial<Answers<Api>>
