import './frame.css'
import type { Route } from './route'

const titleBar =
  '<header class="title-bar"><button class="title-bar-back" aria-label="返回"></button><h1></h1></header>'
const view = '<div class="page-view"><div class="page-body"></div></div>'

/** What stands around a page's own content: its title bar, if it has one, and the view that scrolls. */
export function createFrame({ title = '', bar, dialog, tab, keyboard }: Route) {
  // Without a meaning of its own: what a page says of its sections is not meant for this.
  const frame = document.createElement('div')
  frame.className = ['page', dialog && 'dialog', tab && 'tab', keyboard].filter(Boolean).join(' ')
  frame.innerHTML = bar ? titleBar + view : view
  if (bar) {
    const header = frame.firstChild as HTMLElement
    header.lastChild!.textContent = title
    if (bar !== '#fff') header.style.background = bar
  }
  return frame
}

const visible = window.visualViewport

/** A page that resizes ends above the on-screen keyboard. Under any other the browser slides the window up. */
visible?.addEventListener('resize', () => {
  const covered = Math.max(0, Math.round(innerHeight - visible.height * visible.scale))
  document.documentElement.style.setProperty('--keyboard', `${covered}px`)
  const field = document.activeElement
  const page = field?.closest('.page.resize')
  if (!covered || !page) return
  // The browser may have slid it up before it knew.
  page.scrollIntoView()
  field!.scrollIntoView({ block: 'nearest' })
})

/** One listener for the back buttons of all title bars. */
export function listenToBackButtons(root: HTMLElement, back: () => void) {
  root.addEventListener('click', ({ target }) => {
    if ((target as Element).className === 'title-bar-back') back()
  })
}
