import { readFileSync } from 'node:fs'
import { extname } from 'node:path'
import { expect, test } from 'vitest'
import { buildApp } from './build'
import { front, open, phone, shown, signIn } from './phone'

/** The build knows its backend by name. Here that is wherever the test's own has come to listen. */
const host = 'https://backend.example'
const folder = '.cache/phone/tested'
const app = 'https://localhost'
const types: Record<string, string> = { '.js': 'text/javascript', '.css': 'text/css', '.html': 'text/html' }

test(
  'an app that comes from the phone itself signs in, shows faces and chats',
  { timeout: 300_000 },
  async () => {
    buildApp(folder, host)
    const page = await phone()
    const backend = new URL(page.url()).origin
    const missing: string[] = []
    await page.context().grantPermissions(['geolocation', 'local-network-access'], { origin: app })
    await page.route(`${app}/**`, async (route) => {
      const { pathname } = new URL(route.request().url())
      const file = pathname === '/' ? '/index.html' : pathname
      const type = types[extname(file)]
      if (!type) return void missing.push(file)
      const body = readFileSync(folder + file, 'utf8').replaceAll(host, backend)
      await route.fulfill({ contentType: type, body })
    })

    await page.goto(app)
    await shown(page, '同意并接受').tap()
    await shown(page, '暂不授权').tap()
    await open(page, '/utils/login/login')
    await signIn(page, '13800000002', '密码')
    const face = front(page).locator(`img[src^="${backend}/uploads/faces/"]`).first()
    await expect.poll(() => face.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)

    await open(page, '/pagesZ/zhaoPingXiangQin?id=6')
    await page.getByText('在线聊天').tap()
    await page.getByText('确定', { exact: true }).tap()
    await page.getByPlaceholder('新消息').locator('visible=true').fill('还招人吗？')
    await shown(page, '发送').tap()
    await page.getByText('未读').waitFor()
    expect(missing).toEqual([])
  },
)
