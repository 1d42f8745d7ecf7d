// @vitest-environment node
import type { BoostRequest } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { balance } from '../purse'
import { regionByCode } from '../regions'
import { boss, startBackend, worker } from '../testing'
import { HOUR, DAY } from '../time'

let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

const id = (code: number) => regionByCode(code)!.id
/**
 * Destructuring may yield undefined as far as the types know, hence the exclamation marks wherever
 * these ids are used.
 */
const [xiamen, fuzhou, guangdong] = [350200, 350100, 440000].map(id)

/**
 * Takes the two steps before payment: addMarketing checks and records the choice, create_order
 * opens the payment for it. Nothing is paid yet, which lets a test change the world in between.
 * Order type '2' pays with points.
 */
async function order(request: BoostRequest, as = boss, order_type: '1' | '2' = '1') {
  const { market_id } = await backend.get('/market_con/addMarketing', request, as)
  const choice = { market_id, order_type, points_used: 0 } as const
  const { order_id } = (await backend.get('/market_con/create_order', choice, as))!
  return order_id
}
async function buy(...what: Parameters<typeof order>) {
  const order_id = await order(...what)
  // The payer falls back to the boss just as order does. Both defaults have to agree, since an
  // order is looked up among those of the user who pays.
  await backend.get('/market_con/order_pay', { order_id }, what[1] ?? boss)
  return order_id
}

/** A posting of the boss that nothing lifts yet. */
const ownPosting = () =>
  backend.store.postings.find(
    (posting) =>
      posting.userId === boss &&
      posting.state === 1 &&
      !backend.store.rights.find(({ postingId }) => postingId === posting.id),
  )!.id

/**
 * A valid order for 24 hours in one city at the price of 18. The changes are spread last, so a
 * test can spoil a single field and leave the rest right.
 */
const placement = (zp_id: number, changes: Partial<BoostRequest> = {}): BoostRequest => ({
  id: '1',
  time: '24',
  mode_of_entry_into_force: 0,
  appointment_time: (Date.now() + DAY) / 1000,
  zp_id,
  range_of_top: String(fuzhou),
  total_price: 18,
  ...changes,
})

/**
 * Looks at the first page alone, so -1 means that the posting is not on it, not that the posting
 * is gone.
 */
const rankIn = async (city_id: number, posting: number) =>
  (await backend.get('/zp/get_list_v2', { page: 1, city_id }, worker)).findIndex(({ id }) => id === posting)

test('a paid placement puts a posting first in the chosen regions while it lasts', async () => {
  const zp_id = ownPosting()
  await backend.get('/market_con/addMarketing', placement(zp_id), boss)
  // The choice is recorded but not paid, so it must not lift the posting.
  expect(await rankIn(fuzhou!, zp_id)).toBe(-1)

  await buy(placement(zp_id))
  expect(await rankIn(fuzhou!, zp_id)).toBeGreaterThanOrEqual(0)
  expect((await backend.get('/zp/get_list_v2', { page: 1, city_id: fuzhou }, worker))[0]!.is_top).toBe(1)
  expect(await rankIn(guangdong!, zp_id)).toBe(-1)
  // The form holds nothing but the id. That suffices, because the running placement is noticed
  // before the missing fields are.
  expect(await backend.ask('/zp/edit_zp_info', { id: zp_id } as never, boss)).toMatchObject({
    msg: '职位置顶期间无法修改',
  })
  // The phone's clock stays behind the operator's.
  backend.store.clockOffset = 7 * DAY
  // Seven days on, the 24 hours are over. The order below still sends a time one day after the
  // real clock, six days behind the store's, and is accepted because it is to take effect at once.
  expect(await rankIn(fuzhou!, zp_id)).toBe(-1)
  await buy(placement(zp_id))
  expect(await rankIn(fuzhou!, zp_id)).toBeGreaterThanOrEqual(0)
})

