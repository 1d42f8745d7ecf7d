import type { ServicePlace } from '@contract'
import { openMap } from '@/phone/map'

/** Shows on the phone's map where somebody is. */
export const openPlace = ({ position_name: name, position: address, lat, lng }: ServicePlace) =>
  openMap({ name, address, latitude: Number(lat), longitude: Number(lng) })
