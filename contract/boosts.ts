import type { Flag, Id } from './answer'
import type { MarketType } from './contact'
import type { PayType } from './payment'
import type { Amount } from './wallet'

/** How many regions a boost can reach at once, where that is limited, and what each costs a day, in yuan. */
export interface BoostRegionRule {
  city?: number
  province?: number
  city_price: number
  province_price: number
}

/** A length to choose: hours of a placement, otherwise days. */
export interface BoostLength {
  time: Id
}

export interface DiscountedLength extends BoostLength {
  /** Such as "限时9折". */
  discount_desc: string
  /** 0.9, or nothing. */
  discount: Amount
}

export interface CallPackage {
  person_count: number
  /** Yuan. */
  total_price: Amount
  unit_price: Amount
  is_recommendations: Flag | boolean
}

export interface ChatPackage {
  title: string
  /** Yuan, now and before. */
  special_price: Amount
  total_price: Amount
  day: number
  /** Chats a day, and the same in words. */
  number_chats: number
  number_chatslimit: string
  discount_desc: string
}

/** The limits and prices of a product, which may have come as texts. */
export const ruleOf = <Rule extends object>({ rule }: { rule?: Rule }) =>
  Object.fromEntries(Object.entries(rule ?? {}).map(([name, value]) => [name, Number(value)])) as {
    [Name in keyof Rule]: number
  }

/** A product whose packages hold their prices. */
interface Priced<Package> {
  rule?: object
  times: Package[]
}

interface Product<Package, Rule> extends Priced<Package> {
  rule: { [Name in keyof Rule]: Amount }
}

type RefreshProduct = Product<DiscountedLength, { time_unit_price: number }>

/** Of the products that both roles can buy the boss's comes first. */
export interface BoostProducts {
  /** A posting at the top of the lists. */
  '1': Product<DiscountedLength, BoostRegionRule>
  /** Refreshed postings, or a refreshed resume. */
  '2': RefreshProduct
  '6': RefreshProduct
  /** An urgent resume. */
  '5': Product<BoostLength, BoostRegionRule>
  /** People to call. */
  '3': Priced<CallPackage>
  '7': Priced<CallPackage>
  /** Days of chatting. */
  '4': Priced<ChatPackage>
  '8': Priced<ChatPackage>
}

export type BoostProductId = keyof BoostProducts

/** What a purchase page orders: the product and what its user chose. */
export interface BoostRequest {
  id: BoostProductId
  /** The chosen length, as the product names it. */
  time?: Id
  /** 1 for a placement that begins on a booked day. All end at `appointment_time`, in Unix seconds. */
  mode_of_entry_into_force?: 0 | 1
  appointment_time?: number
  zp_id?: Id
  /** Ids of regions, joined by ",". */
  range_of_top?: string
  scope_of_urgent?: string
  /** The price that the user saw, in points. */
  total_price?: number
  /** "09:15,21:30" */
  refresh_times?: string
  person_count?: number
  day?: number
}

/** What a purchase page hands to the checkout. */
export interface BoostCheckoutInfo {
  title: string
  /** "1" priced in points, "2" in yuan. */
  payType: '1' | '2'
  points?: number
  money?: Amount
  /** Until when it holds. */
  dueTime: string
  /** The purchase, by the answer of `/market_con/addMarketing`. */
  market_id: Id
  /** The product's name on the result page. */
  shortTitle: string
}

/** How the payment of a boost ended. */
export interface BoostOrderInfo {
  /** 1 paid. */
  status: number
  pay_type: PayType
  /** Yuan. */
  amount: Amount
  order_id: Id
  pay_time: string
}

/** A province or municipality. Its first entry stands for the whole of it, the others for its cities. */
export interface RegionProvince {
  id: number
  name: string
  children?: RegionEntry[]
}

export interface RegionEntry {
  id: number
  name: string
  /** Of a city: the entry of the whole province. */
  pid: number
  /** The code that a located position has. */
  adcode: Id
}

export interface BoostRegion extends RegionEntry {
  /** Stands for the whole province. */
  isWhole: boolean
}

/** The entries of a province. Only their order tells what they stand for. */
export const regionsOf = (children: RegionEntry[]): BoostRegion[] =>
  children.map((entry, place) => ({ ...entry, isWhole: place === 0 }))

export interface EquityInspection {
  /** 1 when the right is held already. */
  is_equity: Flag
  /** When the placement that a posting has ends, in Unix seconds. */
  time?: number
}

/** What both lists of what was bought tell. */
interface BoughtRight {
  title: string
  /** "预约" for a right that begins later. */
  time_remaining_view: string
  /** 1 in force. */
  status: Flag
  start_date: string
  end_date: string
  /** Where a posting is placed. */
  range_of_top?: string
}

export interface EquityItem extends BoughtRight {
  /** The product's name and icon. */
  market_view: string
  quanyi_icon: string
  market_type: MarketType
  day: number
  /** The posting of a placement. */
  work?: string
  /** People that can still be called, or chatted with today. */
  valid_days?: number
}

export interface PurchaseLogRow extends BoughtRight {
  /** Yuan. */
  amount_of_payment: Amount
  /** Of a placement: its length in days. */
  day?: number
  /** Where a resume is urgent. */
  scope_of_urgent?: string
  /** Of refreshes: "9" of "9折" or nothing, the yuan that this saved, and the times of a day. */
  discount?: string
  preferential_price?: Amount
  refresh_count?: number
  refresh_times?: string
}

const HOUR = 3_600_000
const DAY = 24 * HOUR

/** Boosts count ten points for a yuan. */
export const POINTS_PER_YUAN = 10

const rounded = (points: number) => Math.round(points * 100) / 100
/** What a boost costs in points that costs so much money. */
export const boostPoints = (yuan: Amount) => rounded(Number(yuan) * POINTS_PER_YUAN)

/** What something costs after its discount, and what that saves, in points. */
function discounted(yuan: number, discount: Amount = '') {
  const full = boostPoints(yuan)
  const points = rounded(full * (Number(discount) || 1))
  return { points, saved: rounded(full - points) }
}

/** The price of reaching some regions for some days. */
export const regionPrice = (
  { city_price, province_price }: BoostRegionRule,
  regions: Pick<BoostRegion, 'isWhole'>[],
  days: number,
  discount?: Amount,
) =>
  discounted(
    days * regions.reduce((sum, { isWhole }) => sum + (isWhole ? province_price : city_price), 0),
    discount,
  )

/** The price of some refreshes a day for some days. */
export const refreshPrice = (unitPrice: number, timesADay: number, days: number, discount: Amount) =>
  discounted(unitPrice * timesADay * days, discount)

function atTime(day: number, time: string) {
  const [hours, minutes] = time.split(':').map(Number)
  return new Date(day).setHours(hours!, minutes, 0, 0)
}

/** The first moment from `start` on at which a clock shows a time such as "09:15". */
export function nextTime(start: number, time: string) {
  const today = atTime(start, time)
  return today < Math.floor(start / 60_000) * 60_000 ? atTime(start + DAY, time) : today
}

/** When refreshing ends: a day later when the first time of today has passed. */
export const refreshEnd = (start: number, days: number, times: string[]) =>
  atTime(nextTime(start, times[0]!) + days * DAY, times.at(-1)!)
