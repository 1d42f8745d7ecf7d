import {
  maskMobile,
  placeFields,
  type EquipmentDetail,
  type EquipmentItem,
  type MyEquipmentItem,
  type UserLatLng,
} from '@contract'
import { linkedCircles } from '../circles/linking'
import { findFavourite } from '../contact/favourites'
import { isUnlocked } from '../contact/unlocks'
import { inYuan, nothing } from '../money'
import { ownerOf, shownName } from '../people'
import type { User } from '../records'
import { nearestRegion, placeNames } from '../regions'
import { distanceText } from '../regions/distance'
import type { Store } from '../store'
import { dateText, flag } from '../wording'
import { linesOf, priceText, tagsOf, unitText } from './facts'
import type { Equipment } from './records'
import { openTradeOf, stepOf } from './trades'

const common = (machine: Equipment) => ({
  id: machine.id,
  title: machine.title,
  is_fee: flag(machine.fee > nothing),
  tags: tagsOf(machine),
  price: priceText(machine),
  imgs: machine.pictures,
})

export function equipmentRow(store: Store, machine: Equipment, from?: UserLatLng): EquipmentItem {
  const { type, content, place } = machine
  return {
    ...common(machine),
    type,
    content,
    price_unit_view: unitText(machine),
    ...placeNames(nearestRegion(place.latitude, place.longitude).id),
    position_name: place.name,
    distance_views: distanceText(from, place),
    is_company: flag(ownerOf(store, machine).company === 1),
  }
}

function release({ onShelf, deleted }: Equipment) {
  if (deleted) return { is_release: 0, is_release_view: '已删除' } as const
  return { is_release: flag(onShelf), is_release_view: onShelf ? '上架中' : '已下架' }
}

export function equipmentDetail(
  store: Store,
  machine: Equipment,
  reader?: User,
  from?: UserLatLng,
): EquipmentDetail {
  const { id, place, mobile } = machine
  const owner = ownerOf(store, machine)
  const name = shownName(owner)
  const trades = store.trades.filter((trade) => trade.machine.id === id)
  const mayCall = isUnlocked(store, reader, owner.id)
  return {
    ...equipmentRow(store, machine, from),
    user_id: owner.id,
    nickname: name,
    price_view: priceText(machine) + unitText(machine),
    purchased_count: trades.filter(({ step }) => step === 'received').length,
    reservation_people: trades.filter((trade) => stepOf(store, trade) !== 'cancelled').length,
    fee: String(inYuan(machine.fee)),
    base_info: linesOf(store, machine),
    ...placeFields(place),
    contact_number: mayCall ? mobile : maskMobile(mobile),
    userInfo: { avatar: owner.avatar, real_name: name, is_real: owner.isReal },
    is_collection: flag(findFavourite(store, reader, 'sb', id)),
    ...release(machine),
    is_reserve: flag(reader && openTradeOf(store, reader, id)),
    is_show_mobile: flag(mayCall),
  }
}

export function ownRow(store: Store, machine: Equipment): MyEquipmentItem {
  const circles = linkedCircles(store, machine.circleIds)
  return {
    ...common(machine),
    price: priceText(machine) + unitText(machine),
    ...release(machine),
    is_link_gyq: flag(circles.length),
    gyq_info: circles,
    date: dateText(machine.releasedAt),
  }
}
