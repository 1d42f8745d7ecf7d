/*
 * Opens an opportunity to somebody in two ways: the contact for free, and the whole description
 * for a fee. Paying takes two steps, unlockOrder and then unlockPaid, and both run expectFee,
 * because the opportunity may have changed in between.
 */
import { nothing } from '../money'
import { payOut } from '../payment/payOut'
import { openPayOrder, paidOrderOf } from '../payment/payOrders'
import type { PayOrder } from '../payment/records'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { closedReason, visit, visitOf } from './access'
import type { Opportunity } from './records'

function expectOpen(store: Store, user: User, opportunity: Opportunity) {
  if (opportunity.userId === user.id) refuse('这是您自己发布的商机')
  const reason = closedReason(store, opportunity)
  if (reason) refuse(reason)
}

/** Opens the contact to somebody. It costs nothing, and stays open. */
export function askForContact(store: Store, user: User, opportunity: Opportunity) {
  // This comes before expectOpen, so whoever already has the contact isn't refused once the
  // opportunity closes, and the first time of asking is kept.
  if (visitOf(store, user, opportunity)?.askedAt) return
  expectOpen(store, user, opportunity)
  visit(store, user, opportunity, { askedAt: store.now() })
}

function expectFee(store: Store, user: User, opportunity: Opportunity) {
  expectOpen(store, user, opportunity)
  if (opportunity.fee === nothing) refuse('该商机可免费查看，请刷新后再试')
  if (paidOrderOf(store, user.id, 'opportunity', opportunity.id)) refuse('该商机已解锁')
}

/** Asks somebody for the fee of an opportunity. */
export function unlockOrder(store: Store, user: User, opportunity: Opportunity): PayOrder {
  expectFee(store, user, opportunity)
  return openPayOrder(store, {
    userId: user.id,
    purpose: 'opportunity',
    subjectId: opportunity.id,
    price: opportunity.fee,
    title: '商机解锁费',
    about: { type: 'sj', id: opportunity.id },
  })
}

/** The fee goes to the publisher at once. */
export function unlockPaid(store: Store, { userId, subjectId, price }: PayOrder) {
  const user = store.users.get(userId)!
  const opportunity = store.opportunities.get(subjectId)!
  // This has to run before paidOrderOf can find the order being settled, or that order would
  // itself be refused as already unlocked.
  expectFee(store, user, opportunity)
  const now = store.now()
  // An earlier time of asking is kept; otherwise paying opens the contact too.
  const { askedAt = now } = visit(store, user, opportunity)
  // Clearing unlisted brings an opportunity that he took off his list back onto it.
  visit(store, user, opportunity, { askedAt, paidAt: now, unlisted: false })
  payOut(store, opportunity.userId, price, {
    cause: 'opportunityIncome',
    title: '商机解锁收入',
    about: { type: 'sj', id: opportunity.id },
  })
}
