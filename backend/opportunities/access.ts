import { isFor } from '../circles/linking'
import { nothing } from '../money'
import { ownRecord } from '../ownRecord'
import { number } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { DAY } from '../time'
import { stillThere } from '../users'
import { dateText } from '../wording'
import type { Opportunity, OpportunityVisit } from './records'

const soon = 7 * DAY
const gone = '该商机已被删除'

/** 0 expired, 1 valid, 2 about to expire. */
export function validity(store: Store, { until }: Pick<Opportunity, 'until'>) {
  const now = store.now()
  if (until < dateText(now)) return 0
  return until <= dateText(now + soon) ? 2 : 1
}

const isThere = (store: Store, opportunity: Opportunity) =>
  !opportunity.deleted && stillThere(store, opportunity) !== undefined

/** Why nobody can take it up any more. */
export function closedReason(store: Store, opportunity: Opportunity) {
  if (!isThere(store, opportunity)) return gone
  if (validity(store, opportunity) === 0) return '该商机已过期'
  return opportunity.closed ? '该商机已关闭' : undefined
}

/** What everybody finds. */
export const isListed = (store: Store, opportunity: Opportunity) =>
  opportunity.releaseType !== 3 && !closedReason(store, opportunity)

export const visitOf = (store: Store, user: User | undefined, { id }: Opportunity) =>
  store.opportunityVisits.find((visit) => visit.userId === user?.id && visit.opportunityId === id)

/** Notes what a user has had to do with somebody else's opportunity. */
export function visit(store: Store, user: User, opportunity: Opportunity, deed?: Partial<OpportunityVisit>) {
  const visit =
    visitOf(store, user, opportunity) ??
    store.opportunityVisits.add({ userId: user.id, opportunityId: opportunity.id, at: store.now() })
  return Object.assign(visit, deed)
}

/** Why somebody can't open it. Whoever has paid for it always can. */
function obstacle(store: Store, user: User | undefined, opportunity: Opportunity) {
  if (visitOf(store, user, opportunity)?.paidAt) return
  if (!isThere(store, opportunity)) return gone
  if (opportunity.userId !== user?.id && !isFor(store, opportunity, user)) return '该商机仅圈内成员可见'
}

export const canOpen = (store: Store, user: User | undefined, opportunity: Opportunity) =>
  !obstacle(store, user, opportunity)

export function opportunityFor(store: Store, user: User | undefined, id: unknown): Opportunity {
  const opportunity = store.opportunities.get(number(id)) ?? refuse(gone)
  const reason = obstacle(store, user, opportunity)
  return reason ? refuse(reason) : opportunity
}

/** Nobody but its publisher changes it, or learns who has read it. */
export const ownOpportunity = (store: Store, user: User, id: unknown) =>
  ownRecord(store.opportunities, user, id, gone)

/**
 * Whether somebody may read all of it: its publisher, whoever has paid, and everybody while it is free. Once a free one is
 * over, it stays open for who has asked for the contact.
 */
export function readsAll(store: Store, user: User | undefined, opportunity: Opportunity) {
  if (opportunity.userId === user?.id) return true
  const { askedAt, paidAt } = visitOf(store, user, opportunity) ?? {}
  const isFree = opportunity.fee === nothing && (!closedReason(store, opportunity) || askedAt !== undefined)
  return paidAt !== undefined || isFree
}
