import type { CircleComment, Id } from '@contract'
import { computed, shallowRef, watch } from 'vue'
import { usePagedList } from '@/hooks/usePagedList'
import { askRecord } from '@/request/ask'
import { takeAgain } from '@/request/takeAgain'
import { takeOnce } from '@/request/takeOnce'
import { toast } from '@/runtime/feedback'
import { onEvent, onReachBottom, usePage } from '@/runtime/page'
import { asList, uniqueBy, type PopupTask } from '@/tool'
import { onPostsChanged, refreshPosts } from '../refresh'
import { useToggle } from '../useToggle'

interface Options {
  /** The post or question. */
  postId: Id
  /** The answer that the comments are about; without one it is the post itself. */
  answerId?: Id
  /** Hears of what a weekly task asks for. */
  onDeed?: (task: PopupTask) => unknown
}

/** 1 the most popular first, 2 the latest. */
type Order = 1 | 2

/** What the user answers: a comment, and the first one of its thread. */
export interface Answered {
  thread: CircleComment
  comment: CircleComment
}

type Liked = Pick<CircleComment, 'is_like' | 'like_count'>

/** Likes a comment, or takes that back. Answers how it stands then. */
export function useCommentLike() {
  const toggle = useToggle()
  return async ({ id, is_like, like_count }: Liked & { id: Id }) => {
    const answer = await toggle('/gyq/like_comment', { comment_id: id }, is_like, ({ data }) => data.is_like)
    return answer && { is_like: answer.data.is_like, like_count: like_count + answer.data.like_count }
  }
}

/** One without replies may come without their fields. */
const whole = (comment: CircleComment) => ({
  ...comment,
  child_list: asList(comment.child_list),
  child_num: comment.child_num ?? 0,
})

/** Takes out a reply with everything that answers it, which comes later. */
function without(replies: CircleComment[], id: number) {
  const gone = new Set([id])
  return replies.filter((reply) => {
    if (gone.has(reply.reply_id)) gone.add(reply.id)
    return !gone.has(reply.id)
  })
}

/** What is said to a post, a question or an answer. `CommentList` shows it. */
export function useComments({ postId, answerId, onDeed = () => {} }: Options) {
  /** Unknown until a list has come. */
  const total = shallowRef<number>()

  const listOf = (sort_type: Order) =>
    usePagedList(
      async (page) => {
        const answer = await askRecord('/gyq/get_comment_list', {
          workers_list_id: postId,
          comment_id: answerId ?? 0,
          sort_type,
          // The comments on an answer count their pages from 0.
          page: answerId ? page - 1 : page,
        })
        if (answer) total.value = answer.total
        return answer && asList(answer.list).map(whole)
      },
      { followsPage: false },
    )
  const lists = { 1: listOf(1), 2: listOf(2) }
  const order = shallowRef<Order>(1)
  const list = computed(() => lists[order.value])
  void list.value.reload()
  onReachBottom(() => list.value.more())
  // An answer has a page of its own, where more is said to it.
  onPostsChanged(() => list.value.renew())
  // Only who wrote a comment can delete it.
  onEvent('login_before', () => list.value.renew())
  const page = usePage()
  watch(total, (_, before) => before !== undefined && refreshPosts(page))
  const likeComment = useCommentLike()

  const count = (change: number) => (total.value = Math.max(0, (total.value ?? 0) + change))

  /** Changes a comment wherever it stands. */
  const change = (id: number, step: (comment: CircleComment) => CircleComment) =>
    list.value.change((row) => {
      if (row.id === id) return step(row)
      const child_list = row.child_list.map((reply) => (reply.id === id ? step(reply) : reply))
      return { ...row, child_list }
    })

  /** The thread that a comment stands in, or begins. */
  const find = (id: number) =>
    list.value.rows.find((row) => [row, ...row.child_list].some((comment) => comment.id === id))

  function takeIn(written: CircleComment, thread?: CircleComment) {
    // Sent again after a lost answer, it may have come with the list.
    if (find(written.id)) return
    count(1)
    if (!thread) return list.value.prepend(written)
    change(thread.id, (row) => ({
      ...row,
      child_num: row.child_num + 1,
      // It is the latest: those before it come first.
      child_list: row.child_num > row.child_list.length ? row.child_list : [...row.child_list, written],
    }))
  }

  return {
    get total() {
      return total.value
    },
    get order() {
      return order.value
    },
    get list() {
      return list.value
    },
    choose(chosen: Order) {
      order.value = chosen
      return list.value.restart()
    },
    /** Answers whether it was taken. */
    async write(content: string, answered?: Answered) {
      const target = answered?.comment
      const answer = await takeOnce('/gyq/comment_workers', {
        workers_list_id: postId,
        content,
        pid: target ? target.parent_id || target.id : answerId,
        reply_id: target?.id,
      })
      if (!answer) return false
      takeIn(whole(answer.data), answered?.thread)
      onDeed('complete_the_review')
      return true
    },
    async like(comment: CircleComment) {
      const likes = await likeComment(comment)
      if (!likes) return
      change(comment.id, (row) => ({ ...row, ...likes }))
      if (likes.is_like) onDeed('like_friends')
    },
    async remove({ id }: CircleComment) {
      if (!(await takeAgain('/gyq/delete_comment', { comment_id: id }))) return
      toast('删除成功')
      const row = find(id)
      if (!row) return
      if (row.id === id) {
        count(-1 - row.child_num)
        return list.value.remove(row)
      }
      const child_list = without(row.child_list, id)
      const gone = row.child_list.length - child_list.length
      count(-gone)
      list.value.replace({ ...row, child_list, child_num: row.child_num - gone })
    },
    /** Brings further replies of a thread. */
    async more({ id, child_list }: CircleComment) {
      const answer = await askRecord('/gyq/get_comment_list', {
        workers_list_id: postId,
        comment_id: id,
        last_id: child_list.at(-1)?.id ?? 0,
        page: list.value.page,
      })
      if (!answer) return
      change(id, (row) => {
        const replies = uniqueBy([...row.child_list, ...asList(answer.list)], 'id')
        // Those that were promised and don't come are gone.
        const isEnd = replies.length === row.child_list.length
        return { ...row, child_list: replies, child_num: isEnd ? replies.length : row.child_num }
      })
    },
  }
}

export type Comments = ReturnType<typeof useComments>
