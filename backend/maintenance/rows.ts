import type { MaintenanceProviderItem, UserLatLng } from '@contract'
import { distanceText } from '../regions/distance'
import { ownerOf, presence } from '../people'
import { flag } from '../wording'
import { ratingOf } from '../ratings/summary'
import type { Provider } from './records'
import type { User } from '../records'
import { nearestRegion } from '../regions'
import type { Store } from '../store'
import { stillThere } from '../users'
import { isUnlocked } from '../contact/unlocks'
import { workName } from '../jobs/workTypes'

/** A provider by his own id or by that of one of his services. */
export const findProvider = (store: Store, id: number) =>
  stillThere(store, store.providers.get(store.services.get(id)?.providerId ?? id))

export function providerRow(
  store: Store,
  provider: Provider,
  viewer?: User,
  from?: UserLatLng,
): MaintenanceProviderItem {
  const owner = ownerOf(store, provider)
  const services = store.services.filter(({ providerId }) => providerId === provider.id)
  const { is_online, is_online_view } = presence(store, owner)
  return {
    id: provider.id,
    user_id: owner.id,
    avatar: owner.avatar,
    real_name: provider.name || owner.realName,
    desc: services.map(({ name }) => name).join('、'),
    work_name: [...new Set(services.flatMap(({ workIds }) => workIds))].map((id) => workName(store, id)),
    skill_level_name: provider.skill,
    rate: ratingOf(store, 'wx', provider.id),
    order_quantity: provider.orders,
    is_online,
    is_online_view,
    position_name: nearestRegion(owner.latitude, owner.longitude).name,
    is_distance: flag(from),
    distance_views: distanceText(from, owner),
    is_show_mobile: flag(isUnlocked(store, viewer, owner.id)),
  }
}
