import type { GeocodeResult, UserLatLng, WorkAddress } from '@contract'
import { ask } from '@/request/ask'

/** The address at a position, with its city. Gives nothing when nobody can tell. */
export const addressAt = ({ latitude: lat, longitude: lng }: UserLatLng) =>
  ask('/address/geocoder', { lat, lng }).catch(() => undefined)

/** The place at a position, as forms keep it. */
export async function placeAt(position: UserLatLng): Promise<WorkAddress | undefined> {
  const found: Partial<GeocodeResult> | undefined = await addressAt(position)
  const name = found?.formatted_addresses?.recommend
  return name ? { ...position, name, address: found?.address ?? '' } : undefined
}
