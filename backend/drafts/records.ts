import type { WrittenOpportunity } from '../opportunities/records'
import type { WrittenPost } from '../posts/records'
import { Table } from '../table'

/** What was written, under the name that the drafts box has for its kind: a post, a question, a business opportunity. */
export type DraftContent =
  { type: 'gyq' | 'gyqTw'; form: WrittenPost } | { type: 'busOppor'; form: WrittenOpportunity }

/** A form that waits to be finished. Only its writer sees it. */
export type Draft = DraftContent & {
  id: number
  userId: number
  at: number
}

export const draftTables = () => ({
  drafts: new Table<Draft>(),
})
