import {
  getCurrentInstance,
  h,
  onBeforeMount,
  onBeforeUnmount,
  render,
  type AppContext,
  type Component,
  type ComponentPublicInstance,
  type VNode,
} from 'vue'
import { parseAddress, type Query } from './address'
import { on } from './events'
import { createFrame } from './frame'
import { nextLevel } from './level'
import PageFailure from './PageFailure.vue'
import { loadCode } from './load'
import type { Route } from './route'
import { whenSettled } from './settled'

interface Hooks {
  show: () => void
  hide: () => void
  /** The pull-down indicator shows until the step is done. */
  pullDown: () => unknown
  reachBottom: () => void
  /** True keeps the page open and ends the key press. */
  backPress: () => boolean | void
  scroll: (top: number) => void
  /** A tap on the tab bar's item of the page that already shows. */
  tabTap: () => void
}

/** How far from its end a page counts as scrolled to the bottom, in px. */
const bottomReach = 50

/** The page that each component tree was drawn for. */
const pages = new WeakMap<VNode, Page>()

/** One open page. The same route can be open several times. */
export class Page {
  /** Missing until the page is drawn: pages brought back by a reload are drawn when they are reached. */
  element?: HTMLElement
  /** The element that scrolls. */
  body!: HTMLElement
  /** Whether the page got what it is about. It waits a moment for that before it shows, and without it stays away. */
  complete?: Promise<boolean>
  /** Refreshes the page as if the user had pulled it down. */
  refresh?: () => Promise<void>
  private hooks?: { [Name in keyof Hooks]?: Set<Hooks[Name]> }

  constructor(
    readonly address: string,
    readonly route: Route,
  ) {}

  get path() {
    return parseAddress(this.address).path
  }

  get query(): Query {
    return parseAddress(this.address).query
  }

  /** Draws the page. What it costs does not depend on how many pages are open. */
  draw(component: Component, parent: HTMLElement, app: AppContext, props?: object) {
    const element = (this.element = createFrame(this.route))
    element.hidden = true
    const view = element.lastChild as HTMLElement
    const body = (this.body = view.firstChild as HTMLElement)
    if (this.route.refresh)
      whenSettled(async () => {
        const { attachPullDown } = await loadCode(() => import('./pullDown'), Infinity)
        this.refresh = attachPullDown(view, body, () => this.run('pullDown'))
      })
    parent.append(element)
    this.fill = (content, props) => {
      const tree = h(content, props)
      tree.appContext = app
      pages.set(tree, this)
      render(tree, body)
    }
    this.begin = () => this.fill(component, props)
    this.begin()
  }

  private begin!: () => void
  private fill!: (content: Component, props?: object) => void
  private failed = false

  /** Says in place of the page that it can't be drawn, and offers to begin again. */
  fail() {
    if (this.failed) return
    this.failed = true
    const onRetry = () => {
      this.failed = false
      this.begin()
      if (!this.element?.hidden) this.run('show')
    }
    // What is being drawn comes to its end first.
    queueMicrotask(() => {
      if (!this.element?.isConnected) return
      // The page's sheets lie in its body, too, and go with it: the notice can't be put before them.
      render(null, this.body)
      this.fill(PageFailure, { bar: !this.route.bar, onRetry })
    })
  }

  /** How high the page lies. Tab pages stay at the bottom. */
  level = 0

  show() {
    if (!this.route.tab) this.level ||= nextLevel()
    this.element!.style.zIndex = String(this.level || '')
    this.element!.hidden = false
  }

  close() {
    if (!this.element) return
    render(null, this.body)
    this.element.remove()
  }

  set title(title: string) {
    const heading = this.element?.querySelector(':scope > .title-bar > h1')
    if (heading) heading.textContent = title
  }

  private reachedHeight = 0

  onScroll() {
    const { scrollTop, scrollHeight, clientHeight } = this.body
    this.run('scroll', scrollTop)
    if (scrollHeight - scrollTop - clientHeight > bottomReach) this.reachedHeight = 0
    else if (this.reachedHeight !== scrollHeight) {
      this.reachedHeight = scrollHeight
      this.run('reachBottom')
    }
  }

  hook<Name extends keyof Hooks>(name: Name, step: Hooks[Name]) {
    const hooks: { [N in Name]?: Set<Hooks[N]> } = (this.hooks ??= {})
    const steps = (hooks[name] ??= new Set())
    steps.add(step)
    return () => steps.delete(step)
  }

  /** Offers the back key to what lies over the page, the latest first. Answers whether the page stays open. */
  takesBack() {
    return [...(this.hooks?.backPress ?? [])].reverse().some((step) => step())
  }

  /** Runs the steps that the page has for a moment of its life, and gives their results. */
  run<Name extends keyof Hooks>(name: Name, ...values: Parameters<Hooks[Name]>) {
    const steps = [...(this.hooks?.[name] ?? [])] as ((...values: Parameters<Hooks[Name]>) => unknown)[]
    return steps.map((step) => step(...values))
  }
}

/** A page that can't be drawn says so. After any other error it stays as it is. */
export function handleError(error: unknown, component: ComponentPublicInstance | null, moment: string) {
  console.error(error)
  // A released build names the moments by their numbers.
  if (component && /(setup|render) function|runtime-[01]$/.test(moment))
    pages.get(component.$.root.vnode)?.fail()
}

/** The page that the calling component belongs to. */
export function usePage() {
  const component = getCurrentInstance()
  const page = component && pages.get(component.root.vnode)
  if (!page) throw new Error('Only a component of a page can ask for its page')
  return page
}

const hook =
  <Name extends keyof Hooks>(name: Name) =>
  (step: Hooks[Name]) =>
    onBeforeUnmount(usePage().hook(name, step))

export const onShow = hook('show')
export const onHide = hook('hide')
export const onPullDownRefresh = hook('pullDown')
export const onReachBottom = hook('reachBottom')
export const onBackPress = hook('backPress')
export const onPageScroll = hook('scroll')
export const onTabTap = hook('tabTap')
export { onBeforeUnmount as onUnload }

/** Runs once, when the page's code is set up and before it is drawn. */
export function onLoad(step: (query: Query) => void) {
  const { query } = usePage()
  onBeforeMount(() => step(query))
}

/** Listens to a global event for as long as the page is open. */
export function onEvent<Name extends keyof AppEvents>(
  name: Name,
  handler: (payload: AppEvents[Name]) => void,
) {
  const stop = on(name, handler)
  onBeforeUnmount(stop)
  return stop
}
