/*
 * Gives the seeded users a purse history, with the invitations, payout accounts, withdrawals,
 * follows and task claim that go with it. Users and pay orders must already be in the store, since
 * both are read here. Backdated steps run through `past`, which sets the store's clock back for
 * one call, while pay orders pass their own times. Purses are filled before the withdrawals near
 * the end draw on them.
 */
import { DAY, HOUR, MINUTE } from '../time'
import { invitedBy, shareFee } from '../distribution/commissions'
import { yuan } from '../money'
import { book, charge } from '../purse'
import type { Entry, EntrySubject, Purse } from '../payment/records'
import type { Store } from '../store'
import { withdraw } from '../wallet/withdrawals'

/**
 * `days` counts back from now. `amount` is in yuan for the money purse and in points for the
 * points purse, negative where something is spent.
 */
type Movement = [
  days: number,
  purse: Purse,
  amount: number,
  cause: Entry['cause'],
  title: string,
  about?: EntrySubject,
]

const posting = (id: number) => ({ type: 'zp', id }) as const

/** What the known boss and worker earned and spent. It comes to nothing: what they have stands with their dealings. */
const movements: Record<number, Movement[]> = {
  1: [
    [64, 'money', 1500, 'topUp', '微信充值'],
    [33, 'money', -60, 'introductionFee', '接单介绍费', posting(1)],
    [21, 'money', -40, 'boost', '购买置顶职位'],
    [62, 'money', -4, 'points', '购买积分'],
    [62, 'points', 40, 'points', '充值积分'],
    [40, 'points', -20, 'call', '查看联系电话', { type: 'qz', id: 4 }],
    [36, 'points', -20, 'chat', '在线沟通', { type: 'qz', id: 6 }],
  ],
  2: [
    [71, 'money', 100, 'topUp', '微信充值'],
    [70, 'money', -60, 'introductionFee', '接单介绍费', posting(5)],
    [43, 'money', 1154, 'wages', '工资到账', posting(5)],
    [37, 'money', -6, 'points', '购买积分'],
    [37, 'points', 60, 'points', '充值积分'],
    [36, 'points', -20, 'call', '查看联系电话', posting(9)],
    [34, 'points', -20, 'call', '查看联系电话', posting(13)],
    [16, 'points', -20, 'chat', '在线沟通', posting(11)],
    [13, 'points', 1, 'signIn', '每日签到'],
    [12, 'points', 1, 'signIn', '每日签到'],
    [11, 'points', 2, 'signIn', '每日签到'],
    [10, 'points', 2, 'signIn', '每日签到'],
    [9, 'points', 3, 'signIn', '每日签到'],
    [8, 'points', 1, 'task', '实名认证'],
    [8, 'points', 3, 'signIn', '每日签到'],
    [7, 'points', 1, 'task', '关注好友'],
    [6, 'points', -20, 'call', '查看联系电话', posting(17)],
  ],
}

export function seedWallet(store: Store) {
  const user = (id: number) => store.users.get(id)!
  /** Takes a step as it was taken so many days ago. */
  function past<Result>(days: number, step: () => Result) {
    // The old offset returns as soon as `step` does, so a step has to finish synchronously:
    // anything left after an await would run on the present clock.
    const { clockOffset } = store
    store.clockOffset -= days * DAY
    const result = step()
    store.clockOffset = clockOffset
    return result
  }

  for (const [id, rows] of Object.entries(movements))
    for (const [days, purse, amount, cause, title, about] of rows)
      past(days, () =>
        book(store, user(Number(id)), purse, purse === 'points' ? amount : yuan(amount), {
          cause,
          title,
          about,
        }),
      )

  // What was paid for stands in the log, and was filled up just before.
  for (const { userId, price, purpose, title, about, paidAt } of store.payOrders.all) {
    if (!paidAt) continue
    // The top-up has the same price as the charge after it, so a paid order leaves no extra money
    // in the purse.
    const at = paidAt - 5 * MINUTE
    book(store, user(userId), 'money', price, { cause: 'topUp', title: '微信充值', at })
    charge(store, user(userId), 'money', price, { cause: purpose, title, about, at: paidAt })
  }

  for (const [days, friend] of [
    [35, 16],
    [24, 22],
    [3, 24],
  ] as const)
    past(days, () => invitedBy(store, user(friend), user(2)))
  past(18, () => shareFee(store, 16, 1, { kind: 'order_zp', amount: yuan(60), orderId: 1 }))

  const account = (userId: number, way: 'wechat' | 'card', title: string, number: string) =>
    store.payoutAccounts.add({ userId, way, title, number })
  const wechat = account(1, 'wechat', '微信钱包', 'wechat-chenjianguo')
  const card = account(1, 'card', '工商银行（储蓄卡）', '6222021001116245702')
  const workersWechat = account(2, 'wechat', '微信钱包', 'wechat-linzhiqiang')
  // User 1's money rows in `movements` leave 1500 - 60 - 40 - 4 = 1396, and his three withdrawals
  // take 896 + 300 + 200 = 1396. Change one side and the other must follow.
  for (const [days, id, amount, target, state] of [
    [60, 1, 896, card, { status: 2 }],
    [2, 1, 300, wechat, { status: 1, transfer: 'seeded-transfer' }],
    [0.1, 1, 200, card, { status: 0 }],
    [2.5, 2, 1200, workersWechat, { status: 2 }],
  ] as const) {
    const withdrawal = past(days, () => withdraw(store, user(id), yuan(amount), target))
    // Object.assign skips `false`, so only status 2 gets an `endedAt`.
    Object.assign(withdrawal, state, state.status === 2 && { endedAt: withdrawal.at + HOUR })
  }

  // Enough for the week's task.
  for (const followedId of [9, 11, 13]) store.follows.add({ userId: 2, followedId, at: store.now() })
  // The point for this is already booked in `movements` at 8 days, so the row is added directly;
  // `claim` would book it again.
  store.taskClaims.add({ userId: 2, kind: 'is_real', at: store.now() - 8 * DAY })
}
