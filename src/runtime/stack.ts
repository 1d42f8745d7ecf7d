import { shallowRef, type App, type Component } from 'vue'
import { toAddress, type Values } from './address'
import { emit } from './events'
import { currentLoading, toast } from './feedback'
import { listenToBackButtons } from './frame'
import { recordPages, startHistory } from './history'
import { loadCode } from './load'
import { handleError, Page } from './page'
import type { FindRoute } from './route'
import { swallowSecondTap } from './secondTap'

/** What is open, bottom to top. */
const stack = shallowRef<readonly Page[]>([])
/** Tab pages stay alive while another tab shows. */
const tabs = new Map<string, Page>()

/** The top page and, under dialogs, the page that they lie over. */
let visible: readonly Page[] = []
/** The page that shows under any dialogs. */
export const frontPage = shallowRef<Page>()

/** Dialogs don't count: one may come at any time, and no page needs to know. */
export const openPages = () => stack.value.filter((page) => !page.route.dialog)
export const topPage = () => openPages().at(-1)

/** Where the page lies that dialogs lie over. */
const frontIndex = (pages: readonly Page[]) => pages.findLastIndex((page) => !page.route.dialog)
/** Nobody has answered these yet: they stay when the page below them is left. */
const openDialogs = () => stack.value.slice(frontIndex(stack.value) + 1)

/** What the phone shows over the pages, such as its dialer or another app, and how to leave it. No page knows of it. */
const screens = new Map<Page, () => void>()

export interface Start {
  findRoute: FindRoute
  /** The first page, and the one under any other page that the app is started on. */
  home: string
  quit: () => void
  /** Comes before the first page. False keeps the pages from opening. */
  before?: () => Promise<boolean>
}

let start: Start
let isOpen = true
let app: App
let root: HTMLElement

/** A page whose code didn't come stays closed. */
function tellFailure(error: unknown): undefined {
  console.error(error)
  toast('页面加载失败，请检查网络后重试')
}

async function prepare(address: string) {
  const path = address.split('?', 1)[0]!
  const alive = tabs.get(path)
  if (alive) return alive
  const route = await Promise.resolve(start.findRoute(path)).catch(tellFailure)
  return route && new Page(address, route)
}

/** Draws a page that isn't drawn yet. Answers whether it is there now. */
export async function draw(page: Page | undefined) {
  if (!page || page.element) return !!page
  let component: Component
  try {
    component = (await loadCode(page.route.load)).default
  } catch (error) {
    tellFailure(error)
    return false
  }
  // Two ways may lead here while it loads.
  if (!page.element) page.draw(component, root, app._context)
  return true
}

async function place(pages: readonly Page[]) {
  const before = stack.value
  stack.value = pages
  for (const page of pages) if (page.route.tab) tabs.set(page.path, page)

  for (const page of visible) page.element!.hidden = true
  visible = pages.slice(Math.max(0, frontIndex(pages)))
  for (const page of visible) page.show()
  frontPage.value = visible[0]

  const closed = before.filter((page) => !pages.includes(page) && tabs.get(page.path) !== page)
  recordPages(addresses())
  // The user sees the page first; then the others are cleared away and it hears that it shows.
  await nextFrame()
  for (const page of closed) page.close()
  announceFront()
}

const nextFrame = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))

/** What arrives by then is worth the wait: the page shows without a flicker. */
const afterMoment = () => new Promise<void>((done) => setTimeout(done, 100))

async function arrivesComplete(page: Page) {
  const { complete } = page
  page.complete = undefined
  return !complete || (await Promise.race([complete, afterMoment()])) !== false
}

/** What a page begins with, by the events that bring it: they come before it shows and anybody can type. */
export type Given = Partial<AppEvents>

function hand(given: Given) {
  for (const name of Object.keys(given) as (keyof AppEvents)[])
    emit(name, given[name] as AppEvents[typeof name])
}

const arriving = new Map<string, Promise<boolean>>()
/** What a tap asked for and has yet to come. The back key takes the tap back, and does nothing else. */
const awaited = new Set<Page>()

function takeTapBack() {
  for (const { address } of awaited) arriving.delete(address)
  const wasTapped = awaited.size > 0
  awaited.clear()
  return wasTapped
}

/** Loads a page and puts it where `arrange` says. A second tap while it loads does not open it twice. */
function arrive(address: string, arrange: (page: Page) => readonly Page[], given: Given = {}) {
  const already = arriving.get(address)
  if (already) return already
  const arrival = (async () => {
    const page = await prepare(address)
    if (!page) return false
    const isTapped = !page.route.tab && !page.route.dialog
    if (isTapped) awaited.add(page)
    const isDrawn = await draw(page)
    if (isDrawn) hand(given)
    const isComplete = isDrawn && (await arrivesComplete(page))
    const isWanted = awaited.delete(page) || !isTapped
    if (!isComplete || !isWanted) page.close()
    else {
      if (isTapped) swallowSecondTap()
      await place(arrange(page))
    }
    return isComplete && isWanted
  })().finally(() => arriving.get(address) === arrival && arriving.delete(address))
  arriving.set(address, arrival)
  return arrival
}

/** Spares the first tap that opens a page the wait for its code. */
export async function preloadPage(path: string) {
  const route = await start.findRoute(path)
  if (route) await loadCode(route.load)
}

/** Opens a page on top. Answers, once it is drawn, whether it could be opened. */
export const openPage = (path: string, values?: Values, given?: Given) =>
  arrive(toAddress(path, values), (page) => [...stack.value, page], given)

