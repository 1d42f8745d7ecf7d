import type { Api } from '@contract'
import type { InjectOptions } from 'fastify'
import { createApp, type SetupContext } from 'vue'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { WebSocket as Line } from 'ws'
import App from '@/App.vue'
import { globalData } from '@/app/globalData'
import { startImChat } from '@/app/session'
import { offerSignIn } from '@/features/account/offerSignIn'
import { findRoute } from '@/routes/tabs'
import { on } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import { frontPage, pressBack, relaunch, startPages } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { setRoleTab } from '@/runtime/tabBar'
import { signIn } from '../../backend/account/session'
import { sessionUser } from '../../backend/api/signIn'
import { startBackend } from '../../backend/testing'

/*
 * The whole app without a browser, quick enough for a table of all that a subject sends. Nothing is drawn: what the user
 * reads, taps and types is there, but has no place on a screen. What needs one is for `tests/browser`.
 */

/** A fresh one for every test. */
export let backend: Awaited<ReturnType<typeof startBackend>>

/** What the app has asked for since the page was opened. */
let requests: { path: string; body: unknown }[] = []
const patience = { timeout: 10_000, interval: 5 }

/** What has yet to come. */
let awaited = 0
function waitFor<Answer>(answer: Promise<Answer>) {
  awaited++
  return answer.finally(() => awaited--)
}

/** What the next request to a path meets instead of the backend. */
const instead = new Map<string, () => Response>()

/** Between the tests nobody answers: what a page still asks for belongs to the last one. */
let answers = false

vi.stubGlobal('fetch', async (address: string, { method, headers, body }: RequestInit = {}) => {
  if (!answers) return new Promise(() => {})
  const url = address.replace(/^https?:\/\/[^/]+/, '')
  const path = url.replace(/^\/api|\?.*/g, '')
  requests.push({ path, body: JSON.parse((body as string) || '{}') })
  const answer = instead.get(path)
  instead.delete(path)
  if (answer) return answer()
  const request = { method, url, headers, payload: body } as InjectOptions
  const reply = await waitFor(backend.server.inject(request))
  return new Response(reply.payload, { status: reply.statusCode })
})

/** Of a chat only the messages on the screen are drawn, and there is none. */
vi.mock('virtua/vue', () => ({
  Virtualizer: ({ data }: { data: unknown[] }, { slots }: SetupContext) =>
    data.map((item) => slots.default!({ item })),
}))

// Nothing is drawn: no frame has to be waited for.
vi.stubGlobal('requestAnimationFrame', (step: () => void) => setTimeout(step))

/** The chat's connections that are open. */
export const lines = new Set<object>()

vi.stubGlobal(
  'WebSocket',
  class extends EventTarget {
    static readonly OPEN = 1
    readyState = 0
    private line?: Line

    constructor() {
      super()
      lines.add(this)
      void waitFor(backend.server.injectWS('/wss')).then((line) => {
        if (!lines.has(this)) return line.terminate()
        this.line = line
        this.readyState = 1
        line.on('message', (data) => this.dispatchEvent(new MessageEvent('message', { data: String(data) })))
        this.dispatchEvent(new Event('open'))
      })
    }
    send(frame: string) {
      this.line!.send(frame)
    }
    close() {
      lines.delete(this)
      this.readyState = 3
      this.line?.terminate()
    }
  },
)

beforeAll(async () => {
  document.body.innerHTML = '<div id="app"></div>'
  on('signInNeeded', () => offerSignIn())
  const app = createApp(App)
  app.mount('#app')
  backend = await startBackend()
  const pages = document.getElementById('pages')!
  await startPages(app, pages, { findRoute, home: '/pages/my/index', quit() {} })
})
beforeEach(async () => {
  backend = await startBackend()
  await backend.server.ready()
})
afterEach(async () => {
  // A line follows its card a moment later.
  await vi.waitFor(() => expect(storage.get('unsentMessages')).toBe(''), patience)
  answers = false
  globalData.MyImChat?.destroy()
  await relaunch('/pagesM/accountSecurity')
  await backend.server.close()
})

/** Whoever is to choose a file has this one. */
HTMLInputElement.prototype.click = function () {
  const isPicture = this.accept === 'image/*'
  const file = new File(['1'], isPicture ? '现场.png' : '合同.pdf', {
    type: isPicture ? 'image/png' : 'application/pdf',
  })
  Object.defineProperty(this, 'files', { value: [file] })
  this.dispatchEvent(new Event('change'))
}

