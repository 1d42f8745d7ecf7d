/*
 * Clears the boss's notices, has a worker apply for one of his jobs through the interface, and
 * follows the new notice to the order.
 */
import { expect, test } from 'vitest'
import { ask, phone, shown } from './phone'

test('an application reaches the boss as a notice, which leads to the order and is gone once read', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const my = boss.locator('.tab-bar').getByText('我的')
  await my.tap()
  const notices = boss.locator('.tool-box button', { hasText: '通知' })
  await notices.tap()
  await boss.getByLabel('清除未读通知').tap()
  await shown(boss, '确定').tap()
  await boss.getByText('已清除红点通知').waitFor()
  await boss.getByText('消息中心').tap()
  // The badge must be gone before the worker applies, so that the one awaited later can only come
  // from his application.
  await expect.poll(() => notices.locator('.count-badge').count()).toBe(0)

  const worker = await phone({ mobile: '13800000036' })
  const [job] = await ask(worker, '/zp/get_list', { page: 1, publisher_id: 1 })
  // The job comes from the boss's own list, so the application is addressed to its publisher.
  await ask(worker, '/chat/order_taking', { list_id: job!.id!, list_type: 1, to_user_id: 1 })

  await notices.locator('.count-badge').waitFor()
  await notices.tap()
  await boss.getByText('服务消息').tap()
  await boss.locator('article', { hasText: '新的接单申请' }).first().tap()
  await expect.poll(() => boss.url()).toContain('/pagesCommon/orderOngoing')
})
