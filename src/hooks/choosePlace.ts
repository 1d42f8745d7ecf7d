import type { UserLatLng, WorkAddress } from '@contract'
import { onStage } from '@/phone/stage'

/** Lets the user choose a place on a map, which opens around a point. Gives nothing when they leave it. */
export const choosePlace = ({ latitude, longitude }: Partial<UserLatLng> = {}) =>
  onStage<WorkAddress | undefined>(() => import('@/components/PlaceChooser.vue'), {
    start: { latitude, longitude },
  })
