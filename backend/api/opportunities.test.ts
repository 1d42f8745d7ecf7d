// @vitest-environment node
import { teaser, type BusinessOpportunitySave } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { boss, startBackend, worker } from '../testing'

/**
 * Each test starts a backend of its own, since the tests add rows and move money and then count
 * both.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

/**
 * A complete form that is accepted as it stands, so a test names only the fields it is about. The
 * content has 11 characters twenty times over, 220 in all, well beyond the 60 that the short lists
 * show, and the last day of validity lies far ahead so that it does not run out.
 */
const bridge: BusinessOpportunitySave = {
  id: '',
  title: '同安人行天桥安装',
  bo_id: 1,
  project_type_id: 1,
  project_budget_type: '0',
  project_budget: '80',
  project_budget_unit: '1',
  pre_selection_id: '',
  is_included: '0',
  validity_period: '2099-8-1',
  content: '两座天桥，构件已到场。'.repeat(20),
  work_content: '吊装与焊接',
  qualification: '400110',
  other_requirements: '自带吊车',
  position: '福建省厦门市同安区集安路',
  position_name: '同安工业集中区',
  lat: 24.7301,
  lng: 118.1524,
  attachments: [{ file_name: '图纸', file_type: 'pdf', file_url: '/uploads/requirements.pdf' }],
  attachments_img: [],
  contact_person: '陈建国',
  contact_telephone: '13900000000',
  contact_email: '',
  is_fee: '1',
  fee: '30',
  release_type: 1,
  gyq_ids: '',
  is_release: 1,
  draft_flag: 0,
}

/**
 * What the detail shows as `content` to somebody who may read everything: the text, then the
 * qualification and the other requirements, each after a blank line. The form sends the
 * qualification as a code; here it has to come back in words.
 */
const wholeText = `${bridge.content}

资质要求：建筑工程施工总承包-特级

其他要求：自带吊车`
/**
 * Spread into whole characters before the cut, so that one made of two UTF-16 units could not be
 * halved.
 */
const line = [...bridge.content].slice(0, 60).join('')

/** The worker, who has a deposit, publishes it. Gives its id. */
async function publish(changes: Partial<BusinessOpportunitySave> = {}) {
  // The id is read from the end of the store's list, which holds as long as new rows are appended
  // and one call is awaited before the next.
  await backend.get('/bus_oppor/add', { ...bridge, ...changes }, worker)
  return backend.store.opportunities.all.at(-1)!.id
}

/**
 * The keyword is part of the title in `bridge`. `pre_selection_id` is left out, because each
 * search adds its own.
 */
const find = { page: 1, city_id: 0, keyword: '人行天桥', order: 1, bo_id: '', project_type_id: '' }
const money = async (user: number) => Number((await backend.get('/my/get_my_money', {}, user)).money)
const read = (id: number, user?: number) => backend.get('/bus_oppor/detail', { id, gyq_id: '' }, user)

