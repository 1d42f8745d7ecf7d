// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { inYuan, yuan } from '../money'
import { decide, isDecision } from '../orders/cancellation'
import type { Order } from '../orders/records'
import { balance, book } from '../purse'
import { startBackend } from '../testing'
import { HOUR } from '../time'

/**
 * The first word of a step picks one of these user ids. The stranger is on neither side of the
 * order.
 */
const people = { boss: 1, worker: 2, stranger: 8 }

let backend: Awaited<ReturnType<typeof startBackend>>
let order: Order
// The tests move the clock, the purses and the order, so each starts a backend of its own.
beforeEach(async () => {
  backend = await startBackend()
  const { store } = backend
  // The newest order between the two with a payment on it. Its object is kept, and the tests later
  // read from it what the backend changed.
  order = store.orders.all.findLast(
    ({ bossId, workerId, paidAt }) => bossId === 1 && workerId === 2 && paidAt,
  )!
  const now = store.now()
  // A tenth of this fee is 10.005 yuan, so the table below also shows how half a cent is rounded.
  // Agreeing and paying now puts every "after" step at a known distance from both.
  Object.assign(order, { fee: yuan(100.05), agreedAt: now, paidAt: now, feeArrival: 1 })
  // Enough points for the boss to pay the service fee with them. The tests compare with what was
  // there afterwards, so the amount itself never shows.
  for (const id of [people.boss, people.worker])
    book(store, store.users.get(id)!, 'points', 1000, { cause: 'points', title: '充值积分' })
})

/**
 * Boss's yuan, boss's points, worker's yuan, worker's points: the order of the four numbers in the
 * table.
 */
const left = () =>
  [people.boss, people.worker].flatMap((id) => {
    const user = backend.store.users.get(id)!
    return [inYuan(balance(backend.store, user, 'money')), balance(backend.store, user, 'points')]
  })

const application = { cancel_reason_id: 1, content: '', imgs: [] as string[] }
/**
 * With this reason and a picture the boss may apply late without paying, whereas the plain
 * application is refused him after 13 hours.
 */
const proof = { cancel_reason_id: 5, content: '有照片为证', imgs: ['/uploads/sites/1.png'] }

/** One step of a cancellation. Answers whether it was taken. */
async function take(step: string) {
  const { store, ask } = backend
  // A step is two words, who and what. For "after" the second word is a number of hours.
  const [who, what] = step.split(' ') as [string, string]
  const as = people[who as keyof typeof people]
  const job = { order_people_id: order.id }
  const cancellation = store.cancellations.all.findLast(({ orderId }) => orderId === order.id)
  // Without a cancellation the request still goes out, with 0, so that the backend has to refuse
  // it instead of the test failing here.
  const cancel_id = cancellation?.id ?? 0
  // Hours add up: "after 13" and a later "after 49" leave the clock 62 hours on.
  if (who === 'after') {
    store.clockOffset += Number(what) * HOUR
    return true
  }
  // The platform decides directly on the store, without a request. A word that is no decision
  // counts as not taken.
  if (who === 'platform') return isDecision(what) && decide(store, cancellation!, what)
  // Paying takes two requests: the first builds the order, the second pays it. If nothing was
  // built there is no number to pay, and the step counts as refused.
  if (what === 'pays') {
    const built = await ask('/order/boss_order_cancellation_build_order', { ...job, ...application }, as)
    const order_id = built.data?.order_id
    return (
      !!order_id &&
      (await ask('/order/boss_order_cancellation_recharge', { order_id, pay_type: 2 }, as)).code === 200
    )
  }
  // The requests are wrapped in functions so that only the one named by the step is sent. Calling
  // them all would apply, agree and withdraw at once.
  const answer = await {
    applies: () => ask('/order/add_cancel_info', { ...job, ...application }, as),
    proves: () => ask('/order/add_cancel_info', { ...job, ...proof }, as),
    agrees: () => ask('/order/examine_and_approve', { cancel_id, status: 1 }, as),
    refuses: () => ask('/order/examine_and_approve', { cancel_id, status: 2, opinion: '不同意' }, as),
    withdraws: () => ask('/order/cancel_cancel_order', { cancel_id }, as),
  }[what]!()
  return answer.code === 200
}

/** A step with "!" must be refused. What each has more or less in the end: boss in yuan and points, worker the same. */
test.each<[steps: string, end: Order['step'], [number, number, number, number]]>([
  // On the same day it costs nothing and needs nobody's consent.
  [
    'worker applies, !worker applies, !boss agrees, platform pass, platform refund',
    'cancelled',
    [0, 0, 100.05, 0],
  ],
  [
    '!boss pays, boss applies, platform pass, !boss withdraws, platform refund',
    'cancelled',
    [0, 0, 100.05, 0],
  ],
  // A liable worker leaves 10% to each of the others: 10.005 rounds up.
  [
    'after 13, worker applies, !stranger agrees, !worker agrees, boss agrees, platform pass, platform refund, !platform refund',
    'cancelled',
    [10.01, 0, 80.03, 0],
  ],
  // A liable boss pays the service fee on top, here with points, and once.
  [
    'after 13, !boss applies, boss pays, !boss pays, worker refuses, platform pass, platform refund',
    'cancelled',
    [0, -100.1, 90.04, 0],
  ],
  ['after 13, boss pays, worker refuses, platform refuse', 'taken', [0, 0, 0, 0]],
  ['after 13, boss pays, !worker withdraws, boss withdraws, !worker agrees', 'taken', [0, 0, 0, 0]],
  // Who doesn't answer in time leaves it to the platform.
  [
    'after 13, worker applies, !platform pass, after 49, !boss refuses, platform refuse',
    'taken',
    [0, 0, 0, 0],
  ],
  ['after 13, boss proves, platform pass, platform refund', 'cancelled', [0, 0, 100.05, 0]],
])('%s', async (steps, end, gained) => {
  // Read after the points were booked, so only what the steps themselves move is counted.
  const before = left()
  // The "!" is cut off before the step is taken and then decides which answer is expected. The
  // step is also the message, so a failure names the place in the sequence.
  for (const step of steps.split(', '))
    expect(await take(step.replace('!', '')), step).toBe(!step.startsWith('!'))
  expect(order.step).toBe(end)
  // Differences of decimal numbers carry tiny errors, so they are rounded to cents. With a liable
  // worker the boss gets 10.005 rounded to 10.01, and the worker keeps 100.05 less twice 10.01,
  // which is 80.03.
  expect(left().map((now, purse) => Number((now - before[purse]!).toFixed(2)))).toEqual(gained)
})