/** Uploads go this way. */
vi.stubGlobal(
  'XMLHttpRequest',
  class {
    upload = {}
    status = 200
    response: unknown
    onload?: () => void
    private url = ''
    private headers: Record<string, string> = {}

    open(_method: string, url: string) {
      this.url = url
    }
    setRequestHeader(name: string, value: string) {
      this.headers[name] = value
    }
    abort() {}
    async send(form?: FormData) {
      // The cropper looks at its picture, which shows nothing here.
      if (!form) return
      const body = new Response(form)
      const upload = backend.server.inject({
        method: 'POST',
        url: this.url.replace(/^https?:\/\/[^/]+/, ''),
        headers: { ...this.headers, 'content-type': body.headers.get('content-type')! },
        payload: Buffer.from(await body.arrayBuffer()),
      })
      this.response = (await waitFor(upload)).json()
      this.onload!()
    }
  },
)

/** Until every answer has come and shows. */
async function settle() {
  for (let quiet = 0; quiet < 5; quiet++) {
    await vi.dynamicImportSettled()
    await new Promise((done) => setTimeout(done))
    if (awaited) quiet = 0
  }
}

/** Where the phone is. */
export const position = { latitude: 24.48, longitude: 118.09 }

/** Begins anew on a page, as one of the town's users or as a visitor. */
export async function open(address: string, as?: number) {
  localStorage.clear()
  toast('')
  instead.clear()
  requests = []
  storage.set('hasAgreedhandleUpImg', true)
  storage.set('userLatLng', position)
  if (as) {
    const known = backend.store.users.get(as)!
    const user = sessionUser(known, signIn(backend.store, known))
    storage.set('token', user.token)
    storage.set('userInfo', user)
    storage.set('roleStatus', user.role_status)
    Object.assign(globalData, { token: user.token, userInfo: user })
  }
  answers = true
  setRoleTab(storage.get('roleStatus'))
  // A page that heard of the connection would load again, and hide that it didn't by itself.
  if (as) await startImChat()
  await settle()
  expect(await relaunch(address), `${address} opens`).toBe(true)
  await settle()
}

function isShown(element: Element | null): boolean {
  if (!element) return true
  const { hidden, style } = element as HTMLElement
  return !hidden && style?.display !== 'none' && isShown(element.parentElement)
}

/** What shows, the uppermost first. */
function layers() {
  const height = (page: HTMLElement) => Number(page.style.zIndex)
  const pages = [...document.querySelectorAll<HTMLElement>('.page:not([hidden])')]
  return [
    ...pages
      .sort((one, other) => height(other) - height(one))
      .flatMap((page) => [...[...page.querySelectorAll('.van-popup')].filter(isShown).reverse(), page]),
    document.body,
  ]
}

const tidy = (text: string | null) => text!.replace(/\s+/g, ' ').trim()
const labels = (element: Element) =>
  ['aria-label', 'placeholder', 'alt'].map((name) => element.getAttribute(name))
/** Its text, alone or beside marks and notes. */
const texts = (element: Element) =>
  [...element.childNodes].map((node) => (node.nodeType === 3 ? tidy(node.textContent) : null))

/** What has this label or text, in the uppermost layer that has it. */
function find(name: string) {
  for (const layer of layers())
    for (const names of [labels, texts])
      // A title is no button, though it may say the same.
      for (const element of layer.querySelectorAll(':not(h1)'))
        if (names(element).includes(name) && isShown(element)) return element
  throw new Error(`There is no "${name}" in: ${screen()}`)
}

/** The field with this hint or label. Without one it is the first. */
function findField(hint: string) {
  const fields = layers().flatMap((layer) => [...layer.querySelectorAll<HTMLInputElement>('input, textarea')])
  const field = fields.filter(isShown).find((field) => !hint || labels(field).includes(hint))
  if (field) return field
  throw new Error(`There is no field "${hint}" among: ${fields.flatMap(labels).join(' ')}`)
}

/** All that can be read, also in the fields. */
export function screen(of: Element = document.body): string {
  if (!isShown(of)) return ''
  const value = of.matches('input, textarea') ? (of as HTMLInputElement).value : ''
  const texts = [...of.childNodes].map((node) =>
    node.nodeType === 1 ? screen(node as Element) : node.nodeType === 3 ? node.textContent : '',
  )
  return tidy(value + texts.join(' '))
}

export const see = (text: string) => vi.waitFor(() => expect(screen()).toContain(text), patience)
export const miss = (text: string) => vi.waitFor(() => expect(screen()).not.toContain(text), patience)

