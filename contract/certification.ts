import type { EntryAuditStatus, OrderPosting } from './orders'
import type { PlaceFields } from './places'
import type { Role } from './session'

/** What a worker states about the start of work. */
export interface EntryStatement extends PlaceFields {
  /** 0 when the worker gave none. */
  working_days: number
  /** "2025-06-09" */
  entry_time: string
}

/** The proof that the work of an order has begun. */
export interface EntryCertification extends EntryStatement {
  id: number
  user_management_id: number
  /** Full addresses of one to three photos. */
  img_url: string[]
  entry_audit_status: Exclude<EntryAuditStatus, 5>
  /** Why the boss refused it. */
  reasons: string
  create_time: string
  approve_time: string
  /** The viewer's side in the order. */
  role_status: Role
  is_fee: 0 | 1
  job_info: OrderPosting
}
