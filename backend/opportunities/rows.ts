/*
 * Builds what the app shows of an opportunity: list rows, the detail page, and the rows of
 * somebody's own released and unlocked lists. They start from head, whose content is the cautious
 * excerpt, and spread or set fuller fields after it, so the order inside each object decides what
 * is shown. The detail page opens the description and the contact separately, by readsAll and by
 * askedAt.
 */
import {
  distanceText,
  placeFields,
  teaser,
  type BusinessOpportunityDetail,
  type BusinessOpportunityItem,
  type MyReleasedOpportunity,
  type MyUnlockedOpportunity,
} from '@contract'
import type { Call } from '../answering'
import { linkedCircles } from '../circles/linking'
import { findFavourite } from '../contact/favourites'
import { inYuan, nothing } from '../money'
import { ownerOf, poster } from '../people'
import { placeNames } from '../regions'
import type { Store } from '../store'
import { ago, flag } from '../wording'
import { readsAll, validity, visitOf } from './access'
import { qualificationText, sentFrom } from './form'
import { budgetText, kinds, nameIn, projects } from './kinds'
import type { Opportunity, OpportunityVisit } from './records'

/** As much of a description as a card shows. */
const beginning = ({ content }: Opportunity) => [...content].slice(0, 60).join('')
/** To whoever may not read all of it. */
export const excerpt = (opportunity: Opportunity) =>
  opportunity.fee > nothing ? teaser(opportunity.content) : beginning(opportunity)

/**
 * Companies are looked up by the publisher's user id; without one this is undefined.
 */
const companyOf = (store: Store, { userId }: Opportunity) => store.companies.get(userId)?.name

const head = (opportunity: Opportunity) => ({
  title: opportunity.title,
  content: excerpt(opportunity),
  bo_name: nameIn(kinds, opportunity.kindId),
  project_type_name: nameIn(projects, opportunity.projectId),
  city_name: placeNames(opportunity.regionId).city,
})

function publisher(store: Store, opportunity: Opportunity) {
  const { avatar, real_name, is_online } = poster(store, ownerOf(store, opportunity))
  // The online state sits beside users in a row, whereas opportunityDetail puts it inside users.
  return { users: { avatar, real_name }, is_online }
}

export const opportunityRow = (store: Store, opportunity: Opportunity): BusinessOpportunityItem => ({
  ...head(opportunity),
  ...publisher(store, opportunity),
  id: opportunity.id,
  pre_selection_name: budgetText(opportunity.budget),
  company_name: companyOf(store, opportunity),
})

/** What bidders must have has no field of its own. */
function wholeText(store: Store, { content, qualificationIds, requirements }: Opportunity) {
  // qualificationText joins with plain commas, as the form needs; running text takes the Chinese
  // enumeration comma instead.
  const qualifications = qualificationText(store, qualificationIds).replaceAll(',', '、')
  // Parts without words are filtered out, so no label stands without its text and no blank lines
  // pile up.
  return [
    content,
    qualifications && `资质要求：${qualifications}`,
    requirements && `其他要求：${requirements}`,
  ]
    .filter(Boolean)
    .join('\n\n')
}

/** What only who has unlocked it reads. */
function details({ store, origin, position }: Call, opportunity: Opportunity) {
  const { workContent, pictures, files, place } = opportunity
  // Files come before pictures in one combined list, which is undefined if there are neither.
  return {
    content: wholeText(store, opportunity),
    work_content: workContent,
    bus_oppor_attachment: sentFrom(origin, [...files, ...pictures]),
    ...placeFields(place),
    distance_views: distanceText(position, place),
  }
}

/**
 * Takes the place of details for whoever hasn't unlocked it. It deliberately has no content, so
 * the excerpt from head stays; adding one here would overwrite that.
 */
const locked = {
  work_content: '',
  position: '',
  position_name: '',
  lat: '',
  lng: '',
  distance_views: '',
}