test('placements of one posting follow on one another, and a booked one waits for its day', async () => {
  const zp_id = ownPosting()
  const periodOf = async (changes?: Partial<BoostRequest>) => {
    await buy(placement(zp_id, changes))
    const { from, until } = backend.store.rights.all.at(-1)!
    // Gives hours from now. A start a few milliseconds ago rounds to -0, which toEqual tells apart
    // from 0; adding 0 turns it into a plain 0.
    return [from, until].map((at) => Math.round((at - backend.store.now()) / HOUR) + 0)
  }
  // The phone's clock may be days ahead.
  expect(await periodOf({ appointment_time: (Date.now() + 3 * DAY) / 1000 })).toEqual([0, 24])
  // The first placement holds from hour 0 to 24, so the second is put behind it.
  expect(await periodOf()).toEqual([24, 48])
  // Midnight five days from today's, which is between 96 and 120 hours away depending on when the
  // test runs.
  const start = new Date().setHours(0, 0, 0, 0) + 5 * DAY
  const hours = Math.round((start - backend.store.now()) / HOUR)
  // The appointment sent lies one day after the start that is expected: start + DAY goes out, and
  // the period begins at start.
  const booked = { mode_of_entry_into_force: 1, appointment_time: (start + DAY) / 1000 } as const
  expect(await periodOf(booked)).toEqual([hours, hours + 24])
  // The gap between hour 48 and the booked day stays empty; a further order goes behind the last
  // end, not into the first hole.
  expect(await periodOf()).toEqual([hours + 24, hours + 48])
  const { list } = await backend.get('/market_con/my_equity_list', { page: 1 }, boss)
  // The list begins with what was bought last, and that has not started yet.
  expect(list[0]).toMatchObject({ time_remaining_view: '预约', market_view: '置顶职位' })
  const held = { market_type: 'BOSS_POSITION_AT_THE_TOP', zp_id } as const
  // The time is the latest end of all placements, in seconds: the booked day ends at start + DAY,
  // the one behind it at start + 2 * DAY.
  expect(await backend.get('/market_con/inspection_interest', held, boss)).toEqual({
    is_equity: 1,
    time: (start + 2 * DAY) / 1000,
  })

  // While one runs the posting stays as it is, unless it is closed.
  const edit = async () => (await backend.ask('/zp/edit_zp_info', { id: zp_id } as never, boss)).msg
  expect(await edit()).toBe('职位置顶期间无法修改')
  // Hour 72 falls into the gap between 48 and the booked day, so nothing runs. The edit now gets
  // as far as the form and fails on its missing fields instead.
  backend.store.clockOffset = 3 * DAY
  expect(await edit()).toBe('请选择招聘职位')
})

test('what is refreshed or urgent already goes on after its end, anything else begins at once', async () => {
  const { store } = backend
  // Rights that the store starts with could push the first orders back and blur what is compared.
  for (const { id } of store.rights.all) store.rights.remove(id)
  const urgent = (days: string, region: number): [BoostRequest, number] => [
    { id: '5', time: days, scope_of_urgent: String(region) },
    worker,
  ]
  const refreshed = (refresh_times: string): [BoostRequest, number] => [
    { id: '6', time: '1', refresh_times },
    worker,
  ]
  const days: number[] = []
  for (const [request, as] of [
    urgent('3', xiamen!),
    urgent('1', guangdong!),
    urgent('1', regionByCode(350000)!.id),
    refreshed('08:00'),
    refreshed('20:00'),
    refreshed('12:00,08:00'),
  ]) {
    await buy(request, as)
    // Tells how many days after now the newest right begins. One that began at once gives 0 or -0,
    // and the comparison with 0 below treats both alike.
    days.push(Math.ceil((store.rights.all.at(-1)!.from - store.now()) / DAY))
  }
  // The third order covers the whole province that Xiamen lies in, so it waits for the urgent
  // right there; Guangdong does not overlap. The last one shares 08:00 with an earlier refresh and
  // waits too, while 08:00 and 20:00 run side by side.
  expect(days.map((each) => each > 0)).toEqual([false, false, true, false, false, true])
})

test('what the phone may not order is refused', async () => {
  const own = ownPosting()
  const foreign = backend.store.postings.find(({ userId }) => userId !== boss)!.id
  // Three cities cost 3 times 18, so the row below sends the right total of 54 and fails for the
  // number of regions alone.
  const cities = [350100, 350200, 350500].map(id).join()
  const refused: [BoostRequest, string][] = [
    [placement(own, { total_price: 1 }), '价格已更新，请重新选择套餐'],
    [placement(foreign), '请选择招聘中的职位'],
    [placement(own, { range_of_top: cities, total_price: 54 }), '所选地区超出上限'],
    [placement(own, { range_of_top: '' }), '请选择地区'],
    [placement(own, { time: '25' }), '请选择要购买的套餐'],
    [placement(own, { mode_of_entry_into_force: 1, appointment_time: 1 }), '请重新选择生效时间'],
    [{ id: '2', time: '1', refresh_times: '08:00,08:00' }, '刷新时间不能重复'],
    [{ id: '2', time: '1', refresh_times: '08:07' }, '请选择刷新时间'],
    [{ id: '7', person_count: 5 }, '请切换身份后再购买'],
  ]
  for (const [request, msg] of refused)
    expect(await backend.ask('/market_con/addMarketing', request, boss)).toMatchObject({ code: 0, msg })
  // An urgent resume is for both roles.
  backend.store.seekerPosts.add({ ...backend.store.seekerPosts.all[0]!, id: undefined, userId: boss })
  await buy({ id: '5', time: '1', scope_of_urgent: String(xiamen) }, boss)

  // With his postings deleted the boss has nothing left to refresh, and the order must fail
  // although its fields are right.
  for (const posting of backend.store.postings.filter(({ userId }) => userId === boss)) posting.deleted = true
  const refreshing = { id: '2', time: '1', refresh_times: '08:00' } as const
  expect((await backend.ask('/market_con/addMarketing', refreshing, boss)).msg).toContain('请先发布职位')
})

