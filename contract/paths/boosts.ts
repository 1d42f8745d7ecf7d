import type { Id, Path } from '../answer'
import type {
  BoostProductId,
  BoostProducts,
  BoostPurchase,
  BoostRequest,
  EquityInspection,
  EquityItem,
  PurchaseLogRow,
  RegionProvince,
} from '../boosts'
import type { MarketType } from '../contact'

export interface BoostPaths {
  '/market_con/getYxDetails': Path<{ id: BoostProductId }, BoostProducts[BoostProductId]>
  '/market_con/getCityJson': Path<object, RegionProvince[]>
  /** `zp_id`: the posting that a placement is for. */
  '/market_con/inspection_interest': Path<{ market_type: MarketType; zp_id?: Id }, EquityInspection>
  '/market_con/addMarketing': Path<BoostRequest, BoostPurchase>
  '/market_con/my_equity_list': Path<{ page: number }, { total: number; list: EquityItem[] }>
  '/market_con/getMarketingPurchaseLog': Path<{ type: MarketType; page: number }, PurchaseLogRow[]>
}
