import type { UserLatLng, WorkAddress } from '@contract'
import { ask } from '@/request/ask'

/** The place at a position. Gives nothing when nobody can tell. */
export async function placeAt(position: UserLatLng): Promise<WorkAddress | undefined> {
  const { latitude: lat, longitude: lng } = position
  const found = await ask('/address/geocoder', { lat, lng }).catch(() => undefined)
  return found && { ...position, name: found.formatted_addresses.recommend, address: found.address }
}
