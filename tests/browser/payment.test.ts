/*
 * Follows money through the payment pages: a deposit paid from a balance that has to be filled up
 * first, a fee whose answers are lost, and a deposit interrupted by the end of the session. The
 * pages are checked by what they show, the fee also by the balance in the backend's store.
 */
import { expect, test } from 'vitest'
import { inYuan, yuan } from '../../backend/money'
import { balance, book } from '../../backend/purse'
import { worker } from '../../backend/testing'
import { backend, button, endSession, loseAnswer, open, phone, shown, signIn } from './phone'

test('a worker with too little balance fills it up through WeChat and pays once for two taps', async () => {
  const page = await phone({ mobile: '13800000006' })
  const show = (text: string) => shown(page, text)
  const pay = page.locator('.pay-button').locator('visible=true')

  await open(page, '/pagesCommon/myDeposit')
  await show('缴押金').tap()
  await pay.tap()
  await show('当前余额不足').waitFor()
  await show('取消').tap()

  await open(page, '/pagesCommon/balancePayFee?money=250')
  await show('充值金额').waitFor()
  // The first attempt is cancelled in the payment sheet. The page must stay usable, since the next
  // tap starts the top-up again.
  await pay.tap()
  await show('取消支付').tap()
  await show('已取消支付').waitFor()
  await pay.tap()
  await show('¥250.00').waitFor()
  await show('确认支付').last().tap()
  await show('充值成功').waitFor()

  await page.goBack()
  await show('可用余额 250元').waitFor()
  // Two quick taps on a balance of 250 must take the deposit of 200 once, so just one entry of
  // +200 may show.
  await pay.dblclick()
  await show('完成').tap()
  await page.locator('.deposit strong', { hasText: '200' }).waitFor()
  await show('+200').waitFor()
  expect(await show('+200').count()).toBe(1)
})

test('a fee whose answers got lost is paid once, and not again unasked', async () => {
  // Read inside the test, because each test gets a new backend.
  const { store } = backend
  const job = store.orders.find(({ workerId, step }) => workerId === worker && step === 'feeDue')!
  const user = store.users.get(worker)!
  book(store, user, 'money', yuan(1000), { cause: 'topUp', title: '微信充值' })
  const money = () => inYuan(balance(store, user, 'money'))
  // The expected rest is fixed before paying, while `money()` reads the balance anew at each call.
  const left = money() - inYuan(job.fee)

  const page = await phone({ mobile: '13800000002' })
  const result = '**/api/order/result_of_payment'
  // With this request blocked as well, the phone can learn of the payment neither from the answer
  // to its order nor by asking for the result.
  await page.route(result, (route) => route.abort())
  await open(page, `/pagesCommon/payFee?order_people_id=${job.id}&type=zp`)
  await loseAnswer(page, '/order/pay_order')
  await button(page, '确认支付').tap()
  await shown(page, '支付结果确认中').waitFor()
  await page.unroute(result)
  await page.goBack()
  // Nobody taps the pay button this time: the page has to find out by itself that the fee is paid.
  await open(page, `/pagesCommon/payFee?order_people_id=${job.id}&type=zp`)
  await shown(page, '支付成功').waitFor()
  expect(money()).toBe(left)

  await button(page, '查看订单').tap()
  await open(page, `/pagesX/chat?conversationID=C2C${job.bossId}`)
  await shown(page, '已充值介绍费').waitFor()
})

test('a deposit that was begun before signing in again begins anew', async () => {
  const page = await phone({ mobile: '13800000006' })
  await open(page, '/pagesCommon/myDeposit')
  await shown(page, '缴押金').tap()
  const pay = page.locator('.pay-button:visible')
  await pay.waitFor()
  // The page still looks signed in. It learns of the lost session from the request that the next
  // tap sends.
  await endSession(page)
  await pay.tap()
  await shown(page, '其他手机号登录').tap()
  await signIn(page, '13800000006', '密码')
  await shown(page, '我的押金').waitFor()
  // Detached, not just hidden: the payment page from before signing in must be gone.
  await shown(page, '缴纳押金').waitFor({ state: 'detached' })
})
