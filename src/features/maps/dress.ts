/*
 * Turns points into map markers in the same order, choosing picture and size by whether a point is
 * the chosen one.
 */
import type { Id } from '@contract'
import { picture } from '@/picture'
import type { MapMarker } from './markers'

interface Point {
  id: Id
  lat: number
  lng: number
}

interface Looks {
  chosen: string
  other: string
}

/** Markers with their names; the chosen one is larger and lies over the others. */
export const dress = <P extends Point>(
  points: P[],
  chosen: Id | undefined,
  looks: Looks,
  nameOf: (point: P) => string,
): MapMarker[] =>
  points.map((point) => {
    // Compared strictly, so 7 and '7' don't match.
    const isChosen = point.id === chosen
    // `toMarker` anchors at half the width and the full height, here 37 and 88, so the larger
    // picture keeps its foot on the place.
    const size = isChosen ? { width: 74, height: 88 } : { width: 37, height: 40 }
    return {
      id: point.id,
      latitude: point.lat,
      longitude: point.lng,
      icon: picture(isChosen ? looks.chosen : looks.other),
      label: nameOf(point),
      isChosen,
      ...size,
    }
  })
