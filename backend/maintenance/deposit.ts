import { cents, inCents, nothing, yuan, yuanText, type Money } from '../money'
import { notify } from '../notices/notify'
import { balance, book, charge } from '../purse'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { Repair } from './records'
import { repairerOf } from './sides'

/** What a provider has deposited while his services are on offer. */
const FULL_DEPOSIT = yuan(200)

export const missingDeposit = (store: Store, user: User) =>
  cents(Math.max(0, inCents(FULL_DEPOSIT) - inCents(balance(store, user, 'deposit'))))

export function expectDeposit(store: Store, user: User) {
  if (missingDeposit(store, user) > nothing) refuse('押金不足，请先在“我的押金”中缴纳')
}

/** Each of these events opens the deposit in the app. */
const events = {
  paid: 'the_maintenance_deposit_has_been_successfully_paid',
  deducted: 'maintenance_deposit_deduction_notice',
}

const tell = (store: Store, user: User, event: keyof typeof events, title: string, desc: string) =>
  notify(store, user.id, { kind: 'service', service: 'wx_service', event: events[event], title, desc })

export function depositPaid(store: Store, user: User, amount: Money) {
  book(store, user, 'deposit', amount, { cause: 'deposit', title: '缴纳押金' })
  tell(store, user, 'paid', '押金缴纳成功', `您已缴纳维修押金${yuanText(amount)}元，可以发布维修服务了。`)
}

/** The platform keeps a part of the deposit, or what is left of it, for what went wrong with a repair. */
export function deductDeposit(store: Store, repair: Repair, amount: Money) {
  const user = repairerOf(store, repair)
  const taken = cents(Math.min(inCents(amount), inCents(balance(store, user, 'deposit'))))
  if (taken === nothing) return taken
  charge(store, user, 'deposit', taken, {
    cause: 'deduction',
    title: '押金扣除',
    about: { type: 'repair', id: repair.id },
  })
  tell(store, user, 'deducted', '押金扣除通知', `订单${repair.id}经平台核实，扣除押金${yuanText(taken)}元。`)
  return taken
}
