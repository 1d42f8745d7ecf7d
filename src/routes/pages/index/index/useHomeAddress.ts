import type { WorkAddress } from '@contract'
import { shallowReactive, watch } from 'vue'
import { isLocating } from '@/app/locating'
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

  function askAgain(delay: number) {
    clearTimeout(retry)
    retry = setTimeout(getAddress, delay)
  }

  async function getAddress() {
    clearTimeout(retry)
    const position = storage.get('userLatLng') || undefined
    if (!position && storage.get('hasAgreedLocation')) askAgain(RETRY)
    const answer = await apiPost('/address/geocoder', {
      lat: position?.latitude,
      lng: position?.longitude,
    }).catch(() => askAgain(EARLY_RETRY))
    const name = answer?.data?.formatted_addresses?.recommend
    if (answer?.code === 200 && name)
      Object.assign(addressInfo, position, { name, address: answer.data.address })
    else if (!addressInfo.address)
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
