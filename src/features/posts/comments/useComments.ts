import type { CircleComment, Flag, Id } from '@contract'
import { computed, shallowRef, watch } from 'vue'
import { usePagedList } from '@/hooks/usePagedList'
import { adding } from '@/request/adding'
import { askWithList, take } from '@/request/ask'
import { takeAgain } from '@/request/takeAgain'
import { toast } from '@/runtime/feedback'
import { onEvent, onReachBottom, usePage } from '@/runtime/page'
import type { PopupTask } from '@/features/tasks/weeklyPopup'
import { asList, uniqueBy } from '@/tool'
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

/** A comment with its replies, which may come without any. */
const withReplies = (comment: CircleComment) => ({
  ...comment,
  child_list: asList(comment.child_list),
  child_num: comment.child_num ?? 0,
})
export type Thread = ReturnType<typeof withReplies>

/** What the user answers: a comment, and the first one of its thread. */
export interface Answered {
  thread: Thread
  comment: CircleComment
}

type Liked = Pick<CircleComment, 'is_like' | 'like_count'>

const asFlag = (holds: Flag | boolean): Flag => (holds ? 1 : 0)

/** Likes a comment, or takes that back. Answers how it stands then. */
export function useCommentLike() {
  const toggle = useToggle()
  return async ({ id, is_like, like_count }: Liked & { id: Id }) => {
    const isLiked = ({ data }: { data: { is_like: Flag | boolean } }) => asFlag(data.is_like)
    const answer = await toggle('/gyq/like_comment', { comment_id: id }, asFlag(is_like), isLiked)
    return answer && { is_like: isLiked(answer), like_count: like_count + answer.data.like_count }
  }
}

/** What is said to a post, a question or an answer. `CommentList` shows it. */
export function useComments({ postId, answerId, onDeed = () => {} }: Options) {
  /** Unknown until a list has come. */
  const total = shallowRef<number>()

  /** The comments on an answer count their pages from 0. */
  const pageNumber = (page: number) => (answerId ? page - 1 : page)
  const listOf = (sort_type: Order) =>
    usePagedList(
      async (page) => {
        const answer = await askWithList('/gyq/get_comment_list', {
          workers_list_id: postId,
          comment_id: answerId ?? 0,
          sort_type,
          page: pageNumber(page),
        })
        // A page without rows may come without it.
        total.value = answer?.total ?? total.value
        return answer?.list.map(withReplies)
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
  const change = (id: number, part: Partial<CircleComment>) =>
    list.value.change((row) => ({
      ...row,
      ...(row.id === id && part),
      child_list: row.child_list.map((reply) => (reply.id === id ? { ...reply, ...part } : reply)),
    }))
  const changeThread = (id: number, step: (thread: Thread) => Partial<Thread>) =>
    list.value.change((row) => (row.id === id ? { ...row, ...step(row) } : row))

  /** The thread that a comment stands in, or begins. */
  const find = (id: number) =>
    list.value.rows.find((row) => [row, ...row.child_list].some((comment) => comment.id === id))

  function takeIn(written: CircleComment, thread?: Thread) {
    // It may have come with the list already.
    if (find(written.id)) return
    count(1)
    if (!thread) return list.value.prepend(withReplies(written))
    changeThread(thread.id, ({ child_num, child_list }) => ({
      child_num: child_num + 1,
      // It is the latest: those before it come first.
      child_list: child_num > child_list.length ? child_list : [...child_list, written],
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
      const answer = await adding(
        take('/gyq/comment_workers', {
          workers_list_id: postId,
          content,
          pid: target ? target.parent_id || target.id : answerId,
          reply_id: target?.id,
        }),
      )
      if (!answer) return false
      takeIn(answer.data, answered?.thread)
      onDeed('complete_the_review')
      return true
    },
    async like(comment: CircleComment) {
      const likes = await likeComment(comment)
      if (!likes) return
      change(comment.id, likes)
      onDeed('like_friends')
    },
    async remove({ id }: CircleComment) {
      if (!(await takeAgain('/gyq/delete_comment', { comment_id: id }))) return
      toast('删除成功')
      const row = find(id)
      if (!row) return
      if (row.id === id) {
        count(-1 - row.child_num)
        list.value.remove(row)
        // Below an answer, what was said to the comment may stay without it.
        if (answerId && row.child_num) void list.value.renew()
        return
      }
      count(-1)
      changeThread(row.id, ({ child_num, child_list }) => ({
        child_num: child_num - 1,
        child_list: child_list.filter((reply) => reply.id !== id),
      }))
    },
    /** Brings further replies of a thread. */
    async more({ id, child_list }: Thread) {
      const last = child_list.at(-1)
      const answer = await askWithList('/gyq/get_comment_list', {
        workers_list_id: postId,
        // What is said to an answer stands below that answer, however deep.
        comment_id: last?.parent_id || id,
        last_id: last?.id ?? 0,
        page: pageNumber(list.value.filled),
      })
      if (!answer) return
      changeThread(id, (thread) => {
        const replies = uniqueBy([...thread.child_list, ...answer.list], 'id')
        // Those that were promised and don't come are gone.
        const isEnd = replies.length === thread.child_list.length
        return { child_list: replies, child_num: isEnd ? replies.length : thread.child_num }
      })
    },
  }
}

export type Comments = ReturnType<typeof useComments>
