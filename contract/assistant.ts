import type { Id } from './answer'

/** A conversation in the history of the assistant. */
export interface AiConversationItem {
  /** Its room. */
  id: Id
  title: string
  /** The heading that it stands under, such as "昨天". */
  contact_time: string
}

/** A question or an answer of an earlier conversation. */
export interface AiHistoryMessage {
  role: 'USER' | 'AI'
  message: string
  /** Of an answer. */
  ai_message_id?: Id
}

/** What stands before the last piece of a resume answer: the id of the answer follows, as JSON. */
export const endMarker = '&end&'

export interface GeneratedProject {
  title: string
  /** "2023-05-01", or empty. */
  start_time: string
  end_time: string
  desc: string
  /** The work type. That of the first project holds for all. */
  job?: Id
}

/** What the resume assistant has made of a user's words. What he didn't say is empty. */
export interface GeneratedResumeParts {
  strengths: string
  /** Of all projects. */
  workName: string
  projects?: GeneratedProject[]
}

export interface ResumeDiagnosis {
  /** Of 100. */
  resume_score: Id
  /** The band that the score is in. */
  progress_bars: { name: string }
  problem_analysis?: { issue: string }[]
  improvement_suggestions?: { category: string; advice: string }[]
}
