import { once } from '@/runtime/events'
import { onShow } from '@/runtime/page'
import { openPage, type Given } from '@/runtime/stack'

/**
 * For a page that opens others which answer by an event. `openFor` answers whether the page could be opened; an event
 * of the same name that comes after the user has returned was meant for somebody else.
 */
export function usePageAnswer() {
  let stop = () => {}
  // Some pages answer right after they have closed.
  onShow(() => setTimeout(stop))

  return async function openFor<Name extends keyof AppEvents>(
    path: string,
    event: Name,
    take: (answer: AppEvents[Name]) => void,
    given?: Given,
  ) {
    if (!(await openPage(path, {}, given))) return false
    stop = once(event, take)
    return true
  }
}