// One opportunity is followed from hidden to paid, closed and deleted. The steps build on each
// other, so none can be moved or taken out alone.
test('a fee buys the whole text, once and for good', async () => {
  const { ask, get, store } = backend
  const id = await publish()
  const [row] = await get('/bus_oppor/list', { ...find, pre_selection_id: 3 })
  // The budget of 80 is found under choice 3 and, two lines below, not under choice 1.
  expect(row).toMatchObject({ id, pre_selection_name: '80万元' })
  expect(row!.content.length).toBeLessThan(100)
  expect(await get('/bus_oppor/list', { ...find, pre_selection_id: 1 })).toHaveLength(0)

  // The cut text is taken from the list row, so the detail has to show exactly the same piece and
  // not a longer one.
  const hidden = { work_content: '', position: '', content: row!.content }
  expect(await read(id, boss)).toMatchObject({ ...hidden, contact_telephone: '139****0000' })
  expect(await read(id, boss)).not.toHaveProperty('bus_oppor_attachment')
  // Asking for the contact uncovers the telephone number alone; the text, the work and the place
  // stay hidden until the fee is paid.
  await get('/tool/get_bus_oppor_mobile', { list_id: id }, boss)
  expect(await read(id, boss)).toMatchObject({ ...hidden, contact_telephone: '13900000000' })

  // Read before anything is paid, so that the fee shows as a difference: 30 less for the boss, 30
  // more for the worker, nothing kept back.
  const before = [await money(boss), await money(worker)] as const
  const { order_id } = await get('/order/business_opportunity_build_order', { list_id: id }, boss)
  const pay = async () =>
    (await ask('/order/general_recharge', { order_id, pay_type: 3, type: 11 }, boss)).code
  // The elements of the array are worked out in turn, so the first payment is done before the
  // second begins. The second gets code 0, and the balances below prove that it moved no money.
  expect([await pay(), await pay()]).toEqual([200, 0])
  // Once unlocked, it cannot be ordered by the same user again.
  expect((await ask('/order/business_opportunity_build_order', { list_id: id }, boss)).code).toBe(0)
  expect([await money(boss), await money(worker)]).toEqual([before[0] - 30, before[1] + 30])
  expect((await read(id, boss)).content).toBe(wholeText)
  expect(await get('/bus_oppor/my_unlock', { page: 1, type: 2 }, boss)).toContainEqual(
    expect.objectContaining({ list_id: id, lock_type: 6, content: line }),
  )
  const [own] = await get('/bus_oppor/my_release', { page: 1, type: 0 }, worker)
  expect(own).toMatchObject({ id, content: line })
  // The publisher gets to see who has paid, here the boss alone.
  const paid = await get('/bus_oppor/bus_oppor_user_list', { id, type: 2, page: 1 }, worker)
  expect(paid).toMatchObject({ total: 1, list: [{ to_user: { real_name: '陈建国' } }] })

  // Closing stops new orders and deleting stops reading for user 5, who has unlocked nothing, with
  // a message of its own for each state. The boss has paid and still reads it after both.
  await get('/bus_oppor/edit_release_type', { id, is_release: 2 }, worker)
  expect((await ask('/order/business_opportunity_build_order', { list_id: id }, 5)).msg).toBe('该商机已关闭')
  await get('/bus_oppor/delete', { id }, worker)
  expect((await ask('/bus_oppor/detail', { id, gyq_id: '' }, 5)).msg).toBe('该商机已被删除')
  expect((await read(id, boss)).unlock_oppo).toBe(1)
  // The boss's readings, his request and his payment share one visit, and the refused calls of
  // user 5 have left none.
  expect(store.opportunityVisits.filter(({ opportunityId }) => opportunityId === id)).toHaveLength(1)
})

// The text has only 11 characters, so a cut at a fixed length of 60 would give it away whole. It
// has to be cut to its first five and an ellipsis.
test('a short text behind a fee is not told in full either, nor found by what is hidden', async () => {
  const id = await publish({ content: '两座天桥，构件已到场…' })
  const search = (keyword: string, user?: number) =>
    backend.get('/bus_oppor/list', { ...find, keyword, pre_selection_id: '' }, user)
  const [row] = await search('两座天桥')
  for (const { content } of [row!, await read(id, boss)]) expect(content).toBe('两座天桥，…')
  // Nor by the card that somebody sends who reads it all, or has got it cut.
  for (const user of [worker, boss]) {
    // The worker gets the whole text and the boss the cut one; the second argument of `teaser`
    // tells which of the two it is given, and both must end alike.
    const { content, unlock_oppo } = await read(id, user)
    expect(teaser(content, !unlock_oppo)).toBe('两座天桥，…')
  }
  // If the boss found it by these words, the search would tell him what the text hides. The worker
  // may read them, so he does find it.
  expect(await search('构件已到场', boss)).toEqual([])
  expect(await search('构件已到场', worker)).toHaveLength(1)
})

// Without a fee, the request for the contact does what the payment does elsewhere: it keeps the
// opportunity open to the boss after the closing. User 5 has never asked and gets 0.
test('a free one that was closed stays open to who has asked for its contact', async () => {
  const { get } = backend
  const id = await publish({ is_fee: '0' })
  expect((await read(id)).content).toBe(wholeText)
  await get('/tool/get_bus_oppor_mobile', { list_id: id }, boss)
  await get('/bus_oppor/edit_release_type', { id, is_release: 2 }, worker)
  expect([(await read(id, boss)).unlock_oppo, (await read(id, 5)).unlock_oppo]).toEqual([1, 0])
})

