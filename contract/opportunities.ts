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
