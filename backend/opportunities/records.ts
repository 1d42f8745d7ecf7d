import type { Flag } from '@contract'
import { Table } from '../table'

/** A project that looks for somebody to take it on. */
export interface Opportunity {
  id: number
  userId: number
  title: string
  budget: string
  /** What is looked for, such as "分包合作". */
  kind: string
  /** What is built, such as "厂房". */
  project: string
  cityId: number
  until: number
  content: string
  workContent: string
  isFee: Flag
}

export const opportunityTables = () => ({
  opportunities: new Table<Opportunity>(),
})
