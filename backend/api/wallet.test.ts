// @vitest-environment node
import { storeBuyer } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { leave } from '../account/leaving'
import { shareFee } from '../distribution/commissions'
import { inYuan, yuan } from '../money'
import { balance, book } from '../purse'
import { boss, startBackend, worker } from '../testing'
import { moveWithdrawal, type WithdrawalStep } from '../wallet/withdrawals'
import { dateText } from '../wording'

let backend: Awaited<ReturnType<typeof startBackend>>
// Purses, codes and the clock change in nearly every test, so none of them may share a backend.
beforeEach(async () => {
  // Set before the start, so that what the backend logs while starting stays quiet too.
  vi.spyOn(console, 'log').mockImplementation(() => {})
  backend = await startBackend()
})

const user = (id: number) => backend.store.users.get(id)!
/**
 * Yuan as a plain number. Points below are compared as they are booked.
 */
const money = (id: number) => inYuan(balance(backend.store, user(id), 'money'))
const points = (id: number) => balance(backend.store, user(id), 'points')
/**
 * Plays a service outside the app, such as WeChat or the store, by injecting the request into the
 * server instead of using the network.
 */
const outside = async (url: string, payload: object) =>
  (await backend.server.inject({ method: 'POST', url: `/outside${url}`, payload })).json()

const accountOf = async (way: string) =>
  (await backend.get('/my/payout_accounts', {}, boss)).find((account) => account.way === way)!.id
/**
 * The amount doubles as the request's own id. Two withdrawals of the same amount therefore need
 * different ids, or the second counts as a repeat.
 */
const withdraw = async (amount: string, request_id = amount, way = 'wechat') =>
  backend.ask('/my/withdraw', { money: amount, account_id: await accountOf(way), request_id }, boss)

// A transfer to WeChat needs the user after the pass: he accepts it, or it expires and the money
// returns. In the card rows the second step comes too late, and status and money stay as the first
// step left them.
test.each<[way: string, steps: WithdrawalStep[], status: number, returned: boolean]>([
  ['wechat', ['pass', 'accept'], 2, false],
  ['wechat', ['pass', 'expire'], 5, true],
  ['card', ['pass', 'refuse'], 2, false],
  ['card', ['refuse', 'fail'], 3, true],
  ['card', ['fail', 'pass'], 4, true],
])('money on its way to a %s that goes through %j ends in %i', async (way, steps, status, returned) => {
  const before = money(boss)
  // The same request sent twice is answered well both times, but 150.5 leaves the purse only once.
  expect((await withdraw('150.5', 'first', way)).code).toBe(200)
  expect((await withdraw('150.5', 'first', way)).code).toBe(200)
  expect(money(boss)).toBe(before - 150.5)

  const withdrawal = backend.store.withdrawals.all.at(-1)!
  for (const step of steps) moveWithdrawal(backend.store, withdrawal, step)
  expect(withdrawal.status).toBe(status)
  // Checked after all steps, so money returned twice would show as well.
  expect(money(boss)).toBe(returned ? before : before - 150.5)
})

test('only what the user has, from 100 yuan on or all of it, goes to an account of his own', async () => {
  const before = money(boss)
  // Too little, an exponent, a sign, more than he has, two decimal points and nothing at all.
  // "1e3" would be 1000 if it were simply turned into a number, and his 1250 would cover that.
  for (const amount of ['99.99', '1e3', '-200', '100000', '1.2.3', '']) {
    expect((await withdraw(amount, `try${amount}`)).code, amount).toBe(0)
  }
  // Changed on the stored user and set back at once, because the checks below need him proved
  // again.
  user(boss).isReal = 0
  expect((await withdraw('200', 'unproved')).msg).toBe('请先完成实名认证')
  user(boss).isReal = 1
  // An account of somebody else is answered as if none had been chosen.
  const theirs = backend.store.payoutAccounts.find(({ userId }) => userId === worker)!
  const request = { money: '200', account_id: theirs.id, request_id: 'theirs' }
  expect(await backend.ask('/my/withdraw', request, boss)).toMatchObject({ code: 0, msg: '请选择提现账户' })
  expect(money(boss)).toBe(before)

  const spent = { cause: 'boost', title: '职位置顶' } as const
  // Books the difference that leaves exactly 62 yuan. Below 100 only the whole balance may go, so
  // 61 is refused and 62 is taken.
  book(backend.store, user(boss), 'money', yuan(62 - before), spent)
  expect([(await withdraw('61')).code, (await withdraw('62')).code]).toEqual([0, 200])
})

