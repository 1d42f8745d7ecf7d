import type { UserLatLng, WorkAddress } from '@contract'
import { onStage } from './stage'

/** Lets the user choose a place on the phone's map, which opens at `start`. Answers nothing when they leave it. */
export const choosePlace = (start?: Partial<UserLatLng>) =>
  onStage<WorkAddress | undefined>(() => import('./views/PlaceChooser.vue'), { start })
