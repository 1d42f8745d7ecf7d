import { spawnSync } from 'node:child_process'
import { successCode, type Api, type ApiAnswer } from '@contract'
import { chromium, type Browser, type Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest'
import { createServer } from '../../backend/server'
import { holdToContract } from '../contract/hold'

/** The headless shell does the same with half the work. */
const installed = spawnSync('which', ['chromium-headless-shell', 'chromium']).stdout.toString().split('\n')
const executablePath = process.env.CHROME_PATH ?? installed[0]

let browser: Browser
beforeAll(async () => {
  // A microphone that hears beeps, and nobody who has to allow it.
  browser = await chromium.launch({
    executablePath,
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  })
})
afterAll(() => browser.close())

/** Every test has a backend of its own, which begins with the same town. */
export let backend: Awaited<ReturnType<typeof createServer>>
let address: string
beforeEach(async () => {
  backend = await createServer()
  holdToContract(backend.server)
  address = await backend.server.listen({ port: 0, host: '127.0.0.1' })
})
afterEach(async ({ task }) => {
  const phones = browser.contexts()
  if (task.result?.state === 'fail')
    for (const [at, page] of phones.flatMap((phone) => phone.pages()).entries())
      await page.screenshot({ path: `.cache/failures/${task.name.replaceAll('/', ' ')} ${at + 1}.png` })
  await Promise.all(phones.map((phone) => phone.close()))
  await backend.server.close()
})

interface Owner {
  /** Signs in as one of the known accounts. */
  mobile?: string
  /** A phone fresh from the shop asks the first-run questions. */
  fresh?: true
}

const answered = {
  hasAgreedPrivacy: true,
  hasAgreedPermissionLocation: true,
  hasAgreedPhone: true,
  hasAgreedhandleUpImg: true,
  /** The points of the day were offered already, and the pages of the circles explained. */
  indexLastPopupDate: new Date().toDateString(),
  guideLastPouopTime: Date.now(),
  circleLastPouopTime: Date.now(),
  topicLastPopupTime: Date.now(),
}

/** A test taps faster than anyone, and means each tap: none counts as the second of two quick ones. */
function takeTime() {
  let taps = 0
  const date = (tap: MouseEvent) =>
    tap.isTrusted && Object.defineProperty(tap, 'timeStamp', { value: ++taps * 1000 })
  addEventListener('click', date, true)
}

/** The headless shell has no viewer for documents, an ordinary Chromium does: both behave as without. */
const hideViewer = () => Object.defineProperty(navigator, 'pdfViewerEnabled', { value: false })

/** Another phone with the app, open on Home. */
export async function phone({ mobile, fresh }: Owner = {}): Promise<Page> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    geolocation: { latitude: 24.4798, longitude: 118.0894 },
    permissions: ['geolocation', 'microphone'],
  })
  context.setDefaultTimeout(30_000)
  await context.addInitScript(takeTime)
  await context.addInitScript(hideViewer)
  const stored: Record<string, unknown> = fresh ? {} : { ...answered }
  if (mobile) {
    const reply = await context.request.post(`${address}/api/user/login`, {
      data: { account: mobile, password: 'zentrovi1' },
    })
    const { data } = (await reply.json()) as { data: { token: string; id: number; role_status: number } }
    Object.assign(stored, {
      token: data.token,
      userInfo: data,
      lastUser: data.id,
      roleStatus: data.role_status,
    })
  }
  const page = await context.newPage()
  await page.goto(`${address}/wxapp/static/img/zentrovi_logo.png`)
  await page.evaluate((values) => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, stored)
  await page.goto(address)
  return page
}

/** The page on top. The one below stays laid out. */
export const front = (page: Page) => page.locator('.page:not([hidden])').last()

/** Opens a page by its address, such as `/pagesQ/quZhiRenXiangQing?id=5`, and waits until it lies on top. */
export async function open(page: Page, address: string) {
  const before = await front(page).elementHandle()
  const isOpen = await page.evaluate((hash) => {
    const { href } = location
    location.hash = hash
    return location.href === href
  }, `#${address}`)
  const isCovered = (before: unknown) =>
    [...document.querySelectorAll('.page:not([hidden])')].at(-1) !== before
  if (!isOpen) await page.waitForFunction(isCovered, before)
}

/** What shows under exactly this text, on whatever layer. */
export const shown = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).locator('visible=true')

export async function addPictures(page: Page, ...names: string[]) {
  const chooser = page.waitForEvent('filechooser')
  await front(page).getByLabel('添加图片').tap()
  const files = names.map((name) => ({ name, mimeType: 'image/png', buffer: Buffer.of(0) }))
  await (await chooser).setFiles(files)
}

const secrets = { 验证码: '123456', 密码: 'zentrovi1' }

/** Fills in the sign-in form that shows. */
export async function signIn(page: Page, mobile: string, by: keyof typeof secrets) {
  const field = (hint: string) => page.getByPlaceholder(hint).locator('visible=true')
  if (by === '密码') await page.getByRole('tab', { name: '密码登录' }).locator('visible=true').tap()
  await field('手机号').fill(mobile)
  await field(by).fill(secrets[by])
  await shown(page, '登录').tap()
  await shown(page, '同意并登录').tap()
}

/** A button of the page on top. */
export const button = (page: Page, name: string) =>
  front(page).getByRole('button', { name, exact: true }).first()

/** The backend does what it is asked for next at a path, but the phone doesn't hear of it. */
export const loseAnswer = (page: Page, path: keyof Api) =>
  page.route(
    `**/api${path}`,
    async (route) => {
      await route.fetch()
      // The page may be gone by then, and has not heard of it either.
      await route.abort().catch(() => {})
    },
    { times: 1 },
  )

const tokenOf = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('token') ?? '""') as string)

/** The backend forgets who is signed in on the phone, which hears of it at its next request. */
export async function endSession(page: Page) {
  const token = await tokenOf(page)
  const { sessions } = backend.store
  sessions.remove(sessions.find((session) => session.token === token)!.id)
}

/** The data that the backend gives the user of the phone. */
export async function ask<P extends keyof Api>(page: Page, path: P, body: Api[P]['body']) {
  const token = await tokenOf(page)
  const reply = await page.request.post(new URL(`/api${path}`, page.url()).href, {
    headers: { token },
    data: body,
  })
  const { code, msg, data } = (await reply.json()) as ApiAnswer<Api[P]['data']>
  expect(code, msg).toBe(successCode(path))
  return data
}

/** A command of the platform's staff, and what it answers. */
export async function operator(command: string) {
  const reply = await fetch(`${address}/operator/${command}`, { method: 'POST' })
  return reply.text()
}
