import type { EquipmentReleaseType, OpportunityAttachment, WorkAddress } from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** One of the ranges, or an amount that its publisher typed in yuan or in units of ten thousand. */
export type Budget = { rangeId: number } | { amount: Money; unit: '元' | '万元' }

/** What a publisher tells of a project. */
export interface WrittenOpportunity {
  title: string
  /** What is looked for, such as "劳务分包". */
  kindId: number
  /** What is built. */
  projectId: number
  budget: Budget
  untaxed: boolean
  /** The last day that it stands: "2025-08-12". */
  until: string
  content: string
  workContent: string
  qualificationIds: number[]
  requirements: string
  place: WorkAddress
  regionId: number
  pictures: OpportunityAttachment[]
  files: OpportunityAttachment[]
  person: string
  mobile: string
  email: string
  /** What unlocks it; nothing when everybody may read it. */
  fee: Money
  releaseType: EquipmentReleaseType
  /** The circles that its publisher chose. */
  circleIds: number[]
}

/** A project that looks for somebody to take it on. */
export interface Opportunity extends WrittenOpportunity {
  id: number
  userId: number
  closed: boolean
  releasedAt: number
  deleted: boolean
}

/** What somebody has had to do with an opportunity of another's. */
export interface OpportunityVisit {
  id: number
  userId: number
  opportunityId: number
  at: number
  /** He has asked for the contact. */
  askedAt?: number
  paidAt?: number
  /** He took it off his list. */
  unlisted?: boolean
}

export const opportunityTables = () => ({
  opportunities: new Table<Opportunity>(),
  opportunityVisits: new Table<OpportunityVisit>(),
})
