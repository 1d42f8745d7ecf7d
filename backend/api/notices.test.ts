// @vitest-environment node
import { expect, test } from 'vitest'
import { postMessage } from '../chat/messages'
import { jobRoom, privateRoom } from '../chat/rooms'
import { text } from '../seed/chats'
import { boss, startBackend, worker } from '../testing'

const circle = 2

test('only the owner answers who asks to join, once, and the applicant hears the outcome', async () => {
  const { ask, get } = await startBackend()
  const told = async () =>
    (await get('/gyq/gyq_notification', {}, worker))
      .filter(({ gyq_id }) => gyq_id === circle)
      .map(({ status }) => status)
  const unread = async () => (await get('/my/getTheRedDotRead', {}, worker)).gyq

  // He was refused before, and asks again.
  const before = await unread()
  // Status 1 is the earlier refusal; below, 6 is a request that waits and 5 one that was accepted.
  expect(await told()).toEqual([1])
  expect((await ask('/gyq/join_personal_gyq', { gyq_id: circle }, worker)).code).toBe(200)
  expect((await told()).slice(0, 2)).toEqual([6, 1])
  // The applicant's own waiting request isn't news to him, so it doesn't count as unread.
  expect(await unread()).toBe(before)

  const [request] = await get('/gyq/join_gyq_list', {}, boss)
  const answer = { gyq_id: circle, user_id: worker, notice_id: request!.id }
  // The applicant can't let himself in, even with the right notice id.
  expect((await ask('/gyq/agree_join_personal_gyq', answer, worker)).msg).toBe('只有圈主可以操作')
  expect((await ask('/gyq/agree_join_personal_gyq', answer, boss)).code).toBe(200)
  expect((await ask('/gyq/reject_join_personal_gyq', answer, boss)).msg).toBe('该申请已处理')
  // The waiting notice turned from 6 into 5. No third one was added, yet it now counts as unread.
  expect(await told()).toEqual([5, 1])
  expect(await unread()).toBe(before! + 1)
})

const post = { list_id: 1, list_type: 'gyq' } as const
/**
 * The same list_id as above under another list type, so both kinds of favourite are tried.
 */
const ownCircle = { list_id: 1, list_type: 'gyq_qz' } as const

test.each([
  ['/home/update_sub_user', '/home/update_sub_user', { sub_user_id: boss }],
  ['/gyq/up_workers', '/gyq/up_workers', { workers_list_id: 1 }],
  ['/gyq/like_comment', '/gyq/like_comment', { comment_id: 7 }],
  ['/tool/join_collection', '/tool/delete_collection', post],
  ['/tool/join_collection', '/tool/delete_collection', ownCircle],
] as const)('the owner hears of %s once, until %s takes it back (%j)', async (done, undone, body) => {
  const { get } = await startBackend()
  const count = async () => (await get('/my/getTheRedDotRead', {}, boss)).interaction!
  const before = await count()
  // The count goes up by one, back, and up by one again. Ending at one and not two shows that
  // taking it back removes the first notice.
  for (const [path, more] of [
    [done, 1],
    [undone, 0],
    [done, 1],
  ] as const) {
    await get(path, body, 5)
    expect(await count()).toBe(before + more)
  }
})

test('the newest application comes first, page by page', async () => {
  const { get } = await startBackend()
  const page = (lastID: number | '') => get('/order/apply_order_list', { lastID }, boss)
  const first = await page('')
  // The id of the last row asks for the page after it.
  const rows = [...first, ...(await page(first.at(-1)!.id))]
  // A row that came on both pages would make the set smaller than the list.
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length)
  const times = rows.map(({ create_time }) => create_time)
  expect(times).toEqual(times.toSorted().reverse())
})

test('a user reads and deletes his own notices only', async () => {
  const { ask, get } = await startBackend()
  const count = async () => (await get('/my/getTheRedDotRead', {}, boss)).service
  const before = await count()
  const id = (await get('/my/service_notice_list', { type: 'all', page: 1 }, boss))[0]!.id
  // The outcome of this request doesn't matter here; the count below shows that it changed nothing
  // for the owner.
  await ask('/my/set_read_by_id', { id }, worker)
  expect((await ask('/my/deletion_notice', { id }, worker)).code).not.toBe(200)
  expect(await count()).toBe(before)
  await ask('/my/set_read_by_id', { id }, boss)
  // The notice must have been unread at the start, or reading it wouldn't lower the count.
  expect(await count()).toBe(before! - 1)
})

// The last number says how many of two new messages, one in a job chat and one in a private chat,
// the setting takes out of the count.
test.each([
  ['chat_message_notification', 0, 2],
  ['do_not_disturb', 1, 2],
  ['expert_message_notification', 0, 1],
  ['nearby_greeting', 0, 1],
  ['boss_message_notification', 0, 0],
] as const)('what %s silences isn’t counted, and stays unread in its chat', async (name, value, silenced) => {
  const { get, store } = await startBackend()
  // Marks every room as read to its end, so that the messages posted below are the only unread
  // ones.
  for (const room of store.rooms.all) for (const member of room.members) member.readTo = room.messages.length
  const rooms = [
    jobRoom(store, boss, worker),
    privateRoom(store, store.users.get(boss)!, store.users.get(9)!),
  ]
  // The second member writes, so the message is unread for the boss and not his own.
  for (const room of rooms) postMessage(store, room, room.members[1].userId, text('在吗'))
  const unread = async () =>
    (await get('/chat/get_conversation_list', {}, boss)).reduce(
      (sum, { unreadCount }) => sum + unreadCount!,
      0,
    )
  const size = async () => {
    const { chat_data, private_data } = await get('/chat/get_unread_message_size', {}, boss)
    return Number(chat_data) + Number(private_data)
  }
  const [waiting, counted] = [await unread(), await size()]
  await get('/user/set_user_setting', { name, value: `${value}` }, boss)
  // The conversation list still shows the messages as unread; the setting affects just the total.
  expect(await unread()).toBe(waiting)
  expect(counted - (await size())).toBe(silenced)
})
