import { Table } from '../table'

export interface Report {
  id: number
  userId: number
  /** 1 posting, 2 job-seeker post, 4 circle, 0 a person by name. */
  kind: number
  listId: number
  people: string
  whys: string
  desc: string
  pictures: string[]
  /** The operator has dealt with it. */
  settled?: true
  at: number
}

export const reportTables = () => ({
  reports: new Table<Report>(),
})
