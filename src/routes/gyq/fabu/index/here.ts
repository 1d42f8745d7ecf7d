import type { GeocodeResult, WorkAddress } from '@contract'
import { addressAt, placeAt } from '@/app/placeAt'
import { checkLocationPermission, knownPosition, refreshLocation } from '@/app/position'
import { toast } from '@/runtime/feedback'

/** Where the phone is now. Says so when it should know and doesn't. */
export async function getLocalPosition(): Promise<WorkAddress | undefined> {
  if (!(await checkLocationPermission())) return
  const position = await refreshLocation()
  const place = position && (await placeAt(position))
  if (!place) toast('位置获取失败')
  return place
}

/**
 * Where the phone is, for what goes out without a place that shows. Others can read the address, so it is just the city. Gives
 * nothing when nobody knows; where the phone was last will do.
 */
export async function hereFields() {
  const position = await knownPosition()
  if (!position) return
  const found: Partial<GeocodeResult> | undefined = await addressAt(position)
  const city = found?.address_component?.city ?? ''
  return { address: city, recommend: city, lat: position.latitude, lng: position.longitude }
}
