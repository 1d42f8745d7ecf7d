/*
 * Takes circles through their life with separate phones that talk to one backend: joining by
 * application or by fee, rating, removal, deletion in bulk and renaming. One phone acts and
 * another waits for the text or button that follows from it, so the waits are both the checks and
 * what keeps the phones in step. Within a test each step builds on the state that the one before
 * left behind. The last test also reaches into the backend's store, to change a record under an
 * open form and to read what was saved.
 */
import type { ApiAnswer, MyCircleItem } from '@contract'
import { expect, test } from 'vitest'
import { yuan } from '../../backend/money'
import { backend, button, front, loseAnswer, open, phone, shown } from './phone'

test('a worker asks to join a circle, rates it once he is in, and may ask again after he was removed', async () => {
  const worker = await phone({ mobile: '13800000002' })
  const owner = await phone({ mobile: '13800000017' })

  await open(worker, '/gyq/index/index?id=10')
  await button(worker, '评分').tap()
  // While he is outside, a tap on the rating gives this notice instead of a form. The same button
  // is used again below, once he is in.
  await shown(worker, '加入圈子后可评价').waitFor()
  // The request arrives, though its answer doesn't.
  await loseAnswer(worker, '/gyq/join_personal_gyq')
  await button(worker, '申请加入').tap()
  await button(worker, '确定').tap()
  // The button has to change even though the answer to his application got lost.
  await button(worker, '已申请').waitFor()

  await open(owner, '/pagesX/ruquanshenqing?conversationID=1')
  await button(owner, '同意').tap()
  // The page of the circle hears of it.
  await button(worker, '已申请').waitFor({ state: 'detached' })
  await button(worker, '评分').tap()
  // The position counts from the corner of the slider, so the score comes from where the tap
  // lands.
  await front(worker)
    .getByRole('slider')
    .first()
    .tap({ position: { x: 60, y: 20 } })
  await front(worker).getByPlaceholder('点击这里输入您的评分描述').fill('都是干实事的师傅。')
  await button(worker, '发布').tap()
  await button(worker, '我的评分').waitFor()

  await open(owner, '/gyq/detail/gyqInfo?id=10')
  await button(owner, '管理').tap()
  await front(owner).getByText('林志强').tap()
  await button(owner, '踢出圈子').tap()
  await button(owner, '确定').tap()
  // count() doesn't wait, so the owner has to be back on the page with this button before the
  // members are counted.
  await button(owner, '管理').waitFor()
  expect(await front(owner).getByText('林志强').count()).toBe(0)

  await open(worker, '/pagesX/ruquanshenqing')
  // The notice of his removal leads to a page on which he can apply again.
  await front(worker).getByText('很抱歉，你已被圈主，踢出圈子').tap()
  await shown(worker, '招聘信息').waitFor()
  await button(worker, '重新申请').tap()
  await button(worker, '确定').tap()
  await shown(worker, '申请已提交').waitFor()
})

test('who cancels the fee of a circle stays outside, who pays is in, and its card leads others to the door', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/gyq/index/index?id=3')
  await button(worker, '申请加入').tap()
  await shown(worker, '加入该圈子需要支付9.9元').waitFor()
  await button(worker, '去支付').tap()
  await button(worker, '确认支付').waitFor()
  // He leaves without paying. The button to join must still be there, and the payment must start
  // anew from it.
  await worker.goBack()
  await button(worker, '申请加入').tap()
  await button(worker, '去支付').tap()
  await button(worker, '确认支付').tap()
  await button(worker, '返回').last().tap()
  await button(worker, '申请加入').waitFor({ state: 'detached' })

  await button(worker, '圈子二维码').tap()
  // The wait begins before the tap that causes the download, or the event could pass unheard. It
  // is awaited further down, where the file is needed.
  const saved = worker.waitForEvent('download')
  await button(worker, '保存图片').tap()
  await worker.getByText('允许', { exact: true }).tap()
  const friend = await phone({ mobile: '13800000006' })
  await friend.getByLabel('扫一扫').tap()
  await friend.getByText('下一步').tap()
  // The friend scans the very picture that the worker has saved, so the test fails if the code on
  // it can't be read.
  await friend.locator('input[type=file]').setInputFiles(await (await saved).path())
  await button(friend, '申请加入').waitFor()
  await front(friend).getByRole('heading', { name: '闽南泥瓦匠交流圈' }).waitFor()
})

test('an owner deletes several circles at once, which are gone for all though one answer got lost', async () => {
  const owner = await phone({ mobile: '13800000003' })
  const names = ['长乐滨海新城工友圈', '德胜劳务深圳分部']
  await open(owner, '/pagesMyCircle/index')
  await button(owner, '管理').tap()
  for (const name of names) await front(owner).getByText(name).tap()
  await loseAnswer(owner, '/gyq/del_gyq')
  await button(owner, '删除圈子').tap()
  await button(owner, '确定').tap()
  // Each of the two names has to leave the list, although the answer to the deletion never came.
  for (const name of names) await front(owner).getByText(name).waitFor({ state: 'detached' })

  await button(owner, '排序').tap()
  await shown(owner, '已创建圈子').waitFor()
  // The titles are read at once, without waiting, hence the poll. The exact list shows both that
  // the two are gone and that the circle not chosen is still there.
  await expect.poll(() => front(owner).getByRole('heading').allTextContents()).toEqual(['闽南泥瓦匠交流圈'])
})

test('who renames his circle changes nothing else, and members find its chat whatever their list tells of owners', async () => {
  const owner = await phone({ mobile: '13800000003' })
  // Found by its title before that changes. The reference is kept, because a later search for the
  // old title would find nothing.
  const circle = backend.store.circles.find(({ title }) => title === '闽南泥瓦匠交流圈')!
  const { picture, place } = circle
  await open(owner, '/pagesMyCircle/index')
  await front(owner).locator('.list-card', { hasText: circle.title }).getByText('编辑').tap()
  await front(owner).getByPlaceholder('给圈子起个名字').fill('泥瓦匠之家')
  // On another phone.
  const fee = (circle.fee = yuan(19.9))
  // The form was opened before the fee became 19.9, so it may still hold the old one. Saving must
  // bring the new title without putting the old fee back.
  await button(owner, '确认修改').tap()
  await shown(owner, '圈子修改成功').waitFor()
  expect(circle).toMatchObject({ title: '泥瓦匠之家', picture, place, fee })

  const member = await phone({ mobile: '13800000001' })
  await member.route('**/api/gyq/joined_gyq', async (route) => {
    const answer = (await (await route.fetch()).json()) as ApiAnswer<MyCircleItem[]>
    // A key that is undefined is dropped when the answer is turned into JSON, so the page gets
    // rows without these two fields at all.
    const data = answer.data.map((row) => ({ ...row, is_mine: undefined, created_me: undefined }))
    await route.fulfill({ json: { ...answer, data } })
  })
  await open(member, '/pagesMyCircle/enterCircle?pageType=join')
  const card = front(member).locator('.list-card', { hasText: '泥瓦匠之家' })
  // The way into the chat must be offered although the list no longer says whose circle it is.
  await card.getByText('进入群聊').waitFor()
})
