import './frame.css'
import type { Route } from './route'

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className: string,
  ...children: Element[]
) {
  const created = document.createElement(tag)
  created.className = className
  created.append(...children)
  return created
}

const white = '#fff'

function titleBar({ title = '', bar = white }: Route) {
  const heading = element('h1', '')
  heading.textContent = title
  const header = element('header', 'title-bar', element('button', 'title-bar-back'), heading)
  if (bar !== white) header.style.background = bar
  return header
}

/** What stands around a page's own content: its title bar, if it has one, and the view that scrolls. */
export function createFrame(route: Route) {
  const body = element('div', 'page-body')
  const view = element('div', 'page-view', body)
  const frame = element('section', 'page', ...(route.bar ? [titleBar(route)] : []), view)
  if (route.dialog) frame.classList.add('dialog')
  if (route.tab) frame.classList.add('tab')
  return { element: frame, view, body }
}

/** One listener for the back buttons of all title bars. */
export function listenToBackButtons(root: HTMLElement, back: () => void) {
  root.addEventListener('click', ({ target }) => {
    if ((target as Element).className === 'title-bar-back') back()
  })
}
