/*
 * Plays a boss and a worker on two phones against one backend, and reads the backend's store to
 * check what the pages did. The boss files his company, creates a circle once the filing is
 * passed, and publishes a job in it. The worker finds the job only after joining, asks for it in
 * the chat, and the boss closes it. The steps build on each other: the company must be passed
 * before the circle, and the chat room that the worker opens is the one the boss enters.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { join } from '../../backend/circles/joining'
import { nothing } from '../../backend/money'
import { addPictures, backend, button, front, loseAnswer, open, operator, phone, shown } from './phone'

test('a boss has his company certified, and only the members of its circle see the job that he publishes there', async () => {
  const boss = await phone({ mobile: '13800000007' })
  const tap = (text: string) => shown(boss, text).last().tap()
  const fill = (hint: string, text: string) => front(boss).getByPlaceholder(hint).fill(text)

  await open(boss, '/pagesMyCircle/qiYeRenZheng')
  await fill('请输入企业名称', '福州顺达架业')
  await fill('请输入统一社会信用代码', '91350100MA2Y1KXD3E')
  await fill('请输入法人姓名', '张金水')
  await tap('请选择工作地址')
  await tap('确定')
  await addPictures(boss, 'licence.png')
  // The backend takes this first filing but the phone hears nothing, so the boss has to tap a
  // second time.
  await loseAnswer(boss, '/user/company_auth')
  await tap('提交验证')
  // Waits until the first filing is stored. The lost answer counts for one request only, so the
  // second tap gets a real one and must succeed although the filing exists already.
  await expect.poll(() => backend.store.companyFilings.get(7)).toBeDefined()
  await tap('提交验证')
  await shown(boss, '已提交审核').waitFor()
  expect(backend.store.companyFilings.get(7)).toMatchObject({
    name: '福州顺达架业',
    creditCode: '91350100MA2Y1KXD3E',
    legalPerson: '张金水',
  })
  await operator('review/company/7/pass')

  await open(boss, '/gyq/creatingCircles/index')
  await tap('企业圈')
  await fill('给圈子起个名字', '顺达架子工')
  await tap('介绍一下圈子，让更多工友加入')
  await boss.locator('textarea').fill('自有外架班组，长期要人。')
  await tap('确定')
  await addPictures(boss, 'scaffold.png')
  await tap('取消')
  await tap('创建')
  await shown(boss, '我创建的').waitFor()

  await open(boss, '/pagesMyCircle/index')
  const circle = (page: Page) => front(page).locator('.list-card', { hasText: '顺达架子工' })
  await circle(boss).getByText('发布招聘').tap()
  await boss.getByLabel('招聘职位', { exact: true }).tap()
  await tap('爬模工')
  await tap('确定')
  await boss.getByLabel('职位详情', { exact: true }).tap()
  await boss.locator('textarea').fill('圈内先招，外架搭设')
  await tap('保存')
  await boss.getByLabel('工作地址', { exact: true }).tap()
  await tap('确定')
  await tap('立即发布')
  await circle(boss).getByText('招聘信息：1').waitFor()

  const worker = await phone({ mobile: '13800000002' })
  const jobs = worker.locator('.job-card')
  await jobs.first().waitFor()
  // A count of 0 would also be true of a list that is still loading, so the line before waits for
  // some card first.
  expect(await jobs.filter({ hasText: '圈内先招' }).count()).toBe(0)
  const created = backend.store.circles.find(({ title }) => title === '顺达架子工')!
  expect(created).toMatchObject({ type: 3, desc: '自有外架班组，长期要人。', fee: nothing })
  const circleId = created.id
  // Makes user 2 a member directly in the store, without going through the pages.
  join(backend.store, circleId, 2)
  await open(worker, '/pagesMyCircle/index')
  await shown(worker, '我加入的').tap()
  await circle(worker).getByText('新招聘').tap()
  await front(worker).getByText('圈内先招，外架搭设').tap()
  await button(worker, '在线聊天').tap()
  await shown(worker, '确定').tap()
  const say = async (page: Page, text: string) => {
    await front(page).getByPlaceholder('新消息').fill(text)
    await shown(page, '发送').tap()
  }
  const question = '圈里看到的，还要人吗？'
  await say(worker, question)
  // The address of the worker's chat carries the room: `room_id=15` gives '15', which the boss
  // needs to open the same conversation.
  const room = /room_id=(\d+)/.exec(worker.url())![1]
  await open(boss, `/pagesX/chat?conversationID=2&room_id=${room}`)
  await front(boss).getByText(question).waitFor()
  await say(boss, '要的')
  await front(worker).getByText('要的').waitFor()
  await front(worker).getByText('申请接单').first().tap()
  await front(boss).getByRole('button', { name: '同意' }).waitFor()
  await boss.goBack()

  await circle(boss).getByText('申请接单：1').tap()
  await front(boss).getByText('职位申请: 1').waitFor()
  // The job is closed although the phone loses the answer, and the list must still turn empty.
  await loseAnswer(boss, '/my/close_zp')
  await button(boss, '关闭职位').tap()
  await front(boss).getByText('暂无招聘信息').waitFor()

  await open(worker, `/pagesMyCircle/newCircleInformation?id=${circleId}`)
  await front(worker).getByText('暂无招聘信息').waitFor()

  // Nothing is cut out of its new picture: it keeps its logo.
  const stored = backend.store.circles.get(circleId)!
  // Both values are taken before the edit, because `stored` is read again afterwards to see what
  // changed.
  const { picture, logo } = stored
  await open(boss, `/pagesMyCircle/editCircle?id=${circleId}`)
  await front(boss).getByLabel('删除图片').tap()
  await addPictures(boss, 'facade.png')
  await tap('取消')
  await tap('确认修改')
  await expect.poll(() => stored.picture).not.toBe(picture)
  expect(stored.logo).toBe(logo)
})