test('a purchase is paid once, and not at all for a posting that has closed meanwhile', async () => {
  const zp_id = ownPosting()
  const user = backend.store.users.get(boss)!
  const points = balance(backend.store, user, 'points')
  const order_id = await buy(placement(zp_id), boss, '2')
  // The second payment of the same order is refused, and the balance below has gone down by 18
  // once, not by 36.
  expect((await backend.ask('/market_con/order_pay', { order_id }, boss)).code).toBe(0)
  expect(balance(backend.store, user, 'points')).toBe(points - 18)

  const next = await order(placement(zp_id))
  // The posting closes between ordering and paying, so the check made when ordering is not enough
  // and paying has to look again.
  await backend.get('/my/close_zp', { zp_id }, boss)
  expect(await backend.ask('/market_con/order_pay', { order_id: next }, boss)).toMatchObject({
    code: 0,
    msg: '该职位已关闭，无法置顶',
  })
  expect(balance(backend.store, user, 'points')).toBe(points - 18)
})

test('an urgent resume comes first for bosses, and a refreshed one like a new one at its time', async () => {
  const { store, get } = backend
  const names = async (order: 0 | 1) =>
    (await get('/qz/get_list_v2', { page: 1, order }, boss)).map(({ user_id }) => user_id)
  // A release time of 1 makes the worker's resume the oldest, which drops it from the first page
  // in this order.
  for (const post of store.seekerPosts.all) if (post.userId === worker) post.releasedAt = 1
  expect(await names(1)).not.toContain(worker)
  await buy({ id: '6', time: '3', refresh_times: '08:00' }, worker, '2')
  // After a full day an 08:00 has passed at whatever hour the test runs.
  store.clockOffset = DAY
  expect((await names(1))[0]).toBe(worker)

  // Other urgent resumes would compete for the first place, so they are taken away before the
  // worker buys his.
  for (const { id, market } of store.rights.all) if (market === 'NR_URGENT_RESUME') store.rights.remove(id)
  await buy({ id: '5', time: '1', scope_of_urgent: String(xiamen) }, worker)
  expect((await names(0))[0]).toBe(worker)
})

test('a card is used up by calls, the right to chat begins anew every day', async () => {
  const { store, get, ask } = backend
  for (const { id } of store.rights.all) store.rights.remove(id)
  await buy({ id: '7', person_count: 5 }, worker)
  await buy({ id: '8', day: 3 }, worker)
  const points = () => balance(store, store.users.get(worker)!, 'points')
  // Read after both purchases, so that the last line shows that neither the call nor the chats
  // cost points.
  const before = points()
  const [call, chat] = ['NR_QUICK_CALL_CARD', 'NR_UNLIMITED_CONVERSATION'] as const
  const left = async (market_type: typeof call | typeof chat) =>
    await get('/market_con/check_permission_usage', { market_type }, worker)

  // Holds one open posting for each owner the worker has not unlocked yet. Keying by owner keeps
  // the same person from being tried twice through two postings.
  const strangers = new Map(
    store.postings
      .filter(
        ({ userId, state }) =>
          userId !== worker &&
          state === 1 &&
          !store.unlocks.find((unlock) => unlock.userId === worker && unlock.ownerId === userId),
      )
      .map((posting) => [posting.userId, posting.id]),
  )
  const [one, ...others] = [...strangers.values()]
  await get('/tool/get_mobile', { list_id: one!, list_type: 'zp', list_user_id: '' }, worker)
  // One of the five calls is spent, which leaves four.
  expect(await left(call)).toMatchObject({ is_equity: 1, not_in_use: 4, title: '极速电话卡' })

  const right = store.rights.find(({ market }) => market === chat)!
  // Cuts the allowance to a single use, so that one chat that counts is enough to exhaust it.
  right.uses = 1
  for (const list_id of others) {
    const { code } = await ask('/tool/get_chat', { list_id, list_type: 1, is_pay: 1 }, worker)
    expect(code).toBe(200)
    // A chat need not count against the right, so the loop tries further owners until one does.
    if (right.used) break
  }
  expect(await left(chat)).toMatchObject({ is_equity: 3, not_in_use: 0 })
  store.clockOffset = DAY
  // The right was bought for three days, so on the next one it still holds and its single use is
  // back.
  expect(await left(chat)).toMatchObject({ is_equity: 1, not_in_use: 1 })
  expect(points()).toBe(before)
})
