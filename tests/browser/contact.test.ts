/*
 * Plays a boss who pays points for a worker's number, and checks that the number stays hidden
 * until then and isn't charged for again. After the calls the boss invites the worker, and both
 * look up the contact in their records. The boss has points for a single number, so a second
 * charge couldn't go unnoticed.
 */
import { expect, test } from 'vitest'
import { ask, front, open, phone } from './phone'

test('a number is paid for once, and both sides find each other in their records', async () => {
  // The boss has points for one number.
  const boss = await phone({ mobile: '13800000003' })
  const worker = await phone({ mobile: '13800000004' })

  // The wait is set up before the page opens, or the answer could come first. Its raw text is
  // searched, since a number that is sent but not displayed would be given away too.
  const detail = boss.waitForResponse('**/qz/detail')
  await open(boss, '/pagesQ/quZhiRenXiangQing?id=5')
  expect(await (await detail).text()).not.toContain('13800000004')
  const dialled = async () => {
    await boss.getByText('13800000004').waitFor()
    await boss.getByText('返回 Zentrovi').tap()
  }
  const call = boss.getByText('联系TA').locator('visible=true')
  await call.tap()
  await boss.getByText('将扣除20积分与TA联系').waitFor()
  await boss.getByText('确定', { exact: true }).tap()
  await dialled()
  // This time no question about points is answered, so the number must appear straight after the
  // tap.
  await call.tap()
  await dialled()

  // They have agreed by phone.
  await front(boss).getByLabel('更多').tap()
  for (const step of ['邀请接单', '确定邀请', '返回邀请详情'])
    await front(boss).getByText(step, { exact: true }).tap()
  const [invitation] = await ask(worker, '/order/my_taking_order_list', { page: 1, status_type: 1 })
  expect(invitation).toBeDefined()

  // This is the same entry that was opened above, now reached from the list of favourites.
  await ask(boss, '/tool/join_collection', { list_id: 5, list_type: 'qz' })
  await open(boss, '/pagesUtils/shoucang')
  await front(boss).getByRole('tab', { name: '求职' }).tap()
  let calls = 0
  boss.on('request', (request) => void (request.url().endsWith('/get_mobile') && calls++))
  // Both clicks happen in one go inside the page, leaving it no time to disable the button between
  // them. One request for the number must come of it.
  await front(boss)
    .getByText('联系TA')
    .first()
    .evaluate((button: HTMLElement) => (button.click(), button.click()))
  await dialled()
  expect(calls).toBe(1)

  await open(boss, '/pagesZ/gouTongJiLu?type=4')
  await boss.getByText('我联系的').tap()
  await boss.getByText('黄永福').locator('visible=true').waitFor()
  await open(worker, '/pagesQ/qiuZhiJiLu?type=4')
  await worker.getByText('联系我的').tap()
  await worker.getByText('王德胜').locator('visible=true').tap()
  // The boss's name in the worker's records has to lead on to a job, whichever id that has.
  await worker.waitForURL('**/zhaoPingXiangQin?id=*')
})
