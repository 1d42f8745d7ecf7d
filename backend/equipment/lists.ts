/*
 * Finds listings for the search page and for the one of nearby machines. Both start from
 * `isFound`, which asks `isOffered` without a user, so the result doesn't depend on who searches.
 * They differ in the filters that follow and in the order.
 */
import { distance } from '@contract'
import type { EquipmentPaths } from '@contract/paths/equipment'
import type { Call, Unchecked } from '../answering'
import { isWork, workPath } from '../jobs/workTypes'
import { keywordFilter } from '../lists'
import { nothing } from '../money'
import { number, text } from '../read'
import { nearestRegion, within } from '../regions'
import type { Store } from '../store'
import { isOffered } from './listings'
import type { Equipment } from './records'

/** What everybody may find. The name of a kind of machine finds all that are of it. */
const isFound = (store: Store, keyword: unknown) => {
  // The keyword is prepared once, and the returned test then runs for each machine.
  const mentions = keywordFilter(keyword)
  return (machine: Equipment) =>
    isOffered(store, machine) &&
    mentions(
      machine.title,
      machine.content,
      String(machine.facts.mechanical_brand),
      String(machine.facts.mechanical_model),
      workPath(store, machine.workId),
    )
}

/**
 * The later release comes first; at the same moment the higher id does, so the order is fixed: 12
 * before 9.
 */
const newest = (one: Equipment, other: Equipment) => other.releasedAt - one.releasedAt || other.id - one.id

/**
 * A 0 for `type` or `is_fee` leaves that filter out. The city is compared with the region nearest
 * to the machine's coordinates, not with its written address.
 */
export function findEquipment(query: Unchecked<EquipmentPaths['/device/get_list']['body']>, { store }: Call) {
  const isWanted = isFound(store, query.keyword)
  const type = number(query.type)
  const cityId = number(query.city_id)
  const workId = number(query.device_id)
  const found = store.equipment.filter(
    (machine) =>
      isWanted(machine) &&
      (!type || machine.type === type) &&
      (!number(query.is_fee) || machine.fee > nothing) &&
      isWork(store, machine.workId, workId) &&
      within(nearestRegion(machine.place.latitude, machine.place.longitude).id, cityId),
  )
  if (text(query.sort) === 'zx') return found.sort(newest)
  // Trades of every step count, cancelled ones too. Each holds a copy of the machine, so they are
  // matched by id; equal counts fall back to the newest.
  const asked = ({ id }: Equipment) => store.trades.filter(({ machine }) => machine.id === id).length
  return found.sort((one, other) => asked(other) - asked(one) || newest(one, other))
}

/** The nearest first, within some kilometres if a range is given. */
export function findNearbyEquipment(store: Store, keyword: unknown, range: number, from: Call['position']) {
  const found = store.equipment.filter(isFound(store, keyword))
  // Without a position there is no distance to measure, so the range is ignored too.
  if (!from) return found.sort(newest)
  // Each distance is worked out once and carried beside its machine through the filter and the
  // sort. A range of 0 sets no limit, and one of 5 still includes a machine exactly 5 away.
  return found
    .map((machine) => ({ machine, away: distance(from, machine.place) }))
    .filter(({ away }) => !range || away <= range)
    .sort((one, other) => one.away - other.away)
    .map(({ machine }) => machine)
}
