import type { Id } from '@contract'
import { computed } from 'vue'
import { picture } from '@/picture'
import type { MapMarker } from './markers'
import type { useChosen } from './useChosen'
import type { Surroundings } from './useSurroundings'

interface Point {
  id: Id
  lat?: number
  lng?: number
}

interface Looks<P> {
  chosen: string
  other: string
  nameOf: (point: P) => string
}

/** Markers with the names of what stands there. The chosen one is larger and lies over the others. */
export function useMarkers<Row extends { id: Id }, P extends Point, Detail extends object>(
  { list, points }: Surroundings<Row, P>,
  { card, isOpen }: ReturnType<typeof useChosen<Detail>>,
  { chosen, other, nameOf }: Looks<P>,
) {
  /** While nothing that shows was chosen it is the nearest. */
  const chosenId = computed(() => {
    const id = card.value?.id
    return isOpen.value || points.value.some((point) => String(point.id) === String(id))
      ? id
      : list.rows[0]?.id
  })
  const markers = computed(() =>
    points.value.map((point): MapMarker => {
      const isChosen = String(point.id) === String(chosenId.value)
      const size = isChosen ? { width: 74, height: 88 } : { width: 37, height: 40 }
      return {
        id: point.id,
        latitude: point.lat,
        longitude: point.lng,
        icon: picture(isChosen ? chosen : other),
        label: nameOf(point),
        isChosen,
        ...size,
      }
    }),
  )
  return { chosenId, markers }
}
