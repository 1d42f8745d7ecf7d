import type { ChatButtons, ChatContent, Role } from '@contract'
import { Table } from '../table'

export interface Member {
  userId: number
  /** The role that he speaks in. */
  role: Role
  /** So many messages he has read. */
  readTo: number
}

/** What two users say to each other. In a job chat the boss comes first. */
export interface Room {
  id: number
  /** It is about no job. */
  isPrivate?: true
  members: [Member, Member]
  /** Oldest first. */
  messages: ChatRecord[]
  /** What a job chat is about at present. */
  subject?: Subject & { chosenBy?: number }
  /** How far the buttons over a job chat are, as the apps of the two have said. */
  buttons?: Partial<ChatButtons>
  /** They have written to each other. */
  interacted?: true
}

/** 1 a posting, 2 a job-seeker post, 5 a posting of a circle. */
export interface Subject {
  listType: 1 | 2 | 5
  listId: number
}

export type ChatRecord = ChatContent & {
  /** Given by whoever wrote it. */
  ID: string
  fromId: number
  at: number
  /** It counts as unread until it is read. */
  isRedDot: boolean
  isResumeTips?: true
}

/** A boss asks for a worker's resume, or the worker offers it. */
export interface ResumeRequest {
  id: number
  roomId: number
  askedBy: Role
  /** 0 waits, 1 agreed, 2 refused. */
  status: 0 | 1 | 2
}

/** A ready-made reply of a user's, for one of his roles. */
export interface Phrase {
  id: number
  userId: number
  role: Role
  text: string
}

export const chatTables = () => ({
  rooms: new Table<Room>(),
  resumeRequests: new Table<ResumeRequest>(),
  phrases: new Table<Phrase>(),
})
