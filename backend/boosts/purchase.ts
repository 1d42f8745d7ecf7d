/*
 * Turns what a phone asks to buy into a stored purchase, priced from the backend's own catalogue.
 * `order` checks the product id, the buyer's role and whether there is something to lift, then
 * hands the body to the reader for that id. The reader picks a package, checks its own fields and
 * returns the terms, which are laid over defaults and added to the purchases. What doesn't fit
 * goes to `refuse`, which doesn't return, so the lines after a check can rely on it.
 */
import {
  BOSS,
  POINTS_PER_YUAN,
  refreshPrice,
  regionPrice,
  ruleOf,
  type BoostProductId,
  type BoostRegionRule,
  type BoostRequest,
  type MarketType,
  type Role,
} from '@contract'
import type { Call, Unchecked } from '../answering'
import { isPublic } from '../jobs/postings'
import { nothing, yuan } from '../money'
import { idList, number, text } from '../read'
import { refuse } from '../refusal'
import { DAY } from '../time'
import { marketOf, products } from './products'
import type { Purchase } from './records'
import { boostRegion } from './regions'
import { endsOf } from './rights'

type Body = Unchecked<BoostRequest>
/**
 * A reader has to work out title, price and days; the rest may be left out, because `order` fills
 * it with defaults.
 */
type Terms = Pick<Purchase, 'title' | 'price' | 'days'> & Partial<Purchase>

/** How far ahead a placement can be booked, in days. */
const FURTHEST_BOOKING = 366

export const productId = (value: unknown): BoostProductId => {
  const id = text(value)
  // `Object.hasOwn` keeps inherited names such as "constructor" from passing as a product.
  return Object.hasOwn(products, id) ? (id as BoostProductId) : refuse('该权益不存在')
}

const chosen = <Package>(packages: Package[], isWanted: (each: Package) => boolean) =>
  packages.find(isWanted) ?? refuse('请选择要购买的套餐')

/**
 * Prices are reckoned in points, so both the price and the saving are divided by the points per
 * yuan before they become money.
 */
const inCents = ({ points, saved }: { points: number; saved: number }) => ({
  price: yuan(points / POINTS_PER_YUAN),
  saved: yuan(saved / POINTS_PER_YUAN),
})

/**
 * Whole provinces and single cities have separate limits. With `city: 2, province: 3`, two cities
 * and three whole provinces pass together, but three cities don't. A limit that the rule lacks
 * counts as unlimited.
 */
function readRegions(value: unknown, { city = Infinity, province = Infinity }: BoostRegionRule) {
  const regions = idList(value).map((id) => boostRegion(id) ?? refuse('所选地区不存在'))
  if (!regions.length) refuse('请选择地区')
  const whole = regions.filter(({ isWhole }) => isWhole).length
  if (whole > province || regions.length - whole > city) refuse('所选地区超出上限')
  return regions
}

/**
 * When a placement begins, which is told by its end. What shall begin at once does so, or right after the posting's last
 * one, whatever the phone's clock says.
 */
function readStart(
  { mode_of_entry_into_force, appointment_time, zp_id }: Body,
  { store, me }: Call,
  days: number,
) {
  // Mode 0 takes the latest of now and the ends of this posting's placements, so placements queue
  // up instead of overlapping. Otherwise the phone sends the end in seconds: a 48-hour package has
  // 2 days, so it begins two days before that.
  const start =
    number(mode_of_entry_into_force) === 0
      ? Math.max(store.now(), ...endsOf(store, me, 'BOSS_POSITION_AT_THE_TOP', number(zp_id)))
      : number(appointment_time) * 1000 - days * DAY
  // A start less than a day past is still taken, which leaves room for a phone's clock that is
  // off. NaN would fail both comparisons and be refused.
  const ahead = start - store.now()
  return ahead > -DAY && ahead < FURTHEST_BOOKING * DAY ? start : refuse('请重新选择生效时间')
}

function placement(body: Body, call: Call): Terms {
  const rule = ruleOf(products['1'])
  const { time, discount } = chosen(products['1'].times, (each) => text(each.time) === text(body.time))
  const posting = call.store.postings.get(number(body.zp_id))
  // A missing posting gives `undefined` here, which differs from the user's id, so it is refused
  // along with foreign and unlisted ones.
  if (posting?.userId !== call.me.id || !isPublic(posting)) refuse('请选择招聘中的职位')
  const regions = readRegions(body.range_of_top, rule)
  const days = Number(time) / 24
  const price = regionPrice(rule, regions, days, discount)
  // The phone's total is merely compared, in points; what is charged comes from `regionPrice`. A
  // buyer who still sees an old price is stopped here.
  if (number(body.total_price) !== price.points) refuse('价格已更新，请重新选择套餐')
  return {
    title: `置顶${time}小时`,
    ...inCents(price),
    days,
    postingId: posting.id,
    regionIds: regions.map(({ id }) => id),
    bookedFor: readStart(body, call, days),
  }
}

