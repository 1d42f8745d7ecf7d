/*
 * Builds what the app gets to show of a listing: a row in a list, a row nearby, the full page, and
 * the owner's own row. They grow from two shared parts, `common` and `offer`, and override single
 * fields where a view differs. The texts come from the stored facts, while the counts and flags of
 * the full page are worked out from trades, favourites and unlocks on each call.
 */
import {
  distanceText,
  maskMobile,
  placeFields,
  type EquipmentDetail,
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
import type { Store } from '../store'
import { dateText, flag } from '../wording'
import { linesOf, priceText, tagsOf, unitText } from './facts'
import type { Equipment } from './records'
import { isTrading, stepOf } from './trades'

/**
 * Also the base of the owner's row, so only what needs neither the store nor a position belongs
 * here.
 */
const common = (machine: Equipment) => ({
  id: machine.id,
  title: machine.title,
  is_fee: flag(machine.fee > nothing),
  tags: tagsOf(machine),
  price: priceText(machine),
})

/** What lists and its own page tell alike. */
const offer = (machine: Equipment, from?: UserLatLng) => ({
  ...common(machine),
  type: machine.type,
  content: machine.content,
  price_unit_view: unitText(machine),
  position_name: machine.place.name,
  distance_views: distanceText(from, machine.place) || undefined,
})

/**
 * `flag` gets a comparison, so any other value of `company`, or none, counts as no company.
 */
const isCompany = (store: Store, machine: Equipment) => flag(ownerOf(store, machine).company === 1)

/** A list shows the first picture alone. */
export function equipmentRow(machine: Equipment, from?: UserLatLng) {
  const { place, pictures } = machine
  // The region follows from the coordinates, as in the search by city, so a row names the place
  // that the filter went by.
  const { province, city } = placeNames(nearestRegion(place.latitude, place.longitude).id)
  // 上海 and the like are a province and its city at once.
  return { ...offer(machine, from), imgs: pictures[0] ?? '', province: province || city, city }
}

/**
 * `imgs` must come after the spread: it replaces the single picture of `equipmentRow` with the
 * whole list.
 */
export const nearbyRow = (store: Store, machine: Equipment, from?: UserLatLng) => ({
  ...equipmentRow(machine, from),
  imgs: machine.pictures,
  position: machine.place.address,
  is_company: isCompany(store, machine),
})

export function equipmentDetail(
  store: Store,
  machine: Equipment,
  reader?: User,
  from?: UserLatLng,
): EquipmentDetail {
  const { id, place, mobile } = machine
  const owner = ownerOf(store, machine)
  const name = shownName(owner)
  // Matching by id also finds trades begun before the listing was last changed, as their copy of
  // the machine keeps the id.
  const trades = store.trades.filter((trade) => trade.machine.id === id)
  // Decides both the number and `is_show_mobile`, so the two can't disagree. The listing's own
  // number is shown or masked, though the unlock is looked up by its owner.
  const mayCall = isUnlocked(store, reader, owner.id)
  // The two counts overlap. With one trade received, one late and one cancelled, `purchased_count`
  // is 1 and `reservation_people` 2, since only cancelled ones are left out there.
  return {
    ...offer(machine, from),
    imgs: machine.pictures,
    is_company: isCompany(store, machine),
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
    is_release: flag(machine.onShelf),
    is_reserve: flag(isTrading(store, machine, reader)),
    is_show_mobile: flag(mayCall),
  }
}

/**
 * The price overrides that of `common` to add the unit, which has no field of its own here.
 */
export function ownRow(store: Store, machine: Equipment): MyEquipmentItem {
  // The flag below follows the circles returned here, not the stored ids, so it agrees with
  // `gyq_info`.
  const circles = linkedCircles(store, machine.circleIds)
  return {
    ...common(machine),
    price: priceText(machine) + unitText(machine),
    imgs: machine.pictures[0] ?? '',
    is_release: flag(machine.onShelf),
    is_release_view: machine.onShelf ? '上架中' : '已下架',
    is_link_gyq: flag(circles.length),
    gyq_info: circles,
    date: dateText(machine.releasedAt),
  }
}
