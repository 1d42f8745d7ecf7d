import { emit } from '@/runtime/events'
import { onEvent, onShow, usePage } from '@/runtime/page'
import { topPage } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** Posts, or what people have done with them, are no longer what lists show. */
    back_refresh: 'ok'
  }
}

export const refreshPosts = () => emit('back_refresh', 'ok')

/**
 * Renews what a page shows of posts: once, and when the page shows. A page that takes in by itself what is done on it
 * wants no `own` news.
 */
export function onPostsChanged(renew: () => unknown, own = true) {
  const page = usePage()
  let isStale = false
  const catchUp = () => {
    if (!isStale || topPage() !== page) return
    isStale = false
    renew()
  }
  onEvent('back_refresh', () => {
    isStale ||= own || topPage() !== page
    catchUp()
  })
  onShow(catchUp)
}
