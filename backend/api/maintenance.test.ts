// @vitest-environment node
import type { MaintenanceOrderSide, MaintenanceServiceBody, SkillCertificateBody } from '@contract'
import type { MaintenanceListQuery } from '@contract/paths/maintenance'
import { beforeEach, expect, test } from 'vitest'
import { settle } from '../certificates/review'
import { deductDeposit } from '../maintenance/deposit'
import { yuan } from '../money'
import { regionByCode } from '../regions'
import { boss, startBackend, worker } from '../testing'

/**
 * Tests change the store directly and through requests, so a new backend before each test keeps
 * them independent of their order.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

const xiamen = regionByCode(350200)!.id
/**
 * The API takes region ids, not codes. The service below covers the first district; the second is
 * there to show that he isn't found where he doesn't come.
 */
const [siming, jimei] = [350203, 350211].map((code) => regionByCode(code)!.id)
const excavator = 20010

/**
 * The days are out of order on purpose: the first test reads 5,1,2,3,4 back as Monday to Friday.
 */
const terms = {
  service_city_id: String(xiamen),
  service_district_county_city_ids: String(siming),
  service_area_type: '1',
  business_date: '5,1,2,3,4',
  business_start_time: '08:00',
  business_end_time: '18:00',
} as const
const placed = { position_name: '中山路步行街', position: '思明区中山路', lat: 24.4655, lng: 118.0795 }

/**
 * The service is valid as it stands, so tests can spread it and change one field. With
 * release_type 1 it goes on offer at once, and an edit with 2 withdraws it.
 */
const service: MaintenanceServiceBody = {
  ...terms,
  ...placed,
  id: null,
  name: '小挖检修',
  desc: '上门检查，修好再收钱',
  imgs: '/uploads/machines/1.png,/uploads/machines/13.png',
  work_id: String(excavator),
  amount_unit: '1',
  amount: '88',
  release_type: 1,
}
/**
 * It proves the excavator alone, the same id that the service names in work_id. Adding another
 * machine to the service must therefore fail.
 */
const certificate: SkillCertificateBody = {
  zh_img: '/uploads/certificates/1.png',
  name: '挖掘机维修工',
  grade: 4,
  credit_code: '3502199001010001',
  ex_date: '2031-3-7',
  maintenance_categorys: String(excavator),
}

/** Somebody who repairs nothing yet. */
const newcomer = 16

async function payDeposit(user: number) {
  // Paying takes two requests: the first creates the order, the second pays it by the id that the
  // first gave.
  const { order_id } = await backend.get('/order/weixiu_deposit_build_order', {}, user)
  await backend.get('/order/weixiu_deposit_recharge', { order_id, pay_type: 3 }, user)
}

/** The newcomer proves what he can, pays and publishes. Gives the id of his service. */
async function publish() {
  // The order matters: the certificate is handed in and settled, money is booked and the deposit
  // paid, and then the service can be added. The first test shows that adding it straight away is
  // refused.
  const { get, store } = backend
  await get('/weixiu/weixiu_auth', certificate, newcomer)
  // The certificate just handed in is the last in the store, so nothing may add another between
  // these two lines.
  settle(store, 'certificate', store.certificates.all.at(-1)!.id, 1)
  // Gives the newcomer the balance from which his deposit is paid.
  store.entries.add({ userId: newcomer, purse: 'money', amount: 50_000, cause: 'topUp', title: '', at: 0 })
  await payDeposit(newcomer)
  await get('/weixiu/add', service, newcomer)
  return store.services.all.at(-1)!.id
}

/**
 * Empty strings leave a filter out, so a test passes just the fields that it is about.
 */
const everybody: MaintenanceListQuery = {
  latitude: '',
  longitude: '',
  keyword: '',
  page: 1,
  order: 'rm',
  range: '',
}
const found = async (query: Partial<MaintenanceListQuery>) =>
  (await backend.get('/weixiu/get_list', { ...everybody, ...query })).map(({ user_id }) => user_id)

/**
 * Side 2 lists the orders of the one who repairs, side 1 those of the customer.
 */
const orders = (user: number, weixiu_type: MaintenanceOrderSide) =>
  backend.get('/weixiu/weixiu_record', { page: 1, type: 0, weixiu_type }, user)

