import type { Flag } from './answer'

/** A label and what it says; "-" when there is nothing to say. */
export interface LabelledFact {
  name: string
  value: string | number
}

/** A tender, an award or a project in a list. */
export interface TenderItem {
  id: number
  name: string
  info_type: string
  /** Of the tag that names the information type: blue when it is missing. */
  info_type_color?: string
  business_type: string
  project_name: string
  /** The second one is who calls for tenders. */
  info_list?: LabelledFact[]
  /** The province. */
  city_name: string
  release_date: string
}

export interface FilterOption {
  id: number
  name: string
}

/** A range of days. The last one offered stands for dates of one's own. */
export interface TimeRangeOption {
  name: string
  /** "2025-05-14"; empty without an end. */
  start_time: string
  end_time: string
}

export interface TenderNotice {
  id: number
  title: string
  release_date: string
  /** The one to open first. */
  selected?: boolean
}

export interface TenderTab {
  name: string
  selected?: boolean
  children: TenderNotice[]
}

export interface TenderDetail {
  id: number
  title: string
  /** Its number on the platform that published it. */
  platform_code_view: string
  /** Yuan. */
  fee: number
  is_unlock: Flag
  tab_list: TenderTab[]
}

/** An enterprise in a list. */
export interface EnterpriseItem {
  id: number
  company_name: string
  /** What it does: "业主单位", "中标单位", "代理机构". */
  tags: string[]
  /** Its counters. */
  array_list: LabelledFact[]
  /** What it took part in last. */
  near_project?: LabelledFact
}

export interface EnterpriseDetail {
  name: string
  /** May be empty. */
  address: string
  participate_project_count: number
  winning_project_count: number
  contact_person_count: number
}

/** Who speaks for an enterprise. */
export interface EnterpriseContactItem {
  id: number
  company_id: number
  company_name: string
  name: string
  phone?: string
  project_count: number
  project_name: string
}
