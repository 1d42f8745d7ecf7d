import { once } from '@/runtime/events'
import { onEvent, onShow, usePage } from '@/runtime/page'
import { openPage, openPages, type Given } from '@/runtime/stack'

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

/**
 * For a form whose parts are written on pages of their own: it hears these also when the phone has ended the app meanwhile.
 * Another form can be open further down: each takes only what its own pages answer.
 */
export function onPageAnswer<Name extends keyof AppEvents>(
  event: Name,
  take: (answer: AppEvents[Name]) => void,
) {
  const page = usePage()
  onEvent(event, (answer) => {
    if (openPages().slice(-2).includes(page)) take(answer)
  })
}
