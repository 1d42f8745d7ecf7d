import type { Flag, Id } from './answer'

/** 1 an enterprise, 2 a gang boss. */
export type ComplaintTarget = 1 | 2

/**
 * 0 filed, 1 under review, 2 a solution is negotiated, 3 a scheme waits for the worker's answer, 4 solved, 5 not passed,
 * 6 failed, 7 the worker refused the scheme.
 */
export type ComplaintStatus = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7

export interface ComplaintFile {
  /** Without its ending. */
  fileName: string
  /** "pdf" or "word". */
  fileType: string
  fileUrl: string
}

/** What the form sends and gets back alike. */
interface Complaint {
  type: ComplaintTarget
  name: string
  be_contact_number: string
  project_name: string
  position: string
  /** Yuan. */
  amount: string
  /** The first and the last day without wages: "2025-06-09". */
  start_time: string
  end_time: string
  /** The worker's WeChat id, if he gave one. */
  wx: string
  /** The worker's number, masked. */
  contact_number: string
}

export interface ComplaintForm extends Complaint {
  position_name: string
  lat: Id
  lng: Id
  /** Stored paths, joined by ",". */
  imgs: string
  pdf_json: ComplaintFile[]
}

export interface ComplaintRecord extends Complaint {
  id: number
  status: ComplaintStatus
  create_time: string
  cumulative_days?: number
  /** How the complaint stands: a line for the list, a heading and a text for its own page. */
  reasons: string
  title_view: string
  desc_view: string
  /** The day before which the wages are promised. It counts while a scheme waits for the worker's answer. */
  commitment_time: string
  /** Full addresses, which hold for some minutes like those of the files. */
  imgs?: string[]
  pdf_json?: ComplaintFile[]
  user_name: string
}

export interface ComplaintCheckItem {
  name: string
  /** 0 not looked at yet, 1 passed, 2 not passed. */
  status: 0 | 1 | 2
}

/** A step of a complaint's road. What a step doesn't need may be missing. */
export interface ComplaintProgressStep {
  title: string
  /** 0 and 2 current, 1 done, 3 to come. */
  state: 0 | 1 | 2 | 3
  desc: string
  completion_time?: string
  /** What the review looked at, and why it didn't pass. */
  list?: ComplaintCheckItem[]
  reason?: string
  /** 1 the scheme waits for the worker's answer. */
  is_approval?: Flag
  /** 4 the scheme holds. */
  step_status?: number
  /** The scheme: until when which share of the wages is paid, in percent. */
  deadline?: string
  proportion_of_compensation?: number
  show_legal_aid?: Flag
  show_reapply?: Flag
  reasons_for_dispute?: string
  platform_suggestions?: string
}

export interface LegalConsultant {
  label_name: string
  img: string
  title: string
  desc: string
  consultation_num: number
  consultation_mobile: string
}

export interface SuccessCase {
  avatar: string
  content: string
}
