// @vitest-environment node
import { noFacts, type EquipmentReleaseBody } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { boss, startBackend, worker } from '../testing'
import { DAY } from '../time'

let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

const place = {
  position: '福建省厦门市思明区中山路',
  position_name: '中山路步行街',
  lat: 24.4655,
  lng: 118.0795,
}
/**
 * A complete form that is accepted as it stands. The tests spread their changes over it, so a
 * refusal comes from the changed field alone.
 */
const excavator: EquipmentReleaseBody = {
  id: '',
  sub_type: '1',
  type: '1',
  title: '小松挖机',
  content: '刚保养过',
  imgs: ['/uploads/machines/1.png'],
  ...place,
  device_id: 20010,
  price: '88000',
  price_unit: '0',
  is_fee: 1,
  fee: '30',
  ...noFacts,
  mechanical_brand: '小松',
  device_status_config: [{ key: 'cs_status', value: '九成新', name: '成色' }],
  date_of_manufacture: '2020-3-7',
  working_hours: '1200',
  contact_number: '13900000000',
  release_type: 1,
  gyq_ids: '',
}

/** The worker offers a machine. Gives its id. */
async function offer(changes: Partial<EquipmentReleaseBody> = {}) {
  await backend.get('/device/release', { ...excavator, ...changes }, worker)
  // Releasing answers null, so the id is taken from the record that was added last.
  return backend.store.equipment.all.at(-1)!.id
}

/**
 * The amount arrives as text and is made a number for the sums below.
 */
const money = async (user: number) => Number((await backend.get('/my/get_my_money', {}, user)).money)

test('only its owner changes a listing', async () => {
  const { ask, get } = backend
  const id = await offer()
  for (const path of ['/device/edit', '/device/echo_back', '/device/edit_release_status'] as const)
    expect((await ask(path, { ...excavator, id, is_release: 0 }, boss)).msg).toBe('设备不存在或已删除')
  // Deleting another's listing isn't refused but does nothing, which the owner's edit on the next
  // line proves. The hours were sent as the text '1200' and come back as a number.
  await get('/device/delete', { ids: id }, boss)
  await get('/device/edit', { ...excavator, id, title: '急出' }, worker)
  expect(await get('/device/echo_back', { id }, worker)).toMatchObject({ title: '急出', working_hours: 1200 })
})

test.each([
  [{ price: '一万' }, '请输入正确的价格'],
  [{ fee: '-5' }, '请输入有效金额'],
  [{ contact_number: '12345678901' }, '请输入正确的联系电话'],
  [{ lat: '', lng: '' }, '请选择设备地址'],
])('a listing with %j is refused', async (changes, msg) => {
  expect((await backend.ask('/device/release', { ...excavator, ...changes }, worker)).msg).toBe(msg)
})

test('a listing of one circle is for its members', async () => {
  const { ask, get, store } = backend
  // Both users must be members, so that the boss can open the listing and the worker can leave the
  // circle later.
  const circle = store.circles.find(({ id }) =>
    [worker, boss].every((user) => store.memberships.find((m) => m.circleId === id && m.userId === user)),
  )!
  const stranger = store.users.find(
    ({ id }) => !store.memberships.find((member) => member.circleId === circle.id && member.userId === id),
  )!.id
  // Release type 3 with one circle keeps the listing inside it.
  const id = await offer({ release_type: 3, gyq_ids: String(circle.id), title: '圈内转让' })
  const list = { keyword: '圈内转让', type: '', city_id: '', is_fee: '', device_id: '', page: 1 }
  // The general list leaves it out even for a member, though he can open it by its id. A stranger
  // can neither open nor reserve it.
  expect(await get('/device/get_list', list, boss)).toHaveLength(0)
  await get('/device/detail', { id }, boss)
  for (const path of ['/device/detail', '/device/reservation'] as const)
    expect((await ask(path, { id }, stranger)).code).toBe(0)

  // Who has left the circle still looks after what he published there.
  store.memberships.remove(
    store.memberships.find(({ circleId, userId }) => circleId === circle.id && userId === worker)!.id,
  )
  // What echo_back gives is sent back unchanged, as an edit page would do. The edit has to accept
  // a circle that its owner is no longer in.
  const { release_type, gyq_ids } = await get('/device/echo_back', { id }, worker)
  await get('/device/edit', { ...excavator, id, title: '急转', release_type, gyq_ids }, worker)
  expect(store.equipment.get(id)).toMatchObject({ title: '急转', releaseType: 3, circleIds: [circle.id] })
})

