import type { EquipmentItem, UserLatLng } from '@contract'
import { distanceText } from '../regions/distance'
import { ownerOf } from '../people'
import type { Equipment } from './records'
import { nearestRegion, placeNames } from '../regions'
import { inYuan } from '../money'
import type { Store } from '../store'

/** A machine stands where its owner is. */
export function equipmentRow(store: Store, machine: Equipment, from?: UserLatLng): EquipmentItem {
  const owner = ownerOf(store, machine)
  return {
    id: machine.id,
    type: machine.type,
    title: machine.title,
    content: machine.content,
    is_fee: machine.isFee,
    tags: machine.tags,
    price: inYuan(machine.price).toLocaleString('en'),
    price_unit_view: machine.type === 2 ? '/天' : '',
    imgs: machine.pictures,
    ...placeNames(nearestRegion(owner.latitude, owner.longitude).id),
    distance_views: distanceText(from, owner),
  }
}
