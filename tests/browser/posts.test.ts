/*
 * Covers what users write in the circles: posts with pictures and topics, questions, comments and
 * replies. Posts are written on a phone and then looked up in the store, while the conversation
 * runs between two phones that share the backend. Several tests interfere with the network to pin
 * down when something is sent: they go offline, lose an answer or hold uploads back. Others check
 * that unfinished words survive a step back, another form or signing in.
 */
import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { addPictures, backend, button, front, loseAnswer, open, phone, shown, signIn } from './phone'

test('a post goes out once though its answer got lost, and who reads its topic can answer it', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/gyq/topic/details?id=2')
  await worker.getByText('条帖子').waitFor()
  await shown(worker, '发布').tap()
  const words = '三菜一汤，红烧肉管够'
  const text = worker.getByPlaceholder('此刻想和大家分享什么')
  // The topic is filled in by the page itself. Typing has to wait for it, and must add to it,
  // which `fill` would not do.
  await expect.poll(() => text.inputValue()).toBe('#晒晒今天的工地伙食# ')
  await text.pressSequentially(words)

  // The uploads fail while offline. Once the phone is online again they must recover without a
  // tap, until no picture carries a caption any more.
  await worker.context().setOffline(true)
  await addPictures(worker, 'soup.png', 'meat.png', 'rice.png')
  await worker.getByText('上传失败').first().waitFor()
  await worker.context().setOffline(false)
  await expect.poll(() => front(worker).locator('figcaption').count()).toBe(0)
  // The backend has the post, but the phone doesn't hear of it.
  await loseAnswer(worker, '/gyq/release_workers')
  await shown(worker, '发布').tap()
  await worker.getByText('网络不稳定，可能已提交成功').waitFor()
  await shown(worker, '发布').tap()
  await shown(worker, '去查看').tap()
  await shown(worker, '我的创作').waitFor()
  await front(worker).getByText(words).waitFor()
  await open(worker, '/gyq/topic/details?id=2')
  const posts = front(worker).locator('.list-card', { hasText: words })
  // Index 2 is the third picture, so all three have arrived in the post.
  await posts.locator('.post-pictures > img').nth(2).waitFor()
  expect(await posts.count()).toBe(1)
  const topics = ['晒晒今天的工地伙食']
  expect(backend.store.circlePosts.all.at(-1)).toMatchObject({ topics, place: { name: expect.any(String) } })

  const boss = await phone({ mobile: '13800000001' })
  await open(boss, '/gyq/topic/index')
  await boss.getByText('晒晒今天的工地伙食').tap()
  const post = front(boss).locator('.list-card').first()
  await post.getByLabel('点赞').tap()
  await post.getByLabel('评论').tap()
  await boss.getByText('暂时还没有评论').waitFor()
  await shown(boss, '发表评论').tap()
  await boss.locator('textarea').locator('visible=true').fill('看饿了，在哪个食堂？')
  await shown(boss, '发送').tap()
  await boss.getByText('1条评论').waitFor()
  await boss.getByText('立即收下').tap()
  await boss.getByText('领取成功').waitFor()

  await open(worker, '/pagesX/hudong')
  await worker.getByRole('tab', { name: '评论' }).tap()
  await worker.getByText('看饿了，在哪个食堂？').tap()
  await worker.getByText('1条评论').waitFor()
  await shown(worker, '回复').tap()
  await worker.locator('textarea').locator('visible=true').fill('集美二期，欢迎来')
  await shown(worker, '发送').tap()
  await worker.getByText('2条评论').waitFor()
  // The one like is the boss's from before, now seen on the worker's phone.
  await front(worker).getByLabel('点赞 1').waitFor()

  // What answers a comment goes with it.
  await boss.getByText('立即收下').waitFor({ state: 'detached' })
  await boss.getByRole('tab', { name: '最新' }).locator('visible=true').tap()
  await boss.getByText('2条评论').waitFor()
  // Removes the comment that the worker has replied to, and the count goes from 2 to none.
  await shown(boss, '删除').tap()
  await boss.getByText('暂时还没有评论').waitFor()
})

