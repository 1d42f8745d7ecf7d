/*
 * Tries the maps with real drags and taps, and checks that people and machines are found where
 * they are. dragTo brings a marker within reach by measuring and dragging in turns, and the tests
 * then tap it. One test checks that a card leaves its marker in view without a new search. The
 * other passes between boss and worker: each step, from the greeting to the reservation, has to
 * show on the other's side before the worker finally hides himself.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { backend, button, front, open, phone, shown } from './phone'

/** Drags the map until a marker lies where it can be tapped. */
async function dragTo(page: Page, marker: Locator, middle = { x: 195, y: 300 }) {
  // Keeps a single drag within 180 pixels each way, so that the finger stays on the screen. A
  // marker at x 700 is 505 too far right of 195, so the drag goes from 195 to 15 and the loop
  // measures again.
  const step = (away: number) => Math.max(-180, Math.min(180, away))
  for (;;) {
    const { x, y } = (await marker.boundingBox())!
    const away = { x: middle.x - x, y: middle.y - y }
    // Close enough is less than 120 pixels from the middle, measured from the top left corner of
    // the marker's box.
    if (Math.hypot(away.x, away.y) < 120) return
    await page.mouse.move(middle.x, middle.y)
    await page.mouse.down()
    await page.mouse.move(middle.x + step(away.x), middle.y + step(away.y), { steps: 4 })
    // A finger that rests throws nothing.
    await page.waitForTimeout(100)
    await page.mouse.up()
  }
}

test('a chosen marker comes out from under its card, which asks for nothing anew', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/pagesEquipment/device-map/index?latitude=24.4798&longitude=118.0894')
  const marker = front(worker).locator('.map-marker', { hasText: '曲臂高空车' })
  // Leaves the marker low on the screen, where the card will come up, so that the map has to move
  // to keep it in view.
  await dragTo(worker, marker, { x: 195, y: 600 })
  /** By then a map that was moved has asked for what lies around its new middle. */
  const rest = () => worker.waitForTimeout(800)
  await rest()
  // Listening starts after the rest, so that requests set off by the dragging don't count.
  const asked: string[] = []
  worker.on('request', (request) => asked.push(request.url()))
  await marker.tap()
  await button(worker, '查看详情').waitFor()
  const footOf = async (locator: Locator) => {
    const { y, height } = (await locator.boundingBox())!
    return y + height
  }
  const card = front(worker).locator('.map-card')
  // Coordinates grow downwards, so the marker is clear once its lower edge lies above the card's
  // top. It is polled because the map may still be moving after the tap.
  await expect.poll(async () => (await footOf(marker)) < (await card.boundingBox())!.y).toBe(true)
  await rest()
  expect(asked.filter((url) => url.includes('nearby'))).toEqual([])
})

async function say(page: Page, text: string) {
  // The document may hold more than one such field, and the filter takes the one that can be seen.
  await page.getByPlaceholder('新消息').locator('visible=true').fill(text)
  await shown(page, '发送').tap()
}

test('a worker finds a boss and his machine across town, greets him, reserves it, and hides himself', async () => {
  const boss = await phone({ mobile: '13800000001' })
  // At a building site by the bay.
  await boss.context().setGeolocation({ latitude: 24.5262, longitude: 118.1712 })
  await boss.reload()
  // The worker can find the boss by the bay only once the backend knows the new place, so the test
  // waits until the stored latitude has passed 24.51.
  await expect.poll(() => backend.store.users.get(1)!.latitude).toBeGreaterThan(24.51)

  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/pages/gyq/network')
  await front(worker).getByRole('tab', { name: '附近' }).first().tap()
  await button(worker, '进入地图').tap()
  const row = front(worker).locator('.nearby-person', { hasText: '陈建国' })
  const portrait = front(worker).locator('.map-marker:has([src*="/m1.png"])')
  await dragTo(worker, portrait)
  await row.waitFor({ state: 'attached' })
  await portrait.tap()
  await row.getByText('打招呼').tap()
  await shown(worker, '确定').tap()
  await say(worker, '老板您好，我就在附近')

  await open(boss, '/pagesX/index')
  await front(boss).getByText('老板您好，我就在附近').tap()
  await say(boss, '过来看看吧')
  await front(worker).getByText('过来看看吧').waitFor()

  await open(worker, '/pagesEquipment/device-map/index')
  const machine = front(worker).locator('.map-marker', { hasText: '曲臂高空车' })
  await dragTo(worker, machine)
  await machine.tap()
  await button(worker, '立即预订').tap()
  await button(worker, '已预订').waitFor()
  await open(boss, '/pagesX/fuWuXiaoXi')
  await front(boss).getByText('新的设备交易').first().tap()
  await front(boss).locator('.list-card', { hasText: '曲臂高空车' }).getByText('同意交易').waitFor()

  const { latitude, longitude } = backend.store.users.get(2)!
  const lookAround = () => open(boss, `/gyq/gd-map/index?lat=${latitude}&lng=${longitude}`)
  const face = front(boss).locator('.map-marker:has([src*="/m2.png"])')
  const name = front(boss).locator('.nearby-person', { hasText: '林志强' })
  await lookAround()
  // Face and name must be there first, or their absence after the switch would prove nothing.
  await face.waitFor()
  await name.waitFor()
  await open(worker, '/pagesM/positionPermission')
  await front(worker).getByRole('switch').last().tap()
  await shown(worker, '设置成功').waitFor()
  await boss.goBack()
  await lookAround()
  // count() doesn't wait, so a zero would also come from a list that is still empty. Somebody
  // else's row, and below a marker, show that the new results have arrived.
  await front(boss).locator('.nearby-person').first().waitFor()
  expect(await name.count()).toBe(0)
  await front(boss).locator('.map-marker').first().waitFor({ state: 'attached' })
  expect(await face.count()).toBe(0)
})
