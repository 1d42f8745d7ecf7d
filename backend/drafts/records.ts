import type { WrittenPost } from '../posts/records'
import { Table } from '../table'

/** A form that waits to be finished. Only its writer sees it. */
export interface Draft {
  id: number
  userId: number
  /** What the drafts box calls its kind: a post or a question. */
  type: 'gyq' | 'gyqTw'
  form: WrittenPost
  /** The app's name for what is being written. */
  request: string
  at: number
}

export const draftTables = () => ({
  drafts: new Table<Draft>(),
})
