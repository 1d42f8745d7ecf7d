import { expect, test } from 'vitest'
import { open, phone, shown } from './phone'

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
  await pay.tap()
  await show('取消支付').tap()
  await show('已取消支付').waitFor()
  await pay.tap()
  await show('¥250.00').waitFor()
  await show('确认支付').last().tap()
  await show('充值成功').waitFor()

  await page.goBack()
  await show('可用余额 250元').waitFor()
  await pay.dblclick()
  await show('完成').tap()
  await page.locator('.deposit strong', { hasText: '200' }).waitFor()
  await show('+200').waitFor()
  expect(await show('+200').count()).toBe(1)
})
