/*
 * The back key and quick taps are tried on layers, forms and page changes. Back has to take away
 * just the top layer, ask before written text is lost, and leave at once where the user has
 * written nothing. The last test sends clicks with made-up times to see which of them the app
 * swallows.
 */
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
  // Each pair names what a step back closes and what must then be on top: notice, chat, sheet,
  // contact, and at last the tab bar.
  for (const [layer, below] of [
    [notice, chat],
    [chat, sheet],
    [sheet, contact],
    [contact, worker.locator('.tab-bar')],
  ] as const) {
    await worker.goBack()
    await layer.waitFor({ state: 'detached' })
    // `isVisible` doesn't wait, so the lower layer has to be there at the moment when the upper
    // one is gone.
    expect(await below.isVisible()).toBe(true)
  }
})

test('who leaves a form is asked before what they wrote is lost', async () => {
  const worker = await phone({ mobile: '13800000014' })
  const asks = worker.getByText('继续填写')
  for (const [address, hint] of [
    ['/pagesM/geRenXinXi', '请输入您的姓名'],
    ['/pagesQ/gongChengXinxi', '请输入项目名称'],
    ['/pagesUtils/banZuRenZheng', '请输入班组名称'],
    ['/pagesZ/juBao?id=12', '请输入举报原因'],
    ['/utils/gongChengJuBao', '提供更多信息有助于举报被快速处理~'],
  ] as const) {
    const field = worker.getByPlaceholder(hint)
    await open(worker, address)
    await field.waitFor()
    // An untouched form closes without the question. Otherwise the field would stay and this wait
    // would fail.
    await worker.goBack()
    await field.waitFor({ state: 'detached' })

    await open(worker, address)
    await field.fill('江大河')
    await worker.goBack()
    await asks.tap()
    await asks.waitFor({ state: 'detached' })
    // Choosing to go on keeps the text, and the next step back asks again.
    expect(await field.inputValue()).toBe('江大河')
    await worker.goBack()
    await worker.getByText('离开', { exact: true }).tap()
    await field.waitFor({ state: 'detached' })
  }
})

test('what a form was handed needs no question', async () => {
  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/pagesQ/xiuGaiFaBuZhiWei?id=1')
  await boss.getByText('补充工程项目信息/工作环境等内容').tap()
  const field = boss.getByPlaceholder('请输入项目名称')
  // The form fills in what it was handed a little later. Going back before that would only try an
  // empty form.
  await expect.poll(() => field.inputValue()).not.toBe('')
  await boss.goBack()
  await field.waitFor({ state: 'detached' })
})

test('the second of two quick taps does nothing on the page that the first one opened', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await worker.locator('.job-card').first().waitFor()
  const taken = await worker.evaluate(async () => {
    /** Both at the same place, a moment apart. */
    function tap(selector: string, timeStamp: number) {
      const click = new MouseEvent('click', { bubbles: true, cancelable: true })
      // An event's own time can't be set through its constructor. A property on the object hides
      // the inherited one.
      Object.defineProperty(click, 'timeStamp', { value: timeStamp })
      // `dispatchEvent` gives false when a listener has cancelled the click, which is how a
      // swallowed tap shows.
      return document.querySelector(selector)!.dispatchEvent(click)
    }
    const first = tap('.job-card', 1000)
    while (!document.querySelector('.place-map')?.checkVisibility()) await new Promise(requestAnimationFrame)
    // Counted from the first tap at 1000, the one at 1200 comes 200 ms later and is swallowed,
    // while the one at 2000 comes a full second later and counts.
    return [first, tap('.place-map', 1200), tap('.place-map', 2000)]
  })
  expect(taken).toEqual([true, false, true])
})
