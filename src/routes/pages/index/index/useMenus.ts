import { shallowRef, watch, type Ref } from 'vue'
import { appVersion } from '@/phone/system'
import { apiPost } from '@/request/api'
import { asList, wait } from '@/tool'
import { defaultMenus } from './menus'

/** The menus of Home. They are asked for with its list, and move nothing once that shows. */
export function useMenus(isBoss: Readonly<Ref<boolean>>) {
  const menus = shallowRef(defaultMenus)
  const areReady = shallowRef(false)

  async function load() {
    const asked = isBoss.value
    const { code, data } = await apiPost('/tool/get_wxapp_menu', { version: appVersion })
    const found = asList(data)
    if (code === 200 && found.length && asked === isBoss.value) menus.value = found
  }
  const loadQuietly = () => load().catch(() => {})

  void Promise.race([loadQuietly(), wait(1500)]).then(() => (areReady.value = true))
  // Each role has menus of its own.
  watch(isBoss, loadQuietly)
  return { menus, areReady }
}