test('the number of a listing is paid for once, with points, for the trade too', async () => {
  const { get } = backend
  const id = await offer()
  const points = async () => (await get('/my/get_my_money', {}, boss)).score
  const before = await points()
  // The middle digits stay hidden until the number is paid for, and after that the detail shows it
  // in full.
  expect((await get('/device/detail', { id }, boss)).contact_number).toBe('139****0000')
  const item = { list_id: id, list_type: 'sb', list_user_id: 0 } as const
  expect((await get('/tool/get_mobile', item, boss)).mobile).toBe('13900000000')
  expect((await get('/device/detail', { id }, boss)).contact_number).toBe('13900000000')

  await get('/device/reservation', { id }, boss)
  const [trade] = await get('/device/trade_list', { page: 1, trade_type: 2 }, boss)
  const { device_order } = trade!
  // The trade gives the same number by another path. The points are compared only after this, so
  // 20 in total proves that the second way cost nothing.
  expect((await get('/device/device_order_get_mobile', { device_order }, boss)).mobile).toBe('13900000000')
  expect(await points()).toBe(before - 20)
})

test.each([
  ['confirmed', boss, 30],
  ['cancelled', worker, 0],
])('three days after a trade is %s its fee has arrived', async (ending, receiver, gained) => {
  const { ask, get, store } = backend
  // Taken before the fee is paid. The worker pays 30, so a gain of 0 for him after a cancellation
  // means that he has it back, while a confirmed trade brings the boss 30.
  const before = await money(receiver)
  const id = await offer()
  expect((await ask('/device/reservation', { id }, worker)).msg).toBe('不能交易自己发布的设备')
  await get('/device/reservation', { id }, boss)
  const [row] = await get('/device/trade_list', { page: 1, trade_type: 1 }, worker)
  const { device_order, order_people_id } = row!
  const step = async (path: '/device/agree_order' | '/device/confirm_receipt_of_goods', user: number) =>
    (await ask(path, { device_order }, user)).code
  const detail = () => get('/device/details', { order_people_id }, boss)

  // Agreeing is for the seller: the buyer gets 0 and the worker 200.
  expect(await step('/device/agree_order', boss)).toBe(0)
  expect(await step('/device/agree_order', worker)).toBe(200)
  // The buyer can't confirm the receipt while the fee is still unpaid.
  expect(await step('/device/confirm_receipt_of_goods', boss)).toBe(0)
  const { order_pay_id } = await get('/device/details', { order_people_id }, worker)
  const pay = async () => (await ask('/order/pay_order_v2', { order_pay_id, order_type: 1 }, worker)).code
  // The calls run one after the other, as each is awaited within the array. The first pays, and
  // the second finds nothing left to pay.
  expect([await pay(), await pay()]).toEqual([2000, 0])
  expect(await detail()).toMatchObject({
    total_order_status: 1,
    is_pay: 1,
    step: [{ step_id: 1, fee: '30' }],
  })
  // User 5 has no part in this trade, so its details are closed to him.
  expect((await ask('/device/details', { order_people_id }, 5)).code).toBe(0)
  expect((await ask('/user/deactivate', {}, boss)).msg).not.toBe('')

  // Nobody else is told what the listing says now.
  await get('/device/delete', { ids: id }, worker)
  if (ending === 'cancelled') await get('/device/manual_cancellation', { order_people_id }, boss)
  else expect(await step('/device/confirm_receipt_of_goods', boss)).toBe(200)
  expect((await get('/device/detail', { id }, boss)).is_release).toBe(0)
  // Moves the clock of the store, so three days pass without waiting. The steps grow from one to
  // three, and the fee has then reached its receiver.
  store.clockOffset += 3 * DAY
  expect((await detail()).step).toHaveLength(3)
  // Compared loosely because adding amounts as floating numbers can leave a tiny remainder.
  expect(await money(receiver)).toBeCloseTo(before + gained)
})

test('a trade begins once, fails and says why when it waits too long, and can begin anew', async () => {
  const { ask, get, store } = backend
  const id = await offer()
  await get('/device/reservation', { id }, boss)
  expect((await ask('/device/reservation', { id }, boss)).msg).toMatch('您已申请交易该设备')
  // A pending request stops the same buyer from asking twice, but not another buyer.
  await get('/device/reservation', { id }, 5)
  // The seller hasn't agreed by now, so the trade has failed by the passing of time alone.
  store.clockOffset += 3 * DAY
  const [row] = await get('/device/trade_list', { page: 1, trade_type: 2 }, boss)
  expect(await get('/device/details', { order_people_id: row!.order_people_id }, boss)).toMatchObject({
    total_order_status: 3,
    failure_reasons: '卖家未在规定时间内同意交易',
    remain_time: '',
  })
  const isReserved = async () => (await get('/device/detail', { id }, boss)).is_reserve
  // The failed trade no longer counts as a reservation, which is why the same buyer may ask again
  // on the next line.
  expect(await isReserved()).toBe(0)
  await get('/device/reservation', { id }, boss)
  expect(await isReserved()).toBe(1)
})
