// @vitest-environment node
import { orderNumbers, successCode, type Api, type OrderStep } from '@contract'
import { beforeEach, expect, test } from 'vitest'
import { yuan } from '../money'
import { feePaid } from '../orders/moves'
import type { Order } from '../orders/records'
import { stepOf } from '../orders/steps'
import { startBackend } from '../testing'

/**
 * Users that the store starts with. The tests need the boss to have an open posting and the worker
 * a job-seeker post; the stranger has no part in the orders begun here.
 */
const people = { boss: 3, worker: 4, stranger: 8 }
type Person = keyof typeof people

let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

const ask = <P extends keyof Api>(path: P, body: Api[P]['body'], as: Person) =>
  backend.ask(path, body, people[as])

/**
 * Moves the store's clock instead of waiting. Two hours are enough for both time limits tested
 * here: an unanswered order becomes `late`, an unpaid fee `feeLate`.
 */
const in2Hours = () => (backend.store.clockOffset += 2 * 3_600_000)

const posting = (isFee: 0 | 1) => {
  // The posting in the store is itself changed, so an order started next takes over these terms:
  // with a fee, a share of 10 per cent of the wages.
  const found = backend.store.postings.find(({ userId, state }) => userId === people.boss && state === 1)!
  return Object.assign(found, { isFee, feeType: 2, feePercent: 10 })
}
/**
 * Without `initia_type` the worker applies to the boss, with 1 the boss invites the worker. What
 * comes back is the order from the store, so a test can read its step and also alter its terms
 * directly.
 */
async function start(by: 'boss' | 'worker', isFee: 0 | 1 = 0) {
  const side =
    by === 'boss' ? { initia_type: 1 as const, to_user_id: people.worker } : { to_user_id: people.boss }
  const list_id = posting(isFee).id
  const body = { list_id, list_type: 1, ...side } as const
  const { order_people_id } = await backend.get('/chat/order_taking', body, people[by])
  return backend.store.orders.get(order_people_id)!
}

/**
 * Reckoned from the store's clock, so it is still tomorrow after `in2Hours`. The parts carry no
 * leading zeros, as in 2099-8-1.
 */
const tomorrow = () => {
  const day = new Date(backend.store.now() + 24 * 3_600_000)
  return `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`
}
const steps = {
  agree: ['/order/agree_order', {}],
  refuse: ['/order/refuse_order', {}],
  confirm: ['/chat/confirm_starting_time_and_fee', { wages: '350.5', fee_ceil: 10, fee: '' }],
  cancel: ['/order/cancel_order', { cancel_reason_id: 1, name: '其他原因' }],
} as const
/**
 * The date goes along with each step, though only the confirming path reads it. Success is
 * measured by the path's own code, as that is not the same number for them all.
 */
const take = async (order: Order, by: Person, step: keyof typeof steps) => {
  const [path, body] = steps[step]
  const { code } = await ask(path, { order_people_id: order.id, entry_time: tomorrow(), ...body }, by)
  return code === successCode(path)
}

/**
 * Person and step in one string let a row of the table read as a story, while the type still
 * catches a misspelt turn.
 */
type Turn = `${Person} ${keyof typeof steps}` | '2 hours' | 'paid'

/** A turn with "!" must be refused and change nothing. */
test.each<[by: 'boss' | 'worker', isFee: 0 | 1, turns: (Turn | `!${Turn}`)[], OrderStep]>([
  ['worker', 0, ['!worker agree', '!worker confirm', '!stranger agree', 'boss confirm'], 'taken'],
  ['worker', 1, ['boss agree', '!boss agree', 'boss confirm', '!boss confirm', 'paid'], 'taken'],
  ['worker', 1, ['boss confirm', '2 hours', '!worker cancel'], 'feeLate'],
  ['worker', 0, ['!boss cancel', 'worker cancel', '!boss confirm'], 'cancelled'],
  ['worker', 0, ['boss refuse', '!boss confirm'], 'refused'],
  ['worker', 0, ['2 hours', '!boss confirm', '!boss refuse'], 'late'],
  ['boss', 0, ['!boss confirm', '!boss agree', 'worker agree', '!worker confirm', 'boss confirm'], 'taken'],
  ['boss', 1, ['worker agree', 'boss confirm', 'worker cancel'], 'cancelled'],
  ['boss', 0, ['!stranger refuse', 'worker refuse', '!worker agree'], 'refused'],
])('an order begun by the %s (fee %i) goes through %j', async (by, isFee, turns, end) => {
  // The second row, for example: the boss agrees, a second yes is refused, he confirms date and
  // fee, a second confirming is refused, and only the payment makes the order `taken`. In the
  // third row the payment does not come, and two hours later it is `feeLate`.
  const order = await start(by, isFee)
  for (const turn of turns) {
    // For "2 hours" and "paid" the split gives no person and step, but both are dealt with before
    // these are used.
    const [person, step] = turn.replace('!', '').split(' ') as [Person, keyof typeof steps]
    // `feePaid` is called directly, so these rows test the steps of an order without the paths for
    // paying.
    if (turn === '2 hours') in2Hours()
    else if (turn === 'paid') feePaid(backend.store, order)
    else expect(await take(order, person, step), turn).toBe(!turn.startsWith('!'))
  }
  // Also shows that the refused turns have not pushed the order further.
  expect(stepOf(backend.store, order)).toBe(end)
  const { data } = await ask('/order/get_order_details', { order_people_id: order.id }, 'worker')
  expect(data.total_order_status).toBe(orderNumbers[end].page)
})

