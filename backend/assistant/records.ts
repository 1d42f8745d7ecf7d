import type { GeneratedProject, GeneratedResumeParts } from '@contract'
import { Table } from '../table'

/** It stays the same project, by its id, when its answer is completed or written once more. */
export interface ToldProject extends GeneratedProject {
  id: string
}

/** What an answer of the resume assistant fills in. */
export interface ToldParts extends GeneratedResumeParts {
  projects: ToldProject[]
}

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
  /** The answer that it completes. */
  completes?: number
}

export interface AiAnswer extends Said {
  questionId: number
  parts?: ToldParts
}

export const assistantTables = () => ({
  aiRooms: new Table<AiRoom>(),
  aiQuestions: new Table<AiQuestion>(),
  aiAnswers: new Table<AiAnswer>(),
  /** How often questions were suggested: each time it is the turn of others. */
  suggestionTurn: 0,
})
