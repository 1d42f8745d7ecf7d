/*
 * Reads and changes what is said under a circle post. Reading loads the comments of the post once
 * and builds either a page of threads or, when last_id is given, the next stretch of replies below
 * one comment. Comments hang together through answeredId, which is 0 for those made on the post
 * itself. Writing and liking go through the comments module first, and the answer is then made
 * from the changed records.
 */
import type { Api } from '@contract'
import type { Answers } from '../answering'
import { pageOf } from '../lists'
import { answerDetail, commentRow } from '../posts/commentRows'
import { commentOf, commentsOn, deleteComment, likeComment, repliesTo, writeComment } from '../posts/comments'
import { choice, list, number, text } from '../read'
import { refuse } from '../refusal'
import { uploadPath } from '../uploads'
import { flag } from '../wording'

/** Replies that come with the comment that they answer, and that come at once when more are asked for. */
const firstReplies = 2
const moreReplies = 10

/** What is said to a post, and the answers to a question. */
export const comments = {
  '/gyq/get_comment_list': ({ workers_list_id, comment_id, sort_type, page, last_id }, { store, user }) => {
    const all = commentsOn(store, number(workers_list_id))
    const parentId = number(comment_id)
    const below = parentId ? repliesTo(all, parentId) : all
    if (last_id !== undefined) {
      // An id that isn't found gives -1, so start becomes 0 and the replies begin from the first
      // again. If last_id sits at index 1, start is 2 and indexes 2 to 11 follow.
      const start = below.findIndex(({ id }) => id === number(last_id)) + 1
      const more = below.slice(start, start + moreReplies)
      return { total: below.length, list: more.map((reply) => commentRow(store, reply, user)) }
    }
    const threads = all
      .filter(({ answeredId }) => answeredId === parentId)
      .map((comment) => ({ comment, replies: repliesTo(all, comment.id) }))
      .sort((one, other) => other.comment.at - one.comment.at || other.comment.id - one.comment.id)
    // Sorting is stable, so threads with equal sums stay newest first. Three likes and two replies
    // (5) come before four likes and none (4).
    if (choice(sort_type, [1, 2]) === 1)
      threads.sort(
        (one, other) =>
          other.comment.likedBy.length +
          other.replies.length -
          one.comment.likedBy.length -
          one.replies.length,
      )
    // The comments on an answer come with everything below them, and their pages count from 0.
    return {
      total: below.length,
      list: pageOf(threads, number(page) + (parentId ? 1 : 0)).map(({ comment, replies }) =>
        commentRow(store, comment, user, replies, parentId ? replies.length : firstReplies),
      ),
    }
  },
  '/gyq/get_wenti_reply_content': ({ comment_id }, { store, user }) =>
    answerDetail(store, commentOf(store, number(comment_id)), user),

  '/gyq/comment_workers': ({ workers_list_id, content, pid, reply_id, imgs }, { store, me }) => {
    const postId = number(workers_list_id)
    // reply_id wins over pid, so a reply to a reply hangs on that reply and not on the comment
    // above it.
    const answeredId = number(reply_id) || number(pid)
    // The longer limit is for direct answers to a question; remarks below such an answer get 300
    // like any other comment.
    const isAnswer = !answeredId && store.circlePosts.get(postId)?.kind === 'question'
    const words = text(content, isAnswer ? 1500 : 300).trim() || refuse('请输入评论内容')
    const comment = writeComment(store, me, {
      postId,
      answeredId,
      content: words,
      pictures: list(imgs, uploadPath, 9),
    })
    return commentRow(store, comment, me, repliesTo(commentsOn(store, postId), comment.id))
  },
  '/gyq/like_comment': ({ comment_id }, { store, me }) => {
    const comment = commentOf(store, number(comment_id))
    likeComment(store, me, comment)
    const likes = comment.likedBy.includes(me.id)
    // like_count is the change and not the total: 1 if the user is among the likers after the
    // call, -1 if he is not.
    return { is_like: flag(likes), like_count: likes ? 1 : -1 }
  },
  '/gyq/delete_comment': ({ comment_id }, { store, me }) => {
    deleteComment(store, me, store.comments.get(number(comment_id)))
    return null
  },
} satisfies Partial<Answers<Api>>
