// @vitest-environment node
import type { Api, DurationUnit, FeeType, JobReleaseBody, JobSeekerItem } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { yuan } from '../money'
import { balance, book } from '../purse'
import type { Posting } from '../jobs/records'
import { regionByCode } from '../regions'
import { boss, startBackend, worker } from '../testing'

/**
 * Set anew before each test, because the tests delete postings, spend points and move the clock in
 * its store.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

/**
 * Reads the balance from the store directly, so that looking at it goes through none of the
 * requests under test.
 */
const points = (id: number) => balance(backend.store, backend.store.users.get(id)!, 'points')

/**
 * A complete body that a test changes only where it matters. The changes are spread last and win
 * over these values.
 */
const posting = (changes: Partial<JobReleaseBody> = {}): JobReleaseBody => ({
  type: 1,
  work_id: '110',
  title: '',
  content: '地下室底板抢工期，要会看图。',
  is_fee: 0,
  fee: '',
  fee_type: 2,
  fee_ceil: '',
  fee_arrival_time: 1,
  position: '福建省厦门市思明区台东路',
  position_name: '观音山工地',
  lat: 24.4921,
  lng: 118.1926,
  job_tag_id: '1,5',
  jobs: [],
  eng: [],
  is_release: 1,
  release_type: 1,
  gyq_ids: '',
  ...changes,
})

test('a published posting is found, and its number is charged once', async () => {
  const jobs: JobReleaseBody['jobs'] = []
  // The array is indexed by the id of the work, so it is sparse: 110 holds the details and the
  // places before it stay empty. The second work, 120, is released without details.
  jobs[110] = {
    work_id: 110,
    is_interview: 0,
    wages: '7000-9000',
    wages_unit: 1,
    people_num: '21-25',
    settlement: [2],
  }
  await backend.get('/zp/release', posting({ work_id: '110,120', jobs }), 21)

  // The filters speak another language than the posting. Wages of '7-9' stand for the 7000 to 9000
  // given above, '21_30' takes in '21-25', and settlement 3 finds what was posted as 2.
  const filters = {
    page: 1,
    work_id: 110,
    city_id: 1146,
    wages_unit: 1,
    wages: '7-9',
    people_num: '21_30',
    settlement: 3,
  }
  // Taking the rest apart proves that the filters together leave this one posting and none of
  // those already in the store.
  const [found, ...others] = await backend.get('/zp/get_list_v2', filters, worker)
  expect(others).toEqual([])
  expect(found).toMatchObject({ work: '钢筋工', wages: '7-9', wages_view: 'k/月', is_show_mobile: 0 })
  const { id, user_id } = found!
  const item = { list_id: String(id), list_type: 'zp', list_user_id: user_id } as const
  // A function, because the same detail is read three times: with the number masked, after it was
  // shown, and after the posting is gone.
  const read = () => backend.get('/zp/detail', { id }, worker)
  expect((await read()).users.mobile).toBe('138****0021')

  expect(
    await backend.get('/market_con/check_permission_usage', { market_type: 'NR_QUICK_CALL_CARD' }, worker),
  ).toEqual({
    is_equity: 1,
    title: '极速电话卡',
    not_in_use: 1,
  })
  // Taken while the card is still unused. The first number leaves this balance as it is. The
  // second is asked for twice but takes 20 points in all, so the repeat costs nothing.
  const before = points(worker)
  expect(await backend.get('/tool/get_mobile', item, worker)).toEqual({ mobile: '13800000021' })
  expect(points(worker)).toBe(before)

  const [other] = await backend.get('/zp/get_list', { page: 1, publisher_id: 3 }, worker)
  const paid = { list_id: other!.id!, list_type: 'zp', list_user_id: 3 } as const
  await backend.get('/tool/get_mobile', paid, worker)
  await backend.get('/tool/get_mobile', paid, worker)
  expect(points(worker)).toBe(before - 20)

  expect(await read()).toMatchObject({ is_show_mobile: 1, users: { mobile: '13800000021' } })
  // The row under the other work is found by its publisher, not by its id: the number obtained
  // under 110 shows as open there too.
  const rows = await backend.get('/zp/get_list_v2', { page: 1, work_id: 120 }, worker)
  expect(rows.find((row) => row.user_id === user_id)).toMatchObject({ is_show_mobile: 1 })

  // The latest call comes first, and the number that was asked for twice has one row. The check
  // with 'in' narrows the type, as not every kind of row has a list_id.
  const called = await backend.get('/my/contact_history', { type: 5, page: 1 }, worker)
  expect(called.slice(0, 2).map((row) => 'list_id' in row && row.list_id)).toEqual([other!.id, id])
  // The other side of the same contact, read by the publisher.
  const [caller] = await backend.get('/my/contact_history', { type: 6, page: 1 }, 21)
  expect(caller).toMatchObject({ job_id: expect.any(Number), collection_time_view: '今天' })

  // Who has paid keeps the number, also when the posting is gone. Others don't find it any more.
  await backend.get('/zp/delete_release', { id }, 21)
  expect(await read()).toMatchObject({ is_delete: 1, users: { mobile: '13800000021' } })
  expect((await backend.ask('/zp/detail', { id }, 4)).code).not.toBe(200)
})

