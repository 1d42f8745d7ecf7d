import type { CommissionKind, CommissionMonthGroup, CommissionRecord } from '@contract'
import { cents, inCents, nothing, yuan, yuanText, type Money } from '../money'
import { oncePerNumber } from '../once'
import { shownName } from '../people'
import { timeText } from '../wording'
import { book } from '../purse'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { findUser } from '../users'
import type { Commission } from './records'

/** What a registration brings the inviter. */
const REGISTRATION = { amount: yuan(2), points: 2 }
/** The inviter's share of the fee for an order. */
const SHARE = 0.1

export const wording: Record<CommissionKind, { title: string; what: string; desc: string }> = {
  register: { title: '邀请注册奖励', what: '接受了您的邀请', desc: '邀请好友注册成功，奖励已转入余额' },
  order_zp: { title: '岗位订单佣金', what: '完成岗位接单', desc: '邀请的好友接单成功，佣金已转入余额' },
  order_sb: { title: '设备订单佣金', what: '完成设备交易', desc: '邀请的好友交易成功，佣金已转入余额' },
}

function earn(store: Store, inviter: User, earned: Omit<Commission, 'id' | 'userId' | 'at'>) {
  const { id } = store.commissions.add({ ...earned, userId: inviter.id, at: store.now() })
  book(store, inviter, 'money', earned.amount, {
    cause: 'commission',
    title: wording[earned.kind].title,
    about: { type: 'commission', id },
  })
}

/** Notes who brought a user, and rewards him, but not again for a number that left and came back. */
export function invitedBy(store: Store, user: User, inviter: User) {
  if (store.invitations.get(user.id)) refuse('您已绑定过邀请人')
  if (inviter.id === user.id) refuse('不能填写自己的邀请码')
  if (store.invitations.get(inviter.id)?.inviterId === user.id) refuse('不能填写您所邀好友的邀请码')
  store.invitations.add({ id: user.id, inviterId: inviter.id, at: store.now() })
  oncePerNumber(store, 'invited', user.mobile, () => {
    const about = { type: 'person', id: user.id } as const
    book(store, inviter, 'points', REGISTRATION.points, { cause: 'invitation', title: '邀请好友注册', about })
    earn(store, inviter, { fromId: user.id, kind: 'register', amount: REGISTRATION.amount, orderId: 0 })
  })
}

/**
 * Gives the inviter of a user, if he has one, his share of a fee that the user paid for an order. Nobody has a share of what
 * he is paid himself: two friends could go on paying each other.
 */
export function shareFee(
  store: Store,
  payerId: number,
  paidId: number,
  fee: { kind: 'order_zp' | 'order_sb'; amount: Money; orderId: number },
) {
  const { inviterId = 0 } = store.invitations.get(payerId) ?? {}
  const inviter = inviterId === paidId ? undefined : store.users.get(inviterId)
  const share = cents(Math.floor(inCents(fee.amount) * SHARE))
  if (inviter && share > nothing) earn(store, inviter, { ...fee, fromId: payerId, amount: share })
}

/** Codes that are easy to read out: digits, the same every time. */
const FIRST_CODE = 860_000
export const codeOf = (user: User) => String(FIRST_CODE + user.id)
export const userOfCode = (store: Store, code: string) =>
  /^\d{6,9}$/.test(code) ? findUser(store, Number(code) - FIRST_CODE) : undefined

/** What commissions come to: "12.50". */
export const totalOf = (commissions: Commission[]) =>
  yuanText(cents(commissions.reduce((sum, each) => sum + inCents(each.amount), 0)))

/** Newest first. */
export const commissionsOf = (store: Store, user: User) =>
  store.commissions
    .filter(({ userId }) => userId === user.id)
    .sort((one, other) => other.at - one.at || other.id - one.id)

export const nameOf = (store: Store, id: number) => {
  const user = store.users.get(id)
  return user ? shownName(user) : ''
}

export const commissionRow = (store: Store, commission: Commission): CommissionRecord => ({
  id: commission.id,
  type: commission.kind,
  title: wording[commission.kind].title,
  amount: yuanText(commission.amount),
  description: `${nameOf(store, commission.fromId)} ${wording[commission.kind].what}`,
  time: timeText(commission.at),
})

/** The months that something was earned in, newest first: all of one kind, or everything, with the sums of the whole month. */
export function commissionMonths(store: Store, user: User, kind?: CommissionKind): CommissionMonthGroup[] {
  const monthOf = ({ at }: Commission) => timeText(at).slice(0, 7)
  const all = commissionsOf(store, user)
  const shown = all.filter((each) => !kind || each.kind === kind)
  return [...new Set(shown.map(monthOf))].map((month) => {
    const earned = all.filter((each) => monthOf(each) === month)
    const sumOf = (kind: CommissionKind) => totalOf(earned.filter((each) => each.kind === kind))
    return {
      short_month: Number(month.slice(5)),
      type: earned.every(({ kind }) => kind === 'register') ? 'register' : '',
      total_sum: totalOf(earned),
      zp_sum: sumOf('order_zp'),
      sb_sum: sumOf('order_sb'),
      list: shown.filter((each) => monthOf(each) === month).map((each) => commissionRow(store, each)),
    }
  })
}
