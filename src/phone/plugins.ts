import { registerPlugin } from '@capacitor/core'
import type { GeolocationPlugin } from '@capacitor/geolocation'
import type { NetworkPlugin } from '@capacitor/network'
import { loadCode } from '@/runtime/load'

// Registered here, since the packages' own entries ask only once for the code that a browser needs at the first call.

export const Geolocation = registerPlugin<GeolocationPlugin>('Geolocation', {
  web: async () =>
    (await loadCode(() => import('@capacitor/geolocation/dist/esm/web'), Infinity)).Geolocation,
})

export const Network = registerPlugin<NetworkPlugin>('Network', {
  web: async () => (await loadCode(() => import('@capacitor/network/dist/esm/web'), Infinity)).Network,
})
