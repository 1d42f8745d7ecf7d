import type { Flag } from './answer'

export interface BusinessOpportunityDetail {
  id: number
  user_id: number
  title: string
  /** The budget as shown. */
  pre_selection_name: string
  city: string
  /** Until when it stands, as shown. */
  validity_period: string
  content: string
  work_content: string
  /** 1 a fee unlocks it. */
  is_fee: Flag
}

/** An opportunity in a list. */
export interface BusinessOpportunityItem {
  z_id: number
  title: string
  /** The budget as shown. */
  pre_selection_name: string
  /** What is looked for. */
  bo_name: string
  project_type_name: string
  city_name: string
  content: string
  users: { avatar: string; real_name: string }
  is_online: Flag
  company_name: string
}
