/*
 * Sells what lifts a posting or resume and what lets a user call or chat, and shows what he holds.
 * Buying takes three calls in order: addMarketing records the choice, create_order opens a payment
 * for it, order_pay settles that payment. The lists read store.rights, where the bought periods
 * stand.
 */
import type { BoostPaths } from '@contract/paths/boosts'
import type { Answers } from '../answering'
import { markets, products } from '../boosts/products'
import { order, productId } from '../boosts/purchase'
import { provinces } from '../boosts/regions'
import { endsOf } from '../boosts/rights'
import { equityItem, purchaseRow } from '../boosts/views'
import { pageOf } from '../lists'
import { inYuan } from '../money'
import { ownRecord } from '../ownRecord'
import { ownOrder, purseOf } from '../payment/built'
import { checkPayable, payFrom } from '../payment/pay'
import { openPayOrder } from '../payment/payOrders'
import { number, text } from '../read'
import { flag, timeText } from '../wording'

export const boosts: Answers<BoostPaths> = {
  '/market_con/getYxDetails': ({ id }) => products[productId(id)],
  '/market_con/getCityJson': () => provinces,
  '/market_con/inspection_interest': ({ market_type, zp_id }, { store, me }) => {
    const postingId = number(zp_id)
    const ends = endsOf(store, me, text(market_type), postingId)
    // The time is added for a posting with at least one end; otherwise the spread gets 0 and adds
    // nothing. That also keeps Math.max from an empty list, where it gives -Infinity.
    return {
      is_equity: flag(ends.length),
      ...(postingId && ends.length && { time: Math.ceil(Math.max(...ends) / 1000) }),
    }
  },
  '/market_con/addMarketing': (body, call) => ({ market_id: order(body, call).id }),
  '/market_con/create_order'({ market_id, order_type }, { store, me }) {
    const purchase = ownRecord(store.purchases, me, market_id, '订单已失效，请返回重新下单')
    const { id: subjectId, market, price } = purchase
    const title = `购买${markets[market].name}`
    const payment = openPayOrder(store, { userId: me.id, purpose: 'boost', subjectId, price, title })
    // The way is kept on the payment because order_pay is sent nothing but the order's id.
    payment.way = purseOf(order_type)
    checkPayable(store, me, payment, payment.way)
    return { order_id: payment.id }
  },
  '/market_con/order_pay'({ order_id }, call) {
    const payment = ownOrder(call, order_id)
    // Whatever is not marked as points is taken from the money.
    const purse = payment.way === 'points' ? 'points' : 'money'
    payFrom(call.store, call.me, payment, purse)
    return {
      order_info: {
        status: 1,
        pay_type: purse === 'points' ? 2 : 1,
        amount: inYuan(payment.price),
        order_id: payment.id,
        pay_time: timeText(payment.paidAt!),
      },
    }
  },

  /** What still holds or is booked. What is over stands in the purchase log. */
  '/market_con/my_equity_list': ({ page }, { store, me, origin }) => {
    // Comparing the end alone keeps booked periods in, though they have not begun. Reversing puts
    // the newest first.
    const rights = store.rights
      .filter(({ userId, until }) => userId === me.id && until > store.now())
      .reverse()
    return {
      total: rights.length,
      list: pageOf(rights, page).map((right) => equityItem(store, right, origin)),
    }
  },
  '/market_con/getMarketingPurchaseLog': ({ type, page }, { store, me }) => {
    // No look at the end here, so periods that are over stay listed.
    const bought = store.rights.filter(({ userId, market }) => userId === me.id && market === text(type))
    return pageOf(bought.reverse(), page).map((right) => purchaseRow(store, right))
  },
}
