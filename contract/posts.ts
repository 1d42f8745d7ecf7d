import type { Flag, Id } from './answer'
import type { Sex } from './seekers'

/** 1 a post of the workers' circle, 2 a question. */
export type PostType = 1 | 2

/** Where a writer was. Only what has a name was shown by him, and may be on a map. */
interface PostPlace {
  address_name: string
  address: string
  lat?: Id
  lng?: Id
}

/** What the reader and others have done with a post. */
export interface Likes {
  is_like: Flag
  up_num: number
}

/** What every list tells of a post or a question. */
interface PostItem extends Likes {
  content: string
  /** Missing without pictures. */
  files_url?: string[]
  release_time: string
}

/** Its writer, as most lists name him. */
interface Writer {
  avatar: string
  real_name: string
  work_name?: string
  city: string
}

/** Of those whom the reader follows. */
export interface FollowedPostItem extends PostItem, Writer, PostPlace {
  id: number
  type: PostType
  /** A question has one. */
  title?: string
  commen_num: number
}

/** Of those whom he might follow. */
export interface RecommendedPostItem extends FollowedPostItem {
  user_id: number
  /** 1 the reader follows its writer. */
  is_sub: Flag
}

/** About a topic: posts alone. */
export interface TopicPostItem extends PostItem, Writer {
  id: number
  user_id: number
  is_sub: Flag
  commen_num: number
}

/** Among the reader's favourites. */
export interface SavedPostItem extends PostItem, Writer {
  /** The post's own id. */
  gyq_id: number
  user_id: number
  is_sub: Flag
  commen_num: number
}

/** In its writer's own list. */
export interface OwnPostItem extends Omit<PostItem, 'files_url'> {
  id: number
  type: PostType
  title?: string
  imgs?: string[]
  commen_num: number
}

/** On its writer's page: posts or questions. */
export interface PersonPostItem extends PostItem {
  id: number
  avatar: string
  user_name?: string
  work_name?: string
  release_area?: string
  title?: string
  commen_num: number
}

/** In the square's lists: with its first topic and its circle. */
export interface SquarePostItem extends PostItem, PostPlace {
  id: number
  type: PostType
  user_id: number
  avatar: string
  user_name: string
  work_name?: string
  is_sub: Flag
  /** The name of the place, or just the city. */
  release_area: string
  title?: string
  commen_num: number
  /** The circle that it is linked to; 0 none. */
  workers_id?: number
  workers_name?: string
  /** Empty without a topic. */
  tag_id?: Id
  tag?: string
  ht_logo?: string
  /** The circle's picture. */
  logo?: string
  members_num?: Id
}

/** On a circle's home. */
export interface CircleHomePostItem extends PostItem {
  id: number
  type: PostType
  user_id: number
  /** The writer's picture. */
  logo: string
  user_name: string
  work_name?: string
  city: string
  is_sub: Flag
  title?: string
  comment_num: number
}

/** What the pages of a post and of a question share. */
export interface PostSubject extends Likes {
  id: number
  user_id: number
  user_avatar: string
  user_name: string
  work_name?: string
  release_area: string
  address: string
  is_sub: Flag
  title: string
  content: string
  release_time: string
  workers_id?: number
  is_collection: Flag
  collection_num: number
}

export interface CirclePostDetail extends PostSubject, PostPlace {
  /**
   * A question was opened as a post.
   * @beyond
   */
  type?: PostType
  /** The titles of its topics. */
  tag?: string[]
  files_url?: string[]
  worker_name?: string
}

export interface QuestionDetail extends PostSubject {
  /** The same as `user_avatar` and `user_name`. */
  avatar: string
  userName: string
  workers_name?: string
}

/** A comment on a post, an answer to a question, or a reply to either. */
export interface CircleComment {
  id: number
  /** The first comment of the thread that it stands in; missing when it is that one. */
  parent_id?: number
  /** Whom it answers, unless that is the first comment's writer. */
  reply_name?: string
  create_user_id: number
  user_avatar: string
  user_name: string
  work_name?: string
  join_web_years: number
  release_area: string
  /** Its writer wrote the post too. */
  owner: boolean
  user_content?: string
  create_time: string
  /** The reader may delete it. */
  is_delete: boolean
  is_like: Flag | boolean
  like_count: number
  /** The replies that came along, the oldest first, and how many there are. */
  child_list?: CircleComment[]
  child_num?: number
}

export interface CommentBody {
  /** The post or question. */
  workers_list_id: Id
  content: string
  /** The comment that the whole thread stands below; none begins one. */
  pid?: Id | null
  /** The comment that is answered. */
  reply_id?: Id | null
  /** The stored paths of an answer's pictures. */
  imgs?: string[]
}

export interface AnswerDetail {
  user_id: number
  avatar: string
  userName: string
  work_name?: string
  join_web_years: number
  is_user_sub: Flag
  like_count: number
  is_like: Flag | boolean
  create_time: string
  reply_content: string
  imgs?: string[]
  /** The reader has it among his favourites. */
  is_collection: Flag | boolean
}

/** A topic in a list. */
export interface CircleTopic {
  id: number
  title: string
  content?: string
  /** A label such as "热", with its colours. */
  tag_text?: string
  tag_text_color?: string
  tag_text_background_color?: string
  views_num: number
}

export interface CircleTopicDetail {
  id: number
  title: string
  content: string
  /** 1 the reader follows it. */
  is_sub: Flag
  dev_num: number
  views_num: number
}

/** A place as the post form sends it. */
export interface PostPosition {
  name: string
  address: string
  lat: Id
  lng: Id
  /** The name that the phone's own place goes by. */
  recommend?: string
}

/** What the forms of posts and questions hold. */
interface PostForm {
  title: string
  content: string
  /** Each as "#title#". */
  topics?: string[]
  /** Full addresses. */
  imgList?: string[]
  /** The place that is shown. */
  position?: PostPosition | null
}

/** The place's fields stand in the body too. Where none is shown they tell where the phone is, its city in place of names. */
export interface PostReleaseBody extends PostForm, Partial<PostPosition> {
  type: PostType
  /** 0 keeps it as a draft. */
  is_release: Flag
  /** The draft that this goes on with. */
  cg_id?: Id
  address_name: string
  /** The stored paths of the pictures, joined by ",". */
  files_url?: string
  workers_id?: Id
}

export interface PostDraft extends Partial<PostForm> {
  /** As it was saved, or a list of addresses as other records have it. */
  files_url?: string | string[]
  /** The linked circle, by either name. */
  workers?: { id: number; title?: string; name?: string } | null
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
  sex: Sex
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
