import { emit } from '@/runtime/events'
import { onEvent, onShow, usePage, type Page } from '@/runtime/page'
import { topPage } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** Posts, or what people have done with them, are no longer what lists show. */
    back_refresh: 'ok'
  }
}

/** Which page shows the last change already. */
let shownOn: Page | undefined

/** Tells all pages, but for one that shows the change already. */
export function refreshPosts(except?: Page) {
  shownOn = except
  emit('back_refresh', 'ok')
}

/** Renews what a page shows of posts after a change: once, and when the page shows. */
export function onPostsChanged(renew: () => unknown) {
  const page = usePage()
  let isStale = false
  function catchUp() {
    if (!isStale || topPage() !== page) return
    isStale = false
    renew()
  }
  onEvent('back_refresh', () => {
    isStale ||= shownOn !== page
    catchUp()
  })
  onShow(catchUp)
}
