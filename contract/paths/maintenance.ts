import type { Flag, Id, Path } from '../answer'
import type {
  MaintenanceOrder,
  MaintenanceOrderItem,
  MaintenanceOrderSide,
  MaintenanceProvider,
  MaintenanceProviderDetail,
  MaintenanceProviderItem,
  MaintenanceServiceBody,
  MaintenanceServiceDetail,
  MaintenanceServiceItem,
  MaintenanceServicePrefill,
  ProviderHomePageForm,
  ProviderHomePageInfo,
} from '../maintenance'
import type { ServiceCity } from '../places'

/** Whatever is empty asks for all. */
export interface MaintenanceListQuery {
  /** Distances count from here; without it from the device's position. */
  latitude: Id
  longitude: Id
  keyword: string
  page: number
  /** The machine. */
  work_id?: Id
  /** Who has taken the most orders, is rated best or is nearest comes first. */
  order: 'rm' | 'tj' | 'fj'
  /** Who serves this city, and one of these districts, joined by ",". */
  city_id?: Id
  district_county_id?: string
  /** Kilometres. */
  range: Id
  ptype?: 1
}

type Step = Path<{ order_people_id: Id }, null>

export interface MaintenancePaths {
  '/weixiu/get_list': Path<MaintenanceListQuery, MaintenanceProviderItem[]>
  '/weixiu/detail_v2': Path<{ wx_id: Id }, MaintenanceProviderDetail>
  /** What a provider has on offer. */
  '/weixiu/detail_get_services_list': Path<
    { wx_id: Id; page: number },
    { total: number; list?: MaintenanceServiceItem[] }
  >
  /** A service, by its own id. One that is off offer is for its provider alone. */
  '/weixiu/detail': Path<{ wx_id: Id }, MaintenanceServiceDetail>
  /** A provider with everything that he offers. */
  '/weixiu/wx_des': Path<{ wx_id: Id }, MaintenanceProvider>
  /** Where providers can offer their services. */
  '/weixiu/get_wx_city_json': Path<object, ServiceCity[]>

  /** Begins an order for a service. `msg` tells how it went. */
  '/weixiu/invitation_order': Path<{ id: Id }, null>
  /** `type`: 0 all, 1 those that wait, 2 in service, 3 finished, 4 that came to nothing. Counts what is open. */
  '/weixiu/weixiu_record': Path<
    { page: number; type: Id; weixiu_type: MaintenanceOrderSide },
    {
      list: MaintenanceOrderItem[]
      /** Those that wait for the user. */
      pending_count: number
      /** In service, on each side. */
      schedule_1_jxz: number
      schedule_2_jxz: number
    }
  >
  '/weixiu/order_details': Path<{ order_people_id: Id }, MaintenanceOrder>
  /** `type`: 1 agrees, 2 refuses. */
  '/weixiu/approval_process': Path<{ order_people_id: Id; type: 1 | 2 }, null>
  '/weixiu/service_completion_operation': Step
  '/weixiu/cancel_process': Step
  /** Takes it off the user's own list. */
  '/weixiu/delete_process': Step

  /** Nothing until the user has written it. */
  '/weixiu/get_home_page_info': Path<object, ProviderHomePageInfo | null>
  /** What else `get_home_page_info` told goes back as it came. */
  '/weixiu/operation_home_page_info': Path<ProviderHomePageForm | ProviderHomePageInfo, null>
  '/weixiu/add': Path<MaintenanceServiceBody, null>
  '/weixiu/edit': Path<MaintenanceServiceBody, null>
  '/weixiu/echo_back': Path<{ id: Id }, MaintenanceServicePrefill>
  /** `ptype`: 0 all, 1 on offer, 2 off. */
  '/weixiu/my_release_list': Path<
    { page: number; ptype: Id },
    { total?: number; list?: MaintenanceServiceItem[] }
  >
  /** 1 puts it on offer, 0 takes it off. */
  '/weixiu/edit_release_status': Path<{ id: Id; is_release: Flag }, null>
  /** `ids`: joined by ",". */
  '/weixiu/delete': Path<{ ids: Id }, null>
  /** Orders that wait for the user, and those of his own that are in service. */
  '/weixiu/my_weixiu_pending_processing_and_pending_service': Path<
    object,
    { pending: number; schedule_total_jxz: number }
  >
}
