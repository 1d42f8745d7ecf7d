// @vitest-environment node
import { tipOf, type Api } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { leave } from '../account/leaving'
import { balance } from '../purse'
import { boss, startBackend, worker } from '../testing'

/**
 * Filled anew before each test, so the helpers below must read it when they are called and can't
 * keep a store of their own.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

/**
 * Circles are named by title in these tests; a title that isn't in the store makes the lookup
 * throw at once.
 */
const circleId = (title: string) => backend.store.circles.find((circle) => circle.title === title)!.id
/**
 * How the worker stands to a circle. The tests below expect 1 for a member, 3 while his request
 * waits, and 2 once he was refused, removed or has left.
 */
const stateOf = async (gyq_id: number) =>
  (await backend.get('/gyq/personal_gyq_detail', { gyq_id }, worker)).is_join
/**
 * Looks at the first notice only, so it gives the latest news as long as notices come newest
 * first. It is undefined when there are none.
 */
const told = async () => (await backend.get('/gyq/gyq_notification', {}, worker))[0]?.status

// One long story: each step starts from the state that the one before left, so the steps can't be
// reordered.
test('who is refused, removed or has left may ask again, and an invitation lets him in once', async () => {
  const { ask, get, store } = backend
  const gyq_id = store.circles.find(({ ownerId, type }) => ownerId === boss && type === 3)!.id
  // Asks to join and checks that the request waits and the worker was told so. What it returns is
  // the id of the boss's notice, which he needs to accept or refuse.
  const request = async () => {
    await get('/gyq/join_personal_gyq', { gyq_id }, worker)
    expect([await stateOf(gyq_id), await told()]).toEqual([3, 6])
    return (await get('/gyq/join_gyq_list', {}, boss))[0]!.id
  }
  const out = { gyq_id, gy_id: worker }

  // When the boss deletes the notice of a request, he turns the request down.
  await get('/my/deletion_notice', { id: await request() }, boss)
  expect([await stateOf(gyq_id), await told()]).toEqual([2, 1])

  await get('/gyq/agree_join_personal_gyq', { gyq_id, user_id: worker, notice_id: await request() }, boss)
  expect([await stateOf(gyq_id), await told()]).toEqual([1, 5])
  expect((await ask('/gyq/rm_user_gyq', out, worker)).msg).toBe('只有圈主可以操作')
  // Done twice, as a second removal must leave the same state and the same latest notice as the
  // first.
  for (let time = 0; time < 2; time++) await get('/gyq/rm_user_gyq', out, boss)
  expect([await stateOf(gyq_id), await told()]).toEqual([2, 3])

  await request()
  const invite = { gyq_id, user_id: worker }
  // While the worker's own request waits he can't be invited, so the boss turns it down before the
  // invitations below.
  expect((await ask('/gyq/invite_user_join_gyq', invite, boss)).msg).toContain('已申请入圈')
  await get('/my/deletion_notice', { id: (await get('/gyq/join_gyq_list', {}, boss))[0]!.id }, boss)
  // Two invitations make two rows, but only the first is used. Accepting it twice must still leave
  // him a plain member.
  for (let time = 0; time < 2; time++) await get('/gyq/invite_user_join_gyq', invite, boss)
  const invitations = await get('/gyq/invite_my_gyq', { page: 1 }, worker)
  expect(invitations).toHaveLength(2)
  const accept = { invite_id: invitations[0]!.id }
  for (let time = 0; time < 2; time++) await get('/gyq/agree_gyq_invite', accept, worker)
  expect(await stateOf(gyq_id)).toBe(1)

  await get('/gyq/exit_gyq', { gyq_id }, worker)
  expect([await stateOf(gyq_id), await told()]).toEqual([2, 2])
  // A used invitation can't bring him back after he left, though he is outside the circle again.
  expect((await ask('/gyq/agree_gyq_invite', accept, worker)).msg).toContain('已使用')
  expect((await ask('/gyq/exit_gyq', { gyq_id }, boss)).msg).toContain('圈主不能退出')
})

test('the list of all circles asks only for who never asked, and never where there is a fee', async () => {
  // Asks from the list and then reads where the worker stands, so each line below shows the state
  // after asking.
  const open = (title: string) => {
    const id = circleId(title)
    return backend.get('/gyq/join_workers', { workers_id: id }, worker).then(() => stateOf(id))
  }
  // Only the first circle takes the request and goes to 3. The others keep what they had: 0 where
  // he never asked, 2 where he was turned away before, 1 where he is a member.
  expect(await open('集美水电老师傅')).toBe(3)
  expect(await open('闽南泥瓦匠交流圈')).toBe(0)
  expect(await open('鹭岛劳务班组联盟')).toBe(2)
  expect(await open('厦门钢筋木工兄弟圈')).toBe(1)
})