test('a service is published with proved skills and the deposit paid', async () => {
  const { ask, get, store } = backend
  // ask gives the whole reply with its code and message, which a refusal needs; get gives the data
  // alone.
  const add = async () => (await ask('/weixiu/add', service, newcomer)).msg
  expect(await add()).toContain('押金')
  expect(await get('/weixiu/get_home_page_info', {}, newcomer)).toBeNull()

  const id = await publish()
  expect(await get('/weixiu/detail', { wx_id: id })).toMatchObject({
    skill_level_name: '技师（二级）',
    business_date: '周一至周五',
    service_area_type: 2,
    service_district_county_city_names: ['思明区'],
    work_name: ['挖掘机'],
    amount: 88,
  })
  // The certificate covers 20010 but not 20021, so the edit is refused for the added machine,
  // although the first one is proved.
  const tower = { ...service, id, work_id: `${excavator},20021` }
  expect((await ask('/weixiu/edit', tower, newcomer)).msg).toContain('技能认证')
  // Somebody else's service is reported as missing, not as forbidden.
  expect((await ask('/weixiu/edit', { ...service, id }, worker)).msg).toContain('不存在')

  // What was offered once may stay, without the certificate.
  await get('/weixiu/edit_weixiu_auth', { ...certificate, id: store.certificates.all.at(-1)!.id }, newcomer)
  // Unit 2 is accepted with an empty amount, whereas unit 1 needs a valid one. The edit also takes
  // the service off offer, which the next two checks rely on.
  await get('/weixiu/edit', { ...service, id, amount_unit: 2, amount: '', release_type: 2 }, newcomer)
  // A withdrawn service is gone for others, while its owner can still read it.
  expect((await ask('/weixiu/detail', { wx_id: id }, boss)).msg).toBe('该服务已下架')
  expect(await get('/weixiu/detail', { wx_id: id }, newcomer)).toMatchObject({
    is_release: 0,
    amount_unit: 2,
  })
})

// Each row changes one field of a valid service, so the message must come from that field. An end
// at 07:00, for example, lies before the start at 08:00.
test.each([
  [{ amount: '0' }, '请输入有效金额'],
  [{ business_end_time: '07:00' }, '结束时间不能小于开始时间'],
  [{ service_district_county_city_ids: '2' }, '请选择维修服务区域'],
  [{ business_date: '8' }, '请选择营业时间'],
])('a service with %j is refused', async (changes, msg) => {
  expect((await backend.ask('/weixiu/add', { ...service, work_id: '20053', ...changes }, worker)).msg).toBe(
    msg,
  )
})

test('a provider is found by the machines that he repairs, where he comes and how near he is', async () => {
  await publish()
  // Neither the name nor the description of the service has this word, so a search in those texts
  // alone would miss him.
  expect(await found({ keyword: '挖掘机' })).toContain(newcomer)
  expect(await found({ keyword: '塔吊' })).not.toContain(newcomer)
  expect(await found({ keyword: '小挖', city_id: xiamen })).toEqual([newcomer])
  // Same city and keyword as before; the district alone empties the result.
  expect(await found({ keyword: '小挖', city_id: xiamen, district_county_id: String(jimei) })).toEqual([])
  // Without a place he is in the district that he comes to.
  const here = { keyword: '小挖', order: 'fj', latitude: 24.445, longitude: 118.08 } as const
  expect(await found({ ...here, range: 5 })).toEqual([newcomer])
  // Moving from latitude 24.445 to 24.7 is about 28 km north, which puts him out of range.
  expect(await found({ ...here, range: 5, latitude: 24.7 })).toEqual([])
})