test('pictures go up one by one, and who goes back while a post waits for them keeps it', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/gyq/fabu/index')
  const text = worker.getByPlaceholder('此刻想和大家分享什么')
  await text.fill('脚手架拆完了')
  const uploads: Route[] = []
  // Collects the uploads without answering them, so each stays pending and the length of the list
  // tells how many have begun.
  await worker.route('**/common/upload', (route) => void uploads.push(route))
  await addPictures(worker, 'roof.png', 'wall.png', 'yard.png')
  await expect.poll(() => uploads.length).toBe(1)
  // Only the first of three pictures was under way. Removing it must let the second begin, though
  // the first never got an answer.
  await front(worker).getByLabel('删除图片').first().tap()
  await expect.poll(() => uploads.length).toBe(2)

  await button(worker, '发布').tap()
  await worker.getByText('请稍后').waitFor()
  await worker.goBack()
  await worker.getByText('请稍后').waitFor({ state: 'detached' })
  // From here on uploads reach the backend again, so the post can go out with the two pictures
  // that are left.
  await worker.unroute('**/common/upload')
  await button(worker, '发布').tap()
  await text.waitFor({ state: 'detached' })
  const post = backend.store.circlePosts.all.at(-1)!
  expect([post.content, post.pictures.length]).toEqual(['脚手架拆完了', 2])
})

test('a photo goes up from a browser as small as a phone makes it', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/gyq/fabu/index')
  // A bitmap of 8.6 MB, more than a form takes.
  const [width, height] = [2400, 1200]
  // 54 bytes of header and three bytes per pixel: 2400 × 1200 × 3 + 54 = 8,640,054. A row has 7200
  // bytes, a multiple of four, so it needs no padding.
  const buffer = Buffer.alloc(54 + width * height * 3)
  buffer.write('BM')
  // Each number fills four bytes. The last one covers two fields of two bytes at once: 1 plane in
  // the lower half and 24 bits per pixel in the upper.
  for (const [place, value] of [
    [10, 54],
    [14, 40],
    [18, width],
    [22, height],
    [26, 1 + (24 << 16)],
  ] as const)
    buffer.writeUInt32LE(value, place)
  // `addPictures` sends files of a single byte, so this picture is chosen by hand. The wait starts
  // before the tap, or the chooser could open unnoticed.
  const chooser = worker.waitForEvent('filechooser')
  await front(worker).getByLabel('添加图片').tap()
  await (await chooser).setFiles({ name: 'site.bmp', mimeType: 'image/bmp', buffer })
  const picture = front(worker).locator('figure img').first()
  // The longer side shrinks from 2400 to 2000 and the shorter in proportion, from 1200 to 1000.
  await expect
    .poll(() => picture.evaluate((img: HTMLImageElement) => [img.naturalWidth, img.naturalHeight]))
    .toEqual([2000, 1000])
  await expect.poll(() => backend.store.uploads.all.at(-1)?.type).toBe('image/jpeg')
})

test('a question that goes out leaves the post that was begun beside it', async () => {
  const worker = await phone({ mobile: '13800000002' })
  await open(worker, '/gyq/fabu/index')
  const text = worker.getByPlaceholder('此刻想和大家分享什么')
  const { circlePosts } = backend.store
  // Remembers how many posts the town begins with, so that `slice` later leaves just the new ones.
  const before = circlePosts.all.length
  await text.fill('3#楼和5#楼今天都封顶了')
  await shown(worker, '存草稿').tap()
  await worker.getByText('添加草稿成功').waitFor()
  // Differs from the saved draft by its last words, which shows later that the current text went
  // out and not the draft.
  await text.fill('3#楼和5#楼今天都封顶了，放假')
  await worker.getByRole('tab', { name: '问答' }).tap()
  await worker.getByLabel('问题').fill('放几天？')
  await button(worker, '发布').tap()
  await worker.getByText('发布成功').waitFor()
  await expect.poll(() => text.isVisible()).toBe(true)
  await button(worker, '发布').tap()
  await text.waitFor({ state: 'detached' })
  const sent = circlePosts.all.slice(before)
  // The question is told by its title, the post by its content. Their order is the order in which
  // they were sent.
  expect(sent.map(({ title, content }) => title || content)).toEqual([
    '放几天？',
    '3#楼和5#楼今天都封顶了，放假',
  ])
})

test('who signs in to comment keeps his words, and can delete what he said before', async () => {
  const visitor = await phone()
  await open(visitor, '/gyq/detail/index?id=1')
  await shown(visitor, '发表评论').tap()
  const words = visitor.locator('textarea').locator('visible=true')
  await words.fill('恭喜恭喜')
  await shown(visitor, '发送').tap()
  await visitor.getByText('其他手机号登录').tap()
  await signIn(visitor, '13800000002', '密码')
  await expect.poll(() => words.inputValue()).toBe('恭喜恭喜')
  await shown(visitor, '发送').tap()
  // One is for the comment just sent, the other for one that this user had under the post already.
  await expect.poll(() => front(visitor).getByText('删除', { exact: true }).count()).toBe(2)
})
