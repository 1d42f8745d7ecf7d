/*
 * Two phones, a boss's and a worker's, go through what can follow a taken job: an application to
 * cancel that is withdrawn, a paid cancellation in dispute, and the proof that work has begun.
 * Both stay open side by side, so a step on one is checked by what the other then shows. The
 * helpers find the order's card and open its page. An answer that is to get lost has to be
 * announced before the tap that asks for it. `operator` plays the platform's part, and `log` reads
 * the money that has moved.
 */
import type { Page, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { addPictures, ask, button, front, loseAnswer, open, operator, phone } from './phone'

const tap = (page: Page, name: string) => button(page, name).tap()
/**
 * `first()` is needed because Playwright refuses a locator that matches several elements, and a
 * text may stand on a page more than once.
 */
const see = (page: Page, text: string) => front(page).getByText(text).first().waitFor()

/** The user's latest movements of money. */
const log = async (page: Page) =>
  (await ask(page, '/my/money_log', { page_limit: 10 })).map(({ memo, yum_money }) => `${memo} ${yum_money}`)

/** The card of a taken job of the two that still waits for a step, in somebody's order centre. */
async function takenJob(page: Page, centre: string, other: string, step: string) {
  await open(page, `/pagesM/${centre}`)
  await front(page).getByRole('tab', { name: '已完成' }).tap()
  // Both texts have to stand in the same card: `other` tells whose job it is, `step` what it still
  // waits for. The locator is looked up anew at each use, so a card that has lost its step no
  // longer matches.
  return front(page).locator('.order-card', { hasText: other }).filter({ hasText: step }).first()
}

/** Opens the cancellation that an order centre says this about. */
async function cancelling(page: Page, says: string) {
  await front(page).getByRole('tab', { name: '取消中' }).tap()
  await front(page).locator('.order-card', { hasText: says }).first().tap()
}

test('without an answer the page finds out by itself what has become of an application to cancel', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await (await takenJob(worker, 'qzJieDanShenQing', '工地小工', '取消接单')).tap()
  await see(worker, '恭喜您接单成功')
  await tap(worker, '取消接单')
  await loseAnswer(worker, '/order/add_cancel_info')
  await tap(worker, '确认提交')
  // The order's page closes with the form.
  await cancelling(worker, '您已申请取消接单')
  // The application was recorded although its answer got lost: the order centre lists it, and its
  // page waits for the boss.
  await see(worker, 'Boss审核中')

  const boss = await phone({ mobile: '13800000001' })
  // Both sides' pages take the same query. Only the path is swapped, so the boss lands on the very
  // cancellation that the worker has open.
  await open(boss, worker.url().split('#')[1]!.replace('job/cancelOrderJob', 'boss/cancelOrderBoss'))
  await tap(boss, '同意')
  // The question stays open on purpose. It has to vanish by itself once the worker withdraws.
  await see(boss, '确定同意牛人取消接单？')

  await button(worker, '取消申请').tap()
  await loseAnswer(worker, '/order/cancel_cancel_order')
  await tap(worker, '确认')
  await front(worker).getByRole('tab', { name: '取消中' }).waitFor()
  // There is nothing more to agree to.
  await boss.getByText('确定同意牛人取消接单？').waitFor({ state: 'detached' })
})

