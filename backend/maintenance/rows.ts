/*
 * Turns services and providers into the rows, pages and shared card that are sent out.
 * serviceOffer is the core of the service views and also serves repairs, which pass in their own
 * copy of a service. Provider views take terms, place and description from factsOf, so without a
 * home page they follow the newest offer. The reader and the starting point may be missing; they
 * affect only favourites, unlocked numbers and distances.
 */
import {
  distanceText,
  placeFields,
  ratingWord,
  type MaintenanceProvider,
  type MaintenanceProviderDetail,
  type MaintenanceProviderItem,
  type MaintenanceServiceDetail,
  type MaintenanceServiceItem,
  type ServiceOffer,
  type UserLatLng,
  type WorkAddress,
} from '@contract'
import { findFavourite } from '../contact/favourites'
import { isUnlocked } from '../contact/unlocks'
import { workName } from '../jobs/workTypes'
import { inYuan, nothing } from '../money'
import { ownerOf, presence } from '../people'
import { pick } from '../pick'
import { ratingOf } from '../ratings/summary'
import type { User } from '../records'
import type { Store } from '../store'
import { ago, dateText, flag, yearsSince } from '../wording'
import { factsOf, offersOf, skillOf } from './providers'
import type { Provider, Service } from './records'
import { termsText } from './terms'

/**
 * An empty distance text becomes undefined, and JSON leaves such a key out.
 */
const placeText = (place: WorkAddress, from?: UserLatLng) => ({
  ...placeFields(place),
  distance_views: distanceText(from, place) || undefined,
})

/**
 * A price of nothing means negotiable and is marked by unit 2; the amount is sent in either case.
 */
export const serviceOffer = (store: Store, { id, name, workIds, price }: Service): ServiceOffer => ({
  id,
  name,
  work_name: workIds.map((work) => workName(store, work)),
  amount_unit: price > nothing ? 1 : 2,
  amount: inYuan(price),
})

/**
 * Compares ids because a repair holds a copy of the service, not the same object. Repairs at any
 * step count, refused and cancelled ones too.
 */
const invitationsOf = (store: Store, { id }: Service) =>
  store.repairs.filter(({ service }) => service.id === id)

export function serviceRow(store: Store, service: Service): MaintenanceServiceItem {
  const isOffered = service.state === 'offered'
  // Math.max of an empty list is -Infinity, so a service without invitations fails the test last >
  // 0 and gets an empty time_view.
  const last = Math.max(...invitationsOf(store, service).map(({ at }) => at))
  return {
    ...serviceOffer(store, service),
    imgs: service.pictures[0] ?? '',
    is_release: flag(isOffered),
    is_release_view: isOffered ? '上架中' : '已下架',
    release_time: dateText(service.releasedAt),
    time_view: last > 0 ? ago(store.now(), last) : '',
  }
}

/**
 * The invitation quantity counts customers, not invitations: two from one customer and one from
 * another give 2.
 */
export function serviceDetail(
  store: Store,
  service: Service,
  reader?: User,
  from?: UserLatLng,
): MaintenanceServiceDetail {
  // Relies on the provider's record existing for as long as a service refers to it.
  const provider = store.providers.get(service.providerId)!
  return {
    ...serviceOffer(store, service),
    ...termsText(service),
    ...placeText(service.place, from),
    skill_level_name: skillOf(store, provider),
    desc: service.desc,
    imgs: service.pictures,
    is_release: flag(service.state === 'offered'),
    invitation_quantity: new Set(invitationsOf(store, service).map(({ customerId }) => customerId)).size,
    is_collection: flag(findFavourite(store, reader, 'wx', service.id)),
    is_show_mobile: flag(isUnlocked(store, reader, provider.userId)),
    user_info: { user_id: provider.userId },
  }
}

/** How many orders a provider has taken on. */
export const orderCount = (store: Store, provider: Provider) =>
  store.repairs.filter(
    ({ agreedAt, service }) => agreedAt !== undefined && service.providerId === provider.id,
  ).length

/**
 * Kinds and ids go in pairs: a favourite provider is kept as wxh with the provider's id, and a
 * favourite service as wx with the service's id. Ratings use wx with the provider's id.
 */
export function providerDetail(
  store: Store,
  provider: Provider,
  reader?: User,
  from?: UserLatLng,
): MaintenanceProviderDetail {
  const owner = ownerOf(store, provider)
  const facts = factsOf(store, provider)
  const { is_online, is_online_view } = presence(store, owner)
  const rate = ratingOf(store, 'wx', provider.id)
  return {
    ...termsText(facts),
    ...placeText(facts.place, from),
    id: provider.id,
    name: provider.name,
    real_name: owner.realName,
    is_real: owner.isReal,
    skill_level_name: skillOf(store, provider),
    desc: facts.desc,
    rate,
    rate_score_view: ratingWord(rate),
    order_quantity: orderCount(store, provider),
    is_collection: flag(findFavourite(store, reader, 'wxh', provider.id)),
    is_show_mobile: flag(isUnlocked(store, reader, owner.id)),
    user_info: { user_id: owner.id, avatar: owner.avatar, is_online, is_online_view },
  }
}

/**
 * Takes no reader or starting point, so the card is the same for everybody and tells nothing of
 * distance, favourites or unlocked numbers. A rating of 0 is sent as an empty string. The offers
 * are cut down to name, works and price, without their ids.
 */
export function sharedProvider(store: Store, provider: Provider): MaintenanceProvider {
  const { realName, avatar, sex, birthday, ethnic } = ownerOf(store, provider)
  const terms = termsText(factsOf(store, provider))
  return {
    ...pick(terms, 'business_date', 'business_start_time', 'business_end_time'),
    ...pick(terms, 'service_area_type', 'service_city_name'),
    skill_level_name: skillOf(store, provider),
    user_info: {
      name: provider.name,
      real_name: realName,
      avatar,
      sex,
      age: yearsSince(store.now(), birthday),
      ethnic,
    },
    rate: String(ratingOf(store, 'wx', provider.id) || ''),
    order_quantity: orderCount(store, provider),
    list: offersOf(store, provider).map((service) =>
      pick(serviceOffer(store, service), 'name', 'work_name', 'amount_unit', 'amount'),
    ),
  }
}

/**
 * The business name falls back to the owner's real name when it is empty. is_distance tells
 * whether a starting point was given, not how far away the provider is.
 */
export function providerRow(
  store: Store,
  provider: Provider,
  viewer?: User,
  from?: UserLatLng,
): MaintenanceProviderItem {
  const owner = ownerOf(store, provider)
  const facts = factsOf(store, provider)
  const { is_online, is_online_view } = presence(store, owner)
  // The set drops repeated works and keeps the order of the offers, newest first: offers with
  // works [3, 5] and [5, 8] give 3, 5, 8.
  const workIds = new Set(offersOf(store, provider).flatMap((service) => service.workIds))
  return {
    ...placeText(facts.place, from),
    id: provider.id,
    user_id: owner.id,
    avatar: owner.avatar,
    real_name: provider.name || owner.realName,
    desc: facts.desc,
    work_name: [...workIds].map((id) => workName(store, id)),
    skill_level_name: skillOf(store, provider),
    rate: ratingOf(store, 'wx', provider.id),
    order_quantity: orderCount(store, provider),
    is_online,
    is_online_view,
    is_distance: flag(from),
    is_show_mobile: flag(isUnlocked(store, viewer, owner.id)),
  }
}
