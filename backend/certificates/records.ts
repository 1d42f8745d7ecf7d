import type { ReviewState, SkillGrade, TeamProjectItem, WorkAddress } from '@contract'
import { Table } from '../table'

/** What a user filed last to have his company certified. Its id is his. */
export interface CompanyFiling {
  id: number
  /** The picture of the business licence. */
  licence: string
  name: string
  creditCode: string
  legalPerson: string
  place: WorkAddress
  /** The last day of the licence. */
  until: string
  state: Exclude<ReviewState, 0>
}

/** Proves a trade skill of somebody who repairs machines. */
export interface SkillCertificate {
  id: number
  userId: number
  picture: string
  name: string
  grade: SkillGrade
  number: string
  /** "2031-03-07" */
  expiresOn: string
  /** The machines that it covers. */
  workIds: number[]
  state: Exclude<ReviewState, 0>
}

/** A work team, filed by its leader. Its id is the leader's. */
export interface Team {
  id: number
  name: string
  people: string
  workIds: number[]
  cityId: number
  about: string
  pictures: string[]
  projects: TeamProjectItem[]
  /** What became of the filing that the leader handed in last; 0 before the first. */
  state: ReviewState
  /** One has passed. It counts until another does, whatever becomes of those between. */
  certified?: true
  /** He has begun to change the filing, and hasn't handed it in again. */
  begun?: boolean
}

export const certificateTables = () => ({
  companyFilings: new Table<CompanyFiling>(),
  certificates: new Table<SkillCertificate>(),
  teams: new Table<Team>(),
})
