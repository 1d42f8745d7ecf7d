import type { CircleItem, CircleMemberItem } from './circles'
import type { EquipmentItem } from './equipment'
import type { JobPostingItem } from './jobs'
import type { MaintenanceProviderItem } from './maintenance'
import type { BusinessOpportunityItem } from './opportunities'
import type { SavedPostItem } from './posts'
import type { JobSeekerItem } from './seekers'

interface Collected {
  /** The day that a favourite was added. Only jobs, workers and posts stand under their days. */
  collection_time_view?: string
}

/** The kinds of favourites, each with its rows. */
export interface FavouriteRows {
  zp: JobPostingItem & Collected & { zp_id: number }
  qz: JobSeekerItem & Collected & { job_id: number }
  gyq: SavedPostItem & Collected
  sb: EquipmentItem & Collected & { d_id: number }
  wx: MaintenanceProviderItem & Collected
  sj: BusinessOpportunityItem & Collected & { z_id: number }
  gy: CircleMemberItem & Collected
  gyq_qz: CircleItem & Collected
}

export type FavouriteKind = keyof FavouriteRows
