/*
 * Takes both the new state and the step of the count from the answer's message, not from what the
 * page showed before.
 */
import type { Likes } from '@contract'
import { useAction } from '@/runtime/useAction'
import { useToggle } from './useToggle'

/** Likes a post, or takes that back. */
export function useLike(post: () => Likes & { id: number }, change: (likes: Likes) => void) {
  const toggle = useToggle()
  return useAction(async () => {
    const { id, is_like } = post()
    const isLiked = ({ msg }: { msg: string }) => (msg === '已点赞' ? 1 : 0)
    const answer = await toggle('/gyq/up_workers', { workers_list_id: id }, is_like, isLiked)
    if (!answer) return
    const likes = isLiked(answer)
    // Counted from the post as it stands after the wait; 0 less one stays 0.
    change({ is_like: likes, up_num: Math.max(0, post().up_num + (likes ? 1 : -1)) })
  })
}
