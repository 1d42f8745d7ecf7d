import type { Flag, Id } from './answer'
import type { LinkedCircle } from './circles'
import type { PlaceFields } from './places'
import type { PayPurse } from './payment'

/** 1 "出售", 2 "出租", 3 "求购", 4 "求租". */
export type EquipmentTradeType = 1 | 2 | 3 | 4

/** What a price is for: 0 the machine, 1 a day, 2 a month, 3 a year. */
export type EquipmentPriceUnit = 0 | 1 | 2 | 3

/** Who sees a listing: 1 everybody, 2 everybody and some circles are told, 3 one circle alone. */
export type EquipmentReleaseType = 1 | 2 | 3

/** What every view of a listing tells. */
interface Listing {
  id: number
  title: string
  /** An introduction fee is paid. */
  is_fee: Flag
  tags: string[]
  price: string
}

/** A listing in a list. */
export interface EquipmentItem extends Listing {
  type: EquipmentTradeType
  content: string
  /** Follows the price; may be empty. */
  price_unit_view: string
  imgs: string[]
  province: string
  city: string
  position_name: string
  /** "3.2km"; empty while the viewer's place is unknown. */
  distance_views: string
  /** 1 a company offers or wants it. */
  is_company: Flag
}

/** What the card of a listing shows. */
export type ListedEquipment = Omit<EquipmentItem, 'id' | 'is_company' | 'price_unit_view' | 'position_name'> &
  Partial<Pick<EquipmentItem, 'price_unit_view' | 'position_name'>>

/** A listing near a place. */
export interface NearbyEquipmentItem extends EquipmentItem {
  /** The address. */
  position?: string
}

/** A listing with its owner, and what its reader has to do with it. */
export interface EquipmentDetail extends EquipmentItem, PlaceFields {
  user_id: number
  /** The owner's name. */
  nickname: string
  /** The price as shown. */
  price_view: string
  /** How many trades it has brought. */
  purchased_count: number
  /** How many have asked for it. */
  reservation_people: number
  /** Yuan; "0" without one. */
  fee: string
  base_info: { name: string; text: string }[]
  /** Masked until it is paid for. */
  contact_number: string
  userInfo: { avatar: string; real_name: string; is_real: Flag }
  is_collection: Flag
  /** 1 on the shelf. Those who trade it read it afterwards, too. */
  is_release: Flag
  /** The same in words. */
  is_release_view: string
  /** 1 the reader has an open trade for it. */
  is_reserve: Flag
  is_show_mobile: Flag
}

/** One of the user's own listings. */
export interface MyEquipmentItem extends Listing {
  imgs: string[]
  is_release: Flag
  /** The same in words. */
  is_release_view: string
  is_link_gyq: Flag
  gyq_info: LinkedCircle[]
  date: string
}

type EquipmentStatusKey = 'cs_status' | 'gn_status'

/** The conditions and the states of function that a machine can be in. */
export type EquipmentStatusConfig = Record<EquipmentStatusKey, { title: string; list: string[] }>

export interface EquipmentStatusEntry {
  key: EquipmentStatusKey
  /** Null when none was chosen. */
  value: string | null
  name: string
}

/** What a listing tells of its machine, while nothing has been filled in. */
export const noFacts = {
  mechanical_brand: '',
  mechanical_model: '',
  /** "2010-3-7" */
  date_of_manufacture: '',
  working_hours: '',
  /** How old it may be, in years; 0 doesn't matter. */
  age_of_manufacture: '',
  quantity_of_hire: '',
  duration_of_tenancy: '',
}
export type MachineFacts = Record<keyof typeof noFacts, Id>

/** What the form of a listing sends and gets back. Facts that its kind doesn't show go along as they are. */
interface EquipmentForm extends MachineFacts, PlaceFields {
  /** Empty for a new listing. */
  id: Id
  title: string
  content: string
  /** Stored paths. */
  imgs: string[]
  /** The kind of machine. */
  device_id: Id
  price: Id
  price_unit: Id
  is_fee: Flag
  fee: Id
  device_status_config: EquipmentStatusEntry[]
  contact_number: string
  release_type: EquipmentReleaseType
  /** Joined by ",". */
  gyq_ids: string
}

export interface EquipmentReleaseBody extends EquipmentForm {
  sub_type: '1'
  /** "1" to "4" */
  type: string
}

export interface EquipmentEditPrefill extends EquipmentForm {
  type: EquipmentTradeType
  device_name: string
  age_of_manufacture_name: string
  gyq_names: string
}

/** The two sides of a trade. */
export const SELLER = 1
export const BUYER = 2
export type TradeSide = typeof SELLER | typeof BUYER
export const sideNames: Record<TradeSide, string> = { [SELLER]: '卖家', [BUYER]: '买家' }
export const otherSide = (side: TradeSide) => (side === SELLER ? BUYER : SELLER)

/** 0 waits for the owner's yes, 1 in trade, 2 succeeded, 3 failed or cancelled. */
export type EquipmentTradeOrderState = 0 | 1 | 2 | 3

/** What lists and the page of a trade tell alike. */
interface TradeBase {
  order_people_id: number
  /** The name under which it is agreed to, and called about. */
  device_order: Id
  /** The payment of the introduction fee; 0 while none is asked for. */
  order_pay_id: number
  /** 1 while the fee is due. */
  current_step: number
  /** 1 the viewer is to agree, or to pay. */
  is_processing_button: Flag
  is_fee: Flag
  /** 0 the viewer may rate it, 1 he has; 2 it isn't his to rate. */
  is_evaluation: Flag | 2
  is_show_mobile: Flag
  /** The other side. */
  to_user_info: { user_id: number; avatar: string; real_name: string; nickname: string; is_real: Flag }
}

/** A trade in the lists of its sides. */
export interface EquipmentTradeItem extends TradeBase {
  device_id: number
  tradeStatus: EquipmentTradeOrderState
  tradeStatusText: string
  title: string
  tags: string[]
  price: string
  img: string
  date: string
  /** The kind of listing. */
  release_type: EquipmentTradeType
  /** Yuan. */
  fee: string
}

/** A step of the introduction fee's way: 1 paid, 2 kept by the platform, 3 handed over or paid back. */
export interface TradeFeeStep {
  step_id: 1 | 2 | 3
  /** 0 now or to come, 1 done, 2 failed. */
  state: 0 | 1 | 2
  /** Yuan. */
  fee: string
  overTime: string
  remainTime: number
}

/** A trade as one of its sides sees it. */
export interface EquipmentTradeOrder extends TradeBase {
  total_order_status: EquipmentTradeOrderState
  title: string
  /** Seconds left to agree or to pay; empty when nobody is waited for. */
  remain_time: number | ''
  failure_reasons: string
  /** The viewer's. */
  role: TradeSide
  /** Who pays the fee. */
  order_type: TradeSide
  /** Who cancelled it; 0 nobody. */
  cancel_order_role: TradeSide | 0
  is_pay: Flag
  /** Where the fee goes back to if there is no trade. */
  refund_purse: PayPurse
  /** Those that have been reached. Empty until the fee is paid. */
  step: TradeFeeStep[]
  device_info: { id: number; title: string; tags: string[]; price: string; img: string }
  orderDetails: { label: string; value: string; msg: string }[]
}
