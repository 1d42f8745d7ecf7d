import type { Flag, Id, Path } from '../answer'
import type {
  EquipmentDetail,
  EquipmentEditPrefill,
  EquipmentReleaseBody,
  EquipmentStatusConfig,
  EquipmentTradeItem,
  EquipmentTradeOrder,
  FoundEquipmentItem,
  MyEquipmentItem,
  NearbyEquipmentItem,
  TradeSide,
} from '../equipment'

/** Whatever is empty asks for all. */
interface Query {
  keyword: string | null
  /** "1" to "4" */
  type: string
  city_id: Id
  is_fee: Id
  /** The kind of machine. */
  device_id: Id
  /** "zx" the latest first, "tj" what is asked for most; the same without it. */
  sort?: 'zx' | 'tj'
  page: number
}

type Trade = Path<{ order_people_id: Id }, null>
type NamedTrade = Path<{ device_order: Id }, null>

export interface EquipmentPaths {
  '/device/get_list': Path<Query, FoundEquipmentItem[]>
  /** The nearest first. `range`: kilometres; empty for any distance. */
  '/device/get_nearby_equipment_list': Path<
    { keyword: string | null; page: number; range: Id; latitude: Id; longitude: Id },
    NearbyEquipmentItem[]
  >
  '/device/detail': Path<{ id: Id }, EquipmentDetail>

  '/device/get_config': Path<object, EquipmentStatusConfig>
  '/device/release': Path<EquipmentReleaseBody, null>
  '/device/edit': Path<EquipmentReleaseBody, null>
  '/device/echo_back': Path<{ id: Id }, EquipmentEditPrefill>
  '/device/my_release': Path<{ page: number; type: Id }, MyEquipmentItem[]>
  /** 1 puts it on the shelf, 0 takes it off. */
  '/device/edit_release_status': Path<{ id: Id; is_release: Flag }, null>
  /** `ids`: joined by ",". */
  '/device/delete': Path<{ ids: Id }, null>

  /** Begins a trade: for a machine that is offered, and with somebody who looks for one. */
  '/device/reservation': Path<{ id: Id }, null>
  '/device/want_to_trade': Path<{ id: Id }, null>
  /** `trade_type`: the user's side. */
  '/device/trade_list': Path<{ page: number; trade_type: TradeSide }, EquipmentTradeItem[]>
  '/device/details': Path<{ order_people_id: Id }, EquipmentTradeOrder>
  '/device/agree_order': NamedTrade
  '/device/confirm_receipt_of_goods': NamedTrade
  '/device/manual_cancellation': Trade
  '/device/order_del': Trade
  /** The other side's number. Charges points once, as `/tool/get_mobile` does. */
  '/device/device_order_get_mobile': Path<{ device_order: Id }, { mobile: string }>
}
