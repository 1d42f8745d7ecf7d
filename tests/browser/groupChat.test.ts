/*
 * Runs one circle's chat on three phones: the owner offers a job, a worker applies and is
 * accepted, and another member watches and then leaves. What one does must reach the open pages of
 * the others without a reload. Requests are blocked, held back or robbed of their answers at
 * chosen moments, to show that the chat alone carries the news and that a repeated yes counts
 * once. The history is filled through the backend's store before the phones open the chat.
 */
import type { ChatContent, ChatTip } from '@contract'
import type { Page } from 'playwright-core'
import { test } from 'vitest'
import { custom, write } from '../../backend/chat/messages'
import { backend, button, front, loseAnswer, open, phone, shown } from './phone'

const circle = '厦门钢筋木工兄弟圈'
const chat = '/pagesX/groupChat?conversationID=1'

async function publishJob(boss: Page) {
  const choose = (row: string) => front(boss).getByLabel(row, { exact: true }).tap()
  // The text can be on view more than once, as on the form and in a sheet above it, so the last
  // one is tapped.
  const tap = (text: string) => shown(boss, text).last().tap()
  await button(boss, '更多').tap()
  await tap('发布招聘')
  await choose('招聘职位')
  await tap('爬模工')
  await tap('确定')
  await choose('职位详情')
  await front(boss).locator('textarea').fill('爬模架体安装')
  await tap('保存')
  await choose('工作地址')
  await tap('确定')
  await tap('立即发布')
}

test('a circle sees its job offered, applied for and taken, and who leaves hears nothing more', async () => {
  const [owner, worker, other] = await Promise.all(
    ['13800000001', '13800000002', '13800000008'].map((mobile) => phone({ mobile })),
  )
  const all = [owner!, worker!, other!]
  // What was said last fills pages of the history and shows to nobody here.
  const say = (content: ChatContent) => write(backend.store, backend.store.circles.get(1)!, 9, content)
  const payment = { type: 'GyqOrderPay', data: {} } as unknown as ChatTip
  say({ type: 'TIMTextElem', payload: { text: '明天封顶' } })
  // These 40 entries lie on top of the one readable line, so a chat that loads just its newest
  // messages would look empty.
  for (let i = 0; i < 40; i++) say(custom(payment, '同意接单需要支付'))
  await Promise.all(all.map((page) => open(page, chat)))
  for (const page of all) await shown(page, '明天封顶').waitFor()

  const news = worker!.getByText('圈主发布了新的招聘')
  await news.tap()
  await front(worker!).locator('.list-card').first().waitFor()
  await worker!.goBack()
  // The old notice must be gone first. Otherwise the wait after the new job could be met by this
  // one.
  await news.waitFor({ state: 'detached' })
  await publishJob(owner!)
  await news.waitFor()

  // The owner hears of it by the chat alone.
  await owner!.route('**/api/chatgroup/group_works_info', (route) => route.abort())
  // The application arrives, though its answer doesn't.
  await loseAnswer(worker!, '/chat/order_taking')
  await button(worker!, '申请接单').tap()
  // The answer to his application is lost, so the button must learn of it in another way.
  await shown(worker!, '已申请').waitFor()
  await shown(other!, '林志强已申请“爬模工”岗位').waitFor()

  const application = owner!.getByText('申请了“爬模工”')
  await application.waitFor()
  // The request was blocked until the application had shown up through the chat. From here on the
  // page may load the jobs again.
  await owner!.unroute('**/api/chatgroup/group_works_info')
  const terms = owner!.locator('.fee-dialog')
  async function agree() {
    await button(owner!, '同意').tap()
    await terms.getByText('请选择上岗时间').tap()
    await shown(owner!, '确定').last().tap()
    await terms.getByText('确定', { exact: true }).tap()
  }
  // He says it anew while his first yes is still on its way. That one counts, and the circle reads of it once.
  let arrive = () => {}
  // The function given to a promise runs at once, so arrive is already the real one when the route
  // is set. Requests wait on this promise until it is called, and later ones pass straight
  // through.
  const line = new Promise<void>((done) => (arrive = done))
  await owner!.route('**/api/chat/confirm_starting_time_and_fee', async (route) => {
    await line
    await route.continue()
  })
  await agree()
  // Closes the terms while the first yes is still held back, so that they can be filled in a
  // second time.
  await terms.getByText('取消', { exact: true }).tap()
  await agree()
  // The disabled button shows that the second yes is under way. Released earlier, the first could
  // be done before the two overlap.
  await terms.locator('button:disabled').waitFor()
  arrive()
  // The owner is told that what he entered first was used.
  await shown(owner!, '已按您先前填写的内容确认').waitFor()
  await shown(owner!, '已同意').waitFor()
  await application.waitFor({ state: 'detached' })

  // No fee is due.
  for (const page of all) await front(page).getByText('接单人').waitFor()

  await open(other!, '/pagesMyCircle/index')
  await shown(other!, '我加入的').tap()
  const row = front(other!).locator('.list-card', { hasText: circle })
  await row.getByText('退出圈子').tap()
  await shown(other!, '确定').tap()
  await row.waitFor({ state: 'detached' })
  // The chat was opened before the list of circles and still lies beneath it.
  await other!.goBack()
  // The chat below has closed with him.
  await shown(other!, '您不在这个圈子里，或圈子已解散').waitFor()
  await front(other!).getByPlaceholder('新消息').waitFor({ state: 'detached' })
  await open(other!, '/pagesX/index')
  // Another circle has to be listed first. This shows that the list has loaded, so the absence of
  // the one he left means something.
  await front(other!).getByText('鹭岛劳务班组联盟').waitFor()
  await front(other!).getByText(circle).waitFor({ state: 'detached' })
})