test('a number that costs more points than are left stays hidden', async () => {
  const poor = 4
  // One number costs 20 points, so this holds only as long as user 4 starts with 20 at most;
  // taking off a single point then leaves too few.
  book(backend.store, backend.store.users.get(poor)!, 'points', -1, { cause: 'chat', title: '在线沟通' })
  const [row] = await backend.get('/zp/get_list_v2', { page: 1 }, poor)
  const item = { list_id: row!.id, list_type: 'zp', list_user_id: 0 } as const
  expect(await backend.ask('/tool/get_mobile', item, poor)).toMatchObject({
    code: 220,
    msg: '您的积分不足，请先充值',
    data: null,
  })
  // The refused request must leave no trace: the number is still hidden afterwards. Without a user
  // the answer is 401 instead.
  expect(await backend.get('/zp/detail', { id: row!.id }, poor)).toMatchObject({ is_show_mobile: 0 })
  expect((await backend.ask('/tool/get_mobile', item)).code).toBe(401)
})

/** Four postings, named by their descriptions, are all that the town offers. */
function offerFour() {
  const { postings } = backend.store
  // Copied before the postings are removed, so posting 1 must exist beforehand. A and D set no
  // work of their own and keep the one of posting 1, which the 'DA' expected for work 110 relies
  // on.
  const common = { ...postings.get(1)!, isFee: 0, negotiable: false, releasedAt: 1 } as const
  for (const { id } of postings.all) postings.remove(id)
  const offer = (content: string, code: number, changes: Partial<Posting>) => {
    const { id: regionId, lat, lng } = regionByCode(code)!
    const place = { name: '', address: '', latitude: lat, longitude: lng }
    // The copy carries the id of posting 1, so it is blanked here, or all four would claim the
    // same one.
    postings.add({ ...common, id: undefined, content, regionId, place, ...changes })
  }
  offer('A', 350203, {
    wages: [yuan(5000), yuan(8000)],
    wagesUnit: 1,
    people: [1, 2],
    settlement: [1],
    isFee: 1,
  })
  offer('B', 440304, {
    wages: [yuan(200), yuan(300)],
    wagesUnit: 2,
    people: [30, 50],
    settlement: [2],
    workId: 310,
  })
  // Released last, which puts C first when sorted by the latest. It is negotiable and names no
  // wages, so a filter with wages must not find it.
  offer('C', 350102, { negotiable: true, people: [0, 0], settlement: [3, 5], workId: 120, releasedAt: 3 })
  offer('D', 350206, {
    wages: [yuan(15000), yuan(18000)],
    wagesUnit: 1,
    people: [12, 20],
    settlement: [4],
  })
  const { rights } = backend.store
  // One existing placement serves as the pattern, taken before all rights are removed. It is then
  // given to D alone, for D's own region, so no other posting can be on top.
  const placement = rights.find(({ postingId }) => postingId !== undefined)!
  for (const { id } of rights.all) rights.remove(id)
  const top = postings.find(({ content }) => content === 'D')!
  rights.add({ ...placement, postingId: top.id, regionIds: [top.regionId] })
}

