import type {
  DurationUnit,
  ExperienceRequirement,
  FeeArrivalTime,
  FeeType,
  Flag,
  ProjectInfo,
  RecruitType,
  ReleaseState,
  SettlementType,
  WageUnit,
  WorkAddress,
} from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** A node of one of the trees: 1 work types, 2 equipment, 3 maintenance, qualifications 4 of companies and 5 of people. */
export interface WorkType {
  id: number
  kind: 1 | 2 | 3 | 4 | 5
  /** 0 at the top. */
  parent: number
  name: string
}

export interface Tag {
  id: number
  group: string
  name: string
}

/** Both ends count; [0, 0] when nothing was told. */
export type Span = [low: number, high: number]

interface Wages {
  /** "面议" */
  negotiable: boolean
  wages: [low: Money, high: Money]
  wagesUnit: WageUnit
}

/** An offer of work. Ordinary postings and those of circles share one row of ids. */
export interface Posting extends Wages {
  id: number
  userId: number
  type: RecruitType
  workId: number
  content: string
  tagIds: number[]
  isFee: Flag
  feeType: FeeType
  fee: Money
  feePercent: number
  feeArrival: FeeArrivalTime
  place: WorkAddress
  regionId: number
  people: Span
  period: Span
  periodUnit: DurationUnit
  settlement: SettlementType[]
  experience: ExperienceRequirement
  project?: ProjectInfo
  /** The circle whose members alone find it; 0 for everybody's. */
  circleId: number
  state: ReleaseState
  releasedAt: number
  /** Deleted postings stay for those who favoured them. */
  deleted: boolean
}

/** What a worker looks for. */
export interface SeekerPost extends Wages {
  id: number
  userId: number
  type: RecruitType
  workId: number
  /** 0 the whole country. */
  cityId: number
  tagIds: number[]
  isFee: Flag
  fee: Money
  feeArrival: FeeArrivalTime
  releasedAt: number
}

/** A resume that a worker sent for a posting. */
export interface SentResume {
  id: number
  userId: number
  bossId: number
  postingId: number
  at: number
}

export const jobTables = () => ({
  workTypes: new Table<WorkType>(),
  tags: new Table<Tag>(),
  postings: new Table<Posting>(),
  seekerPosts: new Table<SeekerPost>(),
  sentResumes: new Table<SentResume>(),
})
