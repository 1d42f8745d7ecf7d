import type { WorkAddress } from '@contract'
import { Table } from '../table'

/** What a form of the workers' circle holds. */
export interface WrittenPost {
  kind: 'post' | 'question'
  /** A question has one. */
  title: string
  content: string
  pictures: string[]
  /** By their titles. */
  topics: string[]
  /** The circle that it is linked to; 0 none. */
  circleId: number
  /** Where its writer was. Without a name he doesn't show it, and the address is just his city. */
  place?: WorkAddress
  city: string
}

/** What somebody told the workers' circle, or asked it. */
export interface CirclePost extends WrittenPost {
  id: number
  userId: number
  likedBy: number[]
  /** Notices still tell of a deleted one. */
  deleted: boolean
  at: number
}

export interface Comment {
  id: number
  postId: number
  userId: number
  /** The first comment of the thread that it stands in; 0 when it is that one. */
  threadId: number
  /** The comment that it answers; 0 for the post itself. */
  answeredId: number
  content: string
  pictures: string[]
  deleted: boolean
  likedBy: number[]
  at: number
}

export interface Follow {
  id: number
  userId: number
  followedId: number
  at: number
}

export interface Topic {
  id: number
  title: string
  /** Says what it is about; empty when a writer made it up. */
  content: string
  views: number
  at: number
}

export interface TopicFollow {
  id: number
  userId: number
  topicId: number
  at: number
}

export const postTables = () => ({
  circlePosts: new Table<CirclePost>(),
  comments: new Table<Comment>(),
  follows: new Table<Follow>(),
  topics: new Table<Topic>(),
  topicFollows: new Table<TopicFollow>(),
})
