import { expect, test } from 'vitest'
import { phone } from './phone'

test('an application reaches the boss as a notice, which leads to the order and is gone once read', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const my = boss.locator('.tab-bar').getByText('我的')
  await my.tap()
  const notices = boss.locator('.tool-box button', { hasText: '通知' })
  await notices.tap()
  await boss.getByLabel('清除未读通知').tap()
  await boss.getByText('确定', { exact: true }).locator('visible=true').tap()
  await boss.getByText('已清除红点通知').waitFor()
  await boss.getByText('消息中心').tap()
  await expect.poll(() => notices.locator('.count-badge').count()).toBe(0)

  const worker = await phone({ mobile: '13800000036' })
  const applied = await worker.evaluate(async () => {
    const token = JSON.parse(localStorage.getItem('token')!) as string
    const post = async (path: string, body: object) =>
      (
        await fetch(`/api${path}`, {
          method: 'POST',
          headers: { 'Content-Type': 'application/json', token },
          body: JSON.stringify(body),
        })
      ).json()
    const { data } = await post('/zp/get_list', { page: 1, publisher_id: 1 })
    return (await post('/chat/order_taking', { list_id: data[0].id, list_type: 1, to_user_id: 1 })).code
  })
  expect(applied).toBe(200)

  await notices.locator('.count-badge').waitFor()
  await notices.tap()
  await boss.getByText('服务消息').tap()
  await boss.locator('article', { hasText: '新的接单申请' }).first().tap()
  await expect.poll(() => boss.url()).toContain('/pagesCommon/orderOngoing')
})
