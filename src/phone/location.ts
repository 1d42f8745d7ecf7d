import { Capacitor } from '@capacitor/core'
import type { UserLatLng } from '@contract'
import { settings } from '@/settings'
import { wgs84togcj02 } from './coordinates'
import { Geolocation } from './plugins'

const LONGEST_WAIT = 15_000

const denied = 1

/** Where the phone is now, as it measures it (WGS-84). Rejects when it can't or may not tell. */
export async function measurePosition(): Promise<UserLatLng> {
  try {
    const { coords } = await Geolocation.getCurrentPosition({
      enableHighAccuracy: true,
      timeout: LONGEST_WAIT,
    })
    return { latitude: coords.latitude, longitude: coords.longitude }
  } catch (failure) {
    if (Capacitor.isNativePlatform() || (failure as GeolocationPositionError).code === denied) throw failure
    const [latitude, longitude] = settings.position
    return { latitude, longitude }
  }
}

/** The same as the backend and the maps count it. */
export async function getPosition(): Promise<UserLatLng> {
  const measured = await measurePosition()
  const [longitude, latitude] = wgs84togcj02(measured.longitude, measured.latitude)
  return { latitude, longitude }
}
