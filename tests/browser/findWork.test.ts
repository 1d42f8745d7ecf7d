/*
 * Checks the two ways to narrow the list of jobs, the screening page and the panel of work types.
 * What is chosen must show in the cards on view, and a reset must count only when it is confirmed.
 * The list loads on its own time, so each test waits for a card to appear or go before it reads
 * the others.
 */
import { expect, test } from 'vitest'
import { open, phone, shown } from './phone'

test('the find-work list follows its screening page until that is reset', async () => {
  const page = await phone({ mobile: '13800000002' })
  const show = (name: string) => shown(page, name)
  // Narrowed to what is visible, so that cards of pages in the background don't count.
  const wages = page.locator('.job-card header span').locator('visible=true')
  const negotiable = wages.getByText('面议').first()
  await open(page, '/pages/zp/index')
  await page.getByLabel('筛选').waitFor()
  await negotiable.waitFor()

  await page.getByLabel('筛选').tap()
  await show('按日薪').tap()
  await show('300以上').tap()
  await show('确认').tap()
  await negotiable.waitFor({ state: 'detached' })
  // allInnerTexts() doesn't wait, so it comes after the negotiable wages have gone. The filter
  // leaves the wages that aren't paid by the day, and a failure names them.
  expect((await wages.allInnerTexts()).filter((wage) => !wage.endsWith('元/天'))).toEqual([])

  await page.getByLabel('筛选').tap()
  // The page must open with the earlier choice still pressed.
  await page.locator('[aria-pressed=true]', { hasText: '300以上' }).waitFor()
  await show('重置').tap()
  // Closed without confirming, so the reset has no effect and the list stays narrowed.
  await page.getByLabel('关闭').locator('visible=true').tap()
  expect(await negotiable.count()).toBe(0)

  await page.getByLabel('筛选').tap()
  await show('重置').tap()
  await show('确认').tap()
  await negotiable.waitFor()
})

test('the panel of work types finds jobs of the chosen one, also when the types got lost at first', async () => {
  const page = await phone({ mobile: '13800000002' })
  // Just the first request fails. Going to another page and back must make the app ask again.
  await page.route('**/tool/get_work_list', (route) => route.abort(), { times: 1 })
  await open(page, '/pages/zp/index')
  await shown(page, '网络不给力，请稍后重试').waitFor()
  await open(page, '/pages/index/index')
  await open(page, '/pages/zp/index')
  const titles = page.locator('.job-card h3').locator('visible=true')
  // Searched anew at each use: first it shows that other jobs are listed, later that none is left.
  const others = titles.filter({ hasNotText: '外架工' })
  await others.first().waitFor()
  await shown(page, '工种').tap()
  await shown(page, '外架工').tap()
  await shown(page, '完成').tap()
  await others.first().waitFor({ state: 'detached' })
  // Without this an empty list would pass too, since it has no other jobs either.
  await titles.first().waitFor()
})