test('every filter of the postings finds what it names', async () => {
  offerFour()
  // The city filter takes the id of a region, not its code.
  const id = (code: number) => String(regionByCode(code)!.id)
  // Each string gives the descriptions in the order of the rows, so it checks the sorting as well.
  // Without filters D leads by its placement, C follows as the latest, and A and B have equal
  // times. Ranges match when they merely touch: '3-5' finds A, whose wages start at 5000, and
  // '30_30' finds B, which starts at 30 people. A unit without wages filters nothing, and work 12
  // must not match 120.
  const cases: [object, string][] = [
    [{}, 'DCAB'],
    [
      { order: 0, city_id: 0, work_id: '', wages_unit: 1, wages: '', people_num: '0_30', settlement: 0 },
      'DCAB',
    ],
    [{ city_id: id(350200) }, 'DA'],
    [{ city_id: id(350000) }, 'DCA'],
    [{ work_id: 110 }, 'DA'],
    [{ work_id: 12 }, ''],
    [{ wages_unit: 1, wages: '3-5' }, 'A'],
    [{ wages_unit: 1, wages: '15' }, 'D'],
    [{ wages_unit: 2, wages: '200-300' }, 'B'],
    [{ wages_unit: 2, wages: '' }, 'DCAB'],
    [{ people_num: '1_2' }, 'A'],
    [{ people_num: '11_20' }, 'D'],
    [{ people_num: '30_30' }, 'B'],
    [{ settlement: 2 }, 'C'],
    [{ settlement: 3 }, 'B'],
    [{ introductionFee: 1 }, 'A'],
    [{ introductionFee: 2 }, 'DCB'],
    [{ keyword: '电工' }, 'B'],
    [{ order: 1 }, 'CABD'],
    [{ order: 2 }, 'ADCB'],
    [{ order: 2, userLatLng: { latitude: 22.5, longitude: 114 } }, 'BADC'],
    [{ order: 2, userLatLng: {} }, 'ADCB'],
  ]
  // The filters stand on both sides of the comparison, so that a failure shows which case it was.
  for (const [filters, expected] of cases) {
    const rows = await backend.get('/zp/get_list_v2', { ...filters, page: 1 })
    expect([filters, rows.map((row) => row.content).join('')]).toEqual([filters, expected])
  }
  // The same search answers by role: the worker gets postings, the boss rows with a to_user_id.
  // Matching against an array also fixes its length, so A must be the only posting with a fee.
  const search = { type: 1, searchOrder: 0, keyword: '工', work_id: '', order: '', page: 1 } as const
  expect(await backend.get('/home/search', { ...search, is_fee: '1' }, worker)).toMatchObject([
    { content: 'A' },
  ])
  expect((await backend.get('/home/search', { ...search, is_fee: '' }, boss))[0]).toMatchObject({
    to_user_id: expect.any(Number),
  })
})

test('every filter of the job-seeker posts finds what it names', async () => {
  // These run on the posts already in the store, so each case gives a condition for the rows
  // instead of a fixed result.
  const cases: [object, (row: JobSeekerItem) => boolean][] = [
    [{ sex: 2, age: '25-40' }, (row) => row.sex === 2 && row.age >= 25 && row.age <= 40],
    [{ work_id: 110, city_id: regionByCode(350600)!.id }, (row) => row.id === 2],
    [{ wages_unit: 2, wages: '300' }, (row) => row.wages_view === '元/天'],
    [{ introductionFee: 1 }, (row) => row.is_fee === 1],
  ]
  for (const [filters, suits] of cases) {
    const rows = await backend.get('/qz/get_list_v2', { ...filters, page: 1 }, boss)
    // Without this an empty answer would pass, since the next check only looks for rows that don't
    // suit.
    expect(rows.length, JSON.stringify(filters)).toBeGreaterThan(0)
    expect(rows.filter((row) => !suits(row))).toEqual([])
  }
  // No user may appear twice here: as many different users as rows.
  const nearest = await backend.get('/qz/get_list_v2', { order: 2, page: 1 }, boss)
  expect(new Set(nearest.map((row) => row.user_id)).size).toBe(nearest.length)
  const status = async (type: number) =>
    (await backend.get('/qz/get_list_v2', { type, page: 1 }, boss))[0]!.id
  expect(await backend.get('/qz/detail', { id: await status(3) })).toMatchObject({
    user_info: { job_status_views: '在职-月内到岗' },
  })
})