/**
 * Goes in as city_id though it stands for a whole region, so circles of more than one city must
 * come back.
 */
const guangdong = 1919

// Each row gives a name, a filter and the exact titles. The filters stay literal through as const,
// which the typed call needs.
test.each([
  ['a region', { type: 2, city_id: guangdong }, ['广州土建班组圈', '深圳精装工长圈', '前海塔吊信号工']],
  ['few members', { type: 2, member_num: '1-2' }, ['湖里夜班搬运队', '长乐滨海新城工友圈']],
  ['many members', { type: 2, member_num: '20' }, ['厦门钢筋木工兄弟圈']],
  [
    'a name and the fewest orders',
    { type: 3, keyword: '栋梁', order_num: 2 },
    ['栋梁建筑成都项目部', '栋梁建筑集美项目部'],
  ],
  ['those that the user is in', { type: 3, ks_type: 'jr' }, ['栋梁建筑集美项目部']],
  ['those that he made', { type: 2, ks_type: 'wd' }, []],
] as const)('circles are found by %s', async (_what, filter, titles) => {
  const found = await backend.get('/gyq/gyq_list', filter, worker)
  // Compares the order too, so a row fails if the right circles come back sorted differently.
  expect(found.map(({ title }) => title)).toEqual(titles)
})

test('visitors see circles near them, page by page, but none as their own', async () => {
  const { get } = backend
  const near = (page: number) => get('/gyq/gyq_list', { type: 2, ks_type: 'fj', page })
  // Two pages are put together, so that the test on ids below fails if a circle stands on both.
  const rows = [...(await near(1)), ...(await near(2))]
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length)
  expect(rows.some(({ title }) => title.includes('深圳'))).toBe(false)
  // No user is passed, so nobody is signed in. Asking for the circles he has joined then gives an
  // empty list.
  expect(await get('/gyq/gyq_list', { type: 2, ks_type: 'jr', page: 1 })).toEqual([])
})

test('a dissolved circle can be read, but nobody finds, joins or pays it', async () => {
  const { ask, get } = backend
  const gyq_id = circleId('东渡老码头工友圈')
  expect((await get('/gyq/personal_gyq_detail', { gyq_id }, worker)).is_delete).toBe(1)
  const all = await get('/gyq/get_workers', {}, worker)
  expect(all.some(({ id }) => id === gyq_id)).toBe(false)
  // Joining and paying are separate ways in, and both must stop with the same message.
  for (const path of ['/gyq/join_personal_gyq', '/order/recharge_gyq'] as const)
    expect((await ask(path, { gyq_id }, worker)).msg).toBe('圈子不存在或已解散')
})

test('the ranking counts what happened in its month', async () => {
  const { get, store } = backend
  const rank = (time: string, rank_type = 1) =>
    get('/gyq/ranking_list', { rank_type, city_id: 0, time, type: 'personal', page: 1 })
  const [best, next] = await rank('')
  // The keys are texts, and as texts '9' would rank above '10', so they are compared as numbers.
  // Equal neighbours are fine.
  expect(Number(best!.info_array[0]!.key)).toBeGreaterThanOrEqual(Number(next!.info_array[0]!.key))
  expect(store.circles.get(best!.id)!.type).toBe(2)
  // A month in which nothing happened has no ranking at all, not one full of zeros.
  expect(await rank('2001-01')).toEqual([])
  expect((await rank('', 2))[0]!.info_array[0]).toMatchObject({ key: '5', unit: '分' })
})

test('members are found by their kind of work, the owner first', async () => {
  const { get } = backend
  const gyq_id = circleId('厦门钢筋木工兄弟圈')
  const { work_list, member_num } = await get('/gyq/personal_gyq_detail', { gyq_id }, worker)
  const page = (work_id: number) => get('/gyq/gyq_user_list', { gyq_id, work_id, page: 1 }, worker)
  expect((await page(0))[0]!.is_mine).toBe(1)
  // Each kind of work after the first must find somebody, but fewer than all members. A list that
  // ignored work_id would fail the upper bound.
  for (const { work_id } of work_list!.slice(1)) {
    const { length } = await page(work_id)
    expect(length > 0 && length < member_num).toBe(true)
  }
})

test('calling a member takes points, as the question says, and leaves a bought right alone', async () => {
  const { get, store } = backend
  const right = () => get('/market_con/check_permission_usage', { market_type: 'BOSS_QUICK_CALL_CARD' }, boss)
  const points = () => balance(store, store.users.get(boss)!, 'points')
  // The 20 points are taken off beforehand, so one comparison after the call shows both that the
  // right is untouched and that the points fell by 20.
  const before = [(await right()).not_in_use, points() - 20]
  // Without an unused right at the start, its staying the same would prove nothing.
  expect(before[0]).toBeGreaterThan(0)
  await get('/gyq/get_gy_mobile', { gy_id: 30 }, boss)
  expect([(await right()).not_in_use, points()]).toEqual(before)
})