test('an invitation becomes a finished repair, which its customer rates', async () => {
  const { ask, get, store } = backend
  const id = await publish()
  expect((await ask('/weixiu/invitation_order', { id }, newcomer)).msg).toBe('不能邀请自己接单')
  const wx_id = store.services.get(id)!.providerId
  // An invitation takes the id of a service. The provider's id is another number and must not be
  // accepted for it.
  expect((await ask('/weixiu/invitation_order', { id: wx_id }, boss)).msg).toBe('该服务已下架')
  await get('/weixiu/invitation_order', { id }, boss)
  expect(store.notices.all.at(-1)).toMatchObject({ userId: newcomer, content: { service: 'wx_service' } })

  const { list, pending_count } = await orders(newcomer, 2)
  expect(pending_count).toBe(1)
  expect(list).toMatchObject([{ id, wx_id, oneself: 1, status: 0 }])
  const { order_people_id } = list[0]!
  // Type 1 accepts the order and type 2 turns it down. The user is a parameter because the same
  // request is tried by a stranger, the customer and the provider.
  const agree = (user: number, type: 1 | 2 = 1) =>
    ask('/weixiu/approval_process', { order_people_id, type }, user)
  const finish = (user: number) => ask('/weixiu/service_completion_operation', { order_people_id }, user)
  const rating = { order_people_id, rate_score: '2.5', comments: '来晚了', imgs: '' }
  const items = { maintenance_quality: 3, service_attitude: 3, service_efficiency: 3 }
  const rate = () => ask('/weixiu/scoring_process', { ...rating, ...items }, boss)

  // What it costs from now on is for others.
  await get('/weixiu/edit', { ...service, id, amount: '900' }, newcomer)
  // The order keeps the 88 of the moment it was made, although the service now costs 900.
  expect((await orders(boss, 1)).list[0]).toMatchObject({ order_people_id, amount: Number(service.amount) })

  // From here each step is first tried too early or by the wrong person. A stranger is told that
  // there is no such order, the customer can't accept for the provider, and finishing needs an
  // accepted order.
  expect((await agree(worker)).msg).toBe('订单不存在')
  expect((await agree(boss)).code).toBe(0)
  expect((await finish(newcomer)).code).toBe(0)
  expect((await agree(newcomer)).code).toBe(200)
  // Once accepted, the order can't be turned down any more.
  expect((await agree(newcomer, 2)).msg).toBe('该订单正在进行中')
  // The customer can't close his account while the repair is going on.
  expect((await ask('/user/deactivate', {}, boss)).msg).not.toBe('')
  // Rating has to wait until the repair is finished, so the same call fails here and succeeds two
  // lines later.
  expect((await rate()).code).toBe(0)
  expect((await finish(newcomer)).code).toBe(200)
  expect((await rate()).code).toBe(200)

  // The service goes, what was said of it stays.
  await get('/weixiu/delete', { ids: id }, newcomer)
  const ratings = { page: 1, type: 1 } as const
  // The single rating of 2.5 counts as negative, and it still carries the id and name of the
  // deleted service.
  expect(await get('/weixiu/detail_get_evaluation_list', { wx_id, ...ratings })).toMatchObject({
    negative_review_total: 1,
    list: [{ wx_id: id, name: '小挖检修', rate: 2.5 }],
  })
  // With one rating the provider's rate equals it. It follows rate_score, 2.5, and not the three
  // items, which are 3.
  expect((await get('/weixiu/detail_v2', { wx_id })).rate).toBe(2.5)
  // Deleting an order clears it from the provider's own list; the customer still finds his,
  // finished and rated.
  await get('/weixiu/delete_process', { order_people_id }, newcomer)
  expect((await orders(newcomer, 2)).list).toHaveLength(0)
  const mine = (await orders(boss, 1)).list.find((order) => order.order_people_id === order_people_id)
  expect(mine).toMatchObject({ status: 3, is_evaluation: 1 })
})

test('who repairs machines calls the customer of each order free, and a customer pays for his number', async () => {
  const { ask, get, store } = backend
  const service = { list_id: 1004, list_type: 'wx', list_user_id: 0 } as const
  const customers = [5, 6]
  // The invitations go out one after another, so that the order of customer 6 is surely the newer
  // one.
  for (const customer of customers) await get('/weixiu/invitation_order', { id: 1004 }, customer)
  const { list } = await orders(worker, 2)
  expect(list[0]!.is_show_mobile).toBe(1)
  // The list has the newest first, hence second before first. The defaults satisfy the types; the
  // checks below would fail on an id of 0.
  const [second = 0, first = 0] = list.map(({ order_people_id }) => order_people_id)
  // The service is gone, its orders go on.
  await get('/weixiu/delete', { ids: 1004 }, worker)

  // Counting the entries beforehand shows later that none of the provider's calls was charged, nor
  // the refused ones.
  const paid = store.entries.all.length
  const call = (order_people_id: number, user: number) =>
    ask('/tool/get_mobile', { ...service, order_people_id }, user)
  expect((await call(first, worker)).data.mobile).toBe(store.users.get(5)!.mobile)
  expect((await call(second, worker)).data.mobile).toBe(store.users.get(6)!.mobile)
  store.users.get(6)!.left = true
  expect((await call(second, worker)).msg).toBe('对方已注销账号')
  // Customer 5 can't reach anything through the order of customer 6.
  expect((await call(second, 5)).msg).toBe('订单不存在')
  expect(store.entries.all).toHaveLength(paid)

  expect((await call(first, 5)).data.mobile).toBe(store.users.get(worker)!.mobile)
  // The customer's call is charged and still names service 1004, although that was deleted above.
  expect(store.entries.all.at(-1)).toMatchObject({ userId: 5, about: { type: 'wx', id: 1004 } })
})

test('what the platform takes of a deposit is told with its order, and nothing goes on offer until it is whole', async () => {
  const { ask, get, store } = backend
  const repair = store.repairs.find(({ service, step }) => service.id === 1004 && step === 'finished')!
  deductDeposit(store, repair, yuan(50))
  const [entry] = await get('/weixiu/deposit_log_list', { page: 1 }, worker)
  // The log gives yuan as text with a sign: taking 50 yuan shows as -50, next to the repair that
  // it was taken for.
  expect(entry).toMatchObject({ yum_score: '-50', order_people_id: repair.id, wx_id: 3 })
  const offer = () => ask('/weixiu/edit_release_status', { id: 1006, is_release: 1 }, worker)
  expect((await offer()).msg).toContain('押金')
  await payDeposit(worker)
  // The same request that failed on the incomplete deposit succeeds after it is topped up, so
  // nothing else stood in its way.
  expect((await offer()).code).toBe(200)
})
