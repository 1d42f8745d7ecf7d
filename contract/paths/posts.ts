import type { Flag, Id, Named, Path } from '../answer'
import type { CirclePostItem, CreativeCenterStats, FollowedTopicItem, FollowUserItem } from '../posts'

/** `order`: 0 as they come, 1 the latest first, 2 the earliest first. */
interface FollowQuery {
  keyword: string
  order: 0 | 1 | 2
  page: number
}

/** What people tell the workers' circle, and who follows whom. */
export interface PostPaths {
  /** Likes a post, or takes that back. `msg` is "已点赞" when it is liked now. */
  '/gyq/up_workers': Path<{ workers_list_id: Id } & Named, null>
  '/my/creative_center': Path<object, CreativeCenterStats>
  /** The user's own: 0 all, 1 posts, 2 questions. */
  '/gyq/my_dev_list': Path<{ type: 0 | 1 | 2 }, CirclePostItem[]>
  '/gyq/del_my_dev': Path<{ dev_id: Id }, null>

  '/my/my_sub': Path<FollowQuery, { list: FollowUserItem[] }>
  '/my/my_fans': Path<Omit<FollowQuery, 'order'>, { list: FollowUserItem[] }>
  '/my/my_ht': Path<FollowQuery, { list: FollowedTopicItem[] }>
  /** 1 follows a topic, 0 stops it. */
  '/user/topic_operation': Path<{ id: Id; status: Flag }, null>
}
