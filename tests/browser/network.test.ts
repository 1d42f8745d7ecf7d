/*
 * Follows a worker in and out of a circle, and then his first visit to the page of circles. In the
 * first test his browser stays on the circle while the owner acts in another, so the button there
 * has to change by itself from 已申请 onwards. The second test clears what the browser remembers of
 * earlier visits and walks through both hints before it comes back.
 */
import { expect, test } from 'vitest'
import { button, front, loseAnswer, open, phone, shown } from './phone'

test('a worker finds a circle by its province and size, and its owner puts him out again from his page', async () => {
  const worker = await phone({ mobile: '13800000002' })
  const owner = await phone({ mobile: '13800000017' })
  const circles = front(worker).locator('.list-card')

  await shown(worker, '我的').tap()
  await shown(worker, '人脉').tap()
  await circles.filter({ hasText: '深圳精装工长圈' }).waitFor()
  await button(worker, '筛选').tap()
  await button(worker, '福建省').tap()
  // Whoever doesn't confirm has changed nothing.
  await button(worker, '关闭').tap()
  await circles.filter({ hasText: '深圳精装工长圈' }).waitFor()
  await button(worker, '筛选').tap()
  // Reopening the sheet shows whether the choice was dropped along with it; a button still pressed
  // would be switched off by the next tap.
  expect(await button(worker, '福建省').getAttribute('aria-pressed')).toBe('false')
  await button(worker, '福建省').tap()
  await button(worker, '3-10人').tap()
  await button(worker, '确认').tap()
  // The circle from 深圳 lies outside 福建省, so its disappearance shows that the filter has worked.
  await circles.filter({ hasText: '深圳精装工长圈' }).waitFor({ state: 'detached' })
  // The other kind is filtered too.
  await front(worker).getByRole('tab', { name: '企业圈' }).tap()
  await front(worker).getByText('没有找到相关圈子').waitFor()
  await front(worker).getByRole('tab', { name: '个人圈' }).tap()
  await circles.filter({ hasText: '晋江厂房钢构圈' }).tap()
  await button(worker, '申请加入').tap()
  await button(worker, '确定').tap()
  await button(worker, '已申请').waitFor()

  await open(owner, '/pagesX/ruquanshenqing?conversationID=1')
  await front(owner).getByText('林志强').tap()
  await front(owner).getByRole('heading', { name: '林志强' }).waitFor()
  await button(owner, '返回').tap()
  await button(owner, '同意').tap()
  // The worker's page isn't reloaded: the owner's consent has to reach it by itself.
  await button(worker, '已申请').waitFor({ state: 'detached' })

  await open(owner, '/gyq/detail/gyqInfo?id=10')
  await front(owner).getByText('林志强').tap()
  await loseAnswer(owner, '/gyq/rm_user_gyq')
  await button(owner, '更多').tap()
  await button(owner, '移出圈子').tap()
  // The worker's button proves that the removal was carried out. The owner, who got no answer,
  // must still be led back to a circle without him.
  await button(worker, '重新申请').waitFor()
  await front(owner).getByText('全部圈友').waitFor()
  await front(owner).getByText('林志强').waitFor({ state: 'detached' })
})

test('the first visit explains the page and invites to create a circle, and the next one does neither', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await worker.evaluate(() => {
    // These entries stand for an earlier visit. Without them the page behaves as on the first.
    localStorage.removeItem('guideLastPouopTime')
    localStorage.removeItem('circleLastPouopTime')
  })
  // The operator's rules say when.
  await worker.waitForFunction(() => localStorage.getItem('reminder'))
  await open(worker, '/pages/gyq/network')
  await button(worker, '知道了').tap()
  await worker.getByAltText('点这里可以创建属于自己的圈子').waitFor()
  await worker.goBack()
  await shown(worker, '立即创建圈子').tap()
  await shown(worker, '请选择您创建的圈子类型').waitFor()
  await button(worker, '返回').tap()
  await worker.goBack()
  await open(worker, '/pages/gyq/network')
  // Nothing is dismissed this time. A hint lying over the list would keep this tap from reaching
  // the circle.
  await front(worker).getByText('深圳精装工长圈').tap()
  await shown(worker, '招聘信息').waitFor()
})
