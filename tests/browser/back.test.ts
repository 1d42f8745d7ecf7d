import { expect, test } from 'vitest'
import { open, phone } from './phone'

test('the back key closes what lies on top, one layer at a time', async () => {
  const worker = await phone({ mobile: '13800000014' })
  const entries = () => worker.evaluate(() => history.length)
  const atStart = await entries()
  await worker.getByText('我的', { exact: true }).tap()
  await worker.getByText('首页', { exact: true }).tap()
  await worker.locator('.job-card').locator('visible=true').first().tap()
  await worker.getByLabel('分享').tap()
  await worker.getByText('微信好友').tap()
  const chat = worker.getByText('微信 · 发送给朋友')
  await chat.waitFor()

  // Signed in elsewhere: the notice comes last and lies over everything.
  await phone({ mobile: '13800000014' })
  const notice = worker.getByText('账号退出提醒')
  await notice.tap()
  // A browser skips entries that were added without a tap: the app may need none.
  expect(await entries()).toBe(atStart)

  const sheet = worker.getByText('分享至')
  const contact = worker.getByLabel('分享')
  for (const [layer, below] of [
    [notice, chat],
    [chat, sheet],
    [sheet, contact],
    [contact, worker.locator('.tab-bar')],
  ] as const) {
    await worker.goBack()
    await layer.waitFor({ state: 'detached' })
    expect(await below.isVisible()).toBe(true)
  }
})

test('who leaves a form is asked before what they wrote is lost', async () => {
  const worker = await phone({ mobile: '13800000014' })
  const name = worker.getByPlaceholder('请输入您的姓名')
  await open(worker, '/pagesM/geRenXinXi')
  await name.waitFor()
  await worker.goBack()
  await name.waitFor({ state: 'detached' })

  await open(worker, '/pagesM/geRenXinXi')
  await name.fill('江大河')
  await worker.goBack()
  await worker.getByText('继续填写').tap()
  await worker.getByText('继续填写').waitFor({ state: 'detached' })
  expect(await name.inputValue()).toBe('江大河')
  await worker.goBack()
  await worker.getByText('离开', { exact: true }).tap()
  await name.waitFor({ state: 'detached' })
})
