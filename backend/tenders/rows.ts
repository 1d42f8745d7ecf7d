/*
 * Builds the rows and the detail that the contract asks for out of stored tenders, enterprises and
 * their people. These functions only read the store; the small tables of kinds supply names and
 * colours, and isOpen tells whether a viewer has a tender unlocked. What an enterprise or a person
 * has done comes from deedsOf, whose first project is shown as the latest, so the order of that
 * list matters here.
 */
import type { EnterpriseContactItem, EnterpriseItem, TenderDetail, TenderItem } from '@contract'
import { inYuan } from '../money'
import type { User } from '../records'
import { placeNames } from '../regions'
import type { Store } from '../store'
import { dateText, flag } from '../wording'
import { businessTypes, infoTypes, roleKeys, roles, stageOf, stages } from './kinds'
import { deedsOf, isWith } from './lists'
import type { Enterprise, EnterprisePerson, Role, Tender } from './records'
import { isOpen } from './unlocking'

export function tenderRow(store: Store, tender: Tender): TenderItem {
  const { id, title, projectName, regionId, parties, at } = tender
  // The kind must be in the list, here and for the business type below: its name is read without a
  // check.
  const infoType = infoTypes.find((type) => type.id === tender.infoTypeId)!
  const { province, city } = placeNames(regionId)
  // A role that nobody holds is looked up as id 0, and whatever isn't found shows as '-'.
  const party = (role: Role) => store.enterprises.get(parties[role]?.enterpriseId ?? 0)?.name ?? '-'
  return {
    id,
    name: title,
    info_type: infoType.name,
    info_type_color: infoType.colour,
    business_type: businessTypes.find((type) => type.id === tender.businessTypeId)!.name,
    project_name: projectName,
    info_list: [
      { name: '项目名称', value: projectName },
      { name: '招标方', value: party('owner') },
      { name: '中标方', value: party('winner') },
      { name: '代理机构', value: party('agency') },
    ],
    city_name: province || city,
    release_date: dateText(at),
  }
}

export function tenderDetail(store: Store, user: User | undefined, tender: Tender): TenderDetail {
  const { id, title, code, fee, section } = tender
  const notices = store.tenderNotices.filter(({ tenderId }) => tenderId === id)
  // The notices go out by title and date only, without their text, so a locked tender can show its
  // tabs too. A notice belongs to the tab whose index equals its stage, and a tab without notices
  // stays, with no children. Within a tab the newest comes first and is the selected one: of
  // notices at 5 and 9, that at 9.
  return {
    id,
    title,
    platform_code_view: code,
    fee: inYuan(fee),
    is_unlock: flag(isOpen(store, user, tender)),
    tab_list: stages.map((name, stage) => ({
      name,
      selected: stage === stageOf[section],
      children: notices
        .filter((notice) => notice.stage === stage)
        .sort((one, other) => other.at - one.at)
        .map((notice, place) => ({
          id: notice.id,
          title: notice.title,
          release_date: dateText(notice.at),
          selected: place === 0,
        })),
    })),
  }
}

export function enterpriseRow(store: Store, enterprise: Enterprise): EnterpriseItem {
  // Roles with a count of 0 get no tag but keep their line in array_list.
  const counts = roleKeys.map((role) => ({ role, count: deedsOf(store, enterprise, [role]).length }))
  // Expects an enterprise with at least one project, since near_project reads the first without a
  // check.
  return {
    id: enterprise.id,
    company_name: enterprise.name,
    tags: counts.filter(({ count }) => count).map(({ role }) => roles[role].name),
    array_list: counts.map(({ role, count }) => ({ name: `${roles[role].deed}次数`, value: count })),
    near_project: { name: '最近项目', value: deedsOf(store, enterprise)[0]!.projectName },
  }
}

export function personRow(store: Store, person: EnterprisePerson): EnterpriseContactItem {
  const enterprise = store.enterprises.get(person.enterpriseId)!
  // May be empty, unlike the list of an enterprise: the count is then 0 and the project name ''.
  const projects = deedsOf(store, enterprise).filter(isWith(person.id))
  return {
    id: person.id,
    company_id: enterprise.id,
    company_name: enterprise.name,
    name: person.name,
    phone: person.mobile || undefined,
    project_count: projects.length,
    project_name: projects[0]?.projectName ?? '',
  }
}
