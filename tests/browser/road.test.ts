/*
 * Carries one job from posting to phone call: a boss publishes it, a worker finds it through the
 * filter on Home, pays points for the number and calls twice. The worker's points are read before
 * the first call and after the second, which shows that the repeated call is free. At the end the
 * boss finds the contact in his own records.
 */
import { expect, test } from 'vitest'
import { open, phone, shown } from './phone'

test('a worker finds a new job by its work type, pays once for the number and calls', async () => {
  const boss = await phone({ mobile: '13800000001' })
  const tap = (text: string) => shown(boss, text).last().tap()
  await open(boss, '/pagesQ/faBuZhiWei')
  await boss.getByLabel('招聘职位', { exact: true }).tap()
  await boss.getByPlaceholder('搜索').locator('visible=true').fill('油漆工')
  await tap('油漆工')
  await tap('确定')
  await boss.getByLabel('职位详情', { exact: true }).tap()
  await boss.locator('textarea').fill('外墙真石漆收尾，明天进场')
  await tap('保存')
  await boss.getByLabel('工作地址', { exact: true }).tap()
  await tap('确定')
  await tap('发布')
  await boss.getByText('发布成功').waitFor()

  const worker = await phone({ mobile: '13800000012' })
  // Reads the points from the reply that a tap on 我的 sets off, then returns to Home. It needs the
  // tab bar in view, hence the step back before its second use.
  const points = async () => {
    const reply = worker.waitForResponse('**/user/get_userinfo')
    await worker.locator('.tab-bar').getByText('我的').tap()
    const { data } = (await (await reply).json()) as { data: { score: number } }
    await worker.locator('.tab-bar').getByText('首页').tap()
    return data.score
  }
  const before = await points()
  // Registered before the tap, so that the job is looked for after the filtered list has come.
  const found = worker.waitForResponse('**/zp/get_list_v2')
  await worker.locator('.home-filter').getByText('油漆工').first().tap()
  await found
  await worker.locator('.job-card', { hasText: '外墙真石漆收尾' }).tap()
  const call = worker.getByText('联系TA').locator('visible=true')
  await call.tap()
  await worker.getByText('将扣除20积分').waitFor()
  await worker.getByText('确定', { exact: true }).tap()
  const dialled = async () => {
    await worker.getByText('13800000001').waitFor()
    await worker.getByText('返回 Zentrovi').tap()
  }
  await dialled()
  // No confirmation is awaited this time. A second charge would also show below: from 100 points
  // the result must be 80, not 60.
  await call.tap()
  await dialled()
  await worker.goBack()
  expect(await points()).toBe(before - 20)

  await open(boss, '/pagesZ/gouTongJiLu?type=4')
  await boss.getByText('联系我的').tap()
  await boss.getByText('杨大勇').locator('visible=true').waitFor()
})
