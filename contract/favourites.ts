import type { CircleItem, CircleMemberItem } from './circles'
import type { EquipmentItem } from './equipment'
import type { ListedPosting } from './jobs'
import type { MaintenanceProviderItem } from './maintenance'
import type { BusinessOpportunityItem } from './opportunities'
import type { SavedPostItem } from './posts'
import type { JobSeekerItem } from './seekers'

interface Saved {
  /** The day that a favourite was added. Only jobs, workers and posts stand under their days. */
  collection_time_view?: string
}

interface SavedSeeker extends Omit<JobSeekerItem, 'id' | 'nickname' | 'is_urgent' | 'is_online_view'> {
  job_id: number
  /** Who is called. */
  list_user_id: number
  /** When he was last seen. */
  off_time: string
}

interface SavedMachine extends Omit<
  EquipmentItem,
  'id' | 'is_company' | 'price_unit_view' | 'position_name'
> {
  d_id: number
}

interface SavedOpportunity extends Omit<BusinessOpportunityItem, 'id'> {
  z_id: number
}

/** The kinds of favourites, each with its rows. Most name what was saved in their own way. */
export interface FavouriteRows {
  zp: Omit<ListedPosting, 'id' | 'list_id' | 'list_type' | 'type'> & { zp_id: number }
  qz: SavedSeeker
  gyq: SavedPostItem & Saved
  sb: SavedMachine & Saved
  wx: Omit<MaintenanceProviderItem, 'work_name' | 'position' | 'lat' | 'lng'> & Saved
  sj: SavedOpportunity & Saved
  gy: CircleMemberItem & Saved
  gyq_qz: Omit<CircleItem, 'is_join' | 'qy_picture_list'> & Saved
}

export type FavouriteKind = keyof FavouriteRows
