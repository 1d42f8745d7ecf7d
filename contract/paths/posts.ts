import type { Flag, Id, Path } from '../answer'
import type {
  AnswerDetail,
  CircleComment,
  CircleHomePostItem,
  CirclePostDetail,
  CircleTopic,
  CircleTopicDetail,
  CommentBody,
  CreativeCenterStats,
  FollowedPostItem,
  FollowedTopicItem,
  FollowUserItem,
  OwnPostItem,
  PersonPostItem,
  PostDraft,
  PostReleaseBody,
  PostType,
  QuestionDetail,
  RecommendedPostItem,
  SquarePostItem,
  TopicPostItem,
} from '../posts'

/** `order`: 0 as they come, 1 the latest first, 2 the earliest first. */
interface FollowQuery {
  keyword: string
  order: 0 | 1 | 2
  page: number
}

interface CommentQuery {
  workers_list_id: Id
  /** Whose replies are asked for; 0 asks for the comments on the post itself. */
  comment_id: Id
  /** 1 the most popular first, 2 the latest. */
  sort_type?: 1 | 2
  /** Counts from 0 for the comments on an answer. */
  page: number
  /** Asks for the replies after this one, whatever the page. */
  last_id?: Id
}

/** What people tell the workers' circle, and who follows whom. */
export interface PostPaths {
  /** `order`: empty what moves people most first, "fj" what is near. `is_host`: 1 posts with a topic or a circle alone. */
  '/gyq/get_list': Path<{ keyword: string; page: number; is_host: Flag; order?: '' | 'fj' }, SquarePostItem[]>
  /** What a circle's members have linked to it: 1 posts, 2 questions. */
  '/gyq/gyq_release_dev_list': Path<
    { gyq_id: Id; type: PostType; order: 1; page: number },
    CircleHomePostItem[]
  >
  /** Of those whom the user follows. */
  '/home/sub_user_dev_list': Path<{ page: number; keyword: string }, FollowedPostItem[]>
  /** Of those whom he might follow. */
  '/home/sub_recommend_dev_list': Path<{ page: number }, RecommendedPostItem[]>
  /** One person's posts, or his questions. */
  '/gyq/to_user_dev_list': Path<{ to_user_id: Id; type: 1 | 2; page?: number }, PersonPostItem[]>
  '/gyq/detail': Path<{ list_id: Id }, CirclePostDetail>
  '/gyq/wenti_detail': Path<{ dev_id: Id }, QuestionDetail>
  /** Publishes a post or a question, or keeps it as a draft. */
  '/gyq/release_workers': Path<PostReleaseBody, null>
  '/dxbox/details': Path<{ id: Id }, PostDraft>
  /** Likes a post, or takes that back. `msg` is "已点赞" when it is liked now. */
  '/gyq/up_workers': Path<{ workers_list_id: Id }, null>
  '/my/creative_center': Path<object, CreativeCenterStats>
  /** The user's own: 0 all, 1 posts, 2 questions. */
  '/gyq/my_dev_list': Path<{ type: 0 | 1 | 2 }, OwnPostItem[]>
  '/gyq/del_my_dev': Path<{ dev_id: Id }, null>

  /** `total` counts replies too. */
  '/gyq/get_comment_list': Path<CommentQuery, { total: number; list: CircleComment[] }>
  '/gyq/get_wenti_reply_content': Path<{ comment_id: Id }, AnswerDetail>
  '/gyq/comment_workers': Path<CommentBody, CircleComment>
  /** `like_count` is what changes: 1 or -1. */
  '/gyq/like_comment': Path<{ comment_id: Id }, { is_like: Flag; like_count: 1 | -1 }>
  /** Its replies go with it. */
  '/gyq/delete_comment': Path<{ comment_id: Id }, null>

  /** Pages of `limit` topics, or the few that the square shows first. */
  '/gyq/get_ht_list': Path<
    { keyword?: string; page?: number; limit?: number; is_host_top?: 1 },
    { list?: CircleTopic[] }
  >
  /** What a writer may choose from. */
  '/gyq/get_ht_tag': Path<{ keyword: string; page: number }, Pick<CircleTopic, 'title'>[]>
  '/gyq/get_ht_detail': Path<{ id: Id }, CircleTopicDetail>
  /** `order`: 1 recommended, 2 the latest first. */
  '/gyq/get_ht_dev_list': Path<{ tag_id: Id; page: number; order: 1 | 2 }, TopicPostItem[]>
  /** 1 follows a topic, 0 stops it. */
  '/user/topic_operation': Path<{ id: Id; status: Flag }, null>

  /** Follows a user, or stops it. */
  '/home/update_sub_user': Path<{ sub_user_id: Id }, { is_sub: Flag }>
  '/my/my_sub': Path<FollowQuery, { list: FollowUserItem[] }>
  '/my/my_fans': Path<Omit<FollowQuery, 'order'>, { list: FollowUserItem[] }>
  '/my/my_ht': Path<FollowQuery, { list: FollowedTopicItem[] }>
}