test('WeChat tells once that the user accepted a transfer', async () => {
  // Status 1 is a withdrawal that still waits for the user to accept it.
  const [waiting] = backend.store.withdrawals.filter(({ status }) => status === 1)
  const { package_info } = await backend.get('/my/withdrawalDetails', { id: waiting!.id }, boss)
  // Sends the same package on every call, so the second call shows that it is used up.
  const accept = () => outside('/wechat/accept_transfer', { package: package_info })
  expect(await outside('/wechat/accept_transfer', { package: '' })).toEqual({ accepted: false })
  expect(await accept()).toEqual({ accepted: true })
  expect(await accept()).toEqual({ accepted: false })
  expect((await backend.get('/my/withdrawalDetails', { id: waiting!.id }, boss)).package_info).toBe('')
  // Another user can't read the details of this withdrawal.
  expect((await backend.ask('/my/withdrawalDetails', { id: waiting!.id }, worker)).code).toBe(0)
})

test('money becomes points once, at the rate of the rules', async () => {
  const convert = (amount: string, request_id: string) =>
    backend.ask('/my/convert_money', { money: amount, request_id }, worker)
  // One cent more than the 86.5 yuan the worker has.
  expect((await convert('86.51', 'a')).msg).toBe('输入余额超过账户余额')
  // The same request id both times: the second is a repeat and converts nothing more.
  for (let tries = 0; tries < 2; tries++) expect((await convert('6.55', 'b')).code).toBe(200)
  // 86.5 less 6.55 leaves 79.95. A second conversion would have left 73.4.
  expect([money(worker), points(worker)]).toEqual([79.95, 265.5])
})

test('a package from the store is credited once, to whom it was bought for', async () => {
  // The receipt carries the buyer it was made for, and that decides the purse, not who reports it.
  const { receipt } = await outside('/appstore/buy', { product: 'XHCZ50', buyer: storeBuyer(worker) })
  const report = (receipt: string, as: number) => backend.ask('/order/store_purchase', { receipt }, as)
  expect((await report('forged', worker)).code).toBe(0)
  // The boss's phone may report it, but the money goes to the worker. His own report then finds it
  // already credited.
  expect((await report(receipt, boss)).code).toBe(200)
  expect((await report(receipt, worker)).code).toBe(200)
  // The worker has 50 more than his 86.5, once, and the boss's balance has not moved.
  expect([money(worker), money(boss)]).toEqual([136.5, 1250])
})

test('a log holds every movement once, under its month, and only what the filter names', async () => {
  const page = (page: number, type: 0 | 1 | 2 = 0) =>
    backend.get('/my/money_log_v2', { page, type, time: '' }, worker)
  const entries = (months: Awaited<ReturnType<typeof page>>) => months.flatMap(({ list }) => list)
  // Twelve new entries are more than the ten of a page, so the month is split between pages.
  for (let count = 0; count < 12; count++)
    book(backend.store, user(worker), 'money', yuan(1), { cause: 'topUp', title: '微信充值' })

  const pages = [await page(1), await page(2), await page(3), await page(4)].map(entries)
  expect(pages[0]).toHaveLength(10)
  const all = pages.flat()
  // An entry shown on two pages would make the set smaller than the list.
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length)
  // The amounts carry their sign, so together they give the balance. A missing entry would show
  // here, too.
  expect(all.reduce((sum, { yum_money }) => sum + Number(yum_money), 0)).toBeCloseTo(money(worker))
  expect(entries(await page(1, 2)).every(({ type }) => type === 2)).toBe(true)
  // The entry is the worker's, so the boss gets no details of it.
  expect((await backend.ask('/my/money_log_details', { id: all[0]!.id }, boss)).code).toBe(0)
})

