import type { UserLatLng, WorkAddress } from '@contract'
import { onStage } from './stage'

/** Lets the user choose a place on the phone's map, which opens around a point. Gives nothing when they leave it. */
export const choosePlace = ({ latitude, longitude }: Partial<UserLatLng> = {}) =>
  onStage<WorkAddress | undefined>(() => import('./views/PlaceChooser.vue'), {
    start: { latitude, longitude },
  })
