import type { Flag } from './answer'
import type { RatingSummary } from './ratings'

/** 1 a fixed price, 2 negotiable. */
export type ServicePriceUnit = 1 | 2

/** When and where a provider works. */
export interface ServiceTerms {
  /** "周一至周日" */
  business_date: string
  /** "08:00" */
  business_start_time: string
  business_end_time: string
  /** 1 the whole city, 2 some of its districts. */
  service_area_type: 1 | 2
  service_city_name: string
  skill_level_name: string
}

/** A service in its provider's list. */
export interface MaintenanceServiceItem {
  id: number
  name: string
  work_name: string[]
  amount_unit: ServicePriceUnit
  /** Yuan. */
  amount: number
}

export interface MaintenanceServiceDetail extends MaintenanceServiceItem, ServiceTerms {
  desc: string
  /** How many users have invited the provider to do it. */
  invitation_quantity: number
}

/** A provider at a glance, with what customers made of them. */
export interface MaintenanceProviderCard extends RatingSummary {
  id: number
  name: string
  real_name: string
  desc: string
  /** Average rating, 0 without any. */
  rate: number
  order_quantity: number
  user_info: { user_id: number; avatar: string; is_real: Flag }
}

export interface MaintenanceProvider extends ServiceTerms {
  id: number
  user_info: {
    user_id: number
    /** The name of the business; may be empty. */
    name: string
    real_name: string
    avatar: string
    sex: 0 | 1 | 2
    age: number
    ethnic: string
  }
  /** Average rating; empty without any. */
  rate: string
  order_quantity: number
  list: MaintenanceServiceItem[]
}

/** A provider in a list. */
export interface MaintenanceProviderItem {
  id: number
  user_id: number
  avatar: string
  real_name: string
  desc: string
  work_name: string[]
  skill_level_name: string
  /** 0 unrated. */
  rate: number
  order_quantity: number
  is_online: Flag
  is_online_view: string
  position_name: string
  /** 1 shows the distance. */
  is_distance: Flag
  distance_views: string
  /** 1 the viewer has unlocked the phone number. */
  is_show_mobile: Flag
}
