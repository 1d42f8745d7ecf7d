import type { RatingKind } from '@contract'
import { Table } from '../table'

export interface Rating {
  id: number
  kind: RatingKind
  raterId: number
  /** The person, circle, provider or machine. */
  subjectId: number
  /** The job or purchase that it tells of; 0 for a circle. */
  orderId: number
  /** 0.5 to 5. */
  score: number
  /** The scores of the kind's items, in their order. */
  items: number[]
  comment: string
  pictures: string[]
  at: number
}

export const ratingTables = () => ({
  ratings: new Table<Rating>(),
})