/**
 * A complete circle with a fee, which the tests send with single fields replaced and later compare
 * with what comes back.
 */
const form = {
  type: 2,
  title: '翔安砌筑班组',
  desc: '砌墙、抹灰，活多的时候一起上。',
  imgs: '/uploads/sites/1.png',
  is_fee: 1,
  fee: '9.9',
  position: '福建省厦门市翔安区翔安南路',
  position_name: '翔安新城',
  lat: 24.6189,
  lng: 118.2479,
} satisfies Api['/gyq/create_gyq']['body']

/**
 * Leaves out the circle, which each test adds. The content serves to recognise the job in lists,
 * and the search for 二次结构 below depends on its words.
 */
const job = {
  type: 1,
  work_id: '110',
  title: '',
  content: '砌体二次结构，下周一进场。',
  is_fee: 0,
  fee: '',
  fee_type: 2,
  fee_ceil: '',
  fee_arrival_time: 1,
  position: form.position,
  position_name: form.position_name,
  lat: form.lat,
  lng: form.lng,
  job_tag_id: '',
  jobs: [],
  eng: [],
} satisfies Omit<Api['/gyq/release_zp']['body'], 'gyq_id'>

test('a circle is created by who may, and an edit keeps what it leaves out', async () => {
  const { ask, get } = backend
  const refusal = async (body: object, as = boss) =>
    (await ask('/gyq/create_gyq', { ...form, ...body }, as)).msg
  // Empty, zero, negative, with three decimals, and no number at all: each must fail on the
  // amount.
  for (const fee of ['', '0', '-5', '3.999', 'x']) expect(await refusal({ fee })).toBe('请输入有效金额')
  expect(await refusal({ type: 3 }, worker)).toBe('请先完成企业认证')

  const created = () => get('/gyq/my_create_gyq', { type: 1, page: 1 }, boss)
  const before = (await created()).length
  await get('/gyq/create_gyq', form, boss)
  // The new circle is expected first. The count of the others then shows that exactly one was
  // added.
  const [circle, ...others] = await created()
  expect(others).toHaveLength(before)
  // The answer may have more around the path than was sent, so only the path is looked for.
  const logo = expect.stringContaining(form.imgs)
  expect(circle).toMatchObject({ title: form.title, logo, is_fee: 1, member_num: 1, is_join: 1 })
  expect(circle!.qy_picture_list).toHaveLength(1)

  const gyq_id = circle!.id
  // The type is taken out so that the worker's attempt carries only the new description; the
  // owner's edit below sends it as well.
  const { type, ...changes } = { type: 3, gyq_id, desc: '只招熟手。' }
  expect((await ask('/gyq/edit_gyq', changes, worker)).msg).toBe('只有圈主可以操作')
  await get('/gyq/edit_gyq', { ...changes, type }, boss)
  const known = await get('/gyq/get_gyq_info_id', { gyq_id }, boss)
  // The form still says type 2, so this also shows that an edit to type 3 changes nothing. The
  // description is the new one, and the fields that weren't sent are as before.
  expect(known).toMatchObject({ ...form, desc: changes.desc, imgs: logo })
  // The picture in the form in which it was answered isn't taken back by an edit.
  expect((await ask('/gyq/edit_gyq', { gyq_id, imgs: known.imgs }, boss)).msg).toContain('图片')
})

test('a job of a circle is news to its members, and nobody else finds it', async () => {
  const { ask, get, store } = backend
  const gyq_id = circleId('厦门钢筋木工兄弟圈')
  // Somebody without a membership in this circle, whoever that is in the store.
  const outsider = store.users.find(
    ({ id }) => !store.memberships.find((each) => each.circleId === gyq_id && each.userId === id),
  )!.id
  // Two calls tell the same news, one as a number and one as a boolean, and they must agree.
  const isNews = async () => {
    const rows = await get('/gyq/joined_gyq', { type: 2, page: 1 }, worker)
    const { show_red_dot } = await get('/gyq/get_gyq_zp_red_dot', { gyq_id }, worker)
    return [rows.find(({ id }) => id === gyq_id)!.is_zp, show_red_dot]
  }
  // Jobs that were there before could already be news, so they are marked read first. Only the new
  // one can then turn the dot on.
  await get('/gyq/gyq_zp_is_read', { gyq_id }, worker)
  expect(await isNews()).toEqual([0, false])

  expect((await ask('/gyq/release_zp', { ...job, gyq_id }, worker)).msg).toBe('只有圈主可以操作')
  await get('/gyq/release_zp', { ...job, gyq_id }, boss)
  expect(await isNews()).toEqual([1, true])

  const inCircle = async (as: number) =>
    (await get('/gyq/my_release_list', { gyq_id, status_type: 1, page: 1 }, as)).map(({ content }) => content)
  // Exactly one, so the job is neither hidden from members nor listed twice.
  expect((await inCircle(worker)).filter((content) => content === job.content)).toHaveLength(1)
  expect(await inCircle(outsider)).toEqual([])
  // One search uses words from the job and the other its publisher, so either would find it if
  // circle jobs weren't kept out.
  const everywhere = [
    await get('/zp/get_list_v2', { page: 1, keyword: '二次结构' }, worker),
    await get('/zp/get_list', { page: 1, publisher_id: boss }, worker),
  ].flat()
  expect(everywhere.filter(({ content }) => content === job.content)).toEqual([])
})

