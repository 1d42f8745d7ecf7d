import { shallowReactive } from 'vue'
import { checkLocationPermission } from '@/app/position'
import { measurePosition } from '@/phone/location'
import { apiPost } from '@/request/api'
import { wait } from '@/tool'
import { toast } from '@/runtime/feedback'
import { onUnload } from '@/runtime/page'

const TRIES = 3

export type Located = ReturnType<typeof useLocating>

/** The city that the phone is in. */
export function useLocating() {
  const located = shallowReactive({
    /** The city is still looked for. */
    isShowPosition: true,
    po_tips: '重新定位',
    city: '',
    code: 0,
    getWarpweft,
  })
  let left = false
  onUnload(() => (left = true))

  async function locate() {
    const { latitude, longitude } = await measurePosition()
    const { code, msg, data } = await apiPost('/address/geocoder', { lat: latitude, lng: longitude })
    if (left) return
    if (code !== 200) return toast(msg, 1000)
    located.city = data.address_component.city
    located.code = data.ad_info.code
    located.isShowPosition = false
  }

  /** Asks several times: the first fix of a phone can be far off. The last answer counts. */
  async function getWarpweft() {
    located.po_tips = '定位中...'
    if (!(await checkLocationPermission())) {
      located.isShowPosition = false
      located.po_tips = '定位获取失败'
      return
    }
    for (let tries = TRIES; tries > 0; tries--) {
      await wait(1000)
      if (left) return
      // A fix that fails is followed by another.
      locate().catch(() => {})
    }
    located.po_tips = '重新定位'
  }

  return located
}
