/*
 * Plays the money pages through as a user on a phone and reads the outcome from the screen. The
 * first test follows one withdrawal from the form, through lost answers and the operator's pass,
 * to the reduced balance. The others cut the network under the figures, and lead a bank card
 * through refusal and correction. Each test opens its own phone, and a locator has to show before
 * the next step counts on it.
 */
import { expect, test } from 'vitest'
import { front, loseAnswer, open, operator, phone, shown } from './phone'

test('a withdrawal goes out once, though its answer got lost, and arrives once the user accepts it', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const tap = (text: string) => shown(boss, text).last().tap()

  await open(boss, '/pagesIntegral/yuETiXian')
  // Asking for a digit from 1 to 9 waits out both an unloaded "-" and a plain 0.
  const available = await boss.getByText(/可提现余额￥[1-9]/).innerText()
  const [before] = /[\d.]+/.exec(available)!
  // A Chinese keyboard's own point, and two digits that were forgotten.
  await boss.getByLabel('提现金额').fill('7。5')
  // The caret goes behind the 7, so the two zeros make 700。5, which the row below has to show as
  // 700.5.
  for (const key of ['Home', 'ArrowRight', '0', '0']) await boss.keyboard.press(key)

  // The app sends it once more by itself.
  await loseAnswer(boss, '/my/withdraw')
  // With one lost answer the automatic repeat would get through, and the network message would not
  // come.
  await loseAnswer(boss, '/my/withdraw')
  await tap('确认提现')
  await boss.getByText('网络不给力').waitFor()
  await tap('确认提现')

  const rows = boss.locator('.log-row', { hasText: '700.5' })
  // count() doesn't wait, so the row has to be there first.
  await rows.first().waitFor()
  expect(await rows.count()).toBe(1)

  // The point in the pattern stops at a line's end, so the number comes from the same line as the
  // amount.
  const [, number] = /(\d+) .* 700\.5/.exec(await operator('withdrawal'))!
  await operator(`withdrawal/${number}/pass`)

  await rows.first().tap()
  await boss.getByText('Zentrovi 向你转账').waitFor()
  await tap('确认收款')
  await boss.getByText('提现成功').waitFor()
  await open(boss, '/pagesIntegral/balance')
  // The text must match in full: 1280.5 before has to read 580 now, not 580.00.
  await boss.getByText(String(Number(before) - 700.5), { exact: true }).waitFor()
})

test('money that did not load is unknown, not 0, and loads at a tap', async () => {
  const page = await phone({ mobile: '13800000001' })
  const figure = (text: RegExp) => front(page).getByText(text).first()
  const lose = () => page.route('**/api/**', (route) => route.abort())
  await lose()
  await open(page, '/pages/my/index')
  await figure(/^-\s*余额$/).waitFor()
  // The next page shall be the only one that misses something.
  await open(page, '/pages/index/index')
  for (const [address, unknown, known] of [
    ['/pagesIntegral/balance', /^-$/, /^\d+(\.\d+)?$/],
    ['/pagesIntegral/yuETiXian', /可提现余额￥-/, /可提现余额￥\d/],
    ['/pagesIntegral/jifen', /^-$/, /^\d+(\.\d+)?$/],
  ] as const) {
    // The block has to stand before the page opens, or its first requests would slip through.
    await lose()
    await open(page, address)
    await figure(unknown).waitFor()
    const again = front(page).getByText('加载失败，点击重试')
    await again.waitFor()
    await page.unroute('**/api/**')
    // News may have made the page load again already.
    await again.or(figure(known)).first().tap()
    await figure(known).waitFor()
  }
})

test('a credit card is refused before its phone number is asked for, and what was typed is not lost', async () => {
  const page = await phone({ mobile: '13800000002' })
  await open(page, '/pagesIntegral/addBankCard')
  const fill = (hint: string, text: string) => page.getByPlaceholder(hint).fill(text)
  await fill('请输入持卡人姓名', '林志强')
  await fill('请输入持卡人身份证号', '350203198807251234')
  await fill('请输入银行卡卡号', '6225750000000000')
  // The kind is entered as a debit card, so the refusal has to come from the card's number.
  await fill('填写卡号后自动识别', '储蓄卡')
  await shown(page, '下一步').tap()
  await page.getByText('不支持信用卡').waitFor()
  await page.goBack()
  await shown(page, '继续填写').tap()
  // Nothing but the number is typed anew; name and identity number have to be left from before.
  await fill('请输入银行卡卡号', '6222021234567890128')
  await shown(page, '下一步').tap()
  await page.getByText('验证银行卡预留手机号').waitFor()
})
