/*
 * Sessions, files and answers are taken away at awkward moments, and the app has to keep what the
 * user had and recover at the next try. `loseOnce` drops each matching address a single time, so
 * whatever is asked for again gets through. The last test replaces a job by empty data under a
 * successful code.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { button, endSession, front, open, phone, shown, signIn } from './phone'

/** Whatever matches gets lost at the first try. */
async function loseOnce(page: Page, files: RegExp) {
  const lost = new Set<string>()
  await page.route(files, (route) => {
    const address = route.request().url()
    // `fallback` passes a repeated request on to routes set earlier, or to the network if there
    // are none.
    if (lost.has(address)) return route.fallback()
    lost.add(address)
    return route.abort()
  })
}

test('whose session ends while he writes a report signs in and sends it', async () => {
  const page = await phone({ mobile: '13800000002' })
  await open(page, '/utils/gongChengJuBao?name=王老板')
  const description = page.getByPlaceholder('提供更多信息有助于举报被快速处理~')
  await description.fill('工资没有按时发放')

  // The wait starts before the tap, or the event could pass unheard.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '添加图片').tap()
  // The session ends while the file chooser is open, so adding the picture is what leads to the
  // sign-in page.
  await endSession(page)
  await (await chooser).setFiles({ name: 'proof.png', mimeType: 'image/png', buffer: Buffer.of(0) })
  await page.getByText('其他手机号登录').tap()
  await signIn(page, '13800000002', '密码')

  expect(await description.inputValue()).toBe('工资没有按时发放')
  await shown(page, '提交').tap()
  await page.getByText('举报成功').waitFor()
})

test('whose session has ended can leave the sign-in page and the one below, which a tap leads back from', async () => {
  const page = await phone({ mobile: '13800000002' })
  await page.evaluate(() => localStorage.setItem('noOneClick', 'true'))
  await endSession(page)
  await open(page, '/pagesIntegral/jifen')
  const form = page.getByPlaceholder('手机号').locator('visible=true')
  await form.waitFor()
  await page.goBack()
  const notice = shown(page, '请先登录')
  // The first step back leads to the page that needs a session. It may only say so and must not
  // open the sign-in again, or the next step back couldn't leave it.
  await notice.waitFor()
  await notice.waitFor({ state: 'detached' })
  await page.goBack()
  await page.locator('.job-card').first().tap()
  // Keeping a job needs a session too, so this tap brings up the form again.
  await button(page, '收藏').tap()
  await form.waitFor()
})

test('what gets lost on the way comes at the next try, and what was there stays', async () => {
  const page = await phone({ mobile: '13800000002' })
  const first = page.locator('.list-card').first()
  await first.waitFor()
  // Set only after the first list is there, so the loss hits what the next page loads and not the
  // start.
  await loseOnce(page, /assets|static/)
  await page.getByText('找工作').last().tap()
  await page.getByPlaceholder('搜索你感兴趣的内容').waitFor()
  const torn = () =>
    [...document.images].filter(({ complete, naturalWidth }) => complete && !naturalWidth).length
  await expect.poll(() => page.evaluate(torn)).toBe(0)
  await page.getByText('首页').tap()

  await page.context().setOffline(true)
  await page.getByText('首页').tap()
  await page.getByText('刷新失败，请稍后重试').waitFor()
  // The failed refresh leaves the old list in place.
  expect(await first.isVisible()).toBe(true)
  await page.getByText('找工作').last().tap()
  await page.context().setOffline(false)
})

test('a list that gets lost under another page keeps quiet, and is asked for again when the user is back', async () => {
  const page = await phone({ mobile: '13800000002' })
  await open(page, '/pagesEquipment/eManagFabu?pageType=1')
  const trade = front(page).locator('.list-card', { hasText: '苏振华' })
  await trade.tap()
  await front(page).getByText('买家信息').waitFor()
  const lost = page.waitForEvent('requestfailed')
  // Only the list's address matches. The cancellation itself goes through and must be reported as
  // done, although the list below it fails.
  await loseOnce(page, /trade_list/)
  await button(page, '取消交易').tap()
  // Waiting for the failure makes sure that the list was lost while the trade's page still lay
  // over it.
  await lost
  await shown(page, '已取消交易').waitFor()
  await front(page).getByRole('heading', { name: '交易已取消' }).waitFor()
  await page.goBack()
  await trade.getByText('交易已取消').waitFor()
})

test('an address can be taken from the position right after the start, though code got lost', async () => {
  const page = await phone({ mobile: '13800000001' })
  // Without what the start brings there is no app that could ask again.
  await loseOnce(page, /assets\/(?!index|start|rolldown-runtime)/)
  await open(page, '/pagesQ/historicalAddress')
  // The reload makes the address page the one that the app starts on.
  await page.reload()
  await shown(page, '重新定位').waitFor()
})

// Nothing, an empty list and an object without fields: each comes with code 200, so only the
// content can tell that there is no job.
test.each([[null], [[]], [{}]])('a job that comes as %j can be asked for again', async (data) => {
  const page = await phone({ mobile: '13800000002' })
  await page.route('**/api/zp/detail', (route) => route.fulfill({ json: { code: 200, msg: null, data } }))
  await page.locator('.list-card').first().tap()
  const retry = page.getByText('重新加载')
  await retry.waitFor()
  // Lifted before the retry, so that the second request reaches the backend.
  await page.unroute('**/api/zp/detail')
  await retry.tap()
  await page.getByText('举报').first().waitFor()
})