/** Replaces the top page. */
export const redirectTo = (path: string, values?: Values, given?: Given) =>
  arrive(
    toAddress(path, values),
    (page) => [...stack.value.slice(0, frontIndex(stack.value)), page, ...openDialogs()],
    given,
  )

/** The tab that was asked for last. One from before may arrive later, and stays hidden then. */
let wantedTab = ''

/** Closes every page but the tab pages and shows one of these. Refuses any other page. */
export async function switchTab(path: string) {
  wantedTab = path
  const route = await start.findRoute(path)
  return (
    !!route?.tab &&
    arrive(path, (page) => {
      tabs.set(path, page)
      return path === wantedTab ? [page, ...openDialogs()] : stack.value
    })
  )
}

/** Closes every page, the tab pages too, and opens one. */
export function relaunch(path: string, values?: Values) {
  const hidden = [...tabs.values()].filter((page) => !stack.value.includes(page))
  for (const page of hidden) page.close()
  tabs.clear()
  return arrive(toAddress(path, values), (page) => [page])
}

/** Goes back by a number of pages, at most to the first one. An inner page that stands alone gives way to Home. */
export async function goBack(count = 1) {
  swallowSecondTap()
  const front = frontIndex(stack.value)
  if (front < 1 && !stack.value[0]?.route.tab) return void switchTab(start.home)
  const rest = stack.value.slice(0, Math.max(1, front + 1 - count))
  if (await draw(rest.at(-1))) await place([...rest, ...openDialogs()])
}

/** Closes a dialog, whatever has come since. */
export function closeDialog(dialog: Page) {
  swallowSecondTap()
  return place(stack.value.filter((page) => page !== dialog))
}

/** Shows a phone's screen over everything until it emits `leave`, and answers what it left with. */
export const showScreen = (view: Component, props: object) =>
  new Promise<unknown>((done) => {
    const screen = new Page('', { dialog: true, load: async () => ({ default: view }) })
    function onLeave(outcome: unknown) {
      swallowSecondTap()
      screens.delete(screen)
      screen.close()
      done(outcome)
    }
    screen.draw(view, root, app._context, { ...props, onLeave })
    screen.show()
    screens.set(screen, () => onLeave(undefined))
  })

function leaveApp() {
  isOpen = false
  recordPages([])
  start.quit()
}

/**
 * The back key closes what lies on top, and that alone. On the only page it leaves the app. Answers whether the app
 * stays open.
 */
export function pressBack() {
  const page = stack.value.at(-1)
  const [screen, leave] = [...screens].at(-1) ?? []
  const top = screen && screen.level > (page?.level ?? 0) ? screen : page
  const loading = currentLoading.value
  // What holds the taps holds the back key too.
  const isHeld = loading?.mask && loading.level > (top?.level ?? 0)
  if (isHeld) loading.cancel?.()
  else if (isOpen && !takeTapBack() && !top?.takesBack()) {
    if (top === screen) leave?.()
    else if (top?.route.dialog) void closeDialog(top)
    else if (stack.value.length > 1 || !top?.route.tab) void goBack()
    else leaveApp()
  }
  return isOpen
}

/** A swipe from the edge goes back too, but neither answers a dialog nor leaves the app. */
export function swipeBack() {
  const isAsked = frontPage.value !== stack.value.at(-1)
  if (!isAsked && (screens.size || stack.value.length > 1)) pressBack()
}

const addresses = () => stack.value.map((page) => page.address)

/** Brings the pages back that were open before a reload. */
async function restore(wanted: readonly string[]) {
  const found = await Promise.all(wanted.map(prepare))
  // Nobody waits any more for the answer of a dialog that was open.
  const pages = found.filter((page) => page && !page.route.dialog) as Page[]
  // A tab page always stands at the bottom.
  const bottom = pages.findLastIndex((page) => page.route.tab)
  if (await draw(pages.at(-1))) await place([...pages.slice(Math.max(0, bottom)), ...openDialogs()])
}

async function onAddress(address: string) {
  if (!(await openPage(address))) recordPages(addresses())
}

let announced: Page | undefined

/** Tells pages that they came to the front or left it, also when the whole app did. */
function announceFront() {
  const front = document.visibilityState === 'visible' ? frontPage.value : undefined
  if (front === announced) return
  const left = announced
  announced = front
  if (left?.element?.isConnected) left.run('hide')
  front?.run('show')
}

/**
 * Shows pages inside an element, beginning with those that were open before a reload or that the address names.
 * Answers whether they may open.
 */
export async function startPages(ofApp: App, inside: HTMLElement, settings: Start) {
  app = ofApp
  app.config.errorHandler = handleError
  root = inside
  start = settings
  listenToBackButtons(root, pressBack)
  // Scrolling doesn't bubble: one listener hears it on the way down.
  const onScroll = ({ target }: Event) => stack.value.find(({ body }) => body === target)?.onScroll()
  root.addEventListener('scroll', onScroll, { capture: true, passive: true })
  document.addEventListener('visibilitychange', announceFront)
  const { home, before } = start
  const wanted = startHistory({ onBack: pressBack, onAddress })
  if ((await before?.()) === false) {
    leaveApp()
    return false
  }
  await restore(wanted[0] === home || wanted.length > 1 ? wanted : [home, ...wanted])
  if (!stack.value.length) await restore([home])
  return true
}
