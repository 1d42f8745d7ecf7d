import { shallowRef } from 'vue'
import { emit } from '@/runtime/events'
import { loadCode } from '@/runtime/load'
import { storage } from '@/runtime/storage'
import { globalData } from './globalData'

declare global {
  interface AppEvents {
    /** The position may have changed. */
    appBackgroundTimeout: undefined
  }
}

/** The prompt was answered in an earlier run. In the same run its answer counts: the phone itself hasn't asked yet. */
const wasAsked = !!storage.get('hasAgreedPermissionLocation')

/** A position fix is on its way. Each start begins with one, once the user was asked. */
export const isLocating = shallowRef(wasAsked)

/** Whether the app may know the position. The phone's settings have the last word: they may have changed. */
export async function checkLocationPermission() {
  if (wasAsked)
    try {
      const { checkPermission } = await loadCode(() => import('@/phone/permissions'), Infinity)
      const granted = (await checkPermission('location')) === 'granted'
      storage.set('hasAgreedLocation', granted)
      if (!granted) storage.set('userLatLng', '')
    } catch (failure) {
      // A phone that can't tell hasn't refused: what the user answered goes on.
      console.error('检查定位权限失败:', failure)
    }
  return storage.get('hasAgreedLocation') === true
}

/** Takes a position fix if the user agreed to that. Answers nothing when there is none. */
export async function refreshLocation() {
  isLocating.value = await checkLocationPermission()
  if (!isLocating.value) return
  try {
    const { getPosition } = await loadCode(() => import('@/phone/location'), Infinity)
    const position = await getPosition()
    storage.set('userLatLng', position)
    globalData.userLatLng = position
    emit('appBackgroundTimeout', undefined)
    return position
  } catch (failure) {
    console.error('获取位置失败：', failure)
  } finally {
    isLocating.value = false
  }
}

/** Where the phone was last, or where it is when nobody knows that. */
export const knownPosition = async () => storage.get('userLatLng') || refreshLocation()