test('a liable boss cancels, the worker disagrees, the platform decides, and the money is right to the cent', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const worker = await phone({ mobile: '13800000002' })

  await (await takenJob(boss, 'zpJieDanShenQing', '林志强', '取消接单')).tap()
  await see(boss, '牛人已接单成功')
  await tap(boss, '取消接单')
  await front(boss).getByText('工期或进场时间有变').tap()
  await tap(boss, '需支付6.00服务费')
  await tap(boss, '确定')
  await tap(boss, '确认支付')
  await see(boss, '支付成功')
  // The form below could be paid for once more.
  await boss.goBack()
  await cancelling(boss, '您已申请取消接单')
  await see(boss, '牛人审核中')
  // The operator's calls below name the cancellation by this id, which stands in the address only
  // while its page is open.
  const cancelId = new URLSearchParams(boss.url().split('?')[1]).get('cancel_id')

  await open(worker, '/pagesM/qzJieDanShenQing')
  await cancelling(worker, '对方申请取消接单')
  await front(worker).getByText('展开查看更多').tap()
  await see(worker, '总支付介绍费金额')
  await tap(worker, '不同意')
  await front(worker).getByRole('textbox').fill('已经买好车票')
  // Counting starts before the first confirmation, so a refusal sent by the one that is given up
  // would show as a second.
  let refusals = 0
  worker.on('request', (request) => void (request.url().endsWith('/order/examine_and_approve') && refusals++))
  // The promise hands over the held request. The upload hangs until `continue()`, which gives the
  // test time to confirm and cancel in between.
  const uploading = new Promise<Route>((begin) => void worker.route('**/common/upload', begin))
  await addPictures(worker, 'ticket.png')
  const upload = await uploading
  await tap(worker, '确认')
  await worker.getByText('请稍后').waitFor()
  // Cancelled while the confirmation still waits for the picture. When the upload then ends,
  // nothing may be sent: the count of 1 below belongs to the second confirmation alone.
  await tap(worker, '取消')
  await upload.continue()
  await worker.getByText('请稍后').waitFor({ state: 'detached' })
  await tap(worker, '不同意')
  await loseAnswer(worker, '/order/examine_and_approve')
  await tap(worker, '确认')
  await see(worker, '平台介入中')
  expect(refusals).toBe(1)
  expect(await front(worker).getByText('已同意申请').count()).toBe(0)

  await operator(`cancellation/${cancelId}/pass`)
  // Neither page is reloaded. Both have to learn of the decision, and later of the refund, while
  // they lie open.
  await see(boss, '费用退还中')
  await see(worker, '费用退还中')
  await operator(`cancellation/${cancelId}/refund`)
  await see(boss, '您已成功取消接单')
  // The 6.00 on the boss's button comes back as -6, since `log` joins memo and amount with a
  // space.
  expect(await log(boss)).toContain('取消接单服务费 -6')
  expect(await log(worker)).toContain('介绍费退回 54')
})

test('a worker proves the start of work, mends it, and weeks later the boss has the fee', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const worker = await phone({ mobile: '13800000002' })

  const job = await takenJob(worker, 'qzJieDanShenQing', '工地小工', '上岗认证')
  await job.getByText('上岗认证', { exact: true }).tap()
  await front(worker).getByText('请选择工作地址').tap()
  await worker.getByRole('dialog', { name: '选择位置' }).getByText('确定').tap()
  await addPictures(worker, '1.png', '2.png', '3.png')
  await loseAnswer(worker, '/my/add_entry_certification')
  await tap(worker, '提交审核')
  await see(worker, '等待招聘者审核')

  const review = await takenJob(boss, 'zpJieDanShenQing', '林志强', '上岗审核')
  await review.getByText('上岗审核', { exact: true }).tap()
  // The third picture's button tells that all three have reached the boss.
  await front(boss).getByRole('button', { name: '图片3' }).waitFor()
  await tap(worker, '撤销申请')
  // The boss has the review open while the worker withdraws it, and has to see so without a
  // reload.
  await see(boss, '牛人已撤销申请')
  await front(worker).getByText('重新认证').tap()
  // Sent again without a new address or new pictures: the form still has those of the first try.
  await tap(worker, '提交审核')
  await tap(boss, '不通过')
  await front(boss).getByRole('textbox').fill('请填写工作天数')
  await loseAnswer(boss, '/my/examine_entry_certification')
  await tap(boss, '提交')
  await see(boss, '您已完成审核')

  await front(worker).getByText('重新认证').tap()
  await see(worker, '失败原因：请填写工作天数')
  await tap(worker, '修改申请')
  await front(worker).getByText('设置工作天数').tap()
  await front(worker).getByRole('dialog').getByText('确定').tap()
  await tap(worker, '提交审核')
  await see(worker, '等待招聘者审核')

  // The boss's page still shows the review that he finished. The reload brings the mended
  // application.
  await boss.reload()
  await tap(boss, '确认上岗')
  await see(boss, '您已完成审核')
  // Confirming the start doesn't pay yet. Without this check the entry after the clock's 40 days
  // could have been there all along.
  expect(await log(boss)).not.toContain('介绍费到账 60')
  await operator('clock/40d')
  expect(await log(boss)).toContain('介绍费到账 60')
})
