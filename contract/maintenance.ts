import type { Flag, Id } from './answer'
import type { PlaceFields } from './places'
import type { Sex } from './seekers'

/** 1 a fixed price, 2 negotiable. */
export type ServicePriceUnit = 1 | 2

/** The days of business, numbered from 1. */
export const weekdays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'] as const

/** When and where somebody repairs machines, and how well he has learnt it. */
export interface ServiceTerms {
  /** "周一至周日" */
  business_date: string
  /** "08:00" */
  business_start_time: string
  business_end_time: string
  /** 1 the whole city, 2 some of its districts. */
  service_area_type: 1 | 2
  service_city_name?: string
  /** All that he comes to. A small city has none. */
  service_district_county_city_names?: string[]
  /** Empty until a certificate has passed. */
  skill_level_name: string
}

/** Where to find somebody. */
export interface ServicePlace extends PlaceFields {
  /** "3.2km"; missing while the viewer's place is unknown. */
  distance_views?: string
}

/** What every view of a service tells. */
export interface ServiceOffer {
  id: number
  name: string
  work_name: string[]
  amount_unit: ServicePriceUnit
  /** Yuan. */
  amount: number
}

/** A service in a list. */
export interface MaintenanceServiceItem extends ServiceOffer {
  /** The first picture. */
  imgs: string
  /** 1 on offer. */
  is_release: Flag
  /** The same in words. */
  is_release_view: string
  release_time: string
  /** When somebody last asked for it; empty when nobody has. */
  time_view: string
}

export interface MaintenanceServiceDetail extends ServiceOffer, ServiceTerms, ServicePlace {
  /**
   * The provider. Pages learn it from whoever opens them.
   * @beyond
   */
  wx_id?: number
  desc: string
  imgs?: string[]
  is_release: Flag
  /** How many users have invited the provider to do it. */
  invitation_quantity: number
  is_collection: Flag
  is_show_mobile: Flag
  user_info: { user_id: number }
}

/** A provider as his own page shows him, with what customers made of him. */
export interface MaintenanceProviderDetail extends ServiceTerms, ServicePlace {
  id: number
  /** The name of the business; may be empty. */
  name: string
  real_name: string
  is_real: Flag
  desc: string
  /** Average rating, 0 without any. */
  rate: number
  /** The word for it. */
  rate_score_view: string
  order_quantity: number
  is_collection: Flag
  is_show_mobile: Flag
  user_info: { user_id: number; avatar: string; is_online: Flag; is_online_view: string }
}

/** A provider as he is shared. */
export interface MaintenanceProvider extends Omit<ServiceTerms, 'service_district_county_city_names'> {
  user_info: {
    /** The name of the business; may be empty. */
    name: string
    real_name: string
    avatar: string
    sex: Sex
    age: number
    ethnic: string
  }
  /** Average rating; empty without any. */
  rate: string
  order_quantity: number
  list?: Omit<ServiceOffer, 'id'>[]
}

/** A provider in a list. */
export interface MaintenanceProviderItem extends ServicePlace {
  id: number
  user_id: number
  avatar: string
  real_name: string
  desc: string
  work_name?: string[]
  skill_level_name: string
  /** 0 unrated. */
  rate: number
  order_quantity: number
  is_online: Flag
  is_online_view: string
  /** 1 shows the distance. */
  is_distance: Flag
  /** 1 the viewer has unlocked the phone number. */
  is_show_mobile: Flag
}

/** When and where somebody works, as forms hold it. */
export interface ServiceTermsForm {
  service_city_id: string
  /** Ids of districts joined by ","; empty for the whole city. */
  service_district_county_city_ids: string
  /** 2 the whole city: the other way round than in `ServiceTerms`. */
  service_area_type: '1' | '2'
  /** 1 to 7, joined by ",". */
  business_date: string
  business_start_time: string
  business_end_time: string
}

/** The same with its words, which only answers hold. */
export interface ServiceTermsInfo extends Omit<ServiceTermsForm, 'service_district_county_city_ids'> {
  /** Empty for the whole city. */
  service_district_county_city_ids?: string
  service_city: { name: string }
  service_district_county_citys: { name: string }[]
  /** The days of `business_date`, in its order. */
  business_date_view: string
}

/** What a provider tells of himself. */
export interface ProviderHomePageForm extends ServiceTermsForm, PlaceFields {
  desc: string
  /** 1 new services begin with these times and this area. */
  automatic_setup: Flag
}
export type ProviderHomePageInfo = Omit<ProviderHomePageForm, keyof ServiceTermsForm> & ServiceTermsInfo

export interface MaintenanceServiceForm extends ServiceTermsForm {
  name: string
  desc: string
  /** Stored paths joined by ",". */
  imgs: string
  /** Ids of machines joined by ",". */
  work_id: string
  amount_unit: Id
  /** Whole yuan; empty when the price is negotiable. */
  amount: Id
}

/** The place is empty where the phone has no position. */
export interface MaintenanceServiceBody extends MaintenanceServiceForm, PlaceFields {
  /** Null for a new one. */
  id: Id | null
  /** 1 puts it on offer, 2 keeps it as a draft. */
  release_type: 1 | 2
}

/** What the form of one's own service begins with. Where its place lies `/weixiu/detail` tells. */
export interface MaintenanceServicePrefill
  extends Omit<MaintenanceServiceForm, keyof ServiceTermsForm>, Omit<ServiceTermsInfo, 'service_area_type'> {
  id: number
  /** The names of `work_id`, in its order. */
  work_name: string
}

/** A passed certificate with the machines that its holder may offer to repair. */
export interface CertifiedServiceTypes {
  name: string
  maintenance_categorys_list: { id: number; name: string }[]
}

/** 0 waits for the provider, 1 in service, 2 refused, 3 finished, 4 cancelled. */
export type MaintenanceOrderStatus = 0 | 1 | 2 | 3 | 4

/** 1 the user has asked for a repair, 2 somebody has asked him for one. */
export type MaintenanceOrderSide = 1 | 2

/** An order in the lists of its sides. `id` is the service's. */
export interface MaintenanceOrderItem extends ServiceOffer {
  order_people_id: number
  status: MaintenanceOrderStatus
  /** The provider. */
  wx_id: number
  is_show_mobile: Flag
  /** 1 the customer has rated it. */
  is_evaluation: Flag
  to_avatar: string
  real_name: string
  imgs: string
  create_time: string
  /** 1 the user is to agree or refuse. */
  oneself: Flag
}

/** An order on its own page, which knows from the list that led there which one it is. */
export interface MaintenanceOrder {
  status: MaintenanceOrderStatus
  is_show_mobile: Flag
  /** What the order waits for, or how it has ended. */
  desc: string
  reason_for_failure?: string
  customer_info?: { avatar: string; username: string; is_real: boolean }
  weixiu_info: ServiceOffer & { imgs: string }
  bottom_list?: { key: string; value: string; msg?: string }[]
}
