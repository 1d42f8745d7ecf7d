/*
 * Gives what lies around the middle of a map: people, equipment, repairers and circles. The
 * finders of the ordinary lists do the searching; the map handlers override the sorting where the
 * finder takes one, cut the result to a fixed number of markers and keep little more than id,
 * label and coordinates. Since the cut comes after the sorting, that order decides which markers
 * are left out.
 */
import type { MapCentre } from '@contract'
import type { MapPaths } from '@contract/paths/maps'
import type { Answers, Call, Unchecked } from '../answering'
import { findCircles } from '../circles/lists'
import { joinState } from '../circles/access'
import { findNearbyEquipment } from '../equipment/lists'
import { originOf, pageOf } from '../lists'
import { findProviders } from '../maintenance/lists'
import { factsOf } from '../maintenance/providers'
import { findPeople, personRow } from '../maps/people'
import { ownerOf } from '../people'
import { number } from '../read'

/** A map that shows more is no longer read. */
const mostMarkers = 200

const middleOf = (body: Unchecked<MapCentre>, call: Call) => originOf({ userLatLng: body }, call)

/** What lies around the middle of a map. */
export const maps: Answers<MapPaths> = {
  '/my/getConnectionsAddressList'(body, call) {
    const middle = middleOf(body, call)
    // Without a middle there is nothing to search around, so the answer is an empty list and not a
    // refusal.
    if (!middle) return []
    const found = pageOf(findPeople(body, middle, call), body.page)
    // The caller's own position, when known, goes before the middle of the map as the point that
    // rows refer to.
    return found.map((user) => personRow(call.store, user, call.position ?? middle))
  },
  '/my/getConnectionsMapList'(body, call) {
    const middle = middleOf(body, call)
    if (!middle) return []
    // The fixed values stand after the spread, so they win over the sorting and score that the
    // request brings.
    const found = findPeople({ ...body, sorting: 2, levelScoring: '' }, middle, call).slice(0, mostMarkers)
    return found.map(({ id, latitude, longitude, circleAvatar }) => ({
      id,
      latitude,
      longitude,
      ...(circleAvatar && { circle_avatar: circleAvatar }),
    }))
  },
  '/device/get_nearby_equipment_map'(body, call) {
    const found = findNearbyEquipment(call.store, body.keyword, number(body.range), middleOf(body, call))
    return found
      .slice(0, mostMarkers)
      .map(({ id, title, place }) => ({ id, title, lat: place.latitude, lng: place.longitude }))
  },
  '/weixiu/weixiu_nearby_map'(body, call) {
    const found = findProviders({ ...body, order: 'fj' }, call).slice(0, mostMarkers)
    return found.map((provider) => {
      const { place } = factsOf(call.store, provider)
      // A provider without a name of his own is labelled with the real name of his owner.
      return {
        id: provider.id,
        real_name: provider.name || ownerOf(call.store, provider).realName,
        lat: place.latitude,
        lng: place.longitude,
      }
    })
  },
  '/gyq/getConnectionsMapList'(body, call) {
    const found = findCircles({ ...body, ks_type: 'fj' }, call).slice(0, mostMarkers)
    return found.map(({ id, title, place }) => ({
      id,
      title,
      lat: place.latitude,
      lng: place.longitude,
      is_join: joinState(call.store, id, call.user?.id ?? 0),
    }))
  },
}
