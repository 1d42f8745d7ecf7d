/*
 * Takes a user's money out to an account and follows the withdrawal until it is paid or comes to
 * nothing. withdraw charges the balance at once and leaves the withdrawal at status 0. From there
 * moveWithdrawal is what changes the status, by the table of steps: it books the money back for a
 * status above 2 and notifies the user. The wording by status serves the notices, the rows and the
 * detail alike.
 */
import { randomBytes } from 'node:crypto'
import {
  leastWithdrawal,
  withdrawalRule,
  type WithdrawalDetail,
  type WithdrawalRecord,
  type WithdrawalStatus,
} from '@contract'
import { timeText } from '../wording'
import { yuan, yuanText, type Money } from '../money'
import { notify } from '../notices/notify'
import { balance, book, charge } from '../purse'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { PayoutAccount, Withdrawal } from './records'

/** Takes the money at once. It comes back if the withdrawal comes to nothing. */
export function withdraw(store: Store, user: User, amount: Money, account: PayoutAccount) {
  const most = balance(store, user, 'money')
  if (amount > most) refuse('输入金额超过账户余额')
  // Nobody's last yuan shall be stuck.
  if (amount < yuan(leastWithdrawal) && amount < most) refuse(withdrawalRule)
  // Added before the charge, because the entry in the balance log points at the withdrawal by its
  // id.
  const withdrawal = store.withdrawals.add({
    userId: user.id,
    accountId: account.id,
    amount: amount,
    status: 0,
    transfer: '',
    at: store.now(),
  })
  const title = `提现至${account.title}`
  const about = { type: 'withdrawal', id: withdrawal.id } as const
  charge(store, user, 'money', amount, { cause: 'withdrawal', title, about })
  return withdrawal
}

/** What can happen to a withdrawal, in which state, and where that leads. */
const steps = {
  /** The review lets it pass. WeChat then asks the user to accept the transfer; banks and Alipay pay at once. */
  pass: { from: [0], to: (way: PayoutAccount['way']) => (way === 'wechat' ? 1 : 2) },
  refuse: { from: [0], to: () => 3 },
  accept: { from: [1], to: () => 2 },
  fail: { from: [0, 1], to: () => 4 },
  expire: { from: [1], to: () => 5 },
} satisfies Record<string, { from: WithdrawalStatus[]; to: (way: PayoutAccount['way']) => WithdrawalStatus }>

export type WithdrawalStep = keyof typeof steps
/**
 * Looks at own keys only, so a name that every object inherits, such as toString, is not a step.
 */
export const isWithdrawalStep = (name: string): name is WithdrawalStep => Object.hasOwn(steps, name)

const accountOf = (store: Store, { accountId }: Withdrawal) => store.payoutAccounts.get(accountId)!

/** Moves a withdrawal on. False when it is past that step. */
export function moveWithdrawal(store: Store, withdrawal: Withdrawal, name: WithdrawalStep) {
  // One common type for all steps, so that any status can be looked up in from and to can be
  // called with a way.
  const { from, to }: { from: WithdrawalStatus[]; to: (way: PayoutAccount['way']) => WithdrawalStatus } =
    steps[name]
  // Must come before any change: a withdrawal that has failed is at 4, which no step starts from,
  // so a second fail ends here and the money isn't booked back twice.
  if (!from.includes(withdrawal.status)) return false
  const { id, userId, amount } = withdrawal
  // With pass, a withdrawal to WeChat goes from 0 to 1 and waits for accept to bring it to 2; one
  // to a card goes from 0 straight to 2.
  withdrawal.status = to(accountOf(store, withdrawal).way)
  // Status 1 is the only one reached here that isn't final. It needs a name for the transfer,
  // while the others get the time of their end.
  if (withdrawal.status === 1) withdrawal.transfer = randomBytes(16).toString('hex')
  else withdrawal.endedAt = store.now()
  // 3, 4 and 5 are the ends without payment. Each returns the whole amount that withdraw charged.
  if (withdrawal.status > 2)
    book(store, store.users.get(userId)!, 'money', amount, {
      cause: 'refund',
      title: '提现退回',
      about: { type: 'withdrawal', id },
    })
  // Stands after the change of status, so that the wording is that of the new state.
  notify(store, userId, {
    kind: 'service',
    service: 'pay_service',
    event: 'withdrawal_notice',
    title: wording[withdrawal.status].title,
    desc: `提现金额￥${yuanText(amount)}，${wording[withdrawal.status].desc}`,
    // A notice can't name the withdrawal to the page of that alone.
    jump: { page: '/pagesIntegral/yuETiXianRecord', id },
  })
  return true
}

/**
 * Has to stand above the wording, which reads it as the module loads.
 */
const returned = '金额已退回余额'

/**
 * The text for 3 to 5 promises that the money is back, which holds because moveWithdrawal books it
 * for just these.
 */
const wording: Record<WithdrawalStatus, { title: string; desc: string }> = {
  0: { title: '提现申请已提交', desc: '预计1个工作日内审核' },
  1: { title: '提现待确认收款', desc: '确认收款后转入您的微信钱包' },
  2: { title: '提现到账', desc: '已转入您的账户' },
  3: { title: '提现审核未通过', desc: returned },
  4: { title: '提现失败', desc: returned },
  5: { title: '提现已过期', desc: `未及时确认收款，${returned}` },
}

export const withdrawalRow = (store: Store, withdrawal: Withdrawal): WithdrawalRecord => ({
  id: withdrawal.id,
  status_view: `提现至${accountOf(store, withdrawal).title}`,
  apply_money: yuanText(withdrawal.amount),
  desc: wording[withdrawal.status].desc,
  status: withdrawal.status,
  create_time: timeText(withdrawal.at),
})

/**
 * Shows two steps: the request, which is always done, and the state reached since. The second
 * counts as done once endedAt is set, also after a failure, but shows its time only when the money
 * was paid.
 */
export function withdrawalDetail(store: Store, withdrawal: Withdrawal): WithdrawalDetail {
  const { id, status, at, endedAt, transfer } = withdrawal
  const { title, desc } = wording[status]
  // The transfer stays on the record after it is accepted or expires, so it is handed out only at
  // status 1, while the user can still accept. The id is filled up to eight digits: 42 shows as
  // 00000042.
  return {
    apply_money: yuanText(withdrawal.amount),
    status,
    step: [
      { title: '提交提现申请', state: 1, completion_time: timeText(at), desc: '' },
      {
        title: status === 0 ? '等待审核' : title,
        state: endedAt ? 1 : 0,
        completion_time: status === 2 && endedAt ? timeText(endedAt) : '',
        desc,
      },
    ],
    desc_array: [
      { name: '提现至', value: accountOf(store, withdrawal).title },
      { name: '服务费', value: '￥0.00' },
      { name: '提现单号', value: String(id).padStart(8, '0') },
    ],
    create_time: timeText(at),
    package_info: status === 1 ? transfer : '',
  }
}
