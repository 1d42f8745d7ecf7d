import type { ChatContent } from '@contract'
import type { Role } from '../records'

export interface Member {
  userId: number
  /** The role that he speaks in. */
  role: Role
  /** The number of the last message that he has read. */
  readTo: number
}

/** What two users say to each other in one pair of roles. In a job chat the boss comes first. */
export interface Room {
  id: number
  members: [Member, Member]
  /** Oldest first. */
  messages: ChatRecord[]
}

export type ChatRecord = ChatContent & {
  /** Given by whoever wrote it. A message that arrives again under it is the same one. */
  ID: string
  /** Its place in the room, from 1. */
  seq: number
  fromId: number
  at: number
  /** It counts as unread until it is read. */
  isRedDot: boolean
  isResumeTips?: true
}