// Runs the same checks for both ways in which a circle ends, so they must leave the same traces.
test.each(['its owner', 'the end of his account'] as const)(
  'a circle dissolved by %s takes its jobs along and leaves nobody waiting',
  async (by) => {
    const { ask, get, store } = backend
    const gyq_id = circleId('湖里夜班搬运队')
    const { ownerId } = store.circles.get(gyq_id)!
    // Must not be the owner, since this member is refused below and then has to be told.
    const member = store.memberships.find(
      (each) => each.circleId === gyq_id && each.userId !== ownerId,
    )!.userId
    await get('/gyq/release_zp', { ...job, gyq_id }, ownerId)
    // Besides the member there is now somebody whose request still waits, and both have to hear of
    // the end.
    await get('/gyq/join_personal_gyq', { gyq_id }, worker)
    const zp_id = store.postings.find(({ circleId }) => circleId === gyq_id)!.id

    if (by === 'its owner') {
      expect((await ask('/gyq/del_gyq', { gyq_id }, member)).msg).toBe('只有圈主可以操作')
      // The second call must not tell people again: the check of notices below allows just one
      // each.
      for (let time = 0; time < 2; time++) await get('/gyq/del_gyq', { gyq_id }, ownerId)
      expect((await ask('/my/republish_zp', { zp_id }, ownerId)).msg).toBe('圈子不存在或已解散')
    } else {
      // Nothing else keeps him.
      for (const { id } of store.orders.all) store.orders.remove(id)
      for (const { id } of store.entries.all) store.entries.remove(id)
      leave(store, store.users.get(ownerId)!)
    }
    for (const user of [member, worker]) {
      const notices = await get('/gyq/gyq_notification', {}, user)
      expect(notices.filter((notice) => notice.gyq_id === gyq_id).map(({ status }) => status)).toEqual([7])
    }
    expect((await get('/gyq/joined_gyq', { type: 2, page: 1 }, member)).map(({ id }) => id)).not.toContain(
      gyq_id,
    )
    expect(
      store.outsiders.find(({ circleId, state }) => circleId === gyq_id && state === 'waiting'),
    ).toBeUndefined()
    // The job stays in the store with its state changed, rather than being removed.
    expect(store.postings.get(zp_id)!.state).toBe(2)
  },
)

test('what is published to a circle stands in its chat', async () => {
  const { ask, get, store } = backend
  const circle = store.circles.get(1)!
  const before = circle.messages.length
  // Looks only at messages added since the test began and names them by the type of their tip, so
  // the list grows with each step.
  const added = () => circle.messages.slice(before).map((message) => tipOf(message)!.type)

  const opportunity = store.opportunities.find((each) => each.releaseType === 1 && !each.closed)!
  const share = { share_type: 'busOppor', list_id: opportunity.id, gyq_ids: '1,2' } as const
  await get('/tool/share_to_gyq', share, worker)
  expect(added()).toEqual(['GyqBusOppor'])

  // Withdrawn, released, then released again: only the change from 0 to 1 may put a card into the
  // chat, so one tip is added for three calls.
  const machine = store.equipment.find(({ circleIds }) => circleIds.includes(1))!
  for (const is_release of [0, 1, 1] as const)
    await get('/device/edit_release_status', { id: machine.id, is_release }, machine.userId)
  expect(added()).toEqual(['GyqBusOppor', 'GroupDeviceTip'])

  const { id: zp_id } = store.postings.find(({ circleId, state }) => circleId === 1 && state === 1)!
  // The worker doesn't own this job. That his attempt left no card shows in the list after the
  // boss's own push, which has just one GyqZp.
  expect((await ask('/gyq/push_zp_card', { zp_id }, worker)).code).not.toBe(200)
  await get('/gyq/push_zp_card', { zp_id }, boss)
  expect(added()).toEqual(['GyqBusOppor', 'GroupDeviceTip', 'GyqZp'])
  expect(await get('/gyq/getsIfItHasBeenApplied', { gyq_id: 1 }, worker)).toEqual({ is_new_zp: true })
})
