/*
 * Answers the searches over tenders and the enterprises that take part in them. Filters are built
 * once from the unchecked query and then applied row by row; a filter that is left out lets
 * everything through. `deedsOf` links the two sides: it finds the tenders in which an enterprise
 * holds one of the given roles, and both the project list and the enterprise search build on it.
 */
import type { TimeRangeOption } from '@contract'
import type { CompanyProjectQuery, EnterpriseQuery, InformationQuery } from '@contract/paths/tenders'
import type { Unchecked } from '../answering'
import { keywordFilter } from '../lists'
import { paidOrderOf } from '../payment/payOrders'
import { choice, day, number } from '../read'
import type { User } from '../records'
import { within } from '../regions'
import type { Store } from '../store'
import { DAY } from '../time'
import { dateText } from '../wording'
import { all, roleKeys } from './kinds'
import type { Enterprise, Role, Section, Tender } from './records'

/**
 * The id settles ties, so tenders of the same moment keep a fixed order, the higher id first.
 */
const newestFirst = (one: Tender, other: Tender) => other.at - one.at || other.id - one.id

/** Either end may be missing. */
function spanFilter({ start_time, end_time }: Unchecked<InformationQuery>) {
  const start = day(start_time)
  const end = day(end_time)
  return ({ at }: Tender) => {
    // Whole days are compared, not moments, so both ends count in full: a tender from the evening
    // of the end day still passes.
    const date = dateText(at)
    return date >= start && (!end || date <= end)
  }
}

/** The ranges that lists offer, up to today. The first is all the time, the last one's own. */
export function timeRanges(now: number): TimeRangeOption[] {
  // With the start and end days both included, 7 days back from the 10th gives the 3rd to the
  // 10th.
  const last = (name: string, days: number) => ({
    name,
    start_time: dateText(now - days * DAY),
    end_time: dateText(now),
  })
  const open = (name: string) => ({ name, start_time: '', end_time: '' })
  return [
    open('全部'),
    last('近一周', 7),
    last('近一个月', 30),
    last('近三个月', 90),
    last('近半年', 180),
    open('时间区间'),
  ]
}

/**
 * Each party has to point to an enterprise in the store; a missing one would make the whole search
 * throw.
 */
const partyNames = (store: Store, { parties }: Tender) =>
  Object.values(parties).map(({ enterpriseId }) => store.enterprises.get(enterpriseId)!.name)

type Query = InformationQuery & { business_type: unknown; info_type: unknown }

export function findTenders(store: Store, section: Section, query: Unchecked<Query>) {
  const mentions = keywordFilter(query.keyword)
  const isInTime = spanFilter(query)
  const cityId = number(query.city_id)
  // The entry for "all" travels as 99 and becomes 0 here, which the tests below take as no filter.
  // An `info_type` of 4 stays 4 and must match exactly.
  const [businessTypeId, infoTypeId] = [query.business_type, query.info_type]
    .map((id) => number(id))
    .map((id) => (id === all.id ? 0 : id))
  return store.tenders
    .filter(
      (tender) =>
        tender.section === section &&
        within(tender.regionId, cityId) &&
        (!businessTypeId || tender.businessTypeId === businessTypeId) &&
        (!infoTypeId || tender.infoTypeId === infoTypeId) &&
        isInTime(tender) &&
        mentions(tender.title, tender.projectName, ...partyNames(store, tender)),
    )
    .sort(newestFirst)
}

/** What somebody has paid for, the latest payment first. */
export const unlockedTenders = (store: Store, user: User, section: Section) =>
  store.tenders
    .filter((tender) => tender.section === section)
    .map((tender) => ({ tender, paidAt: paidOrderOf(store, user.id, 'tender', tender.id)?.paidAt }))
    .filter(({ paidAt }) => paidAt !== undefined)
    .sort((one, other) => other.paidAt! - one.paidAt!)
    .map(({ tender }) => tender)

/** What an enterprise took part in, as one of these, the latest first. */
export const deedsOf = (store: Store, { id }: Enterprise, as: Role[] = roleKeys) =>
  store.tenders
    .filter(({ parties }) => as.some((role) => parties[role]?.enterpriseId === id))
    .sort(newestFirst)

/**
 * Takes the person first and returns the test, so that it can be handed to a filter. Any role
 * counts.
 */
export const isWith = (personId: number) => (tender: Tender) =>
  Object.values(tender.parties).some((party) => party.personId === personId)

export function projectsOf(store: Store, enterprise: Enterprise, query: Unchecked<CompanyProjectQuery>) {
  const mentions = keywordFilter(query.keyword)
  const personId = number(query.user_participate_id)
  // Type 2 keeps the projects that the enterprise won; any other value takes in all roles.
  return deedsOf(store, enterprise, number(query.type) === 2 ? ['winner'] : roleKeys)
    .filter(({ title, projectName }) => mentions(title, projectName))
    .filter((tender) => !personId || isWith(personId)(tender))
}

/** Those who did something in the role that is asked for; `sort` counts how often. */
export function findEnterprises(store: Store, query: Unchecked<EnterpriseQuery>) {
  const mentions = keywordFilter(query.keyword)
  const isInTime = spanFilter(query)
  const cityId = number(query.city_id)
  // Roles travel from 1, so 2 gives `winner`. A number outside 1 to 3 gives undefined, and
  // `deedsOf` then falls back to all roles.
  const role = roleKeys[number(query.enterprise_role) - 1]
  // Sort 1 puts the most deeds first: 5 against 2 gives -1 * (5 - 2) = -3. Sort 2 turns that
  // round, and 0 cancels the count, so the newest deed decides.
  const direction = { 0: 0, 1: -1, 2: 1 }[choice(query.sort, [0, 1, 2])]
  // Region and name are tested first, as `deedsOf` goes through all tenders for each enterprise
  // left. The time span only asks for one deed within it; the count used for sorting still
  // includes those outside. Enterprises without deeds drop out at that test, so `deeds[0]` exists
  // in the sort, and it is the newest.
  return store.enterprises
    .filter(({ name, regionId }) => within(regionId, cityId) && mentions(name))
    .map((enterprise) => ({ enterprise, deeds: deedsOf(store, enterprise, role && [role]) }))
    .filter(({ deeds }) => deeds.some(isInTime))
    .sort(
      (one, other) =>
        direction * (one.deeds.length - other.deeds.length) || newestFirst(one.deeds[0]!, other.deeds[0]!),
    )
    .map(({ enterprise }) => enterprise)
}
