/*
 * Takes used machines through a trade between two phones, from the listing to the rating, and
 * follows the fee that the seller pays on the way. In the first test the fee reaches the buyer
 * some days after he has confirmed the delivery. In the second the trade is cancelled after the
 * payment and the fee returns to its payer. Balances are asked from the backend before and after
 * the clock is moved, and several answers are lost on purpose, to show that nothing is listed or
 * paid twice.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { yuan } from '../../backend/money'
import { addPictures, ask, backend, button, front, loseAnswer, open, operator, phone, shown } from './phone'

const card = (page: Page, hasText: string) => front(page).locator('.list-card', { hasText }).first()
/**
 * The answer's value is turned into a number, so that the tests can calculate with it.
 */
const money = async (page: Page) => Number((await ask(page, '/my/get_my_money', {})).money)

/** Nobody pays an amount that he hasn't seen. */
async function pay(page: Page) {
  await front(page).getByText('支付剩余时间').waitFor()
  await button(page, '确认支付').tap()
}

/** Writes a listing of an excavator with a fee, and publishes it. */
async function offer(page: Page) {
  const fill = (label: string, text: string) => front(page).getByLabel(label, { exact: true }).fill(text)
  await open(page, '/pagesEquipment/publish/index?status=1')
  await fill('标题', '小松挖机 急转')
  await fill('描述', '刚做完保养，可以现场试机。')
  await addPictures(page, 'machine.png')
  await front(page).getByText('设备地址').tap()
  // The place that the dialog offers is taken as it is.
  await page.getByRole('dialog', { name: '选择位置' }).getByText('确定').tap()
  await front(page).getByText('设备类型').tap()
  await button(page, '挖掘机').tap()
  await fill('出售价格', '88000')
  // The switch turns the fee on, so it comes before the amount is filled in.
  await front(page).getByRole('switch').tap()
  await fill('设置费用', '30')
  // The listing arrives, though its answer doesn't: its owner finds it before he sends another.
  await loseAnswer(page, '/device/release')
  await button(page, '立即发布').tap()
  await page.getByText('网络不稳定，可能已提交成功').waitFor()
  await button(page, '立即发布').tap()
  await shown(page, '去查看').tap()
  await card(page, '小松挖机 急转').waitFor()
}

test('a machine is offered, found nearby, called about, reserved, paid for and rated, and its fee arrives', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await offer(worker)
  const own = await ask(worker, '/device/my_release', { page: 1, type: 1 })
  // The button to publish was tapped twice, yet there must be a single listing.
  expect(own.filter(({ title }) => title === '小松挖机 急转')).toHaveLength(1)
  // The newest record in the store is compared with what was typed: '88000' and '30' must have
  // become amounts of that many yuan, and one picture must be attached.
  expect(backend.store.equipment.all.at(-1)).toMatchObject({
    type: 1,
    content: '刚做完保养，可以现场试机。',
    pictures: [expect.any(String)],
    price: yuan(88_000),
    fee: yuan(30),
    mobile: '13800000002',
    releaseType: 1,
  })

  const boss = await phone({ mobile: '13800000001' })
  // The position comes with the address of the page, and the search nearby starts from it.
  await open(boss, '/pagesEquipment/saleEquipment?latitude=24.4798&longitude=118.0894')
  await front(boss).getByRole('tab', { name: '附近' }).tap()
  await button(boss, '2KM').tap()
  await front(boss).getByText('小松挖机 急转').tap()
  await button(boss, '电话').tap()
  await button(boss, '确定').tap()
  await boss.getByText('13800000002').waitFor()
  await boss.goBack()
  await loseAnswer(boss, '/device/reservation')
  await button(boss, '立即预订').tap()
  // The reservation's answer is lost, but the button must still show that it was made.
  await button(boss, '已预订').waitFor()

  await open(worker, '/pagesX/fuWuXiaoXi')
  await front(worker).getByText('新的设备交易').first().tap()
  // The seller has to agree first. The button to pay the fee appears on his card after that.
  await card(worker, '小松挖机 急转').getByText('同意交易').tap()
  await card(worker, '小松挖机 急转').getByText('立即支付').waitFor()
  await card(worker, '小松挖机 急转').tap()
  await front(worker).getByText('买家信息').waitFor()
  await button(worker, '立即支付').tap()
  await pay(worker)
  await button(worker, '查看订单').tap()
  await front(worker).getByText('卖家已支付介绍费').waitFor()

  await open(boss, '/pagesEquipment/eManagFabu?pageType=1')
  await front(boss).getByRole('tab', { name: '我买入的' }).tap()
  await card(boss, '小松挖机 急转').tap()
  await button(boss, '确认收货').tap()
  // The other side's page follows by itself.
  await front(worker).getByRole('heading', { name: '交易成功' }).waitFor()
  await button(boss, '去评价').tap()
  await front(boss)
    .getByRole('slider')
    .first()
    .tap({ position: { x: 60, y: 20 } })
  await front(boss).getByPlaceholder('点击这里输入您的评分描述').fill('车况和描述一致。')
  await button(boss, '发布').tap()
  // Once he has rated, the order must not ask him for it again.
  await button(boss, '去评价').waitFor({ state: 'detached' })

  // Read after the delivery is confirmed and before the clock moves, so the difference of 30 is
  // what the waiting time brings.
  const before = await money(boss)
  await operator('clock/3d')
  expect(await money(boss)).toBe(before + 30)
  await open(boss, '/pagesIntegral/balanceMingXi')
  await front(boss).getByText('设备介绍费到账').waitFor()
})

test('a trade that is cancelled after the payment gives its owner the fee back', async () => {
  const worker = await phone({ mobile: '13800000002' })
  // Taken before the payment. The balance must be 50 lower after the cancellation and reach this
  // value again once three days have passed.
  const before = await money(worker)
  await open(worker, '/pagesEquipment/eManagFabu?pageType=1')
  await card(worker, '谢长顺').getByText('立即支付').tap()
  await button(worker, '确定').tap()
  // The payment goes through without its answer, and the balance further down shows that 50 was
  // taken once.
  await loseAnswer(worker, '/order/pay_order_v2')
  await pay(worker)
  // The page finds it paid.
  await button(worker, '查看订单').tap()
  await button(worker, '取消交易').tap()
  await front(worker).getByText('1~3个工作日返还').waitFor()
  expect(await money(worker)).toBe(before - 50)
  await operator('clock/3d')
  expect(await money(worker)).toBe(before)
  await worker.reload()
  await front(worker).getByText('已将介绍费退回至账户余额').waitFor()
})
