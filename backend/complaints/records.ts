import type { ComplaintFile, ComplaintTarget, WorkAddress } from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** What a worker tells of wages that he hasn't got. */
export interface WrittenComplaint {
  userId: number
  /** The worker as he was when he wrote it. */
  person: string
  mobile: string
  wechat: string
  target: ComplaintTarget
  name: string
  /** How to reach whoever owes the wages. */
  targetMobile: string
  project: string
  place: WorkAddress
  amount: Money
  /** The first and the last day without wages: "2025-06-09". */
  from: string
  until: string
  /** Paths of hidden uploads. */
  pictures: string[]
  files: ComplaintFile[]
}

export type Stage =
  'filed' | 'review' | 'negotiation' | 'offer' | 'solved' | 'rejected' | 'failed' | 'declined'

/** What the other side promises. */
export interface Scheme {
  /** The day before which it pays. */
  until: string
  /** The share of the wages that it pays. */
  percent: number
}

export interface Complaint extends WrittenComplaint {
  id: number
  stage: Stage
  /** When it first came to each stage. */
  reached: Partial<Record<Stage, number>> & { filed: number }
  scheme?: Scheme
}

export const complaintTables = () => ({
  complaints: new Table<Complaint>(),
})
