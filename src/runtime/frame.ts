import './frame.css'
import type { Route } from './route'

const titleBar =
  '<header class="title-bar"><button class="title-bar-back" aria-label="返回"></button><h1></h1></header>'
const view = '<div class="page-view"><div class="page-body"></div></div>'

/** What stands around a page's own content: its title bar, if it has one, and the view that scrolls. */
export function createFrame({ title = '', bar, dialog, tab }: Route) {
  // Without a meaning of its own: what a page says of its sections is not meant for this.
  const frame = document.createElement('div')
  frame.className = 'page' + (dialog ? ' dialog' : tab ? ' tab' : '')
  frame.innerHTML = bar ? titleBar + view : view
  if (bar) {
    const header = frame.firstChild as HTMLElement
    header.lastChild!.textContent = title
    if (bar !== '#fff') header.style.background = bar
  }
  return frame
}

/** One listener for the back buttons of all title bars. */
export function listenToBackButtons(root: HTMLElement, back: () => void) {
  root.addEventListener('click', ({ target }) => {
    if ((target as Element).className === 'title-bar-back') back()
  })
}
