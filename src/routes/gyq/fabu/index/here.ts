import type { WorkAddress } from '@contract'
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

/** The city that the phone is in; empty when nobody knows. Where it was last will do. */
export async function getLocalCity() {
  const position = await knownPosition()
  const found = position && (await addressAt(position))
  return found?.address_component.city ?? ''
}
