/*
 * Shapes a right into what the apps show: an entry among the user's boosts, or a row in the
 * purchase log. Both start from `common`, which works out state and remaining time against the
 * store's clock, and add fields for their kind of right. Optional fields are spread in
 * conditionally, so a right without them has no such key at all.
 */
import type { EquityItem, PurchaseLogRow } from '@contract'
import { inCents, inYuan, nothing, type Money } from '../money'
import { MINUTE, HOUR, DAY } from '../time'
import { flag, timeText } from '../wording'
import type { Store } from '../store'
import { workName } from '../jobs/workTypes'
import { markets } from './products'
import type { Right } from './records'
import { regionNames } from './regions'
import { isDaily, usesLeft } from './rights'

/**
 * Rights with 0 uses aren't counted by use, and daily ones refill, so neither can be used up.
 */
const isUsedUp = (store: Store, right: Right) =>
  right.uses > 0 && !isDaily(right.market) && usesLeft(store, right) === 0

function remaining(store: Store, right: Right) {
  const now = store.now()
  const left = right.until - now
  // The order matters: a booked right is named as such before its time left is looked at, and an
  // expired one isn't called used up.
  if (right.from > now) return '预约'
  if (left <= 0) return '已到期'
  if (isUsedUp(store, right)) return '已用完'
  // Days are rounded, so 1.4 days left show as 1. Below a day the value is rounded up: 90 minutes
  // show as 2 hours, and the last seconds as 1 minute.
  if (left >= DAY) return `剩余${Math.round(left / DAY)}天`
  return left >= HOUR ? `剩余${Math.ceil(left / HOUR)}小时` : `剩余${Math.ceil(left / MINUTE)}分钟`
}

/** "2025.06.09 08:30" */
const pointed = (at: number) => timeText(at).replaceAll('-', '.')

const common = (store: Store, right: Right) => ({
  title: right.title,
  status: flag(right.until > store.now() && !isUsedUp(store, right)),
  time_remaining_view: remaining(store, right),
  start_date: pointed(right.from),
  end_date: pointed(right.until),
  ...(right.postingId && { range_of_top: regionNames(right.regionIds) }),
})

export function equityItem(store: Store, right: Right, origin: string): EquityItem {
  const { name, icon } = markets[right.market]
  const posting = store.postings.get(right.postingId ?? 0)
  // `valid_days` carries the uses left, not days, and is missing for rights without uses.
  return {
    ...common(store, right),
    market_view: name,
    quanyi_icon: `${origin}/wxapp/static/img/my/${icon}`,
    market_type: right.market,
    day: right.days,
    ...(posting && { work: workName(store, posting.workId) }),
    ...(right.uses && { valid_days: usesLeft(store, right) }),
  }
}

/** How much of its price a purchase cost: "8.5" tenths. */
function tenthsPaid(paid: Money, saved: Money) {
  // Paid 85 and saved 15 give 0.85, shown as "8.5". The caller asks only when something was saved,
  // so the sum isn't 0.
  const share = inCents(paid) / (inCents(paid) + inCents(saved))
  return String(Math.round(share * 100) / 10)
}

export function purchaseRow(store: Store, right: Right): PurchaseLogRow {
  const { price, saved, times, market, regionIds } = right
  return {
    ...common(store, right),
    amount_of_payment: inYuan(price),
    ...(right.postingId && { day: right.days }),
    ...(market === 'NR_URGENT_RESUME' && { scope_of_urgent: regionNames(regionIds) }),
    ...(times.length && {
      discount: saved > nothing ? tenthsPaid(price, saved) : '',
      preferential_price: inYuan(saved),
      refresh_count: times.length,
      refresh_times: times.join(),
    }),
  }
}