// Way 1 gives a bill that is paid from outside, way 3 settles the deposit at once and gives none.
test.each([1, 3])('whoever publishes pays one deposit, by way %i, and drafts need none', async (pay_type) => {
  const { ask, get, server, store } = backend
  const { length } = store.opportunities.all
  await get('/bus_oppor/add', { ...bridge, draft_flag: 1 }, boss)
  // The boss had one draft before, so there are two now. One left at the end shows that publishing
  // has used up the new draft.
  const [draft, ...others] = await get('/dxbox/get_list', { type: 'busOppor', page: 1 }, boss)
  expect(others).toHaveLength(1)
  expect(draft!.data).toMatchObject({ title: bridge.title, project_budget: 80, qualification: '400110' })

  const form = { ...bridge, cg_id: draft!.id }
  // Code 220 asks for the deposit and publishes nothing, which is why the same form is sent again
  // after the payment.
  expect(await ask('/bus_oppor/add', form, boss)).toMatchObject({ code: 220, data: { deposit_amount: 200 } })
  const { order_id } = await get('/order/bus_oppor_deposit_build_order', {}, boss)
  const bill = await get('/order/bus_oppor_deposit_recharge', { order_id, pay_type }, boss)
  expect(!!bill).toBe(pay_type === 1)
  // Plays the part of the payment service, which reports the bill as paid.
  if (bill) await server.inject({ method: 'POST', url: '/outside/wechat/pay', payload: bill })
  await get('/bus_oppor/add', form, boss)
  // The draft, the attempt without a deposit and the repeated form add one row between them.
  expect(store.opportunities.all).toHaveLength(length + 1)
  expect(await get('/dxbox/get_list', { type: 'busOppor', page: 1 }, boss)).toHaveLength(1)
  expect(store.entries.filter(({ userId, purse }) => userId === boss && purse === 'publishing')).toHaveLength(
    1,
  )
})

// Each row spoils one field of `bridge` and names the refusal. `bridge` asks for a fee, so an
// empty fee and one of zero are both turned down.
test.each([
  [{ fee: '' }, '请输入有效金额'],
  [{ fee: '0' }, '请输入有效金额'],
  [{ project_budget: '' }, '请输入有效金额'],
  [{ validity_period: '2020-1-1' }, '有效期已过，请重新选择'],
  [{ attachments: [{ file_name: '图纸', file_type: 'pdf', file_url: '' }] }, '图片不存在，请重新上传'],
])('an opportunity with %j is refused', async (changes, msg) => {
  expect((await backend.ask('/bus_oppor/add', { ...bridge, ...changes }, worker)).msg).toBe(msg)
})

// With `release_type` 3 the boss, a member, can read it by its id, yet the general list leaves it
// out even for him.
test('only its publisher changes it, and one of a circle is for its members', async () => {
  const { ask, get, store } = backend
  const circle = store.circles.find(({ title }) => title === '栋梁建筑集美项目部')!
  const id = await publish({ release_type: 3, gyq_ids: String(circle.id) })
  expect(await get('/bus_oppor/list', { ...find, pre_selection_id: '' }, boss)).toHaveLength(0)
  await read(id, boss)
  // Looked up and not fixed by number: the first user without a membership in this circle.
  const stranger = store.users.find(
    (user) => !store.memberships.find((each) => each.circleId === circle.id && each.userId === user.id),
  )!
  expect((await ask('/bus_oppor/detail', { id, gyq_id: '' }, stranger.id)).code).toBe(0)
  expect((await ask('/tool/get_bus_oppor_mobile', { list_id: id }, stranger.id)).code).toBe(0)

  const paths = ['/bus_oppor/edit', '/bus_oppor/edit_echo', '/bus_oppor/edit_release_type'] as const
  // The boss may read it but not change it. `id` follows the spread, so it replaces the empty one
  // of `bridge`.
  for (const path of paths) expect((await ask(path, { ...bridge, id }, boss)).code).toBe(0)
  expect((await ask('/bus_oppor/bus_oppor_user_list', { id, type: 1, page: 1 }, boss)).code).toBe(0)
  await get('/bus_oppor/delete', { id }, boss)
  // The form that the publisher still gets proves that the boss's call to delete has removed
  // nothing for him. The fee went in as the text "30" and comes back as a number.
  const form = await get('/bus_oppor/edit_echo', { id }, worker)
  expect(form).toMatchObject({ title: bridge.title, fee: 30, gyq_ids: String(circle.id) })
})
