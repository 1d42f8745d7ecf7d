// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { balance } from '../purse'
import { boss, startBackend, worker } from '../testing'

let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

const circleId = (title: string) => backend.store.circles.find((circle) => circle.title === title)!.id
const stateOf = async (gyq_id: number) =>
  (await backend.get('/gyq/personal_gyq_detail', { gyq_id }, worker)).is_join
const told = async () => (await backend.get('/gyq/gyq_notification', {}, worker))[0]?.status

test('who is refused, removed or has left may ask again, and an invitation lets him in once', async () => {
  const { ask, get, store } = backend
  const gyq_id = store.circles.find(({ ownerId, type }) => ownerId === boss && type === 3)!.id
  const request = async () => {
    await get('/gyq/join_personal_gyq', { gyq_id }, worker)
    expect([await stateOf(gyq_id), await told()]).toEqual([3, 6])
    return (await get('/gyq/join_gyq_list', {}, boss))[0]!.id
  }
  const out = { gyq_id, gy_id: worker }

  await get('/my/deletion_notice', { id: await request() }, boss)
  expect([await stateOf(gyq_id), await told()]).toEqual([2, 1])

  await get('/gyq/agree_join_personal_gyq', { gyq_id, user_id: worker, notice_id: await request() }, boss)
  expect([await stateOf(gyq_id), await told()]).toEqual([1, 5])
  expect((await ask('/gyq/rm_user_gyq', out, worker)).msg).toBe('只有圈主可以操作')
  for (let time = 0; time < 2; time++) await get('/gyq/rm_user_gyq', out, boss)
  expect([await stateOf(gyq_id), await told()]).toEqual([2, 3])

  await request()
  const invite = { gyq_id, user_id: worker }
  expect((await ask('/gyq/invite_user_join_gyq', invite, boss)).msg).toContain('已申请入圈')
  await get('/my/deletion_notice', { id: (await get('/gyq/join_gyq_list', {}, boss))[0]!.id }, boss)
  for (let time = 0; time < 2; time++) await get('/gyq/invite_user_join_gyq', invite, boss)
  const invitations = await get('/gyq/invite_my_gyq', { page: 1 }, worker)
  expect(invitations).toHaveLength(2)
  const accept = { invite_id: invitations[0]!.id }
  for (let time = 0; time < 2; time++) await get('/gyq/agree_gyq_invite', accept, worker)
  expect(await stateOf(gyq_id)).toBe(1)

  await get('/gyq/exit_gyq', { gyq_id }, worker)
  expect([await stateOf(gyq_id), await told()]).toEqual([2, 2])
  expect((await ask('/gyq/agree_gyq_invite', accept, worker)).msg).toContain('已使用')
  expect((await ask('/gyq/exit_gyq', { gyq_id }, boss)).msg).toContain('圈主不能退出')
})

test('the list of all circles asks only for who never asked, and never where there is a fee', async () => {
  const open = (title: string) => {
    const id = circleId(title)
    return backend.get('/gyq/join_workers', { workers_id: id }, worker).then(() => stateOf(id))
  }
  expect(await open('集美水电老师傅')).toBe(3)
  expect(await open('闽南泥瓦匠交流圈')).toBe(0)
  expect(await open('鹭岛劳务班组联盟')).toBe(2)
  expect(await open('厦门钢筋木工兄弟圈')).toBe(1)
})

const guangdong = 1919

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
  expect(found.map(({ title }) => title)).toEqual(titles)
})

test('visitors see circles near them, page by page, but none as their own', async () => {
  const { get } = backend
  const near = (page: number) => get('/gyq/gyq_list', { type: 2, ks_type: 'fj', page })
  const rows = [...(await near(1)), ...(await near(2))]
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length)
  expect(rows.some(({ title }) => title.includes('深圳'))).toBe(false)
  expect(await get('/gyq/gyq_list', { type: 2, ks_type: 'jr', page: 1 })).toEqual([])
})

test('a dissolved circle can be read, but nobody finds, joins or pays it', async () => {
  const { ask, get } = backend
  const gyq_id = circleId('东渡老码头工友圈')
  expect((await get('/gyq/personal_gyq_detail', { gyq_id }, worker)).is_delete).toBe(1)
  const all = await get('/gyq/get_workers', {}, worker)
  expect(all.some(({ id }) => id === gyq_id)).toBe(false)
  for (const path of ['/gyq/join_personal_gyq', '/order/recharge_gyq'] as const)
    expect((await ask(path, { gyq_id }, worker)).msg).toBe('圈子不存在或已解散')
})

test('the ranking counts what happened in its month', async () => {
  const { get, store } = backend
  const rank = (time: string, rank_type = 1) =>
    get('/gyq/ranking_list', { rank_type, city_id: 0, time, type: 'personal', page: 1 })
  const [best, next] = await rank('')
  expect(Number(best!.info_array[0]!.key)).toBeGreaterThanOrEqual(Number(next!.info_array[0]!.key))
  expect(store.circles.get(best!.id)!.type).toBe(2)
  expect(await rank('2001-01')).toEqual([])
  expect((await rank('', 2))[0]!.info_array[0]).toMatchObject({ key: '5', unit: '分' })
})

test('members are found by their kind of work, the owner first', async () => {
  const { get } = backend
  const gyq_id = circleId('厦门钢筋木工兄弟圈')
  const { work_list, member_num } = await get('/gyq/personal_gyq_detail', { gyq_id }, worker)
  const page = (work_id: number) => get('/gyq/gyq_user_list', { gyq_id, work_id, page: 1 }, worker)
  expect((await page(0))[0]!.is_mine).toBe(1)
  for (const { work_id } of work_list.slice(1)) {
    const { length } = await page(work_id)
    expect(length > 0 && length < member_num).toBe(true)
  }
})

test('calling a member takes points, as the question says, and leaves a bought right alone', async () => {
  const { get, store } = backend
  const right = () => get('/market_con/check_permission_usage', { market_type: 'BOSS_QUICK_CALL_CARD' }, boss)
  const points = () => balance(store, store.users.get(boss)!, 'points')
  const before = [(await right()).not_in_use, points() - 20]
  expect(before[0]).toBeGreaterThan(0)
  await get('/gyq/get_gy_mobile', { gy_id: 30 }, boss)
  expect([(await right()).not_in_use, points()]).toEqual(before)
})
