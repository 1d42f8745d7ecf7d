/*
 * Takes a job from application to paid order with boss and worker side by side, and checks what
 * each learns of the other. The first test needs its order: the boss can agree only to an open
 * application, and the fee falls due only after that. The others check that a hint appears and
 * goes without a reload, and that a shared job arrives in the chat.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { ask, button, front, loseAnswer, open, phone } from './phone'

const card = (page: Page, hasText: string) => front(page).locator('.order-card', { hasText }).first()

test('a worker applies again for a job, the boss agrees, the fee is paid, and the job is taken', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const worker = await phone({ mobile: '13800000002' })

  // The last application for this job was refused.
  await open(worker, '/pagesM/qzJieDanShenQing')
  await card(worker, '工地小工').getByText('重新申请').tap()
  await card(worker, '工地小工').getByText('申请中').waitFor()

  await open(boss, '/pagesM/zpJieDanShenQing?type=1')
  await card(boss, '林志强').getByText('同意接单').tap()
  // What is typed stays while something is missing.
  await front(boss).getByPlaceholder('请输入工资金额').fill('260')
  // Confirms without a starting time on purpose. The wage of 260 isn't typed again afterwards, so
  // the dialog has to keep it.
  await button(boss, '确定').tap()
  await front(boss).getByText('请选择上岗时间').last().tap()
  await front(boss).locator('.bottom-sheet').getByText('确定').tap()
  // Both answers get lost. The order has moved on all the same, and the dialog finds that out: neither step is taken twice.
  await loseAnswer(boss, '/order/agree_order')
  await button(boss, '确定').tap()
  await boss.getByText('网络不稳定，正在核对结果').waitFor()
  // Arranged only now, after the first loss has been noticed, so that agreeing and confirming each
  // lose an answer in turn.
  await loseAnswer(boss, '/chat/confirm_starting_time_and_fee')
  await button(boss, '确定').tap()
  // Both the card and the dialog must go: the application has left this list, and nothing is left
  // to confirm.
  await card(boss, '林志强').waitFor({ state: 'detached' })
  await button(boss, '确定').waitFor({ state: 'detached' })

  await open(worker, '/pagesM/qzJieDanShenQing?type=0')
  // The amount picks out the order, because the fee to pay stands on its card.
  await card(worker, '￥60').getByText('去支付').tap()
  await button(worker, '确认支付').tap()
  await button(worker, '查看订单').tap()

  // Each side looks for the other in its finished orders: the worker by the job, the boss by the
  // name. With as const each pair keeps its own types, a page and a text, instead of a mixture of
  // both.
  for (const [page, other] of [
    [worker, '工地小工'],
    [boss, '林志强'],
  ] as const) {
    await front(page).getByRole('tab', { name: '已完成' }).tap()
    await card(page, other).getByText('已支付').waitFor()
  }

  // The payment must also have left its line in the worker's account, wherever in the log it
  // stands.
  const log = await ask(worker, '/my/money_log', { page_limit: 10 })
  expect(JSON.stringify(log)).toContain('接单介绍费')
})

test('the hint about an applicant comes by itself, and goes once he has his answer', async () => {
  const boss = await phone({ mobile: '13800000007' })
  const worker = await phone({ mobile: '13800000010' })
  const hint = front(boss).getByText('有牛人申请您的岗位啦~')

  await open(boss, '/pagesM/woDeFaBu')
  // The list has to be on the screen before the worker applies. The hint is then news to an open
  // page and not part of its first reading.
  await front(boss).getByText('塔吊司机').first().waitFor()
  await ask(worker, '/chat/order_taking', { list_id: 16, list_type: 1, to_user_id: 7 })
  await hint.tap()
  await front(boss).getByText('拒绝', { exact: true }).tap()
  await boss.getByText('拒绝成功').waitFor()
  await boss.goBack()
  // The refusal was given on another page, so the hint has to notice on the way back that nobody
  // is waiting any more.
  await hint.waitFor({ state: 'detached' })
})

test('a boss sends one of his workers another job, which the worker finds in their chat', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const worker = await phone({ mobile: '13800000002' })

  await open(boss, '/pagesM/renYuanGuanLi')
  await front(boss).locator('.seeker-card', { hasText: '林志强' }).getByText('分享职位').tap()
  await front(boss).getByRole('radio', { name: '小工' }).first().tap()
  await button(boss, '确认分享').tap()
  // The dialog closes once the job is sent; the chat is opened only after that.
  await button(boss, '确认分享').waitFor({ state: 'detached' })

  await open(worker, '/pagesX/chat?conversationID=1')
  await front(worker).getByText('招小工').first().waitFor()
})
