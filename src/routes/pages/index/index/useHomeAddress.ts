import type { WorkAddress } from '@contract'
import { shallowReactive, watch } from 'vue'
import { isLocating } from '@/app/session'
import { apiPost } from '@/request/api'
import { onEvent, onLoad, onUnload } from '@/runtime/page'
import { onSecondChance } from '@/runtime/secondChance'
import { storage } from '@/runtime/storage'

/** The place in the top bar: where the phone is, or one that the user has picked. */
export type HomeAddress = Partial<WorkAddress>

const RETRY = 60_000
/** On a bad network it may work in a moment. */
const EARLY_RETRY = 10_000

export function useHomeAddress() {
  const addressInfo = shallowReactive<HomeAddress>({})
  let retry: ReturnType<typeof setTimeout> | undefined

  async function getAddress() {
    clearTimeout(retry)
    const position = storage.get('userLatLng') || undefined
    if (!position && storage.get('hasAgreedLocation')) retry = setTimeout(getAddress, RETRY)
    const answer = await apiPost('/address/geocoder', {
      lat: position?.latitude,
      lng: position?.longitude,
    }).catch(() => void (retry = setTimeout(getAddress, EARLY_RETRY)))
    if (answer?.code === 200) {
      const { formatted_addresses, address } = answer.data
      Object.assign(addressInfo, position, { name: formatted_addresses.recommend, address })
    } else if (position || !addressInfo.latitude)
      addressInfo.name = !position && isLocating.value ? '定位中...' : '位置获取失败'
  }

  // Only a position that was found is announced.
  watch(isLocating, () => storage.get('userLatLng') || getAddress())

  onLoad(getAddress)
  onEvent('appBackgroundTimeout', getAddress)
  onEvent('triggeringPositioning', getAddress)
  onSecondChance(getAddress)
  onUnload(() => clearTimeout(retry))
  return addressInfo
}
