/*
 * Picks and orders circles for three views: the public search with its tabs, a user's own circles,
 * and a ranking over a span of time. They all start from the circles that aren't dissolved and
 * match the keyword, then filter, and sort last by figures from orders, ratings or distance.
 * Nothing is written to the store.
 */
import { distance, type BestCircleRow } from '@contract'
import type { CirclePaths } from '@contract/paths/circles'
import type { Call, Unchecked } from '../answering'
import { keywordFilter, meets, originOf, readSpan } from '../lists'
import { averageOf, ratingOf, ratingsOf } from '../ratings/summary'
import { number, text } from '../read'
import { NEARBY, within } from '../regions'
import type { Store } from '../store'
import { DAY } from '../time'
import { isMember } from './access'
import { membersOf } from './members'
import type { Circle } from './records'
import { facesOf, ordersIn } from './rows'

type Query = Unchecked<CirclePaths['/gyq/gyq_list']['body']>

/** The most successful first. */
function bySuccess(store: Store) {
  // Orders are counted once per circle here, as a sort calls its comparison many times. The keys
  // are the circle objects themselves, so the comparison only works for circles from the store.
  const counts = new Map(store.circles.all.map((circle) => [circle, ordersIn(store, circle)]))
  return (one: Circle, other: Circle) => counts.get(other)! - counts.get(one)!
}

/** The circles of a tab, in its order. A visitor has none of his own. */
const tabs: Record<string, (circles: Circle[], call: Call, query: Query) => Circle[]> = {
  wd: (circles, { caller }) => circles.filter(({ ownerId }) => ownerId === caller?.id),
  jr: (circles, { store, caller }) => circles.filter(({ id }) => isMember(store, id, caller?.id ?? 0)),
  fj(circles, call, query) {
    // Without a starting point there is no distance to measure, so the tab stays empty. Otherwise
    // nearness replaces the order that the circles came in.
    const from = originOf({ userLatLng: query }, call)
    if (!from) return []
    const away = new Map(circles.map((circle) => [circle, distance(from, circle.place)]))
    return circles
      .filter((circle) => away.get(circle)! < NEARBY)
      .sort((one, other) => away.get(one)! - away.get(other)!)
  },
}

/** Five stars, four and fewer, with their fractions. What nobody has rated is none of them. */
const rates: Record<number, (rate: number) => boolean> = {
  // A rate of 4.5 falls under 2 and one of 3.9 under 3; a rate of 0 falls under none.
  1: (rate) => rate === 5,
  2: (rate) => rate >= 4 && rate < 5,
  3: (rate) => rate > 0 && rate < 4,
}

export const openCircles = (store: Store, keyword: unknown) => {
  const mentions = keywordFilter(keyword)
  return store.circles.filter(({ dissolved, title, desc }) => !dissolved && mentions(title, desc))
}

/** Both kinds, unless one is named. */
const isOfKind = ({ type }: Circle, kind: unknown) => number(kind) < 2 || type === number(kind)

const rateOf = (store: Store, { id }: Circle) => ratingOf(store, 'circle', id)

/** What puts one circle of a user's before another. Of equals the latest comes first. */
const ranks: Record<number, (store: Store, circle: Circle) => number> = {
  1: rateOf,
  // The sort puts high ranks first, so the minus turns it round: rates of 4.5 and 3 become -4.5
  // and -3, and the circle with 3 leads.
  2: (store, circle) => -rateOf(store, circle),
  3: (store, circle) => ordersIn(store, circle),
  4: (store, circle) => -ordersIn(store, circle),
}

type OwnQuery = Partial<Unchecked<CirclePaths['/gyq/my_create_gyq']['body']>>

export function createdCircles({ type, keyword, order }: OwnQuery, { store, me }: Call) {
  // An unknown order ranks all circles 0, which leaves the newest id first.
  const rankOf = ranks[number(order)] ?? (() => 0)
  return openCircles(store, keyword)
    .filter((circle) => circle.ownerId === me.id && isOfKind(circle, type))
    .map((circle) => ({ circle, rank: rankOf(store, circle) }))
    .sort((one, other) => other.rank - one.rank || other.circle.id - one.circle.id)
    .map(({ circle }) => circle)
}

