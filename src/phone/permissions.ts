import { Geolocation } from './plugins'

const queries = {
  async location() {
    const { location, coarseLocation } = await Geolocation.checkPermissions()
    // The rough place is enough.
    return coarseLocation === 'granted' ? coarseLocation : location
  },
  async record() {
    return (await navigator.permissions.query({ name: 'microphone' })).state
  },
}

/** What the user has allowed in the phone's settings: "granted", "denied", or "prompt" when they were not asked. */
export const checkPermission = (name: keyof typeof queries) => queries[name]()
