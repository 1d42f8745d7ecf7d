/*
 * Finds landmarks around a position for the phone, by keyword or by distance, and puts the
 * position itself first where no landmark is close enough to stand for it.
 */
import type { WorkAddress } from '@contract'
import { geocode, landmarks, landmarksAround } from '../regions/landmarks'
import { number, text } from '../read'

/** So near a landmark the point is that landmark. */
const SAME_PLACE = 0.1

interface Search {
  keyword?: unknown
  latitude?: unknown
  longitude?: unknown
}

export const map = {
  '/map/places'(body: Search): WorkAddress[] {
    const keyword = text(body.keyword).trim()
    const latitude = number(body.latitude)
    const longitude = number(body.longitude)
    // Without a position the map opens in town.
    const here = latitude && longitude ? { latitude, longitude } : landmarks[0]!
    const around = landmarksAround(here)
    // A keyword matches name or address at whatever distance; without one only landmarks less than
    // 30 away remain.
    const found = around
      .filter(({ place, away }) => (keyword ? (place.name + place.address).includes(keyword) : away < 30))
      .slice(0, 20)
      .map(({ place }) => place)
    // The first of around is taken as the nearest. At 0.05 the list is enough; at 0.5 the point is
    // added, making up to 21 places.
    if (keyword || around[0]!.away < SAME_PLACE) return found
    const { address, formatted_addresses } = geocode(latitude, longitude)
    return [{ name: `${formatted_addresses.recommend}附近`, address, latitude, longitude }, ...found]
  },
}
