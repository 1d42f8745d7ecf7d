import { usePage } from '@/runtime/page'
import { topPage } from '@/runtime/stack'

/** Who leafs through pages has left one by then: too short to be noticed, long enough to spare its drawing. */
const glance = 120

/** Puts a step off until somebody reads the page. On a page that was left it waits until that shows again. */
export function useWhenRead(step: () => unknown) {
  const page = usePage()
  const shows = () => topPage() === page

  return function wait() {
    if (shows()) return setTimeout(() => (shows() ? step() : wait()), glance)
    const stop = page.hook('show', () => {
      stop()
      wait()
    })
  }
}
