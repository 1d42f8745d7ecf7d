import type { UserLatLng, WorkAddress } from '@contract'
import { placeAt } from '@/app/placeAt'
import { checkLocationPermission, refreshLocation } from '@/app/position'
import { ask } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'

const describe = ({ latitude, longitude }: UserLatLng) =>
  ask('/address/geocoder', { lat: latitude, lng: longitude })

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
  const position = storage.get('userLatLng') || (await refreshLocation())
  const found = position && (await describe(position).catch(() => undefined))
  return found?.address_component.city ?? ''
}
