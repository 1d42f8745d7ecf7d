import type { GeneratedResumeParts } from '@contract'
import { Table } from '../table'

/** A conversation with the assistant. */
export interface AiRoom {
  id: number
  userId: number
  /** The one with the resume assistant stays out of the history. */
  forResume: boolean
  title: string
  /** When the last question came. */
  at: number
}

interface Said {
  id: number
  userId: number
  roomId: number
  text: string
  at: number
}

export interface AiQuestion extends Said {
  /** The app's name for it: sent again after a lost answer it is the same question. */
  request: string
  /** The answer that it completes. */
  completes?: number
}

export interface AiAnswer extends Said {
  questionId: number
  /** What an answer of the resume assistant fills in. */
  parts?: GeneratedResumeParts
}

export const assistantTables = () => ({
  aiRooms: new Table<AiRoom>(),
  aiQuestions: new Table<AiQuestion>(),
  aiAnswers: new Table<AiAnswer>(),
  /** How often questions were suggested: each time it is the turn of others. */
  suggestionTurn: 0,
})
