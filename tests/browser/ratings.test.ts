/*
 * Lets the two sides of a finished job rate each other in the browser, then checks how ratings
 * open one by one. A shared helper takes a phone through one whole rating, including a publish
 * that fails on the way. In the first test the boss's reading of the average is taken before and
 * after his own rating, so the order of steps there matters. The second test swaps the backend's
 * reply for a fixed one to see which comment the page really shows.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { front, open, phone } from './phone'

/** Rates the other side of a finished job from its card, with the least that there is. */
async function rate(page: Page, centre: string, comment: string) {
  await open(page, centre)
  await front(page).getByRole('tab', { name: '已完成' }).tap()
  const card = front(page).locator('.order-card', { hasText: '钢筋工' }).first()
  await card.getByText('去评分').tap()
  await front(page)
    .getByRole('slider')
    .first()
    .tap({ position: { x: 2, y: 20 } })
  // Without a position the tap lands in the middle of the slider, unlike the one above, which is
  // two pixels from the left edge.
  await front(page).getByRole('slider').last().tap()
  await front(page).getByPlaceholder('点击这里输入您的评分描述').fill(comment)
  // What was written outlives a lost connection.
  await page.route('**/rate_user_score', (route) => route.abort(), { times: 1 })
  const publish = front(page).getByRole('button', { name: '发布' })
  await publish.tap()
  await page.getByText('网络不稳定，可能已提交成功').waitFor()
  // The route aborts a single request, so this second tap reaches the backend. As the first might
  // have got through, the app asks for a confirmation before it sends again.
  await publish.tap()
  await page.getByText('再次提交', { exact: true }).tap()
  await page.getByText('发布成功').waitFor()
  await card.getByText('更多').tap()
  await front(page).getByText('评分详情').tap()
  await front(page).getByText(comment).waitFor()
  await front(page).locator('.score-item', { hasText: '一般' }).waitFor()
}

test('after a job both sides rate each other, and the averages follow', async () => {
  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/pagesQ/quZhiRenXiangQing?id=28')
  // A function and not a value, because the page is opened again before the second reading.
  const average = () => front(boss).locator('.score-mark').innerText()
  const before = await average()

  await rate(boss, '/pagesM/zpJieDanShenQing', '迟到了三次。')
  await open(boss, '/pagesQ/quZhiRenXiangQing?id=28')
  // Two displayed texts are compared, so a rating that left the displayed average unchanged would
  // fail here.
  expect(await average()).not.toBe(before)

  const worker = await phone({ mobile: '13800000028' })
  await rate(worker, '/pagesM/qzJieDanShenQing', '工钱拖了半个月。')
  await open(worker, '/pagesScoring/zpRenScoringDetails?id=1')
  await front(worker).locator('article', { hasText: '工钱拖了半个月。' }).getByText('很糟糕').waitFor()
})

test('each rating of a circle opens as itself, though the backend tells but one', async () => {
  const page = await phone({ mobile: '13800000001' })
  await page.route('**/get_gyq_rate_details', (route) =>
    route.fulfill({
      json: { code: 200, msg: '', data: { rate_score: '4.5', comments: '别人的评价', imgs: [] } },
    }),
  )
  await open(page, '/pagesScoring/circleScoringDetails?id=1')
  const entries = front(page).locator('article')
  // The reply above is the same for both entries. A details page that took its text from there
  // would show 别人的评价 twice and fail the comparison.
  for (const place of [0, 1]) {
    const comment = await entries.nth(place).locator('.comment').innerText()
    await entries.nth(place).locator('.star-rate').tap()
    await front(page).getByText('总体评价').waitFor()
    expect(await front(page).locator('.comment').innerText()).toBe(comment)
    await page.goBack()
    // The list has to be back before the next entry is looked up.
    await front(page).getByText('综合评分').waitFor()
  }
})
