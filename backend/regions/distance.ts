import type { UserLatLng } from '@contract'

const EARTH = 6371

/** Kilometres within which people and circles are near. */
export const NEARBY = 60

/** Kilometres between two points. */
export function distance(from: UserLatLng, to: UserLatLng) {
  const radians = (degrees: number) => (degrees * Math.PI) / 180
  const north = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2
  const east = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2
  const cosines = Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude))
  return 2 * EARTH * Math.asin(Math.sqrt(north + cosines * east))
}

/** "860m", "3.2km"; nothing while the first place is unknown. */
export function distanceText(from: UserLatLng | undefined, to: UserLatLng) {
  if (!from) return ''
  const kilometres = distance(from, to)
  return kilometres < 1 ? `${Math.round(kilometres * 1000)}m` : `${kilometres.toFixed(1)}km`
}
