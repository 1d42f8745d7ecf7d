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

const { style } = document.documentElement
let highest = innerHeight

/**
 * The on-screen keyboard makes the whole app lower, or covers it. Then a page that resizes ends above it, and under any
 * other the browser slides the window up. What is being typed in stays in sight.
 */
visible?.addEventListener('resize', () => {
  const height = Math.round(visible.height * visible.scale)
  const covered = Math.max(0, innerHeight - height)
  style.setProperty('--keyboard', `${covered}px`)
  highest = Math.max(highest, innerHeight)
  // A browser's own bars are lower than any keyboard.
  const field = height < highest - 100 ? document.activeElement?.closest('input, textarea') : undefined
  // The keyboard covers the phone's own bar.
  style.setProperty('--bottom-inset', field ? '0px' : null)
  const page = field?.closest('.page.resize')
  if (!field || (covered && !page)) return
  // The browser may have slid it up before it knew.
  if (covered) page!.scrollIntoView()
  field.scrollIntoView({ block: 'nearest' })
})

/** One listener for the back buttons of all title bars. */
export function listenToBackButtons(root: HTMLElement, back: () => void) {
  root.addEventListener('click', ({ target }) => {
    if ((target as Element).className === 'title-bar-back') back()
  })
}
