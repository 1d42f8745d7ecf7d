/*
 * Answers searches for tenders, projects and enterprises, and shows what lies behind each row.
 * Lists are found whole, cut to a page and only then turned into rows, so row building is spent on
 * one page. Notices belong to a tender, and it is the tender that is paid for: its order is built
 * here, and reading a notice checks whether its tender is open to the user. An unknown number ends
 * in a refusal before anything else is read.
 */
import type { TenderPaths } from '@contract/paths/tenders'
import type { Answers } from '../answering'
import { pageOf } from '../lists'
import { builtOrder } from '../payment/built'
import { choice, number } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { all, businessTypes, infoTypes } from '../tenders/kinds'
import {
  deedsOf,
  findEnterprises,
  findTenders,
  projectsOf,
  timeRanges,
  unlockedTenders,
} from '../tenders/lists'
import { enterpriseRow, personRow, tenderDetail, tenderRow } from '../tenders/rows'
import { isOpen, unlockOrder } from '../tenders/unlocking'

/**
 * Ends the request when nothing is found, so callers go on with a record and need no check of
 * their own.
 */
const tenderOf = (store: Store, id: unknown) => store.tenders.get(number(id)) ?? refuse('该信息不存在')
const enterpriseOf = (store: Store, id: unknown) =>
  store.enterprises.get(number(id)) ?? refuse('该企业不存在')
/**
 * Serves both the count in the details and the list of people, which therefore agree.
 */
const peopleOf = (store: Store, id: number) =>
  store.enterprisePeople.filter(({ enterpriseId }) => enterpriseId === id)

/** What was published about tenders and projects, and the enterprises behind them. */
export const tenders: Answers<TenderPaths> = {
  '/bidding_snail/list': ({ type, ...query }, { store }) =>
    pageOf(findTenders(store, choice(type, [0, 1, 2]), query), query.page).map((tender) =>
      tenderRow(store, tender),
    ),
  '/bidding_snail/projectList': (query, { store }) =>
    pageOf(findTenders(store, 3, query), query.page).map((tender) => tenderRow(store, tender)),
  '/bidding_snail/get_business_type': () => [all, ...businessTypes],
  '/bidding_snail/get_info_type': ({ type }) => [
    all,
    ...infoTypes.filter(({ section }) => section === number(type)).map(({ id, name }) => ({ id, name })),
  ],
  '/bidding_snail/get_time_rang': (_body, { store }) => timeRanges(store.now()),

  '/bidding_snail/detail_v2': ({ id }, { store, user }) => tenderDetail(store, user, tenderOf(store, id)),
  '/bidding_snail/detail': ({ id }, { store, user }) => {
    // The notice leads to its tender, whose state decides for all its notices. A closed one gives
    // an empty text instead of a refusal, so the page can still be shown.
    const notice = store.tenderNotices.get(number(id)) ?? refuse('该公告不存在')
    return isOpen(store, user, tenderOf(store, notice.tenderId)) ? notice.text : ''
  },
  '/order/general_build_order': ({ list_id }, { store, me }) =>
    builtOrder(store, unlockOrder(store, me, tenderOf(store, list_id))),
  '/bidding_snail/unlock_list': ({ page, type }, { store, me }) =>
    pageOf(unlockedTenders(store, me, choice(type, [0, 1, 2, 3])), page).map((tender) =>
      tenderRow(store, tender),
    ),

  '/bidding_snail/company_list': (query, { store }) =>
    pageOf(findEnterprises(store, query), query.page).map((enterprise) => enterpriseRow(store, enterprise)),
  '/bidding_snail/company_details_info': ({ company_id }, { store }) => {
    // The first count takes deeds in any role, the second only those as winner, so it is a part of
    // the first.
    const enterprise = enterpriseOf(store, company_id)
    return {
      name: enterprise.name,
      address: enterprise.address,
      participate_project_count: deedsOf(store, enterprise).length,
      winning_project_count: deedsOf(store, enterprise, ['winner']).length,
      contact_person_count: peopleOf(store, enterprise.id).length,
    }
  },
  '/bidding_snail/company_project_list': ({ company_id, ...query }, { store }) => {
    // Found in full before the page is cut, because the total has to count every page.
    const projects = projectsOf(store, enterpriseOf(store, company_id), query)
    return {
      total: projects.length,
      list: pageOf(projects, query.page).map((tender) => tenderRow(store, tender)),
    }
  },
  '/bidding_snail/company_project_people_list': ({ company_id, page }, { store }) =>
    pageOf(peopleOf(store, enterpriseOf(store, company_id).id), page).map((person) =>
      personRow(store, person),
    ),
}
