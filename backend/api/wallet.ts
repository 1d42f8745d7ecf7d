/*
 * Answers the paths about the caller's two purses, money and points, and mixes in the payout
 * paths. The log paths take the caller's entries from the store, narrow them and shape them into
 * rows; the detail paths look up one entry by id and add what it links to. The two paths that
 * change a purse do so inside `once`, under a key made from the receipt or from the user and the
 * request id.
 */
import type { WalletPaths } from '@contract/paths/wallet'
import type { Answers, Call } from '../answering'
import { pageOf } from '../lists'
import { readYuan, yuanText } from '../money'
import { balance, book, charge, inPoints } from '../purse'
import { number, text } from '../read'
import type { Entry } from '../payment/records'
import { refuse } from '../refusal'
import { linkOf } from '../wallet/links'
import {
  balanceFilters,
  balanceRow,
  byMonth,
  entriesOf,
  entryOf,
  latestBalanceRow,
  movement,
  pointsFilters,
  pointsRow,
  signed,
  sums,
} from '../wallet/log'
import { once, requestKey } from '../once'
import { topUp } from '../wallet/topUp'
import { payouts } from './payouts'

function filterOf<Filter extends PropertyKey>(
  filters: Record<Filter, (entry: Entry) => boolean>,
  type: unknown,
) {
  const name = text(type)
  // Only own keys count, so a type such as "constructor" can't reach what objects inherit. A name
  // without a filter lets every entry through.
  return Object.hasOwn(filters, name) ? filters[name as Filter] : () => true
}

const numberOf = ({ about }: Entry) => (about?.type === 'order' ? String(about.id) : '')

/**
 * A limit that reads as 0 gives 10 entries, and one of 80 is cut to 50.
 */
const latest = (call: Call, purse: 'points' | 'money', limit: unknown) =>
  entriesOf(call.store, call.me, purse).slice(0, Math.min(number(limit) || 10, 50))

export const wallet: Answers<WalletPaths> = {
  ...payouts,

  '/my/get_my_money': (_body, { store, me }) => ({
    money: yuanText(balance(store, me, 'money')),
    score: balance(store, me, 'points'),
  }),

  '/my/score_log': ({ page_limit }, call) =>
    latest(call, 'points', page_limit).map((entry) => pointsRow(entry, call.origin)),
  '/my/score_log_v2'({ page, type }, { store, me, origin }) {
    const all = entriesOf(store, me, 'points')
    // Filtering comes before paging, so a page counts only matching entries. `all` goes along
    // unfiltered.
    return byMonth(pageOf(all.filter(filterOf(pointsFilters, type)), page), all, sums.points, (entry) =>
      pointsRow(entry, origin),
    )
  },
  '/my/score_log_details'({ id }, { store, me, origin }) {
    const entry = entryOf(store, me, 'points', number(id))
    const { link, person } = linkOf(store, me, 'points', entry.about)
    return {
      ...movement(entry, origin),
      ...link,
      yum_score: signed(entry),
      ...(person && { related_user_name: person }),
      order_id: numberOf(entry),
    }
  },

  '/my/money_log': ({ page_limit }, call) =>
    latest(call, 'money', page_limit).map((entry) => latestBalanceRow(entry, call.origin)),
  '/my/money_log_v2'({ page, type }, { store, me, origin }) {
    const all = entriesOf(store, me, 'money')
    return byMonth(pageOf(all.filter(filterOf(balanceFilters, type)), page), all, sums.money, (entry) =>
      balanceRow(entry, origin),
    )
  },
  '/my/money_log_details'({ id }, { store, me, origin }) {
    const entry = entryOf(store, me, 'money', number(id))
    const { link, person } = linkOf(store, me, 'money', entry.about)
    // Unlike in the points detail, the key for the person is there even when the entry has none.
    return {
      ...movement(entry, origin),
      ...link,
      yum_money: signed(entry),
      gl_user_name: person,
      order_type: entry.about?.type === 'order' ? '招聘单' : '',
      order_id: numberOf(entry),
    }
  },

  '/order/store_purchase'({ receipt }, { store, me }) {
    const purchase = store.storePurchases.find((each) => each.receipt === text(receipt))
    // Whoever bought it gets it, also when somebody else has signed in on the phone since.
    const buyer = store.users.get(purchase?.userId ?? 0)
    if (!me || !purchase || !buyer) refuse('未查询到该笔购买，请联系客服')
    // The key holds no user, so the same receipt sent from two accounts meets the same key. The
    // price comes from the stored purchase, not from the request.
    once(store, `store/${purchase.receipt}`, () =>
      topUp(store, buyer, purchase.price, { cause: 'storePurchase', title: '应用商店充值' }),
    )
    return null
  },
  '/my/convert_money'({ money, request_id }, { store, me }) {
    const amount = readYuan(money)
    once(store, requestKey(me.id, text(request_id, 100)), () => {
      // This has to stay inside `once`: after 80 of 100 were converted, a repeat checked outside
      // would be refused for the 20 left.
      if (amount > balance(store, me, 'money')) refuse('输入余额超过账户余额')
      // The charge comes first, so no points are booked if it throws.
      charge(store, me, 'money', amount, { cause: 'conversion', title: '余额转换积分' })
      book(store, me, 'points', inPoints(amount), { cause: 'conversion', title: '余额转换积分' })
    })
    return null
  },
}
