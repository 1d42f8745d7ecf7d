/*
 * Shares one job in two ways and follows each to its end. The poster is downloaded by the worker,
 * scanned as a file by a friend, and the link found in it is also opened by a phone that never
 * scanned anything. The chat card is sent twice, first with uploads failing and then with uploads
 * working.
 */
import { expect, test } from 'vitest'
import { open, phone } from './phone'

test('a job is shared as a poster whose code leads to it, and as a card in a chat', async () => {
  const worker = await phone({ mobile: '13800000002' })
  // Too small a screen for the whole poster.
  await worker.setViewportSize({ width: 320, height: 568 })
  // A face that can't be had keeps nothing from being shared.
  await worker.route('**/uploads/faces/**', (route) => route.abort())
  await open(worker, '/pagesZ/zhaoPingXiangQin?id=1')
  await worker.getByLabel('分享').tap()
  const saved = worker.waitForEvent('download')
  await worker.getByText('保存图片').tap()
  await worker.getByText('允许', { exact: true }).tap()

  const friend = await phone()
  await friend.getByLabel('扫一扫').tap()
  await friend.getByText('下一步').tap()
  // The request of the scan holds the link as it was read from the picture, which makes it the
  // proof that the code on the poster is legible.
  const scanned = friend.waitForRequest('**/gyq/scan')
  await friend.locator('input[type=file]').setInputFiles(await (await saved).path())
  const { urlLink } = (await scanned).postDataJSON() as { urlLink: string }
  const stranger = await phone()
  await stranger.goto(urlLink)
  for (const reader of [friend, stranger]) {
    await reader.waitForURL('**/zhaoPingXiangQin?id=1')
    await reader.getByText('主楼刚出正负零').locator('visible=true').first().waitFor()
  }

  // Without its upload the card must still go out, with the path but with no picture.
  await worker.route('**/common/upload', (route) => route.abort())
  const pictures = worker.locator('article', { hasText: '小程序' }).locator('img[src*="/uploads/"]')
  await worker.getByText('微信好友').tap()
  await worker.getByText('/pagesZ/zhaoPingXiangQin?id=1&isShare=1').waitFor()
  // count() does not wait, so the card's path is awaited first; otherwise zero would prove
  // nothing.
  expect(await pictures.count()).toBe(0)
  await worker.getByText('取消', { exact: true }).tap()
  await worker.unroute('**/common/upload')
  await worker.getByText('微信好友').tap()
  await pictures.waitFor()
})
