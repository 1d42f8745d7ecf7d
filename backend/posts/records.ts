import { Table } from '../table'

/** What somebody told the workers' circle, or asked it. */
export interface CirclePost {
  id: number
  userId: number
  kind: 'post' | 'question'
  /** A question has one. */
  title: string
  content: string
  pictures: string[]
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
  views: number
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
