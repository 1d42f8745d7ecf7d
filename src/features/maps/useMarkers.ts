import type { Id } from '@contract'
import { computed, type Ref } from 'vue'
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

/** Markers with their names. What was chosen, or the first of the list, is larger and lies over the others. */
export function useMarkers<P extends Point>(
  around: { points: Readonly<Ref<P[]>>; list: { rows: { id: Id }[] } },
  chosen: { id: Id },
  looks: Looks,
  nameOf: (point: P) => string,
) {
  const chosenId = computed(() => chosen.id || around.list.rows[0]?.id)
  const markers = computed(() =>
    around.points.value.map((point): MapMarker => {
      const isChosen = point.id === chosenId.value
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
    }),
  )
  return { chosenId, markers }
}
