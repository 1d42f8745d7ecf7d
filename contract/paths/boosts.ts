/*
 * Types the requests for buying and listing paid boosts. A purchase chains three of them:
 * `addMarketing` answers a `market_id`, `create_order` turns that into an `order_id`, and
 * `order_pay` takes the latter.
 */
import type { Id, Path } from '../answer'
import type {
  BoostOrderInfo,
  BoostProductId,
  BoostProducts,
  BoostRequest,
  EquityInspection,
  EquityItem,
  PurchaseLogRow,
  RegionProvince,
} from '../boosts'
import type { MarketType } from '../contact'

/**
 * `create_order` may answer null, so check for an `order_id` before `order_pay`. `points_used` is
 * 0 even for `order_type` "2". The answer of `getYxDetails` is typed as the union over all product
 * ids, not narrowed by the `id` sent.
 */
export interface BoostPaths {
  '/market_con/getYxDetails': Path<{ id: BoostProductId }, BoostProducts[BoostProductId]>
  '/market_con/getCityJson': Path<object, RegionProvince[]>
  /** `zp_id`: the posting that a placement is for. */
  '/market_con/inspection_interest': Path<{ market_type: MarketType; zp_id?: Id }, EquityInspection>
  '/market_con/addMarketing': Path<BoostRequest, { market_id: Id }>
  /** 221 too little balance, 222 too few points. `order_type`: 1 from the balance, 2 with points. */
  '/market_con/create_order': Path<
    { market_id: Id; order_type: '1' | '2'; points_used: 0 },
    { order_id: Id } | null
  >
  '/market_con/order_pay': Path<{ order_id: Id }, { order_info?: BoostOrderInfo } | null>
  '/market_con/my_equity_list': Path<{ page: number }, { total: number; list: EquityItem[] }>
  '/market_con/getMarketingPurchaseLog': Path<{ type: MarketType; page: number }, PurchaseLogRow[]>
}
