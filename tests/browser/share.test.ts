import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { decodeQR } from 'qr/decode.js'
import { expect, test } from 'vitest'
import { phone } from './phone'

/** What a camera would read off a picture. */
async function scan(page: Page, file: string) {
  const source = `data:image/png;base64,${await readFile(file, 'base64')}`
  const { width, height, data } = await page.evaluate(async (source) => {
    const image = new Image()
    image.src = source
    await image.decode()
    const canvas = new OffscreenCanvas(image.width / 2, image.height / 2)
    const context = canvas.getContext('2d')!
    context.drawImage(image, 0, 0, canvas.width, canvas.height)
    const { width, height, data } = context.getImageData(0, 0, canvas.width, canvas.height)
    return { width, height, data: [...data] }
  }, source)
  return decodeQR({ width, height, data: Uint8Array.from(data) })
}

test('a job is shared as a poster that leads to it, and as a card in a chat', async () => {
  const worker = await phone({ mobile: '13800000002' })
  // A face that can't be had keeps nothing from being shared.
  await worker.route('**/uploads/faces/**', (route) => route.abort())
  await worker.evaluate(() => (location.hash = '#/pagesZ/zhaoPingXiangQin?id=1'))
  await worker.getByLabel('分享').tap()

  const saved = worker.waitForEvent('download')
  await worker.getByText('保存图片').tap()
  await worker.getByText('允许', { exact: true }).tap()
  const address = await scan(worker, await (await saved).path())
  const stranger = await phone()
  await stranger.goto(address)
  await stranger.waitForURL('**/zhaoPingXiangQin?id=1')
  await stranger.getByText('主楼刚出正负零').locator('visible=true').first().waitFor()

  await worker.route('**/common/upload', (route) => route.abort())
  const card = worker.locator('article', { hasText: '小程序' })
  const pictures = card.locator('img[src*="/uploads/"]')
  await worker.getByText('微信好友').tap()
  await worker.getByText('/pagesZ/zhaoPingXiangQin?id=1&isShare=1').waitFor()
  expect(await pictures.count()).toBe(0)
  await worker.getByText('取消', { exact: true }).tap()
  await worker.unroute('**/common/upload')
  await worker.getByText('微信好友').tap()
  await pictures.waitFor()
})
