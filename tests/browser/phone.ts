import { execFileSync } from 'node:child_process'
import { chromium, type Browser, type Page } from 'playwright-core'
import { afterAll, beforeAll, inject } from 'vitest'

const executablePath = process.env.CHROME_PATH ?? execFileSync('which', ['chromium']).toString().trim()

let browser: Browser
beforeAll(async () => {
  browser = await chromium.launch({ executablePath })
})
afterAll(() => browser.close())

interface Owner {
  /** Signs in as one of the known accounts. */
  mobile?: string
  /** A phone fresh from the shop asks the first-run questions. */
  fresh?: true
  /** A backend of one's own instead of the one that all tests share. */
  address?: string
}

const answered = {
  hasAgreedPrivacy: true,
  hasAgreedPermissionLocation: true,
  hasAgreedPhone: true,
  hasAgreedhandleUpImg: true,
  /** The points of the day were offered already. */
  indexLastPopupDate: new Date().toDateString(),
}

/** Another phone with the app, open on Home. */
export async function phone({ mobile, fresh, address = inject('address') }: Owner = {}): Promise<Page> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    geolocation: { latitude: 24.4798, longitude: 118.0894 },
    permissions: ['geolocation'],
  })
  context.setDefaultTimeout(30_000)
  const stored: Record<string, unknown> = fresh ? {} : { ...answered }
  if (mobile) {
    const reply = await context.request.post(`${address}/api/user/login`, {
      data: { account: mobile, password: 'zentrovi1' },
    })
    const { data } = (await reply.json()) as { data: { token: string; role_status: number } }
    Object.assign(stored, { token: data.token, userInfo: data, roleStatus: data.role_status })
  }
  const page = await context.newPage()
  await page.goto(`${address}/wxapp/static/img/zentrovi_logo.png`)
  await page.evaluate((values) => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, stored)
  await page.goto(address)
  return page
}