test('only its owner can load and change a posting, and nothing is lost on the way', async () => {
  // Any posting of the boss that belongs to a circle will do, but there has to be one.
  const circle = backend.store.postings.find(({ circleId, userId }) => circleId > 0 && userId === boss)!.id
  const load = () => backend.get('/zp/get_zp_info', { zp_id: circle }, boss)
  const loaded = await load()
  const jobs: JobReleaseBody['jobs'] = []
  // Loading gives the details of one work as an object, while a release wants them in an array
  // under the id of the work, with the unit of the time limit among them.
  jobs[Number(loaded.work_id)] = { ...loaded.jobs, time_limit_unit: loaded.time_limit_unit as DurationUnit }
  // What was loaded is turned back into the types that a release sends. It goes out unchanged, so
  // loading again has to give the same.
  const edit = {
    ...loaded,
    work_id: String(loaded.work_id),
    job_tag_id: loaded.job_tag_id ?? '',
    fee_type: loaded.fee_type as FeeType,
    fee_ceil: String(loaded.fee_ceil),
    eng: loaded.eng as JobReleaseBody['eng'],
    jobs,
    id: String(circle),
    title: '',
    release_type: 1,
    gyq_ids: '',
  }
  await backend.get('/zp/edit_zp_info', edit, boss)
  expect(await load()).toEqual(loaded)
  // Still a posting of its circle, although the edit named no circles.
  expect(await backend.get('/zp/detail', { id: circle })).toMatchObject({ is_gyq_type: 1 })

  // User 3 is signed in but not the owner, and naming himself in the body changes nothing. Each
  // path answers as if the posting did not exist.
  const foreign = [
    ['/zp/get_zp_info', { zp_id: circle }],
    ['/zp/edit_zp_info', { ...edit, content: 'x', user_id: 3 }],
    ['/my/close_zp', { zp_id: circle }],
    ['/my/open_zp', { zp_id: circle }],
    ['/zp/delete_release', { id: circle }],
  ] as const
  for (const [path, body] of foreign)
    expect(await backend.ask(path, body, 3), path).toMatchObject({
      msg: '职位不存在或已删除',
      data: null,
    })
  // Proves that the refused requests changed nothing, the edit with other content above all.
  expect(await load()).toEqual(loaded)

  // The postings of circle 1 as another member sees them: there while open, gone when closed, and
  // back under the same id once republished.
  const offered = async () => {
    const rows = await backend.get('/gyq/my_release_list', { gyq_id: 1, status_type: 1, page: 1 }, worker)
    return rows.map(({ id }) => id)
  }
  expect(await offered()).toEqual([circle])
  await backend.get('/my/close_zp', { zp_id: circle }, boss)
  expect(await offered()).toEqual([])
  expect(
    await backend.ask('/tool/get_mobile', { list_id: circle, list_type: 'zp', list_user_id: 0 }, worker),
  ).toMatchObject({
    msg: '该职位已关闭',
  })
  await backend.get('/my/republish_zp', { zp_id: circle }, boss)
  expect(await offered()).toEqual([circle])
})

test('the daily sign-in counts once a day and the welcome once for good', async () => {
  const signIn = async () => (await backend.ask('/user/qian_dao', {}, boss)).code
  // Writes the days as text: a star marks today and 1 a day signed in. After the first sign-in and
  // a day's wait, '*0 0' has become '1 *0'.
  const today = async () => {
    const { list } = await backend.get('/user/popover_qian_dao_list', {}, boss)
    return list.map((day) => (day.is_same_day ? '*' : '') + Number(day.is_sign_in)).join(' ')
  }
  expect(await today()).toBe('*0 0 0 0 0 0 0')
  // The second attempt on the same day is refused with code 0.
  expect([await signIn(), await signIn()]).toEqual([200, 0])
  // Moves the store's clock on by 24 hours in milliseconds, so the test needs no waiting.
  backend.store.clockOffset = 24 * 3_600_000
  expect(await today()).toBe('1 *0 0 0 0 0 0')
  expect(await signIn()).toBe(200)
  // Relies on the boss having had his welcome before the test, so that asking again adds no
  // points.
  const before = points(boss)
  await backend.get('/my/newUsersGetPoints', {}, boss)
  expect(points(boss)).toBe(before)
})

test('a body that makes no sense is refused', async () => {
  // The pattern has to fit the message, so that each body is refused for its own reason.
  // 'constructor' and 'toString' are names that every object inherits and must not pass for an id
  // or a kind.
  const cases: [keyof Api, object, RegExp][] = [
    ['/zp/release', posting({ work_id: '' }), /招聘职位/],
    ['/zp/release', posting({ work_id: '110,111,112,113' }), /3个/],
    ['/zp/release', posting({ is_fee: 1 }), /介绍费/],
    ['/zp/release', { ...posting(), lat: {}, jobs: 'x' }, /有误/],
    ['/zp/release', { ...posting(), eng: { work_env_imgs: [{}] } }, /有误/],
    ['/zp/get_list_v2', { page: 'x' }, /有误/],
    ['/zp/get_list_v2', { keyword: ['x'], page: 1 }, /有误/],
    ['/zp/detail', { id: 'constructor' }, /有误/],
    ['/tool/join_collection', { list_id: 1, list_type: 'toString' }, /不存在/],
    ['/user/generate_wx_url', { path: '//evil.example', params: {} }, /有误/],
    ['/user/generate_wx_url', { path: '/pages/index/index', params: '{' }, /有误/],
  ]
  // Code 0 marks a refusal, so a request that fails in another way does not pass. The path is
  // compared along to name the case.
  for (const [path, body, msg] of cases) {
    const answer = await backend.ask(path, body as never, boss)
    expect([path, answer.code, msg.test(answer.msg)]).toEqual([path, 0, true])
  }
})