/** Whoever hasn't asked for the contact sees that there is one. */
const masked = ({ person, mobile, email }: Opportunity) => ({
  contact_person: person.replace(/^(.).*$/s, '$1**'),
  contact_telephone: mobile.replace(/^(.{3}).{4}/s, '$1****'),
  contact_email: email.replace(/^(.)[^@]*/, '$1***'),
})

/**
 * Has the same keys as masked, so that opportunityDetail can call either one. Where this gives
 * 12345678901 in full, masked gives 123****8901.
 */
const whole = ({ person, mobile, email }: Opportunity) => ({
  contact_person: person,
  contact_telephone: mobile,
  contact_email: email,
})

export function opportunityDetail(call: Call, opportunity: Opportunity): BusinessOpportunityDetail {
  const { store, user } = call
  const { id, fee, releasedAt, circleIds } = opportunity
  const owner = ownerOf(store, opportunity)
  const isOwn = owner.id === user?.id
  const isUnlocked = readsAll(store, user, opportunity)
  // Asking for the contact is what counts, not paying: somebody can see the number while the
  // description is still locked, or the other way round.
  const mayCall = isOwn || visitOf(store, user, opportunity)?.askedAt !== undefined
  // city_name is taken out because the detail page sends it as city.
  const { city_name, ...common } = head(opportunity)
  const { avatar, real_name, is_online, is_online_view } = poster(store, owner)
  // Visits are gathered for the publisher only; for everybody else both counts below come from an
  // empty list.
  const visits = isOwn ? store.opportunityVisits.filter((visit) => visit.opportunityId === id) : []
  // The spreads must follow common, since details replaces the excerpt with the whole text.
  return {
    ...common,
    ...(isUnlocked ? details(call, opportunity) : locked),
    ...(mayCall ? whole : masked)(opportunity),
    id,
    user_id: owner.id,
    pre_selection_name: budgetText(opportunity.budget),
    city: city_name,
    validity_period: `${opportunity.until}截止`,
    validity_period_status: validity(store, opportunity),
    is_release: opportunity.closed ? 2 : 1,
    release_time: ago(store.now(), releasedAt),
    is_fee: flag(fee > nothing),
    fee: inYuan(fee),
    unlock_oppo: flag(isUnlocked),
    is_show_mobile: flag(mayCall),
    gyq_info: circleIds.length ? linkedCircles(store, circleIds) : undefined,
    views_num: visits.length,
    unlock_num: visits.filter(({ paidAt }) => paidAt).length || '',
    is_collection: flag(findFavourite(store, user, 'sj', id)),
    company_name: companyOf(store, opportunity) ?? '',
    users: { avatar, real_name, is_online, is_online_view, nickname: owner.nickname, is_real: owner.isReal },
  }
}

export function releasedRow(store: Store, opportunity: Opportunity): MyReleasedOpportunity {
  // The flag and the list below both follow the circles that linkedCircles returns, not the stored
  // ids.
  const circles = linkedCircles(store, opportunity.circleIds)
  // The publisher sees the plain beginning of his own text even when it has a fee, so content has
  // to come after head.
  return {
    ...head(opportunity),
    content: beginning(opportunity),
    id: opportunity.id,
    expiration_flag: flag(validity(store, opportunity) === 0),
    validity_period: opportunity.until,
    is_link_gyq: flag(circles.length),
    gyq_info: circles.length ? circles : undefined,
  }
}

export function unlockedRow(
  store: Store,
  opportunity: Opportunity,
  { id, askedAt, paidAt }: OpportunityVisit,
): MyUnlockedOpportunity {
  // The id is that of the visit, while list_id leads to the opportunity. An unpaid visit has
  // lock_type 1 even if the contact was asked for; a paid one has 6 with the contact and 2 without
  // it.
  return {
    ...head(opportunity),
    ...publisher(store, opportunity),
    content: paidAt ? beginning(opportunity) : excerpt(opportunity),
    id,
    list_id: opportunity.id,
    lock_type: !paidAt ? 1 : askedAt ? 6 : 2,
    company: companyOf(store, opportunity),
  }
}
