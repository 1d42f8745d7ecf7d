/*
 * Lists the caller's notices about followers, comments and likes. Each request takes the caller's
 * own notices of its kinds, cuts the page, and only then looks up the people, comments, posts or
 * circles they point to. The rows therefore show these things as they are now, not as they were
 * when the notice came.
 */
import type { CommentNoticeItem, LikeFavouriteNoticeItem } from '@contract'
import type { NoticePaths } from '@contract/paths/notices'
import type { Answers, Call } from '../answering'
import { pageOf } from '../lists'
import { flag } from '../wording'
import { follows } from '../posts/posts'
import { actor, own, type NoticeOf } from '../notices/own'

/**
 * The comment and its post must still be in the store, as neither lookup is checked; a deleted
 * comment is one that carries a flag. The row's id is that of the comment, and the notice has its
 * own field.
 */
function commentRow(call: Call, { id, at, content: { fromId, commentId } }: NoticeOf<'comment'>) {
  const { store, me } = call
  const comment = store.comments.get(commentId)!
  const post = store.circlePosts.get(comment.postId)!
  // Undefined when no answered comment is found. The row then quotes the title of the post, or its
  // content if the title is empty.
  const answered = store.comments.get(comment.answeredId)
  return {
    ...actor(call, fromId, at),
    id: comment.id,
    notice_id: id,
    pid: comment.threadId,
    type: post.kind === 'question' ? 2 : 1,
    workers_list_id: post.id,
    content: comment.content,
    is_delete: flag(comment.deleted),
    reply_content: answered?.content ?? (post.title || post.content),
    is_like: flag(comment.likedBy.includes(me.id)),
    imgs: post.pictures[0] ?? '',
  } satisfies CommentNoticeItem
}

/** What was liked or favourited, by the kind of the thing. */
function likedThing({ store }: Call, { kind, listType, listId }: NoticeOf<'like' | 'favourite'>['content']) {
  // Has to come first, because the id belongs to a circle here and would be looked up as a post
  // below.
  if (listType === 'gyq_qz') {
    const circle = store.circles.get(listId)!
    return { list_type: 'collection_qz', list_id: listId, content: circle.title, imgs: circle.logo } as const
  }
  // A liked comment leads to its post: list_id is the id of the post, while the content is that of
  // the comment. Without a comment the id is that of the post itself, and the notice's kind tells
  // a like from a favourite.
  const comment = listType === 'comment' ? store.comments.get(listId) : undefined
  const post = store.circlePosts.get(comment?.postId ?? listId)!
  return {
    list_type: comment ? 'wccLike' : kind === 'like' ? 'devUp' : 'collection',
    list_id: post.id,
    content: comment?.content ?? post.content,
    imgs: post.pictures[0] ?? '',
  } as const
}

/** Followers, comments and likes. */
export const interaction = {
  '/my/sub_my_list': ({ page }, call) =>
    pageOf(own(call, ['follow']), page).map(({ id, at, content: { fromId } }) => ({
      ...actor(call, fromId, at),
      id,
      user_id: fromId,
      is_sub: follows(call.store, call.me, fromId),
    })),
  '/my/reply_my_comment': ({ page }, call) =>
    pageOf(own(call, ['comment']), page).map((notice) => commentRow(call, notice)),
  '/my/like_my_collection': ({ page }, call) =>
    pageOf(own(call, ['like', 'favourite']), page).map(({ id, at, content }): LikeFavouriteNoticeItem => ({
      ...actor(call, content.fromId, at),
      id,
      ...likedThing(call, content),
    })),
} satisfies Partial<Answers<NoticePaths>>
