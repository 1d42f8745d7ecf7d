import type { BoostPaths } from '@contract/paths/boosts'
import type { Answers } from '../answering'
import { periodOf } from '../boosts/beginning'
import { markets, products } from '../boosts/products'
import { order, productId } from '../boosts/purchase'
import { provinces } from '../boosts/regions'
import { rightsInForce } from '../boosts/rights'
import { equityItem, purchaseRow } from '../boosts/views'
import { pageOf } from '../lists'
import { inYuan } from '../money'
import { flag } from '../wording'
import { openPayOrder } from '../payment/payOrders'
import { number, text } from '../read'

const seconds = (time: number) => Math.floor(time / 1000)

export const boosts: Answers<BoostPaths> = {
  '/market_con/getYxDetails': ({ id }) => products[productId(id)],
  '/market_con/getCityJson': () => provinces,
  '/market_con/inspection_interest': ({ market_type, zp_id }, { store, me }) => {
    const postingId = number(zp_id)
    const rights = rightsInForce(store, me, text(market_type))
    const held = rights.filter((right) => !postingId || right.postingId === postingId)
    const shortest = { userId: me.id, market: 'BOSS_POSITION_AT_THE_TOP', postingId, days: 1 } as const
    const { from } = periodOf(store, { ...shortest, regionIds: [], times: [] })
    return { is_equity: flag(held.length), time: seconds(from) }
  },
  /** The purchase is known by its payment. */
  '/market_con/addMarketing': (body, call) => {
    const purchase = order(body, call)
    const { id: subjectId, userId, market, price } = purchase
    const title = `购买${markets[market].name}`
    const payment = openPayOrder(call.store, { userId, purpose: 'boost', subjectId, price, title })
    const { from, until } = periodOf(call.store, purchase)
    return {
      market_id: payment.id,
      amount: inYuan(price),
      start_time: seconds(from),
      end_time: seconds(until),
    }
  },

  /** What still holds or is booked. What is over stands in the purchase log. */
  '/market_con/my_equity_list': ({ page }, { store, me, origin }) => {
    const rights = store.rights
      .filter(({ userId, until }) => userId === me.id && until > store.now())
      .reverse()
    return {
      total: rights.length,
      list: pageOf(rights, page).map((right) => equityItem(store, right, origin)),
    }
  },
  '/market_con/getMarketingPurchaseLog': ({ type, page }, { store, me }) => {
    const bought = store.rights.filter(({ userId, market }) => userId === me.id && market === text(type))
    return pageOf(bought.reverse(), page).map((right) => purchaseRow(store, right))
  },
}
