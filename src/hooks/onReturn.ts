import { onShow } from '@/runtime/page'

/** Runs a step whenever the user comes back to the page. */
export function onReturn(step: () => unknown) {
  let shownBefore = false
  onShow(() => {
    if (shownBefore) step()
    shownBefore = true
  })
}
