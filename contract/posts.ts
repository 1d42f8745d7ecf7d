import type { Flag } from './answer'

/** A post of the workers' circle, or a question. */
export interface CirclePostItem {
  id: number
  /** The same number as `id`. */
  gyq_id: number
  user_id: number
  avatar: string
  real_name: string
  work_name: string
  city: string
  /** 1 the viewer follows its writer. */
  is_sub: Flag
  /** 1 a post, 2 a question. */
  type: 1 | 2
  /** A question has one. */
  title: string
  content: string
  /** The same pictures under two names. */
  files_url: string[]
  imgs: string[]
  release_time: string
  is_like: Flag
  up_num: number
  commen_num: number
}

/** How a user's posts are doing. */
export interface CreativeCenterStats {
  /** The day that the figures count from. */
  create_time: string
  view_count: number
  yesterday_view_count: number
  comments_count: number
  yesterday_comments_count: number
  fans_count: number
  yesterday_fans_count: number
}

/** Somebody whom the user follows, or who follows the user. */
export interface FollowUserItem {
  user_id: number
  avatar: string
  real_name: string
  /** 1 man, 2 woman, 0 unknown. */
  sex: 0 | 1 | 2
  age: number
  work_name: string
  /** "2015-03-01" */
  join_web_time: string
  /** 1 the user follows this person. */
  is_sub: Flag
}

export interface FollowedTopicItem {
  id: number
  title: string
  views_num: number
  follow_people: number
  is_sub: Flag
}
