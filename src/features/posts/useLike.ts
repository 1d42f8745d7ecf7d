import type { Likes } from '@contract'
import { takeOnce } from '@/request/takeOnce'
import { useAction } from '@/runtime/useAction'

/** Likes a post, or takes that back. */
export const useLike = (post: () => Likes & { id: number }, change: (likes: Likes) => void) =>
  useAction(async () => {
    const { id, is_like } = post()
    const answer = await takeOnce('/gyq/up_workers', { workers_list_id: id }, is_like)
    if (!answer) return
    const likes = answer.msg === '已点赞'
    change({ is_like: likes ? 1 : 0, up_num: Math.max(0, post().up_num + (likes ? 1 : -1)) })
  })