test('a boss reads the posting of an order, a worker the order', async () => {
  const order = backend.store.orders.find(({ bossId }) => bossId === boss)!
  // Books an entry about the order for one user and tells where its details lead. The amount has
  // no influence on what is checked.
  const link = async (id: number, purse: 'money' | 'points') => {
    const about = { type: 'order', id: order.id } as const
    const entry = book(backend.store, user(id), purse, -1, {
      cause: 'introductionFee',
      title: '介绍费',
      about,
    })
    // Money and points keep separate logs, each with its own path for details.
    const path = purse === 'money' ? '/my/money_log_details' : '/my/score_log_details'
    const { page_home, list_type, list_id } = await backend.get(path, { id: entry.id }, id)
    // Made a number so that the comparison doesn't depend on whether the type comes as text.
    return [page_home, Number(list_type), list_id]
  }
  expect(await link(boss, 'money')).toEqual(['/pagesM/myzpxq', 40, order.postingId])
  expect(await link(order.workerId, 'money')).toEqual(['/pagesCommon/orderOngoing', 1, order.id])
  // The same worker and the same order, but from the points log he is led to the posting.
  expect(await link(order.workerId, 'points')).toEqual(['/pagesZ/zhaoPingXiangQin', 34, order.postingId])
})

test('whoever names his inviter has that one alone, who is rewarded once for a number, as he is himself', async () => {
  const mobile = '13912345678'
  // Compared inside register on both runs, so the second run must not add another reward.
  const before = [money(boss), points(boss)]
  // Signs up with the same phone number on every call and names the boss as inviter.
  const register = async () => {
    await backend.get('/sms/send', { mobile, event: 'login' })
    // The code is read from the store, as no phone receives it.
    const captcha = backend.store.smsCodes.all.at(-1)!.code
    const { id } = await backend.get('/user/mobilelogin', { mobile, captcha, password: '' })
    const { invitation_code: code } = await backend.get('/user/get_invite_code', {}, boss)
    await backend.get('/user_distribution/invitation_code', { code }, id)
    // Two yuan and two points above the start after the first registration, and still just that
    // after the second.
    expect([money(boss), points(boss)]).toEqual([before[0]! + 2, before[1]! + 2])
    return id
  }
  const greet = async (id: number) => (await backend.ask('/my/newUsersGetPoints', {}, id)).code
  const left = await register()
  expect(await greet(left)).toBe(200)
  // The account is given up, and the number registers again as a new user. The number has had its
  // greeting, so the second account gets none and stays at 0 points.
  leave(backend.store, user(left))
  const id = await register()
  expect([await greet(id), points(id)]).toEqual([0, 0])

  const name = (code: string, as: number) => backend.ask('/user_distribution/invitation_code', { code }, as)
  const { invitation_code } = await backend.get('/user/get_invite_code', {}, worker)
  // Register has already bound this user to the boss, and a second inviter is refused.
  expect((await name(invitation_code, id)).msg).toBe('您已绑定过邀请人')
  expect((await name(invitation_code, worker)).msg).toBe('不能填写自己的邀请码')
  expect((await name('000000', boss)).msg).toContain('邀请码不存在')
  // From here on the worker is the boss's inviter. The boss can't become the worker's in turn, as
  // each would then have invited the other.
  expect((await name(invitation_code, boss)).code).toBe(200)
  expect(
    (await name((await backend.get('/user/get_invite_code', {}, boss)).invitation_code, worker)).code,
  ).toBe(0)

  const earned = money(worker)
  const fee = { kind: 'order_zp', amount: yuan(200), orderId: 1 } as const
  // The worker invited the boss, but he is himself the other side of this fee and earns nothing
  // from it.
  shareFee(backend.store, boss, worker, fee)
  expect(money(worker)).toBe(earned)
  shareFee(backend.store, boss, id, fee)
  // With somebody else on the other side he gets 20 yuan, a tenth of the 200.
  expect(money(worker)).toBe(earned + 20)

  const { list } = await backend.get('/user_distribution/inviter_user_list', { page: 1 }, worker)
  const named = list.find(({ real_name }) => real_name === user(boss).realName)
  // The list shows the day the invited user joined, not the day he named his inviter.
  expect(named?.create_time).toBe(dateText(user(boss).joinedAt))
})

