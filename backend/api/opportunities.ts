/*
 * Answers the paths for finding, reading, unlocking and sharing opportunities. Where a path names
 * an opportunity, `opportunityFor` looks it up for the asking user first, and only its result goes
 * on to the contact, the order or the row. What a user has done with one is kept in a visit, whose
 * `askedAt`, `paidAt` and `unlisted` decide what his list of unlocked ones holds. Paths that can
 * be read without a user take `user`, which may be missing; the others take `me`.
 */
import type { Api } from '@contract'
import type { Answers } from '../answering'
import { showOpportunity } from '../circles/cards'
import { isMember } from '../circles/access'
import { linkedCircles } from '../circles/linking'
import { pageOf } from '../lists'
import { canOpen, opportunityFor, visit } from '../opportunities/access'
import { configs, kinds } from '../opportunities/kinds'
import { findOpportunities, findSimilar, unlockedFilters } from '../opportunities/lists'
import { opportunityDetail, opportunityRow, unlockedRow } from '../opportunities/rows'
import { askForContact, unlockOrder } from '../opportunities/unlocking'
import { builtOrder } from '../payment/built'
import { choice, idList, number } from '../read'
import { refuse } from '../refusal'

/** Projects that people look for and unlock. */
export const opportunities = {
  '/bus_oppor/list': (query, call) =>
    pageOf(findOpportunities(query, call), query.page).map((each) => opportunityRow(call.store, each)),
  '/bus_oppor/config': ({ type }) => configs[choice(type, [1, 2, 3])],
  '/bus_oppor/get_index_bo': (_body, { origin }) =>
    kinds.map((kind) => ({ ...kind, img: `${origin}/wxapp/static/img/pagesB/kind_${kind.id}.png` })),
  '/bus_oppor/detail': ({ id }, call) => {
    // Stands before the visit, so that a refused reading leaves no trace.
    const opportunity = opportunityFor(call.store, call.user, id)
    if (call.user && call.user.id !== opportunity.userId) visit(call.store, call.user, opportunity)
    return opportunityDetail(call, opportunity)
  },
  '/bus_oppor/recom_list': ({ id, page }, { store, user }) =>
    pageOf(findSimilar(store, opportunityFor(store, user, id)), page).map((each) =>
      opportunityRow(store, each),
    ),

  '/tool/get_bus_oppor_mobile': ({ list_id }, { store, me }) => {
    // Only notes the request; the number itself is read from the detail afterwards.
    askForContact(store, me, opportunityFor(store, me, list_id))
    return null
  },
  '/order/business_opportunity_build_order': ({ list_id }, { store, me }) => ({
    ...builtOrder(store, unlockOrder(store, me, opportunityFor(store, me, list_id))),
    type: 1,
  }),

  '/bus_oppor/my_unlock': ({ page, type }, { store, me }) => {
    // A type without a filter leaves this undefined, and then no row is dropped for its type.
    const isWanted = unlockedFilters[number(type)]
    // Reading alone is no unlocking: a row needs `askedAt` or `paidAt`, which also makes the `!`
    // in the sort hold. The payment counts before the request, so one asked at 100 and paid at 300
    // stands above one only asked at 200. Paging comes last, or a page could lose rows to the
    // filters.
    const rows = store.opportunityVisits
      .filter((each) => each.userId === me.id && !!(each.askedAt ?? each.paidAt) && !each.unlisted)
      .filter((each) => !isWanted || isWanted(each, store))
      .sort((one, other) => (other.paidAt ?? other.askedAt!) - (one.paidAt ?? one.askedAt!))
      .map((each) => ({ visit: each, opportunity: store.opportunities.get(each.opportunityId)! }))
      .filter(({ opportunity }) => canOpen(store, me, opportunity))
    return pageOf(rows, page).map(({ opportunity, visit }) => unlockedRow(store, opportunity, visit))
  },
  '/bus_oppor/delete_my_unlock': ({ id }, { store, me }) => {
    // Unknown ids and other users' visits are passed over. The visit is marked and not removed, as
    // it also holds the proof of the request or payment.
    for (const visit of idList(id).map((each) => store.opportunityVisits.get(each)))
      if (visit?.userId === me.id) visit.unlisted = true
    return null
  },

  '/gyq/all_gyq_list': (_body, { store, me }) => {
    const own = store.circles.filter(({ id }) => isMember(store, id, me.id))
    const ofType = (wanted: 2 | 3) =>
      linkedCircles(
        store,
        own.filter(({ type }) => type === wanted).map(({ id }) => id),
      )
    return { qy: ofType(3), gr: ofType(2) }
  },
  /** What its publisher shares stands in those circles from then on. */
  '/tool/share_to_gyq': ({ list_id, gyq_ids }, { store, me }) => {
    const opportunity = opportunityFor(store, me, list_id)
    // Circles he is not in drop out silently: of 4 and 9, with a membership in 4 alone, 4 is left.
    // Only an empty rest is refused.
    const ids = idList(gyq_ids).filter((id) => isMember(store, id, me.id))
    if (!ids.length) refuse('请选择您所在的圈子')
    const isOwn = opportunity.userId === me.id
    // Has to come before `showOpportunity`, or the card would already stand in the circles when
    // the refusal is sent.
    if (opportunity.releaseType === 3 && !isOwn) refuse('该商机仅圈内成员可见，不能分享')
    showOpportunity(store, opportunity, ids, me.id)
    if (isOwn) {
      // The set keeps a circle from being listed twice: [2, 5] shared to [5, 7] becomes [2, 5, 7].
      // Release type 1 turns into 2, while 3 stays 3, so sharing does not lift the limit to
      // members.
      opportunity.circleIds = [...new Set([...opportunity.circleIds, ...ids])]
      if (opportunity.releaseType === 1) opportunity.releaseType = 2
    }
    return null
  },
} satisfies Partial<Answers<Api>>
