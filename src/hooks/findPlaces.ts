import type { UserLatLng, WorkAddress } from '@contract'
import { placeAt } from '@/app/placeAt'
import { onPhone } from '@/phone/device'
import { askOutside } from '@/phone/outside'
import { askList } from '@/request/ask'
import { settings } from '@/settings'

/** What the backend knows of a position: the place itself, and those around it. */
async function placesAround(position: UserLatLng) {
  const [place, others] = await Promise.all([
    placeAt(position),
    askList('/my/getNearbylAddressList', position),
  ])
  const around = (others ?? []).filter(({ name }) => name !== place?.name)
  return place ? [place, ...around] : around
}

/**
 * The places around a position, or around the middle of the town, that hold a word. In a browser the map service knows
 * them.
 */
export async function findPlaces(around: Partial<UserLatLng>, keyword: string): Promise<WorkAddress[]> {
  if (!onPhone) return askOutside('/map/places', { ...around, keyword })
  const [latitude, longitude] = settings.position
  const places = await placesAround({ latitude, longitude, ...around })
  return places.filter(({ name, address }) => (name + address).includes(keyword.trim()))
}
