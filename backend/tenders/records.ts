import type { Money } from '../money'
import { Table } from '../table'

/** 0 general information, 1 calls for tenders, 2 awards, 3 projects. */
export type Section = 0 | 1 | 2 | 3

/** What an enterprise can be in a project. */
export type Role = 'owner' | 'winner' | 'agency'

/** An enterprise in a project, and who speaks for it there. */
export interface Party {
  enterpriseId: number
  personId: number
}

/** What was published about a project. One payment opens all its notices. */
export interface Tender {
  id: number
  section: Section
  title: string
  projectName: string
  /** Of the kinds. */
  infoTypeId: number
  businessTypeId: number
  regionId: number
  parties: Partial<Record<Role, Party>>
  /** Its number on the platform that published it. */
  code: string
  /** What its notices cost; nothing when everybody may read them. */
  fee: Money
  at: number
}

export interface TenderNotice {
  id: number
  tenderId: number
  /** The place of its tab. */
  stage: number
  title: string
  at: number
  /** HTML. */
  text: string
}

export interface Enterprise {
  id: number
  name: string
  address: string
  regionId: number
}

export interface EnterprisePerson {
  id: number
  enterpriseId: number
  name: string
  mobile: string
}

export const tenderTables = () => ({
  tenders: new Table<Tender>(),
  tenderNotices: new Table<TenderNotice>(),
  enterprises: new Table<Enterprise>(),
  enterprisePeople: new Table<EnterprisePerson>(),
})
