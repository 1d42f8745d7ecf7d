import { notify, notifyWhile } from '../notices/notify'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { Comment } from './records'

/** Adds somebody to those who like it, or takes them off. Answers whether they like it now. */
export function toggleLike(liked: { likedBy: number[] }, userId: number) {
  const likes = !liked.likedBy.includes(userId)
  liked.likedBy = likes ? [...liked.likedBy, userId] : liked.likedBy.filter((id) => id !== userId)
  return likes
}

export function likeComment(store: Store, user: User, comment: Comment) {
  const likes = toggleLike(comment, user.id)
  const like = { kind: 'like', fromId: user.id, listType: 'comment', listId: comment.id } as const
  notifyWhile(store, likes, comment.userId, like)
}

export function commentOf(store: Store, id: number) {
  const comment = store.comments.get(id)
  return comment && !comment.deleted ? comment : refuse('该评论已删除')
}

export const commentsOn = (store: Store, id: number) =>
  store.comments.filter(({ postId, deleted }) => postId === id && !deleted)

/** Everything that answers a comment, and what answers that in turn: the oldest first. */
export function repliesTo(comments: Comment[], id: number): Comment[] {
  const direct = comments.filter(({ answeredId }) => answeredId === id)
  return [...direct, ...direct.flatMap((reply) => repliesTo(comments, reply.id))].sort(
    (one, other) => one.at - other.at || one.id - other.id,
  )
}

type Words = Pick<Comment, 'postId' | 'answeredId' | 'content' | 'pictures'>

/** Writes a comment and tells whoever it answers. */
export function writeComment(store: Store, user: User, values: Words) {
  const post = store.circlePosts.get(values.postId)
  if (!post || post.deleted) refuse('该动态已被删除')
  const answered = store.comments.get(values.answeredId)
  if (values.answeredId && (answered?.postId !== values.postId || answered.deleted)) refuse('该评论已删除')
  const comment = store.comments.add({
    ...values,
    threadId: answered ? answered.threadId || answered.id : 0,
    userId: user.id,
    deleted: false,
    likedBy: [],
    at: store.now(),
  })
  const told = answered?.userId ?? post.userId
  if (told !== user.id) notify(store, told, { kind: 'comment', fromId: user.id, commentId: comment.id })
  return comment
}

/** A first comment takes its whole thread along, a reply goes alone. Who asks again, as after a lost answer, finds it done. */
export function deleteComment(store: Store, user: User, comment: Comment | undefined) {
  if (comment?.userId !== user.id) refuse('只能删除自己的评论')
  comment.deleted = true
  for (const reply of repliesTo(commentsOn(store, comment.postId), comment.id))
    if (!comment.threadId) reply.deleted = true
    // It would be in no list any more.
    else if (reply.answeredId === comment.id) reply.answeredId = comment.answeredId
}
