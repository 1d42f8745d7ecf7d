/*
 * Chooses and orders opportunities for searches and for suggestions beside a given one, and holds
 * the numbered filters for somebody's own lists. Both lookups admit only what isListed accepts,
 * and newestFirst settles their order wherever nothing more specific does.
 */
import { distance } from '@contract'
import type { BusinessListQuery } from '@contract/paths/opportunities'
import type { Call, Unchecked } from '../answering'
import { keywordFilter } from '../lists'
import { nothing } from '../money'
import { number } from '../read'
import { within } from '../regions'
import type { Store } from '../store'
import { isListed, readsAll, validity } from './access'
import { kinds, nameIn, projects, rangeOf } from './kinds'
import type { Opportunity, OpportunityVisit } from './records'
import { excerpt } from './rows'

/**
 * Equal release times fall through to the id, so the order stays definite: of ids 7 and 9 released
 * together, 9 comes first.
 */
export const newestFirst = (one: Opportunity, other: Opportunity) =>
  other.releasedAt - one.releasedAt || other.id - one.id

export function findOpportunities(query: Unchecked<BusinessListQuery>, { store, user, position }: Call) {
  const mentions = keywordFilter(query.keyword)
  const cityId = number(query.city_id)
  // A 0 here switches its filter off, which works because the lists number their entries from 1.
  const wanted = {
    kindId: number(query.bo_id),
    projectId: number(query.project_type_id),
    rangeId: number(query.pre_selection_id),
  }
  /** Words that somebody hasn't paid for don't lead to it: he could guess at them. */
  const textFor = (each: Opportunity) => (readsAll(store, user, each) ? each.content : excerpt(each))
  // Typed budgets are matched through rangeOf, so 300,000 yuan turns up under range 2 and exactly
  // 500,000 under range 3.
  const found = store.opportunities.filter(
    (each) =>
      isListed(store, each) &&
      within(each.regionId, cityId) &&
      (!wanted.kindId || each.kindId === wanted.kindId) &&
      (!wanted.projectId || each.projectId === wanted.projectId) &&
      (!wanted.rangeId || rangeOf(each.budget) === wanted.rangeId) &&
      mentions(each.title, textFor(each), nameIn(kinds, each.kindId), nameIn(projects, each.projectId)),
  )
  if (number(query.order) !== 2 || !position) return found.sort(newestFirst)
  return found.sort((one, other) => distance(position, one.place) - distance(position, other.place))
}

/** What has most in common with one comes first. */
export function findSimilar(store: Store, subject: Opportunity) {
  // The same kind alone scores 2, as much as the same project type and region together;
  // newestFirst then breaks the tie.
  const likeness = (other: Opportunity) =>
    Number(other.kindId === subject.kindId) * 2 +
    Number(other.projectId === subject.projectId) +
    Number(other.regionId === subject.regionId)
  // The subject is left out by identity, so it has to be the stored object and not a copy.
  return store.opportunities
    .filter((each) => each !== subject && isListed(store, each))
    .sort((one, other) => likeness(other) - likeness(one) || newestFirst(one, other))
}

type Test<Item> = (item: Item, store: Store) => boolean

/** The filters of one's own lists, by their numbers. */
export const releasedFilters: Record<number, Test<Opportunity>> = {
  1: ({ fee }) => fee > nothing,
  // A validity of 0 is also what releasedRow flags as expired.
  2: (opportunity, store) => validity(store, opportunity) === 0,
  3: ({ fee }) => fee === nothing,
}
export const unlockedFilters: Record<number, Test<OpportunityVisit>> = {
  1: ({ paidAt }) => !paidAt,
  2: ({ paidAt }) => !!paidAt,
}
