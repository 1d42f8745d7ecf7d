/*
 * Turns the stored position into a named address through the geocoder. With no stored position, or
 * when the request fails, the result is undefined.
 */
import type { WorkAddress } from '@contract'
import { ask } from '@/request/ask'
import { storage } from '@/runtime/storage'

/** Where the phone was last, if anybody knows. */
export async function lastPlace(): Promise<WorkAddress | undefined> {
  const position = storage.get('userLatLng')
  if (!position) return
  const { latitude: lat, longitude: lng } = position
  const found = await ask('/address/geocoder', { lat, lng }).catch(() => undefined)
  return found && { ...position, name: found.formatted_addresses.recommend, address: found.address }
}