let taps = 0
async function tap(name: string) {
  const target = await vi.waitFor(() => find(name), patience)
  const click = new MouseEvent('click', { bubbles: true, cancelable: true })
  // None counts as the second of two quick ones.
  Object.defineProperty(click, 'timeStamp', { value: performance.now() + ++taps * 1000 })
  target.dispatchEvent(new Event('pointerdown', { bubbles: true }))
  target.dispatchEvent(click)
}
async function type(hint: string, text: string) {
  const field = await vi.waitFor(() => findField(hint), patience)
  field.dispatchEvent(new Event('focusin', { bubbles: true }))
  field.value = text
  for (const name of ['input', 'change']) field.dispatchEvent(new Event(name, { bubbles: true }))
}

/** A tap on what has this text or label, several in turn, or what is typed into the fields with these hints or labels. */
export type Step = string | string[] | Record<string, string>

export async function take(...steps: Step[]) {
  for (const step of steps) {
    if (Array.isArray(step)) await take(...step)
    else if (typeof step === 'string') await tap(step)
    else for (const [hint, text] of Object.entries(step)) await type(hint, text)
    await settle()
  }
}

/** What went to a path last. */
export const sent = <P extends keyof Api>(path: P) =>
  requests.findLast((request) => request.path === path)?.body as Api[P]['body'] | undefined

const refusal = '现在还不行'
/** The backend refuses what it is asked for next at a path. */
export const refuse = (path: keyof Api) =>
  instead.set(path, () => Response.json({ code: 0, msg: refusal, data: null }))

type Row = {
  [P in keyof Api]: [
    what: string,
    as: number | undefined,
    page: string,
    steps: Step[],
    path: P,
    body: Partial<Api[P]['body']>,
    /** What the user reads in the end. */
    shows?: string,
  ]
}[keyof Api]

const expectSent = ([, , , , path, body, shows = '']: Row) =>
  vi.waitFor(() => {
    expect(sent(path)).toMatchObject(body)
    expect(screen()).toContain(shows)
  }, patience)

/** What is asked for after some steps on a page, such as a list with its filters. */
export const testRequests = (rows: Row[]) =>
  test.each(rows)('%s', async (...row) => {
    const [, as, page, steps] = row
    await open(page, as)
    await take(...steps)
    await expectSent(row)
  })

/** What the user reads after some steps on a page, and what he doesn't. */
export const testRoads = (
  rows: [
    what: string,
    as: number | undefined,
    page: string,
    steps: Step[],
    reads: string[],
    not?: string[],
  ][],
) =>
  test.each(rows)('%s', async (_, as, page, steps, reads, not = []) => {
    await open(page, as)
    await take(...steps)
    for (const text of reads) await see(text)
    for (const text of not) await miss(text)
  })

/** What the uppermost layer shows, but for the time that runs out there. */
const shownNow = () => screen(layers()[0]).replace(/剩余\S+/, '')

/**
 * What a form or a button sends with the last step. The backend refuses it at first: then the user reads why, and all that
 * was typed and chosen is still there.
 */
export const testForms = (rows: Row[]) =>
  test.each(rows)('%s', async (...row) => {
    const [, as, page, steps, path] = row
    await open(page, as)
    await take(...steps.slice(0, -1))
    const before = shownNow()
    refuse(path)
    await take(steps.at(-1)!)
    await see(refusal)
    expect(shownNow()).toBe(before)

    await take(steps.at(-1)!)
    await expectSent(row)
    await miss(refusal)
  })

/**
 * Who changes a word of a record that a page shows leaves the rest of it as it was, and reads the word on that page when he
 * comes back.
 */
export const testChanges = (
  rows: [
    what: string,
    as: number,
    page: string,
    steps: Step[],
    record: () => object | undefined,
    changes: object,
    shows: string,
  ][],
) =>
  test.each(rows)('a word that changes in %s', async (_, as, page, steps, record, changes, shows) => {
    await open(page, as)
    const from = frontPage.value
    const before = structuredClone(record())
    await take(...steps)
    await vi.waitFor(() => expect(record()).toEqual({ ...before, ...changes }), patience)
    // The form would close by itself, once its user has read that it worked.
    if (frontPage.value !== from) pressBack()
    await vi.waitFor(() => expect(frontPage.value).toBe(from), patience)
    await see(shows)
  })

/** Whoever goes back after these steps is asked before what he wrote is lost. */
export const testLeaving = (rows: [what: string, as: number, page: string, ...steps: Step[]][]) =>
  test.each(rows)('who leaves %s is asked first', async (_, as, page, ...steps) => {
    await open(page, as)
    await take(...steps)
    pressBack()
    await see('还没有保存')
    await take('继续填写')
    await miss('还没有保存')
  })