export function findCircles(query: Query, call: Call) {
  const { store } = call
  const members = readSpan(query.member_num)
  const hasRate = rates[number(query.rate_type)]
  const found = openCircles(store, query.keyword)
    .filter((circle) => isOfKind(circle, query.type) && within(circle.regionId, number(query.city_id)))
    .filter(({ id }) => !hasRate || hasRate(ratingOf(store, 'circle', id)))
    .filter((circle) => {
      const count = membersOf(store, circle).length
      // The count is passed as a span of its own: 12 members become [12, 12], to be held against
      // the wanted span.
      return meets([count, count], members)
    })
  const best = bySuccess(store)
  const tab = text(query.ks_type) === 'wd_jr' ? 'jr' : text(query.ks_type)
  // Sorting comes before the tab, because a tab that only filters keeps this order.
  found.sort(best)
  // Only the table's own keys count as tabs. A plain lookup would also find inherited names such
  // as "toString".
  const shown = Object.hasOwn(tabs, tab) ? tabs[tab]!(found, call, query) : found
  const order = number(query.order_num)
  // A named order replaces the tab's, even nearness: 2 puts the fewest orders first, other numbers
  // the most. Circles with equal counts keep the places they had.
  return order ? shown.sort((one, other) => (order === 2 ? best(other, one) : best(one, other))) : shown
}

/** A month such as "2025-06", or the last 30 days. */
function readPeriod(store: Store, month: unknown) {
  const [, year, number] = /^(\d{4})-(\d{2})$/.exec(text(month)) ?? []
  // Months count from 0 in Date, so "2025-06" starts at month 5, the first of June, and ends
  // before month 6, the first of July. For December, month 12 rolls over into January of the next
  // year.
  const from = year ? new Date(Number(year), Number(number) - 1).getTime() : store.now() - 30 * DAY
  const until = year ? new Date(Number(year), Number(number)).getTime() : Infinity
  return ({ at }: { at: number }) => at >= from && at < until
}

type RankingQuery = Unchecked<CirclePaths['/gyq/ranking_list']['body']>

const kinds: Record<string, Circle['type']> = { personal: 2, enterprises: 3 }

/** The circles that were praised or took orders in a time, the best first. */
export function ranking(store: Store, { rank_type, city_id, time, type }: RankingQuery): BestCircleRow[] {
  const byPraise = number(rank_type) === 2
  const isThen = readPeriod(store, time)
  const kind = kinds[text(type)]
  const figures = openCircles(store, '')
    .filter((circle) => (!kind || circle.type === kind) && within(circle.regionId, number(city_id)))
    .map((circle) => {
      const ratings = ratingsOf(store, 'circle', circle.id).filter(isThen)
      return {
        circle,
        praise: averageOf(ratings),
        ratings: ratings.length,
        orders: ordersIn(store, circle, isThen),
      }
    })
  return figures
    .filter(({ ratings, orders }) => (byPraise ? ratings : orders) > 0)
    .sort((one, other) => {
      // Equal averages are decided by the number of ratings, so 5 stars from ten people beat 5
      // stars from three. The ranking's other figure only decides what is still equal after that.
      const praise = other.praise - one.praise || other.ratings - one.ratings
      const orders = other.orders - one.orders
      return byPraise ? praise || orders : orders || praise
    })
    .map(({ circle, praise, orders }) => {
      const members = membersOf(store, circle)
      // A circle can rank by its orders without any praise; it then shows "-" and no unit.
      const scored = { key: praise ? String(praise) : '-', unit: praise ? '分' : '', name: '好评度' }
      const taken = { key: String(orders), unit: '单', name: '接单量' }
      return {
        id: circle.id,
        logo: circle.logo,
        title: circle.title,
        desc: circle.desc,
        info_array: [
          ...(byPraise ? [scored, taken] : [taken, scored]),
          { key: String(members.length), unit: '人', name: '圈友' },
        ],
        qy_picture_list: facesOf(members),
        qy_desc: `${members.length}位圈友`,
      }
    })
}
