import type { Flag } from './answer'

/** 1 "出售", 2 "出租", 3 "求购", 4 "求租". */
export type EquipmentTradeType = 1 | 2 | 3 | 4

/** One listing of the equipment trade. */
export interface EquipmentDetail {
  id: number
  user_id: number
  /** The owner's name. */
  nickname: string
  type: EquipmentTradeType
  title: string
  content: string
  /** An introduction fee is paid. */
  is_fee: Flag
  imgs: string[]
  price: string
  /** The price as shown. */
  price_view: string
  purchased_count: number
  tags: string[]
}

/** A listing in a list. */
export interface EquipmentItem {
  id: number
  type: EquipmentTradeType
  title: string
  content: string
  is_fee: Flag
  tags: string[]
  price: string
  /** Follows the price; may be empty. */
  price_unit_view: string
  imgs: string[]
  province: string
  city: string
  /** "3.2km"; empty while the viewer's place is unknown. */
  distance_views: string
}