// Only the newest notice of the side named is looked at. In the eighth row that is the first
// application again: once the boss has confirmed, the reminder to do so no longer leads his list.
test.each<[by: 'boss' | 'worker', turns: Turn[], told: 'boss' | 'worker', title: string]>([
  ['worker', [], 'boss', '新的接单申请'],
  ['worker', ['worker cancel'], 'boss', '接单申请已取消'],
  ['worker', ['boss agree', 'boss cancel'], 'worker', '接单已取消'],
  ['boss', ['boss cancel'], 'worker', '接单邀请已取消'],
  ['boss', ['worker agree'], 'boss', '接单邀请已同意'],
  ['worker', ['boss agree'], 'worker', '接单申请已同意'],
  ['worker', ['boss agree'], 'boss', '请确认上岗时间'],
  ['worker', ['boss agree', 'boss confirm'], 'boss', '新的接单申请'],
  ['worker', ['boss agree', 'boss confirm'], 'worker', '上岗时间已确认'],
  ['worker', ['boss confirm'], 'worker', '接单申请已同意'],
])('begun by the %s and after %j the %s is told “%s”', async (by, turns, told, title) => {
  const order = await start(by)
  for (const turn of turns) {
    const [person, step] = turn.split(' ') as [Person, keyof typeof steps]
    await take(order, person, step)
  }
  // The boss's notices about orders stand under `zp_service`, the worker's under `qz_service`, so
  // the type has to follow the side.
  const { data } = await ask(
    '/my/service_notice_list',
    { page: 1, type: told === 'boss' ? 'zp_service' : 'qz_service' },
    told,
  )
  expect(data[0]!.title).toBe(title)
})

test('the backend works out the fee, and takes neither a date of the past nor less than 10 yuan', async () => {
  const order = await start('worker', 1)
  // The fee of 0.01 is sent to be ignored: for a share only wages and percentage count. 10 per
  // cent of 350.55 is 35.055, rounded to 35.06, and of 99.9 it is 9.99, just under the least
  // allowed.
  const terms = { order_people_id: order.id, fee_ceil: 10, fee: '0.01' }
  const confirm = (entry_time: string, wages = '350.55') =>
    ask('/chat/confirm_starting_time_and_fee', { ...terms, wages, entry_time }, 'boss')
  expect((await confirm('2020-01-01')).code).not.toBe(200)
  // A day that no calendar has must not roll over into March.
  expect((await confirm('2020-02-31')).code).not.toBe(200)
  expect((await confirm(tomorrow(), '99.9')).msg).toBe('设置介绍费不能少于10')
  // Succeeds only if the three refused tries before it have left the order as it was.
  expect((await confirm(tomorrow())).code).toBe(200)
  const { data } = await ask('/order/get_order_details', { order_people_id: order.id }, 'worker')
  expect(data).toMatchObject({ fee: '35.06', order_pay_status: 10, role_status: 2, mobile: '' })
})

/**
 * For fixed fees: wages and percentage stay empty, so the amount alone can count.
 */
const confirm = (order_people_id: number, fee: string) =>
  ask(
    '/chat/confirm_starting_time_and_fee',
    { order_people_id, wages: '', fee_ceil: '', entry_time: tomorrow(), fee },
    'boss',
  )

test('a fixed fee below 10 yuan is the posting’s own', async () => {
  const order = await start('worker', 1)
  // Puts a fixed fee of 8 straight into the order. The least of 10 yields to this one amount only:
  // 7 and 9.99 are refused, while "8.00" passes, as it is compared as an amount and not as text.
  Object.assign(order, { feeType: 1, fee: yuan(8) })
  for (const fee of ['', '0', '7', '9.99'])
    expect((await confirm(order.id, fee)).msg).toBe('设置介绍费不能少于10')
  expect((await confirm(order.id, '8.00')).code).toBe(200)
})

