import type { PlaceFields } from './places'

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
  /** Full addresses of one to three photos. */
  img_url: string[]
  /** 0 waits for review, 1 approved, 2 refused. That it was withdrawn says the order alone. */
  entry_audit_status: 0 | 1 | 2
  /** Why the boss refused it. */
  reasons: string
  create_time: string
  approve_time: string
}
