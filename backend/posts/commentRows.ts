/*
 * Turns stored comments into the rows that a client gets, both for comments under a post and for
 * an answer that has a page of its own. The two row builders take the author's fields from the
 * same helper and then add what depends on the viewer, such as whether he likes it. Which replies
 * come along, and in what order, is settled by the caller.
 */
import type { AnswerDetail, CircleComment } from '@contract'
import { workName } from '../jobs/workTypes'
import { ownerOf, resumeOf, shownName } from '../people'
import type { User } from '../records'
import { nearestRegion, placeNames } from '../regions'
import type { Store } from '../store'
import { ago, flag, yearsSince } from '../wording'
import { follows } from './posts'
import type { Comment } from './records'

function writer(store: Store, comment: Comment) {
  const user = ownerOf(store, comment)
  const { workId, startedOn } = resumeOf(store, user)
  return {
    user,
    name: shownName(user),
    work_name: workName(store, workId),
    join_web_years: yearsSince(store.now(), startedOn),
  }
}

/** A comment with those of its replies that come along. */
export function commentRow(
  store: Store,
  comment: Comment,
  viewer: User | undefined,
  replies: Comment[] = [],
  shown = replies.length,
): CircleComment {
  // Replies nest one level deep: the inner call hands on no replies of its own, so a reply's row
  // has neither child_list nor child_num. With five replies and shown at 2, child_list holds the
  // first two while child_num still says 5.
  const { user, name, work_name, join_web_years } = writer(store, comment)
  // A name is given only when the answered comment is itself a reply, so its threadId isn't 0.
  // Answering the thread's first comment, or the post, leaves reply_name empty.
  const answered = store.comments.get(comment.answeredId)
  return {
    id: comment.id,
    ...(comment.threadId > 0 && { parent_id: comment.threadId }),
    reply_name: answered?.threadId ? writer(store, answered).name : '',
    create_user_id: user.id,
    user_avatar: user.avatar,
    user_name: name,
    work_name,
    join_web_years,
    release_area: placeNames(nearestRegion(user.latitude, user.longitude).id).city,
    owner: store.circlePosts.get(comment.postId)!.userId === user.id,
    user_content: comment.content,
    create_time: ago(store.now(), comment.at),
    is_delete: user.id === viewer?.id,
    is_like: flag(viewer && comment.likedBy.includes(viewer.id)),
    like_count: comment.likedBy.length,
    ...(replies.length > 0 && {
      child_list: replies.slice(0, shown).map((reply) => commentRow(store, reply, viewer)),
      child_num: replies.length,
    }),
  }
}

/** An answer to a question on a page of its own. */
export function answerDetail(store: Store, answer: Comment, viewer: User | undefined): AnswerDetail {
  const { user, name, work_name, join_web_years } = writer(store, answer)
  return {
    user_id: user.id,
    avatar: user.avatar,
    userName: name,
    work_name,
    join_web_years,
    is_user_sub: follows(store, viewer, user.id),
    like_count: answer.likedBy.length,
    is_like: flag(viewer && answer.likedBy.includes(viewer.id)),
    create_time: ago(store.now(), answer.at),
    reply_content: answer.content,
    ...(answer.pictures.length > 0 && { imgs: answer.pictures }),
    // Only questions can be saved.
    is_collection: 0,
  }
}
