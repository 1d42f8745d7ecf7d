import type { UserLatLng } from '@contract'
import { settings } from '@/settings'
import { wgs84togcj02 } from './coordinates'
import { onPhone } from './device'
import { Geolocation } from './plugins'

/** Also takes what the phone has found out lately. */
const rough = { enableHighAccuracy: false, timeout: 15_000, maximumAge: 600_000 }
const exact = { ...rough, enableHighAccuracy: true, maximumAge: 0 }

/** The user, his phone's owner or its settings don't let it tell. */
const refusals = ['0003', '0007', '0008', '0009'].map((end) => `OS-PLUG-GLOC-${end}`)

const measure = async (options: typeof rough): Promise<UserLatLng> => {
  const { coords } = await Geolocation.getCurrentPosition(options)
  return { latitude: coords.latitude, longitude: coords.longitude }
}

async function measureOnPhone() {
  const { location, coarseLocation } = await Geolocation.checkPermissions()
  // Whoever shares only the rough place would be asked for the exact one again and again.
  if (coarseLocation === 'granted' && location !== 'granted') return measure(rough)
  try {
    return await measure(exact)
  } catch (failure) {
    if (refusals.includes((failure as { code?: string }).code ?? '')) throw failure
    return measure(rough)
  }
}

const denied = 1

async function measureInBrowser() {
  try {
    return await measure(exact)
  } catch (failure) {
    if ((failure as GeolocationPositionError).code === denied) throw failure
    const [latitude, longitude] = settings.position
    return { latitude, longitude }
  }
}

/** Where the phone is now, as it measures it (WGS-84). Rejects when it can't or may not tell. */
export const measurePosition = () => (onPhone ? measureOnPhone() : measureInBrowser())

/** The same as the backend and the maps count it. */
export async function getPosition(): Promise<UserLatLng> {
  const measured = await measurePosition()
  const [longitude, latitude] = wgs84togcj02(measured.longitude, measured.latitude)
  return { latitude, longitude }
}
