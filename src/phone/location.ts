import type { UserLatLng } from '@contract'
import { wgs84togcj02 } from './coordinates'

const LONGEST_WAIT = 15_000

/** Where the phone is now, as it measures it (WGS-84). Rejects when it can't or may not tell. */
export async function measurePosition(): Promise<UserLatLng> {
  const { Geolocation } = await import('@capacitor/geolocation')
  const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout: LONGEST_WAIT })
  return { latitude: coords.latitude, longitude: coords.longitude }
}

/** The same as the backend and the maps count it. */
export async function getPosition(): Promise<UserLatLng> {
  const measured = await measurePosition()
  const [longitude, latitude] = wgs84togcj02(measured.longitude, measured.latitude)
  return { latitude, longitude }
}