// The order starts with a share of 10 per cent. The 50 named with the yes turns it into a fixed
// fee, so it can be confirmed although no wages are given.
test('an amount that the boss names with his yes holds in place of a share', async () => {
  const { id: order_people_id } = await start('worker', 1)
  await ask('/order/agree_order', { order_people_id, fee: '50' }, 'boss')
  expect((await confirm(order_people_id, '50')).code).toBe(200)
  const { data } = await ask('/order/get_order_details', { order_people_id }, 'worker')
  expect(data).toMatchObject({ fee_type: 1, fee: '50' })
})

test('a refused order can be used up for a new one once', async () => {
  const order = await start('worker')
  // Refused while the order still waits. After the refusal one new start is allowed for both sides
  // together: the boss uses it up, and the worker is told so in words of his own.
  const reapply = (by: Person) => ask('/order/reapply_order', { order_people_id: order.id }, by)
  expect((await reapply('worker')).code).not.toBe(200)
  await take(order, 'boss', 'refuse')
  expect((await reapply('boss')).code).toBe(200)
  expect((await reapply('boss')).msg).toBe('您已重新发起过接单')
  expect((await reapply('worker')).msg).toBe('对方已重新邀请您，请在聊天中查看')
})

// The yes alone uncovers the number; no date has to be confirmed first.
test('an invited worker keeps his number to himself until he agrees', async () => {
  const order = await start('boss')
  const mobile = async () =>
    (await ask('/order/get_order_details', { order_people_id: order.id }, 'boss')).data.mobile
  expect(await mobile()).toBe('')
  await take(order, 'worker', 'agree')
  expect(await mobile()).toBe('13800000004')
})

test('an invited worker pays what he has promised for such work, and never more than he agreed to', async () => {
  const job = posting(0)
  const post = backend.store.seekerPosts.find(({ userId }) => userId === people.worker)!
  // The posting asks for no fee, so the 200 can only come from the worker's own post. It is given
  // the trade of the posting, because the promise is for that work.
  Object.assign(post, { workId: job.workId, isFee: 1, fee: yuan(200), feeArrival: 2 })
  const body = { list_id: job.id, list_type: 1, initia_type: 1, to_user_id: people.worker } as const
  const { order_people_id, fee } = await backend.get('/chat/order_taking', body, people.boss)
  expect(fee).toBe('200')
  await ask('/order/agree_order', { order_people_id }, 'worker')
  // The agreed amount is a ceiling and not a fixed price: 201 is refused, 150 goes through.
  expect((await confirm(order_people_id, '201')).msg).toBe('介绍费不能高于牛人已同意的200元')
  expect((await confirm(order_people_id, '150')).code).toBe(200)
})

/** Painters and putty workers stand in one group, steel fixers in another. */
test.each<[open: string[], takes: string | undefined]>([
  [['腻子工', '油漆工', '钢筋工'], '油漆工'],
  [['腻子工', '钢筋工'], '腻子工'],
  [['钢筋工'], undefined],
])('of the postings %j an order by a painter’s post is for %s', async (open, takes) => {
  const { store } = backend
  // Should a name stand in the list more than once, the last one is taken.
  const trade = (work: string) => store.workTypes.filter(({ name }) => name === work).at(-1)!.id
  const post = store.seekerPosts.find(({ userId }) => userId === people.worker)!
  post.workId = trade('油漆工')
  const [model] = store.postings.filter(({ userId }) => userId === people.boss)
  // The boss's own postings are closed first, or one of them could be picked instead of those in
  // the row. `model` is among them, which is why its copies set `state` back to 1.
  for (const posting of store.postings.filter(({ userId }) => userId === people.boss)) posting.state = 2
  // `releasedAt` rises along the row, so the last posting is the newest. In the first row that is
  // the steel fixer's, and the painter's must still win by its trade. The empty `id` keeps the
  // copies from sharing the number of the model.
  open.forEach((work, age) =>
    store.postings.add({ ...model!, id: undefined, state: 1, workId: trade(work), releasedAt: age }),
  )

  const subject = { list_id: post.id, list_type: 2 }
  const invites = { ...subject, initia_type: 1, to_user_id: people.worker } as const
  // Invitation and application are both tried, as they must settle on the same posting whoever
  // begins.
  const invitation = await ask('/chat/order_taking', invites, 'boss')
  const application = await ask('/chat/order_taking', { ...subject, to_user_id: people.boss }, 'worker')
  // A refused order has no title, so both sides of the comparison are undefined in the last row.
  expect([invitation.data?.title, application.data?.title]).toEqual([takes, takes])
  if (!takes) expect(invitation.msg).toBe('您还没有招聘中的油漆工职位，请先发布')
})
