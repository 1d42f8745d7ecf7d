// @vitest-environment node
import { isSwitchedOn, type FavouriteKind, type SessionUser } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { notify } from '../notices/notify'
import { yuan } from '../money'
import { book } from '../purse'
import { boss, startBackend, worker } from '../testing'
import { DAY } from '../time'

/**
 * Replaced before each test, so that what one test does to the store never reaches the next.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

/** Asks as one device, which holds a token. */
async function post<Data>(path: string, body: object, token = '') {
  // The request is injected into the server, so the whole route with its token header is exercised
  // without a network port.
  const reply = await backend.server.inject({
    method: 'POST',
    url: `/api${path}`,
    headers: { token },
    payload: body,
  })
  // The HTTP status stands beside the body's own code, because a refusal can come with status 200
  // and code 0. A test that looked at the status alone would miss it.
  return { status: reply.statusCode, ...reply.json<{ code: number; data: Data }>() }
}

/**
 * The device is the token it already holds. Passing the first account's token here puts a second
 * account on the same device, and an empty one signs in as a new device.
 */
const signIn = async (mobile: string, device = '') =>
  (await post<SessionUser>('/user/login', { account: mobile, password: 'zentrovi1' }, device)).data

test('the accounts of a device change places for as long as their tokens live', async () => {
  // Both accounts end up on one device, since the second sign-in carries the first one's token.
  // That link is what allows the change between them below.
  const first = await signIn('13800000001')
  const second = await signIn('13800000002', first.token)
  const change = (token: string, from: string) => post<SessionUser>('/user/switch_login', { token }, from)

  // An answer that got lost is asked for again.
  for (let times = 0; times < 2; times++)
    expect(await change(first.token, second.token)).toMatchObject({ code: 200, data: { id: first.id } })
  expect((await change(second.token, first.token)).data.id).toBe(second.id)

  // Signing out with one token ends the whole device: the loop below expects the second account's
  // token to be dead as well.
  await post('/user/logout', {}, first.token)
  const elsewhere = await signIn('13800000002')
  // The asking device is signed in, so each refusal is due to the token that it asks for: two
  // ended ones, an empty one and one that never existed.
  for (const dead of [first.token, second.token, '', 'unknown'])
    expect(await change(dead, elsewhere.token)).toMatchObject({ status: 200, code: 0 })
  // The same user's sign-in on another device outlives the sign-out.
  expect((await post('/token/check', {}, elsewhere.token)).code).toBe(1)
})

test('an account ends once everything is settled', async () => {
  const { store, ask, get } = backend
  const leaving = 4
  const refusal = async () => (await ask('/user/deactivate', {}, leaving)).msg
  // Clears the orders of the seed data out of the way, so that each refusal below has just the one
  // cause that the test sets up. Every cause is settled again before the next is tried.
  for (const order of store.orders.all) order.step = 'taken'

  // A copy of an existing posting under a new id, owned by the leaving user, so that somebody else
  // can report it.
  const posting = store.postings.add({ ...store.postings.get(1)!, id: undefined, userId: leaving })
  await get('/tool/report', { list_id: posting.id, type: 1, desc: '虚假信息' }, worker)
  expect(await refusal()).toContain('纠纷')
  for (const report of store.reports.all) report.settled = true

  // An agreed order in which the leaving user is the worker holds the account back.
  const order = store.orders.add({
    ...store.orders.get(1)!,
    id: undefined,
    workerId: leaving,
    step: 'agreed',
  })
  expect(await refusal()).toContain('接单')
  // A paid fee is still to go to the boss, or back.
  Object.assign(order, { step: 'taken', paidAt: store.now() })
  expect(await refusal()).toContain('保管')
  order.step = 'cancelled'

  // Books through the purse, so the balance changes the way it does for a real top-up. The same
  // amount with a minus sign takes it away again: 62 and then -62 leave nothing behind.
  const move = (amount: number) =>
    book(store, store.users.get(leaving)!, 'money', yuan(amount), { cause: 'topUp', title: '微信充值' })
  move(62)
  expect(await refusal()).toContain('￥62')
  move(-62)

  const account = {
    type: 'mobile',
    mobile: '13800000004',
    captcha: '123456',
    newpassword: 'zentrovi2',
  } as const
  // A new password starts a waiting time, which is the last thing that keeps the account from
  // ending.
  await get('/user/forgot_password', account, leaving)
  expect(await refusal()).toContain('两周')
  // Moves the store's clock instead of waiting. Exactly 14 days are enough, and the call below
  // then really ends the account.
  store.clockOffset = 14 * DAY
  expect(await refusal()).toBe('')
})

