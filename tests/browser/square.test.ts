/*
 * Plays through the square with several phones: asking, answering, commenting, searching and
 * following. The point is that pages which are already open keep up with what happens elsewhere,
 * be it on a page above them or on another phone. The first test therefore keeps the boss's phone
 * on its list while the worker answers, and the last one changes the backend behind the back of an
 * open list.
 */
import { beforeEach, expect, test } from 'vitest'
import { addPictures, ask, button, front, loseAnswer, open, operator, phone, shown } from './phone'

// Nobody has done anything this week: no points cover the square.
beforeEach(() => operator('clock/7d'))

/**
 * Shared by both phones: the boss types it and the worker finds the post by it.
 */
const question = '外墙砖空鼓怎么返工？'

test('a boss asks on the square, a worker answers with a photo, and each takes the point for it', async () => {
  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/pages/gyq/index')
  await boss.getByLabel('发布动态或提问').tap()
  await shown(boss, '广场提问').tap()
  await boss.getByLabel('问题').fill(question)
  await button(boss, '发布').tap()
  await boss.getByText('成功发布动态/问答').waitFor()
  await shown(boss, '立即收下').tap()
  await shown(boss, '领取成功').waitFor()

  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/pages/gyq/index')
  // The first card has to be the new question, so this also checks that it stands on top of the
  // list.
  await front(worker).locator('.list-card').first().getByText(question).tap()
  await button(worker, '写回答').tap()
  await worker.getByPlaceholder('请输入回答内容').fill('敲掉重贴，基层先拉毛')
  await addPictures(worker, 'wall.png')
  await loseAnswer(worker, '/gyq/comment_workers')
  await button(worker, '发布').tap()
  await worker.getByText('网络不稳定，可能已提交成功').waitFor()
  // The same answer is sent again after the failure. That 1条回答 is shown afterwards proves that it
  // was not stored twice.
  await button(worker, '发布').tap()
  await shown(worker, '去查看').tap()
  await front(worker).getByText('1条回答').waitFor()
  await button(worker, '返回').tap()
  await button(worker, '返回').tap()
  // Going back out of the answer form asks first, and 离开 confirms it.
  await shown(worker, '离开').tap()
  await front(worker).getByText('1条回答').waitFor()
  // The reward for answering is awaited after this last step back, not where the answer was sent.
  await button(worker, '返回').tap()
  await worker.getByText('完成评论').waitFor()
  await shown(worker, '立即收下').tap()
  await shown(worker, '领取成功').waitFor()

  // The question below keeps up with what is said to its answer.
  await boss.getByText('立即收下').waitFor({ state: 'detached' })
  // The boss has not reloaded since he asked, so his list is as old as the question.
  await front(boss).getByText(question).tap()
  await shown(boss, '详情').tap()
  await front(boss).getByLabel('图片1').waitFor()
  await shown(boss, '发表评论').tap()
  await boss.locator('textarea').locator('visible=true').fill('谢谢，明天就返工')
  await shown(boss, '发送').tap()
  await boss.getByText('1条评论').waitFor()
  await button(boss, '返回').tap()
  // The comment raises the number from 1 to 2 on the page below, without a reload.
  await boss.getByText('2条回答').waitFor()
})

test('after a search without a hit among those one follows another one finds something', async () => {
  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/pages/gyq/index')
  await boss.getByRole('tab', { name: '关注' }).tap()
  const cards = front(boss).locator('.list-card')
  await cards.first().waitFor()
  // Taken once the first card is there, because count() does not wait and might find an empty
  // list.
  const all = await cards.count()
  const search = boss.getByPlaceholder('搜索你感兴趣的内容').locator('visible=true')
  await search.fill('没有这个词')
  await search.press('Enter')
  await boss.getByText('没有找到相关内容').waitFor()
  // Emptying the field is enough to bring the list back; Enter is not pressed again.
  await search.fill('')
  await expect.poll(() => cards.count()).toBe(all)
})

test('a list that is old still does what its buttons say, and learns what was done on other pages', async () => {
  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/pages/gyq/index')
  const posts = await ask(boss, '/gyq/get_list', { keyword: '', page: 1, is_host: 0 })
  // Picks a post that has a topic and whose writer is not followed yet, since both are needed
  // below. Without such a post in the data the test stops here.
  const { user_id, user_name, tag_id } = posts.find(
    (post) => post.tag_id && !post.is_sub && post.user_id !== 1,
  )!
  // Gives a locator, so callers can either wait for the button or tap it. The match is exact
  // because 已关注 contains 关注.
  const follow = (text: string) =>
    front(boss).locator('.list-card', { hasText: user_name }).first().getByText(text, { exact: true })
  // The list has to be loaded before the other phone acts, or it would not be old.
  await follow('关注').waitFor()
  // On another phone.
  await ask(boss, '/home/update_sub_user', { sub_user_id: user_id })
  // The backend already counts the writer as followed. The tap must still end in 已关注 and not
  // switch it off again.
  await follow('关注').tap()
  await follow('已关注').waitFor()

  await open(boss, `/gyq/topic/details?id=${tag_id}`)
  await follow('已关注').tap()
  await shown(boss, '不再关注').tap()
  await follow('关注').waitFor()
  await button(boss, '返回').tap()
  await front(boss).getByAltText('热门话题').waitFor()
  // The change was made on the topic page, and the list underneath has to show it too.
  await follow('关注').waitFor()
})
