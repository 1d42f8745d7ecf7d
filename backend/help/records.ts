import { Table } from '../table'

/** What somebody told the operator. Visitors may write too. */
export interface Feedback {
  id: number
  userId?: number
  type: string
  content: string
  contact: string
  pictures: string[]
  at: number
}

export const helpTables = () => ({
  feedback: new Table<Feedback>(),
})