test('both sides hear each word of the platform', async () => {
  // On the same day nobody has to agree, so the platform can decide straight away.
  await take('worker applies')
  const { notices } = backend.store
  // The order matters: a refund is only taken after a pass.
  for (const word of ['pass', 'refund']) {
    const before = notices.all.length
    await take(`platform ${word}`)
    const told = notices.all.slice(before).map(({ userId }) => userId)
    // Exactly one notice for each side, the boss's first. A second one to either would fail here.
    expect(told, word).toEqual([people.boss, people.worker])
  }
})

test('the fee reaches the boss when the start is approved and the days are worked, but not while he may lose it', async () => {
  const { store, ask } = backend
  // Only the boss's yuan are followed here, the first of the four numbers.
  const [before = 0] = left()
  const { user_management_id } = await backend.get(
    '/order/get_order_details',
    { order_people_id: order.id },
    2,
  )
  const entry = { user_management_id }
  // The pictures come as one text separated by commas, one as a path and one as a full address.
  // The boss reads them back as a list below.
  const statement = {
    position: '集美大道1号',
    position_name: '工地',
    lat: 24.5,
    lng: 118.1,
    working_days: 20,
    entry_time: new Date(store.now()).toLocaleDateString('sv'),
    img_url: '/uploads/sites/1.png,http://localhost/uploads/sites/2.png',
  }
  const certify = (as: number) => ask('/my/add_entry_certification', { ...entry, ...statement }, as)
  const review = (status: '1' | '2', reason: string, as: number) =>
    ask('/my/examine_entry_certification', { id: user_management_id, status, reason }, as)
  // Moves the clock and sends a request before reading the balance, so that a fee which falls due
  // by then is already booked. The result is the gain since the start of the test, not since the
  // last call.
  const gained = async (days: number) => {
    store.clockOffset += days * 24 * HOUR
    await ask('/my/get_my_money', {}, people.boss)
    return Number((left()[0]! - before).toFixed(2))
  }
  const remove = async (as: number) =>
    (await ask('/order/delete_order', { order_people_id: order.id }, as)).code === 200
  const commissions = () => store.commissions.filter(({ orderId }) => orderId === order.id)
  // Gives the worker an inviter, without whom the fee would bring no commission to check.
  store.invitations.add({ id: people.worker, inviterId: people.stranger, at: store.now() })

  // Out of sight it would never be proved, and the fee never move.
  expect(await remove(people.worker)).toBe(false)
  // Each side has its own part: the boss can't state the start for the worker, and the worker
  // can't approve his own statement.
  expect((await certify(people.boss)).code).toBe(0)
  expect((await certify(people.worker)).code).toBe(200)
  expect((await review('1', '', people.worker)).code).toBe(0)
  expect((await review('2', '照片不清楚', people.boss)).code).toBe(200)
  // A refused start lets no days count, and the worker may state it again.
  expect(await gained(2)).toBe(0)
  expect((await certify(people.worker)).code).toBe(200)
  // The worker's job status is 4 while his statement waits and 1 once the boss has approved it.
  expect(store.resumes.get(people.worker)!.jobStatus).toBe(4)
  expect((await review('1', '', people.boss)).code).toBe(200)
  expect(store.resumes.get(people.worker)!.jobStatus).toBe(1)
  expect((await certify(people.worker)).code).toBe(0)
  expect((await ask('/my/get_entry_certification', entry, people.boss)).data).toMatchObject({
    entry_audit_status: 1,
    img_url: [expect.stringMatching(/^http.*\/uploads\/sites\/1\.png$/), expect.stringMatching(/2\.png$/)],
  })

  // Eleven days after the approval the fee is still held. The approval is enough, though, for the
  // worker to put the order out of his sight.
  expect(await gained(11)).toBe(0)
  expect(await remove(people.worker)).toBe(true)
  expect(await take('worker applies')).toBe(true)
  // An open cancellation keeps the order in the boss's sight.
  expect(await remove(people.boss)).toBe(false)
  // Fifteen days after the approval the fee would be due, but the open cancellation holds it back.
  // Nobody's commission is booked either.
  expect(await gained(4)).toBe(0)
  expect(await take('worker withdraws')).toBe(true)
  expect(commissions()).toEqual([])
  // No further time passes: once the cancellation is withdrawn, the next request brings the whole
  // fee.
  expect(await gained(0)).toBe(100.05)
  // Thirty more days bring neither the fee nor the commission a second time.
  expect(await gained(30)).toBe(100.05)
  expect(commissions()).toMatchObject([{ amount: yuan(10) }])
  // With the fee handed over, the job can no longer be cancelled.
  expect(await take('worker applies')).toBe(false)
})
