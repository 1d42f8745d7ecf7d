import type { Flag, Id } from './answer'
import type { LinkedCircle } from './circles'
import type { EquipmentReleaseType } from './equipment'
import type { PlaceFields } from './places'

/** An entry that opportunities are told apart by. */
export interface BusinessConfigEntry {
  id: number
  name: string
}

export interface BusinessTypeMenuEntry extends BusinessConfigEntry {
  img: string
}

/** As much of a text that a fee unlocks as everybody may read: a line, and never the whole. What came cut stays so. */
export function teaser(text: string, mayBeCut = false) {
  const [line = ''] = text.trim().split('\n')
  const letters = [...line]
  if (mayBeCut && letters.length <= 21 && line.endsWith('…')) return line
  return `${letters.slice(0, Math.min(20, Math.floor(letters.length / 2))).join('')}…`
}

/** What every list shows of an opportunity. */
interface OpportunityRow {
  id: number
  title: string
  /** What is looked for. */
  bo_name: string
  project_type_name: string
  city_name: string
  /** As much of the description as a card shows. */
  content: string
}

/** An opportunity in the lists of all. */
export interface BusinessOpportunityItem extends OpportunityRow {
  /** The budget as shown: a range, or an amount. */
  pre_selection_name: string
  users?: { avatar: string; real_name: string }
  is_online?: Flag
  company_name?: string
}

export interface OpportunityAttachment {
  /** Without its ending. */
  file_name: string
  /** "pdf", "word"; everything else is a picture. */
  file_type: string
  file_url: string
}

export interface BusinessOpportunityDetail extends PlaceFields {
  id: number
  user_id: number
  title: string
  pre_selection_name: string
  city: string
  /** The last day that it stands, as shown. */
  validity_period: string
  /** 0 expired, 1 valid, 2 about to expire. */
  validity_period_status: 0 | 1 | 2
  /** 1 open, 2 closed by its publisher, 0 never released. */
  is_release: 0 | 1 | 2
  release_time: string
  bo_name: string
  project_type_name: string
  /** The description, and what bidders must have. While it is locked, as much as a card shows; what follows is empty then. */
  content: string
  work_content: string
  /** @beyond */
  qualification_view?: string
  /** @beyond */
  other_requirements?: string
  bus_oppor_attachment?: OpportunityAttachment[]
  distance_views: string
  /** 1 a fee unlocks it. */
  is_fee: Flag
  /** Yuan. */
  fee: number
  /** 1 the reader may read all of it. */
  unlock_oppo: Flag
  /** 1 the reader has asked for the contact, which is masked until then. */
  is_show_mobile: Flag
  contact_person: string
  contact_telephone: string
  contact_email: string
  /** The circles that its publisher chose. */
  gyq_info?: LinkedCircle[]
  /** Its publisher alone learns how many have read it, and how many have paid. */
  views_num: number
  unlock_num: number | ''
  is_collection: Flag
  company_name: string
  users?: {
    avatar: string
    real_name: string
    nickname: string
    is_real: Flag
    is_online: Flag
    is_online_view: string
  }
}

/** What the form sends and gets back alike. */
interface OpportunityForm extends PlaceFields {
  title: string
  bo_id: Id
  project_type_id: Id
  /** An amount as it was typed; empty for a range. */
  project_budget?: Id
  /** Of the ranges; empty for an amount. */
  pre_selection_id?: Id
  /** "2025-6-9" */
  validity_period: string
  content: string
  work_content: string
  /** Ids, joined by ",". */
  qualification?: string
  other_requirements: string
  attachments?: OpportunityAttachment[]
  attachments_img?: OpportunityAttachment[]
  contact_person: string
  contact_telephone: string
  contact_email: string
  fee: Id
  release_type: EquipmentReleaseType
  /** Joined by ",". */
  gyq_ids: string
  is_release: 0 | 1 | 2
}

export interface BusinessOpportunitySave extends OpportunityForm {
  /** Empty for a new one. */
  id: Id
  /** The draft that the form began with. */
  cg_id?: Id
  is_fee: '0' | '1'
  /** "1" without taxes. */
  is_included: '0' | '1'
  /** "1" a range, "0" an amount. */
  project_budget_type: '0' | '1'
  /** "1" ten thousand yuan, "0" yuan. */
  project_budget_unit: '0' | '1'
  /** 1 keeps it as a draft. */
  draft_flag: Flag
}

export interface BusinessOpportunityEcho extends OpportunityForm {
  bo_name: string
  project_type_name: string
  pre_selection_name: string
  project_budget_unit: Flag
  is_included: Flag
  is_fee: Flag
  /** The names of the qualifications, joined by ",". */
  qualification_view?: string
}

/** A group or a section of qualifications, which has no id, or one of them, which has nothing below it. */
export interface QualificationNode {
  id?: number
  text: string
  is_show: Flag
  children?: QualificationNode[]
}

export interface MyReleasedOpportunity extends OpportunityRow {
  expiration_flag: Flag
  validity_period: string
  is_link_gyq: Flag
  gyq_info?: LinkedCircle[]
}

/** An opportunity whose contact the user has asked for, or paid for. Its `id` is that of the record of it. */
export interface MyUnlockedOpportunity extends OpportunityRow {
  list_id: number
  /** 1 asked for the contact, 2 paid, 6 both. */
  lock_type: 1 | 2 | 6
  users?: { avatar: string; real_name: string }
  is_online: Flag
  company?: string
}

export interface OpportunityVisitorPage {
  total: number
  list: {
    to_user: {
      avatar: string
      real_name: string
      nickname: string
      join_web_years: number
      order_num: number
      score: number
    }
  }[]
}
