import { emit } from '@/runtime/events'
import { loadCode } from '@/runtime/load'
import { storage } from '@/runtime/storage'
import { wait } from '@/tool'
import { globalData } from './globalData'
import { isLocating } from './locating'

declare global {
  interface AppEvents {
    /** The position may have changed. */
    appBackgroundTimeout: undefined
  }
}

/** The phone has a say once the prompt was answered. In the run of its refusal that alone counts. */
let asksPhone = !!storage.get('hasAgreedPermissionLocation')

/** Keeps what the user answered to the prompt. */
export function keepConsent(agreed: boolean) {
  storage.set('hasAgreedLocation', agreed)
  storage.set('hasAgreedPermissionLocation', true)
  asksPhone = agreed
}

/** Whether the app may know the position. The phone's settings have the last word: they may have changed. */
export async function checkLocationPermission() {
  if (asksPhone)
    try {
      const { checkPermission } = await loadCode(() => import('@/phone/permissions'), Infinity)
      const state = await checkPermission('location')
      // Who has allowed it for one time only is asked again by the phone itself.
      const granted = state === 'granted' || (state === 'prompt' && storage.get('hasAgreedLocation') === true)
      storage.set('hasAgreedLocation', granted)
      if (!granted) storage.set('userLatLng', '')
    } catch (failure) {
      // A phone that can't tell hasn't refused: what the user answered goes on.
      console.error('检查定位权限失败:', failure)
    }
  return storage.get('hasAgreedLocation') === true
}

async function takeFix() {
  try {
    const { getPosition } = await loadCode(() => import('@/phone/location'), Infinity)
    const position = await getPosition()
    storage.set('userLatLng', position)
    globalData.userLatLng = position
    emit('appBackgroundTimeout', undefined)
    return position
  } catch (failure) {
    console.error('获取位置失败：', failure)
    // Where the phone was last is better than nothing, unless it has just refused.
    return (await checkLocationPermission()) ? storage.get('userLatLng') || undefined : undefined
  } finally {
    isLocating.value = false
  }
}

/** After this time whoever waits goes on with the last position. */
const PATIENCE = 10_000

/** Takes a position fix if the user agreed to that. Answers nothing when there is none. */
export async function refreshLocation() {
  isLocating.value = await checkLocationPermission()
  if (!isLocating.value) return
  const fix = takeFix()
  return Promise.race([fix, wait(PATIENCE).then(() => storage.get('userLatLng') || fix)])
}

/** Where the phone was last, or where it is when nobody knows that. */
export const knownPosition = async () => storage.get('userLatLng') || refreshLocation()