/**
 * Unlike a placement, the package's time is in days already, there is no discount, and it begins
 * without a booking.
 */
function urgency(body: Body): Terms {
  const rule = ruleOf(products['5'])
  const { time } = chosen(products['5'].times, (each) => text(each.time) === text(body.time))
  const regions = readRegions(body.scope_of_urgent, rule)
  const days = Number(time)
  return {
    title: `加急${time}天`,
    ...inCents(regionPrice(rule, regions, days)),
    days,
    regionIds: regions.map(({ id }) => id),
  }
}

/**
 * Quarters of an hour with two-digit hours: "09:15" fits, "9:15", "09:10" and "24:00" don't.
 */
const quarter = /^([01]\d|2[0-3]):(00|15|30|45)$/

const refreshing =
  (id: '2' | '6') =>
  (body: Body): Terms => {
    const { time, discount } = chosen(products[id].times, (each) => text(each.time) === text(body.time))
    // An empty text splits into one empty string, which fails the pattern below, so at least one
    // time is needed.
    const times = text(body.refresh_times).split(',')
    if (!times.every((each) => quarter.test(each))) refuse('请选择刷新时间')
    if (new Set(times).size < times.length) refuse('刷新时间不能重复')
    const days = Number(time)
    const price = refreshPrice(ruleOf(products[id]).time_unit_price, times.length, days, discount)
    return { title: `自动刷新${time}天`, ...inCents(price), days, times }
  }

const callCard =
  (id: '3' | '7') =>
  (body: Body): Terms => {
    const card = chosen(products[id].times, (each) => each.person_count === number(body.person_count))
    // The total is a number for product 3 and a string for product 7, hence `Number`. The package
    // for 20 people gives 20 uses within 30 days.
    const { person_count: uses, total_price } = card
    return { title: `电话联系${uses}人`, price: yuan(Number(total_price)), days: 30, uses }
  }

const chatting =
  (id: '4' | '8') =>
  (body: Body): Terms => {
    // `uses` is a daily allowance here, which `usesLeft` starts anew each day, not a total for the
    // whole period.
    const chats = chosen(products[id].times, (each) => each.day === number(body.day))
    const { title, special_price, total_price, day: days, number_chats: uses } = chats
    const saved = yuan(Number(total_price) - Number(special_price))
    return { title, price: yuan(Number(special_price)), saved, days, uses }
  }

const readers: Record<BoostProductId, (body: Body, call: Call) => Terms> = {
  '1': placement,
  '2': refreshing('2'),
  '3': callCard('3'),
  '4': chatting('4'),
  '5': urgency,
  '6': refreshing('6'),
  '7': callCard('7'),
  '8': chatting('8'),
}

/** Who looks for work can hire as well: what lifts a posting or a resume is for both roles. */
const isSoldTo = (role: Role, market: MarketType) =>
  market === 'NR_URGENT_RESUME' ||
  market === 'BOSS_POSITION_AT_THE_TOP' ||
  market.startsWith('BOSS') === (role === BOSS)

/** Nobody shall pay to lift what stands in no list. */
function expectListed({ store, me }: Call, market: MarketType) {
  const isOwn = ({ userId }: { userId: number }) => userId === me.id
  // A placement isn't checked here, since its reader checks the very posting that was chosen.
  if (market === 'BOSS_REFRESH_POSITION' && !store.postings.find((each) => isOwn(each) && isPublic(each)))
    refuse('您还没有招聘中的职位，请先发布职位')
  if (
    (market === 'NR_REFRESH_YOUR_RESUME' || market === 'NR_URGENT_RESUME') &&
    !store.seekerPosts.find(isOwn)
  )
    refuse('您还没有求职期望，请先添加求职期望')
}

/** Notes what a user wants to buy, at the price that the backend asks for it. */
export function order(body: Body, call: Call): Purchase {
  const id = productId(body.id)
  const market = marketOf[id]
  if (!isSoldTo(call.me.role, market)) refuse('请切换身份后再购买')
  expectListed(call, market)
  // The reader runs before `add` is called, so a refused order leaves no purchase behind. Its
  // terms are spread last to replace the defaults.
  return call.store.purchases.add({
    userId: call.me.id,
    market,
    saved: nothing,
    uses: 0,
    regionIds: [],
    times: [],
    ...readers[id](body, call),
  })
}
