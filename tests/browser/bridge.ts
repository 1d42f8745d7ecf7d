import { readdirSync, readFileSync } from 'node:fs'
import { extname, join } from 'node:path'
import type { Page } from 'playwright-core'
import { mended } from '../../scripts/phone/mending'
import { pluginsOf, type Platform } from '../../scripts/phone/packages'
import { wechatMends } from '../../scripts/phone/wechat'
import { buildApp } from './build'

/** The build knows its backend by name. Here that is wherever the test's own has come to listen. */
const host = 'https://backend.example'
/** Tests that run side by side each build their own. */
const folder = `.cache/phone/tested${process.env.VITEST_POOL_ID}`
const app = 'https://localhost'
const types: Record<string, string> = {
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.html': 'text/html',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
}

/** What WeChat and the App Store want to know of the app. */
export const vendors = {
  VITE_WECHAT_APP: 'wx1234567890abcdef',
  VITE_WECHAT_LINK: 'https://app.example/open/',
  VITE_MERCHANT: '1900000109',
  VITE_MINI_PROGRAM: 'gh_1234567890ab',
  VITE_APP_STORE: '1',
}

/** Opens the app as it comes from the phone itself. Gives the files that it asked the phone for in vain. */
export async function openOwnApp(page: Page) {
  buildApp(folder, { VITE_HOST: host, ...vendors })
  const backend = new URL(page.url()).origin
  const missing: string[] = []
  await page.context().grantPermissions(['geolocation', 'local-network-access'], { origin: app })
  await page.route(`${app}/**`, async (route) => {
    const { pathname } = new URL(route.request().url())
    const file = pathname === '/' ? '/index.html' : pathname
    const type = types[extname(file)]
    if (!type) return void missing.push(file)
    const content = readFileSync(folder + file)
    const body = type.startsWith('text/') ? content.toString().replaceAll(host, backend) : content
    await route.fulfill({ contentType: type, body })
  })
  await page.goto(app)
  return missing
}

interface Call {
  pluginId: string
  methodName: string
  options: Record<string, unknown>
}

/** What the phone answers, by plugin and method. What it throws is the plugin's refusal. */
export type Answers = Record<string, (options: Call['options']) => unknown>

const capacitor = 'node_modules/@capacitor/ios/Sources/Capacitor/assets/native-bridge.js'

/** Every plugin offers these. */
const offered = ['checkPermissions', 'requestPermissions', 'removeAllListeners']

/** How a plugin's source names it and what it can do. */
const declared = {
  android: {
    file: /Plugin\.(java|kt)$/,
    name: /@CapacitorPlugin\([^)]*?name = "(\w+)"/,
    method: /@PluginMethod[^{]*? (?:void|fun) (\w+)\(/g,
  },
  ios: {
    file: /Plugin\.swift$/,
    name: /jsName = "(\w+)"/,
    method: /(?:CAPPluginMethod|\.init)\(name: "(\w+)"/g,
  },
}

/** The plugins of a platform's project, with what they say that they can do. */
function pluginHeaders(platform: Platform) {
  const { file, name, method } = declared[platform]
  const sources = pluginsOf('.', platform, vendors).flatMap((plugin) => {
    const place = join(plugin, platform)
    const files = readdirSync(join('node_modules', place), { recursive: true, encoding: 'utf8' })
    return files
      .filter((path) => file.test(path))
      .map((path) => join(place, path))
      .map((path) => mended(path, readFileSync(join('node_modules', path), 'utf8'), wechatMends))
  })
  return sources.flatMap((source) => {
    const found = name.exec(source)?.[1]
    const methods = [...source.matchAll(method)].map((found) => found[1]!)
    const promises = [...offered, ...methods.filter((each) => each !== 'addListener')]
    const rest = promises.map((name) => ({ name, rtype: 'promise' }))
    return found ? [{ name: found, methods: [{ name: 'addListener' }, ...rest] }] : []
  })
}

const usual: Answers = { 'Network.getStatus': () => ({ connected: true, connectionType: 'wifi' }) }

/** Opens the app on a phone, through Capacitor's own bridge. The test gives the native answers. */
export async function openOnPhone(page: Page, platform: Platform, answers: Answers) {
  const all = { ...usual, ...answers }
  await page.exposeFunction('askPhone', async ({ pluginId, methodName, options }: Call) => {
    try {
      return { success: true, data: (await all[`${pluginId}.${methodName}`]?.(options)) ?? {} }
    } catch (refusal) {
      const { message, code } = refusal as { message: string; code?: string }
      return { success: false, error: { message, code } }
    }
  })
  const stored = await page.evaluate(() => ({ ...localStorage }))
  await page.addInitScript(
    ({ platform, headers, stored }) => {
      type Native = Window & {
        askPhone: (call: object) => Promise<{ data?: object }>
        Capacitor: { PluginHeaders: object; fromNative: (result: object) => void }
      }
      const phone = window as unknown as Native
      const postMessage = async (message: string | object) => {
        const call = (typeof message === 'string' ? JSON.parse(message) : message) as Call
        const answer = await phone.askPhone(call)
        // A listener hears only of what the test has for it.
        const save = call.methodName === 'addListener'
        if (!save || Object.keys(answer.data ?? {}).length)
          phone.Capacitor.fromNative({ ...call, save, ...answer })
      }
      const bridges = {
        android: { androidBridge: { postMessage } },
        ios: { webkit: { messageHandlers: { bridge: { postMessage } } } },
      }
      Object.assign(window, bridges[platform], { Capacitor: { PluginHeaders: headers } })
      if (platform === 'ios') Object.defineProperty(navigator, 'userAgent', { value: 'iPhone' })
      if (!localStorage.length) Object.assign(localStorage, stored)
    },
    { platform, headers: pluginHeaders(platform), stored },
  )
  await page.addInitScript({ path: capacitor })
  await openOwnApp(page)
}

/** The user goes to another app, or comes back. */
export const leaveApp = (page: Page, hidden: boolean) =>
  page.evaluate((hidden) => {
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, hidden)
