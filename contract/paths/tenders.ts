import type { Id, Path } from '../answer'
import type { BuiltOrder } from '../payment'
import type {
  EnterpriseContactItem,
  EnterpriseDetail,
  EnterpriseItem,
  FilterOption,
  TenderDetail,
  TenderItem,
  TimeRangeOption,
} from '../tenders'

/** Whatever is empty, or 0, asks for all. */
export interface InformationQuery {
  page: number
  keyword: string
  city_id: Id
  /** The first and the last day; either may be missing. */
  start_time: string
  end_time: string
}

export interface TenderQuery extends InformationQuery {
  business_type: Id
  info_type: Id
  /** 0 general information, 1 calls for tenders, 2 awards. */
  type: Id
}

export interface EnterpriseQuery extends InformationQuery {
  /** 1 owners, 2 winning bidders, 3 agencies. The time is that of what they did as such. */
  enterprise_role: Id
  company_type?: ''
  /** 1 who did it most often comes first, 2 who did it least. */
  sort: Id
}

export interface CompanyProjectQuery {
  page: number
  company_id: Id
  keyword?: string
  /** 1 all that it took part in, 2 what it won. */
  type?: 1 | 2
  /** Only those that this person took part in. */
  user_participate_id?: Id
}

export interface TenderPaths {
  '/bidding_snail/list': Path<TenderQuery, TenderItem[]>
  '/bidding_snail/projectList': Path<InformationQuery, TenderItem[]>
  '/bidding_snail/get_business_type': Path<object, FilterOption[]>
  '/bidding_snail/get_info_type': Path<{ type: Id }, FilterOption[]>
  '/bidding_snail/get_time_rang': Path<object, TimeRangeOption[]>

  '/bidding_snail/detail_v2': Path<{ id: Id }, TenderDetail>
  /** The text of a notice as HTML. It is empty for whoever hasn't unlocked the record. */
  '/bidding_snail/detail': Path<{ id: Id }, string>
  /** Whoever has paid gets the paid order. */
  '/order/general_build_order': Path<{ list_id: Id; type: 12 }, BuiltOrder>
  /** `type`: as in the lists; 3 projects. */
  '/bidding_snail/unlock_list': Path<{ page: number; type: Id }, TenderItem[]>

  '/bidding_snail/company_list': Path<EnterpriseQuery, EnterpriseItem[]>
  '/bidding_snail/company_details_info': Path<{ company_id: Id }, EnterpriseDetail>
  '/bidding_snail/company_project_list': Path<CompanyProjectQuery, { total: number; list: TenderItem[] }>
  '/bidding_snail/company_project_people_list': Path<
    { page: number; company_id: Id; keyword: string; type: '' },
    EnterpriseContactItem[]
  >
}