test('commissions of one kind stand under the sums of their whole month', async () => {
  const months = (type: '' | 'order_zp') =>
    backend.get('/user_distribution/revenue_List_v2', { page: 1, type, time: '' }, worker)
  // Splits a month that has such commissions into its entries and all the rest, the sums among it.
  const { list, ...whole } = (await months('')).find(({ zp_sum }) => Number(zp_sum) > 0)!
  // The kind narrows the entries but not the sums. Months without this kind must be missing
  // altogether.
  expect(await months('order_zp')).toEqual([
    { ...whole, list: list.filter(({ type }) => type === 'order_zp') },
  ])
})

test('a weekly task pays once a week', async () => {
  // Asked for anew each time, since claiming and the passing of a week change its state.
  const follow = async () =>
    (await backend.get('/Task/getTaskList', { type: 2 }, worker)).find(
      ({ task_type }) => task_type === 'follow',
    )!
  const claim = async () => backend.ask('/task/claim_task_credits', { id: (await follow()).id }, worker)
  const before = points(worker)
  // The second claim within the week is refused, and the points below rise by one only.
  expect([(await claim()).code, (await claim()).code]).toEqual([200, 0])
  expect(points(worker)).toBe(before + 1)
  // Seven days on lies in the next week, so the task is open again and its count starts from 0.
  backend.store.clockOffset = 7 * 86_400_000
  expect(await follow()).toMatchObject({ state: 0, completions_count: 0 })
})

test('a card is saved once its phone number is proved', async () => {
  const card = { name: '林志强', cardIdentity: '350203198807251234', card_type: '', mobile: '13912345678' }
  // Requests a new code for each attempt and takes it from the store.
  const send = async () => {
    await backend.get('/sms/send', { mobile: card.mobile, event: 'login' })
    return backend.store.smsCodes.all.at(-1)!.code
  }
  // The card number also serves as the request id unless another is given, so attempts with
  // different numbers are different requests.
  const add = (yhkKaHao: string, code: string, request_id = yhkKaHao) =>
    backend.ask('/my/add_bank_card', { ...card, yhkKaHao, code, request_id }, worker)
  expect((await add('6222021234567890128', 'wrong')).code).toBe(0)
  expect((await add('6225750000000000', await send())).msg).toContain('不支持信用卡')
  // Differs from the accepted number only in its last digit.
  expect((await add('6222021234567890129', await send())).msg).toBe('请输入正确的银行卡卡号')
  // Kept for both tries. The repeat carries the same code and request id and must succeed like the
  // first, even though the code has been used.
  const code = await send()
  // The first answer got lost.
  for (let tries = 0; tries < 2; tries++)
    expect((await add('6222021234567890128', code, 'tap')).code).toBe(200)
  // The expected list has a single entry, so a card saved twice would fail. Only the last four
  // digits are shown.
  const cards = (await backend.get('/my/payout_accounts', {}, worker)).filter(({ way }) => way === 'card')
  expect(cards).toMatchObject([{ title: '工商银行（储蓄卡）', account: '•••• 0128' }])
})
