import { expect, test } from 'vitest'
import { open, phone, shown } from './phone'

test('a boss buys a top placement, and a worker sees that posting first', async () => {
  const page = await phone({ mobile: '13800000001' })
  const show = (text: string) => shown(page, text)
  await open(page, '/pagesUtils/waiguaUtils')
  await show('马上置顶').tap()

  await show('换岗位').tap()
  await page.locator('.job-choice [role=radio]').last().tap()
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
  await first.getByText(content!.trim()).waitFor()
  expect(await first.textContent()).toContain('急招')
})
