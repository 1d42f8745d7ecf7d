import type { Flag, Id } from './answer'
import type { LinkedCircle } from './circles'
import type { PlaceFields } from './places'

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
  tags?: string[]
  price?: string
}

/** What lists of machines and the page of one tell alike. */
interface MachineOffer extends Listing {
  type: EquipmentTradeType
  content: string
  /** Follows the price. */
  price_unit_view?: string
  position_name: string
  /** "3.2km"; missing while the viewer's place is unknown. */
  distance_views?: string
}

/** A listing in a list. */
export interface EquipmentItem extends MachineOffer {
  /** One picture, or all of them. */
  imgs?: string | string[]
  province: string
  city: string
}

/** What the card of a listing shows. */
export type ListedEquipment = Omit<EquipmentItem, 'id' | 'price_unit_view' | 'position_name'> &
  Partial<Pick<EquipmentItem, 'price_unit_view' | 'position_name'>>

/** A listing among all that are found. */
export interface FoundEquipmentItem extends EquipmentItem {
  imgs: string
}

/** A listing near a place. */
export interface NearbyEquipmentItem extends EquipmentItem {
  imgs?: string[]
  /** The address. */
  position: string
  /** 1 a company offers or wants it. */
  is_company: Flag
}

/** A listing with its owner, and what its reader has to do with it. */
export interface EquipmentDetail extends MachineOffer, PlaceFields {
  user_id: number
  /** The owner's name. */
  nickname: string
  imgs?: string[]
  /** 1 a company offers or wants it. */
  is_company: Flag
  /** The price as shown. */
  price_view: string
  /** How many trades it has brought. */
  purchased_count: number
  /** How many have asked for it. */
  reservation_people: number
  /** Yuan; "0" without one. */
  fee: string
  base_info?: { name: string; text: string }[]
  /** Masked until it is paid for. */
  contact_number: string
  userInfo?: { avatar: string; real_name: string; is_real: Flag }
  is_collection: Flag
  /** 1 on the shelf. Those who trade it read it afterwards, too. */
  is_release: Flag
  /** 1 the reader has asked for it, and the trade goes on. */
  is_reserve: Flag
  is_show_mobile: Flag
}

/** One of the user's own listings. */
export interface MyEquipmentItem extends Listing {
  /** The address of one picture. */
  imgs: string
  is_release: Flag
  /** The same in words. */
  is_release_view: string
  is_link_gyq: Flag
  gyq_info?: LinkedCircle[]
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
interface EquipmentForm extends MachineFacts {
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
  contact_number: string
  release_type: EquipmentReleaseType
  /** Joined by ",". */
  gyq_ids: string
}

export interface EquipmentReleaseBody extends EquipmentForm, PlaceFields {
  sub_type: '1'
  device_status_config: EquipmentStatusEntry[]
  /** "1" to "4" */
  type: string
}

/** What the form of one's own listing begins with. Where its place lies `/device/detail` tells. */
export interface EquipmentEditPrefill extends EquipmentForm {
  type: EquipmentTradeType
  position_name: string
  device_status_config: Omit<EquipmentStatusEntry, 'name'>[]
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
  /** 1 the viewer has rated it. */
  is_evaluation: Flag
  is_show_mobile: Flag
}

/** The other side of a trade. */
interface Trader {
  avatar: string
  real_name: string
  is_real: Flag
}

/** A trade in the lists of its sides. */
export interface EquipmentTradeItem extends TradeBase {
  to_user_info?: Trader
  device_id: number
  tradeStatus: EquipmentTradeOrderState
  tradeStatusText: string
  title: string
  tags?: string[]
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
  overTime?: string
  remainTime: number
}

/** A trade as one of its sides sees it. */
export interface EquipmentTradeOrder extends TradeBase {
  total_order_status: EquipmentTradeOrderState
  title: string
  /** Seconds left to agree or to pay; empty or missing when nobody is waited for. */
  remain_time?: number | ''
  failure_reasons?: string
  /** The viewer's. */
  role: TradeSide
  /** Who pays the fee. */
  order_type?: TradeSide | 0
  /** Who cancelled it; 0 nobody. */
  cancel_order_role: TradeSide | 0
  is_pay: Flag
  /** Those that have been reached: none until the fee is paid. */
  step?: TradeFeeStep[]
  to_user_info?: Trader & { nickname: string }
  device_info?: { id: number; title: string; tags?: string[]; price: string; img: string }
  orderDetails?: { label: string; value: string; msg?: string }[]
}
