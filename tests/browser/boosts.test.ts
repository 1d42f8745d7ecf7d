/*
 * Bosses and a worker buy boosts through the screens, and the effect is looked for elsewhere: in a
 * worker's job list, in the question before a call, or among the buyer's rights. Where the screens
 * can't bring about a state quickly, the test writes it straight into the backend's store. The
 * payment test checks there too how many rights were really bought.
 */
import { expect, test } from 'vitest'
import { yuan } from '../../backend/money'
import { book } from '../../backend/purse'
import { backend, button, front, loseAnswer, open, phone, shown } from './phone'

test('a boss buys a top placement, and a worker sees that posting first', async () => {
  const page = await phone({ mobile: '13800000001' })
  const show = (text: string) => shown(page, text)
  await open(page, '/pagesUtils/waiguaUtils')
  await show('马上置顶').tap()

  await show('换岗位').tap()
  await page.locator('.job-choice [role=radio]').last().tap()
  // The chosen posting's last paragraph is remembered, as the worker's list is later searched for
  // it.
  const content = await page.locator('.job-choice .list-card').last().locator('p').last().textContent()
  await show('确认置顶').last().tap()
  await show('添加置顶范围').tap()
  await show('已选:1/5').waitFor()
  await show('确定').tap()
  await show('消耗18积分').waitFor()
  await show('确认置顶').tap()
  await show('确认支付').last().tap()
  await show('查看我的权益').tap()
  await show('置顶范围：厦门').waitFor()
  await page.goBack()
  await show('其他工具').waitFor()

  const worker = await phone({ mobile: '13800000002' })
  const first = worker.locator('.list-card').first()
  // `first` is looked up anew until the list's top card holds the text, so a posting further down
  // wouldn't do.
  await first.getByText(content!.trim()).waitFor()
  expect(await first.textContent()).toContain('急招')
})

test('who buys a call card at the question what a call takes is asked again, and it takes the card', async () => {
  const { store } = backend
  // Booked before the phone opens, so that the user has the money for the card.
  book(store, store.users.get(3)!, 'money', yuan(9), { cause: 'topUp', title: '微信充值' })
  const page = await phone({ mobile: '13800000003' })
  await open(page, '/pagesQ/quZhiRenXiangQing?id=5')
  await shown(page, '联系TA').tap()
  await shown(page, '将扣除20积分与TA联系').waitFor()
  for (const step of ['购买权益>', '马上购买', '立即购买', '确认支付', '查看我的权益'])
    await front(page).getByText(step, { exact: true }).last().tap()
  await front(page).getByText('已拥有1项权益').waitFor()
  await page.goBack()
  // The same question as before, but it now takes the card once instead of 20 points.
  await page.getByText('将扣除已购权益“极速电话卡”1次').waitFor()
  await page.goBack()
  await shown(page, '联系TA').waitFor()

  // A second card of the same minute looks the same.
  store.rights.add({ ...store.rights.all.at(-1)!, id: undefined })
  await open(page, '/pagesUtils/waiguaUtils?dayValue=1')
  // `nth(1)` is the second match, so the wait ends only when both cards are listed and neither has
  // swallowed its twin.
  await front(page).getByText('电话联系5人').nth(1).waitFor()
})

test('who got no answer to a payment finds what he bought among his rights, and is asked before he pays again', async () => {
  const page = await phone({ mobile: '13800000002' })
  await open(page, '/pagesUtils/chatFreely')
  await button(page, '立即购买').tap()
  await loseAnswer(page, '/market_con/order_pay')
  await button(page, '确认支付').tap()
  // The payment went through although its answer got lost, so the app points to the rights instead
  // of calling it failed.
  await shown(page, '去查看').tap()
  await front(page).getByText('剩余3天').waitFor()

  await open(page, '/pagesUtils/chatFreely')
  await button(page, '立即购买').tap()
  await shown(page, '您已购买过该权益').waitFor()
  await shown(page, '确定').tap()
  await button(page, '确认支付').tap()
  // Two questions come one after the other: first that the right is already owned, then that the
  // last payment may have succeeded.
  await shown(page, '上一笔支付可能已成功，是否再次支付？').waitFor()
  await shown(page, '再次支付').tap()
  await shown(page, '查看我的权益').waitFor()

  // The phone has ended the app since.
  await page.reload()
  await shown(page, '查看我的权益').waitFor()
  await page.goBack()
  await button(page, '确认支付').tap()
  await shown(page, '您已购买成功，请勿重复支付').waitFor()
  // The payment without an answer and the one that was confirmed make two. The tap after the
  // reload has added none.
  expect(backend.store.rights.filter(({ market }) => market === 'NR_UNLIMITED_CONVERSATION')).toHaveLength(2)
})
