import type { CityRecord } from '@contract'
import { emit } from '@/runtime/events'
import { goBack } from '@/runtime/stack'
import { storage } from '@/runtime/storage'

declare global {
  interface AppEvents {
    /** The answer of a city picker: "no" when its back arrow was tapped. */
    back_city: CityRecord | 'no'
  }
  interface AppStorage {
    /** The cities picked on this device, the latest first. */
    Visit_key: CityRecord[]
  }
}

export function rememberCity(city: CityRecord) {
  const stored = storage.get('Visit_key')
  const earlier = Array.isArray(stored) ? stored.filter(({ id }) => id !== city.id) : []
  storage.set('Visit_key', [city, ...earlier])
}

export function leaveWithoutCity() {
  emit('back_city', 'no')
  return goBack()
}
