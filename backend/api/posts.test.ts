// @vitest-environment node
import type { PostReleaseBody } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { boss, startBackend, worker } from '../testing'

/**
 * Started anew for each test, so the counts of drafts and comments below begin from the same seed
 * data.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

/**
 * A complete body that is accepted as it stands. Each test spreads it and changes just the fields
 * that it is about.
 */
const post: PostReleaseBody = {
  type: 1,
  is_release: 1,
  title: '',
  content: '二层顶板今晚浇筑',
  topics: ['#今晚浇板#'],
  position: null,
  address: '厦门市',
  recommend: '厦门市',
  lat: 24.48,
  lng: 118.09,
  address_name: '',
}

test('a draft ends with the post that it becomes, and a post is as many as were sent', async () => {
  const { ask, get, store } = backend
  const before = store.drafts.all.length
  await get('/gyq/release_workers', { ...post, is_release: 0 }, worker)
  // The answer does not give the draft's id, so it is taken from the end of the table, where the
  // new record was added.
  const { id: cg_id } = store.drafts.all.at(-1)!
  // With the draft's id the same record is written over, so two saves leave one draft more and not
  // two.
  await get('/gyq/release_workers', { ...post, cg_id, is_release: 0, content: '改过的草稿' }, worker)
  expect(store.drafts.all).toHaveLength(before + 1)
  // A draft opens for its writer alone.
  expect((await ask('/dxbox/details', { id: cg_id }, boss)).code).toBe(0)
  expect(await get('/dxbox/details', { id: cg_id }, worker)).toMatchObject({ content: '改过的草稿' })
  // The draft was saved as type 1, and sending it as a question is refused. It has to survive
  // that, because the next step still uses it.
  const question = { ...post, cg_id, type: 2, title: '几点浇板？' } as const
  expect((await ask('/gyq/release_workers', question, worker)).code).toBe(0)

  await get('/gyq/release_workers', { ...post, cg_id }, worker)
  // Publishing removed the draft, which brings the count back to where it began.
  expect(store.drafts.all).toHaveLength(before)
  const [first] = await get('/gyq/get_list', { keyword: '', page: 1, is_host: 0, order: '' }, boss)
  expect(first).toMatchObject({ release_area: '厦门', address: '厦门市', address_name: '', lat: 24.48 })

  // The same content without a draft id is a post of its own. Together with the one from the draft
  // that makes the two found under the topic.
  await get('/gyq/release_workers', post, worker)
  // The topic is found by its name without the signs around it.
  const { list } = await get('/gyq/get_ht_list', { keyword: '今晚浇板', page: 1, limit: 30 })
  const named = await get('/gyq/get_ht_dev_list', { tag_id: list![0]!.id, page: 1, order: 2 }, boss)
  expect(named).toHaveLength(2)
})

test.each<[string, Partial<PostReleaseBody>]>([
  ['a circle that its writer is not in', { workers_id: 2 }],
  ['somebody else’s address as a picture', { files_url: 'https://elsewhere.cn/picture.png' }],
  ['nothing to read', { content: ' ' }],
  ['a question without its title', { type: 2 }],
])('%s keeps a post from going out', async (_name, part) => {
  // Each case spoils one field of the valid body, so the refusal can be traced to that field.
  const answer = await backend.ask('/gyq/release_workers', { ...post, ...part }, worker)
  // The pattern asks for at least one character: a refusal has to tell the writer something.
  expect(answer).toMatchObject({ code: 0, msg: expect.stringMatching(/./) as string })
})

test('replies come piece by piece, and only a whole thread goes with its first comment', async () => {
  const { ask, get } = backend
  // The helper puts the answered id into both pid and reply_id, even when it is that of a reply.
  // The reply still has to land in the thread of the first comment.
  const workers_list_id = 1
  const say = (content: string, answered = 0, as = worker) =>
    get('/gyq/comment_workers', { workers_list_id, content, pid: answered, reply_id: answered }, as)
  const comments = (comment_id = 0, last_id?: number) =>
    get('/gyq/get_comment_list', { workers_list_id, comment_id, last_id, sort_type: 2, page: 1 }, worker)

  // Kept for the end, where deleting the thread must bring the total back to it.
  const { total } = await comments()
  const first = await say('今晚吃什么')
  const reply = await say('海鲜', first.id, boss)
  // These three answer the reply and not the first comment, yet they count in the same thread: one
  // reply and three more give the child_num of 4 below.
  for (const words of ['太好了', '算我一个', '几点']) await say(words, reply.id)
  const [thread] = (await comments()).list
  expect(thread).toMatchObject({ id: first.id, child_num: 4, is_delete: true })
  // Just the first two replies come with the thread. The one that answers the first comment has no
  // name to show, and the one that answers a reply names its writer.
  expect(thread!.child_list!.map(({ reply_name }) => reply_name)).toEqual(['', '陈建国'])
  // The last reply shown is the mark to go on from, so the next piece holds the remaining two and
  // repeats none.
  const more = await comments(first.id, thread!.child_list!.at(-1)!.id)
  expect(more.list.map(({ user_content }) => user_content)).toEqual(['算我一个', '几点'])

  expect((await ask('/gyq/delete_comment', { comment_id: first.id }, boss)).code).toBe(0)
  // Deleting a reply takes only that one, although three others answered it: 4 becomes 3.
  await get('/gyq/delete_comment', { comment_id: reply.id }, boss)
  expect((await comments()).list[0]).toMatchObject({ id: first.id, child_num: 3 })
  // Deleting the first comment takes the remaining replies with it.
  await get('/gyq/delete_comment', { comment_id: first.id }, worker)
  expect((await comments()).total).toBe(total)
})

test('an answer holds more than a comment, and on its page everything that was said to it', async () => {
  const { ask, get } = backend
  const question = { workers_list_id: 3 }
  // Five characters a hundred times are 500, too long for a comment on a post but accepted as an
  // answer to a question.
  const long = '先绑梁底筋'.repeat(100)
  expect((await ask('/gyq/comment_workers', { workers_list_id: 1, content: long }, boss)).code).toBe(0)
  const imgs = ['/uploads/sites/2.png']
  const answer = await get('/gyq/comment_workers', { ...question, content: long, imgs }, boss)
  const detail = await get('/gyq/get_wenti_reply_content', { comment_id: answer.id }, worker)
  // The picture comes back as an address that contains the path sent, so the test does not depend
  // on what is put before it.
  expect(detail).toMatchObject({ reply_content: long, imgs: [expect.stringContaining(imgs[0]!)] })

  // The pid is the answer itself, which makes this a comment on the answer's page. The next one
  // also names the comment and goes below it.
  const remark = { ...question, content: '谢谢', pid: answer.id }
  const comment = await get('/gyq/comment_workers', remark, worker)
  await get('/gyq/comment_workers', { ...remark, reply_id: comment.id }, boss)
  const said = { ...question, comment_id: answer.id, sort_type: 1, page: 0 } as const
  // The total counts both, while the list holds one comment with one child.
  expect(await get('/gyq/get_comment_list', said)).toMatchObject({
    total: 2,
    list: [{ id: comment.id, child_num: 1 }],
  })
})

test('a visitor reads the square without being asked to sign in', async () => {
  const { get } = backend
  // Lists that depend on who asks are empty for a visitor, and the recommended posts still fill a
  // page of ten.
  expect(await get('/home/sub_user_dev_list', { page: 1, keyword: '' })).toEqual([])
  expect(await get('/Task/getTaskList', { type: 2 })).toEqual([])
  expect(await get('/home/sub_recommend_dev_list', { page: 1 })).toHaveLength(10)
})