test('nobody finds who has left, others keep their dealings, and the number can sign up anew', async () => {
  const { store, ask, get } = backend
  const leaving = 3
  // Orders, entries, reports and withdrawals could each hold the account back, so they are
  // cancelled or removed first.
  for (const order of store.orders.all) order.step = 'cancelled'
  for (const table of [store.entries, store.reports, store.withdrawals])
    for (const { id, userId } of table.all) if (userId === leaving) table.remove(id)
  // Both are looked up before the account ends, because the test needs their ids afterwards to
  // show that they can no longer be opened.
  const [posting] = store.postings.filter(({ userId }) => userId === leaving)
  const machine = store.equipment.find(({ userId }) => userId === leaving)!
  await get('/user/deactivate', {}, leaving)

  // The leaver's own session is turned away with 401, while others who look for him, his posting,
  // his machine or his number get an ordinary refusal with code 0.
  expect((await ask('/user/get_info', {}, leaving)).code).toBe(401)
  expect((await ask('/user/get_userinfo_byid', { id: leaving }, boss)).code).toBe(0)
  expect((await ask('/zp/detail', { id: posting!.id }, worker)).code).toBe(0)
  expect((await ask('/device/detail', { id: machine.id }, worker)).code).toBe(0)
  expect(
    (await ask('/tool/get_mobile', { list_id: leaving, list_type: 'gy', list_user_id: 0 }, worker)).code,
  ).toBe(0)

  // These lists join records with the people in them. They have to go on answering for others
  // after one of those people is gone, and the favourites must not show his name.
  for (const user of [boss, worker]) {
    for (const type of [1, 2, 3, 4, 5, 6] as const) await get('/my/contact_history', { type, page: 1 }, user)
    for (const type of ['zp', 'sb', 'gy', 'gyq_qz', 'gyq'] as const)
      expect(JSON.stringify(await get('/my/my_collection', { type, page: 1 }, user))).not.toContain('王德胜')
    await get('/my/sub_my_list', { page: 1 }, user)
    await get('/my/reply_my_comment', { page: 1 }, user)
    await get('/gyq/join_gyq_list', {}, user)
    await get('/my/my_sub', { keyword: '', order: 0, page: 1 }, user)
  }

  await get('/sms/send', { mobile: '13800000003', event: 'login' })
  // The code is read from the store, as no message reaches the test.
  const captcha = store.smsCodes.find(({ mobile }) => mobile === '13800000003')!.code
  const anew = await get('/user/mobilelogin', { mobile: '13800000003', captcha, password: '' })
  expect(anew).toMatchObject({ is_users: 1, real_name: '' })
  // The number is free again, but it leads to a new account and not back to the old id.
  expect(anew.id).not.toBe(leaving)
  expect((await get('/user/get_userinfo', {}, anew.id)).user_info?.mobile).toBe('13800000003')
})

test('a kind of notice that is switched off stays in its list without being announced', async () => {
  const { store, ask, get } = backend
  const unread = async () => (await get('/my/getTheRedDotRead', {}, boss)).interaction!
  const before = await unread()
  await get('/user/set_user_setting', { name: 'interaction_notification', value: '0' }, boss)
  const settings = await get('/user/get_user_setting', {}, boss)
  const names = ['interaction_notification', 'system_notification'] as const
  // Switching one kind off leaves the other on.
  expect(names.map((name) => isSwitchedOn(settings, name))).toEqual([false, true])
  notify(store, boss, { kind: 'follow', fromId: worker })
  // The unread count stays as it was, yet the follower is in the list below: the switch silences
  // the announcement and does not drop the notice.
  expect(await unread()).toBe(before)
  expect((await get('/my/sub_my_list', { page: 1 }, boss))[0]).toMatchObject({ user_id: worker })

  // Every plain object inherits a property called 'constructor', so a bare lookup by name would
  // find something. The cast gets the name past the types, and the path has to refuse it.
  const unknown = { name: 'constructor' as 'do_not_disturb', value: '0' } as const
  expect((await ask('/user/set_user_setting', unknown, boss)).code).toBe(0)
})

test('favourites of every kind are listed, maintenance under the provider’s own id', async () => {
  const { get, ask, store } = backend
  const listed = (type: FavouriteKind) => get('/my/my_collection', { type, page: 1 }, worker)
  for (const type of ['zp', 'gyq', 'sb', 'wx', 'sj', 'gy', 'gyq_qz'] as const)
    expect(await listed(type)).not.toHaveLength(0)

  // Empties the worker's favourites, so that the list below can hold just the one service added
  // here.
  for (const { id, userId } of store.favourites.all) if (userId === worker) store.favourites.remove(id)
  const service = store.services.get(1001)!
  await get('/tool/join_collection', { list_id: service.id, list_type: 'wx' }, worker)
  // The service was saved under its own id, 1001, but the list gives the id of its provider.
  expect(await listed('wx')).toMatchObject([{ id: service.providerId }])
  const provider = { list_id: service.providerId, list_user_id: 0 }
  // The provider's id is understood as 'wxh'. As 'wx' the id is looked up among the services,
  // where it is not found.
  const call = (list_type: 'wx' | 'wxh') => ask('/tool/get_mobile', { ...provider, list_type }, worker)
  expect((await call('wxh')).data.mobile).toBe('13800000008')
  expect((await call('wx')).msg).toBe('信息不存在或已删除')
})

test('only its writer deletes a post', async () => {
  const { ask, get } = backend
  const [post] = await get('/gyq/my_dev_list', { type: 0 }, worker)
  expect((await ask('/gyq/del_my_dev', { dev_id: post!.id }, boss)).code).toBe(0)
  await get('/gyq/del_my_dev', { dev_id: post!.id }, worker)
  // Once deleted, the post cannot be liked, and the list of likes still answers.
  expect((await ask('/gyq/up_workers', { workers_list_id: post!.id }, boss)).code).toBe(0)
  await get('/my/like_my_collection', { page: 1 }, worker)
})

test.each([
  ['13800000001', true],
  ['me@site.cn', true],
  ['12345', true],
  ['a@b.com.cn1', true],
  ['01234', false],
  ['1234', false],
  ['12800000001', false],
  ['me@site', false],
])('a visitor who gives %s can be reached: %s', async (contact, reachable) => {
  const words = { type: '功能异常', content: '打不开', contact, imgs: [] }
  expect((await backend.ask('/my/feedback', words)).code).toBe(reachable ? 200 : 0)
})
