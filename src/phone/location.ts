import type { UserLatLng } from '@contract'
import { wgs84togcj02 } from './coordinates'

const LONGEST_WAIT = 15_000

/** Where the phone is now, as the backend and the maps count it. Rejects when it can't or may not tell. */
export async function getPosition(): Promise<UserLatLng> {
  const { Geolocation } = await import('@capacitor/geolocation')
  const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout: LONGEST_WAIT })
  const [longitude, latitude] = wgs84togcj02(coords.longitude, coords.latitude)
  return { latitude, longitude }
}
