import { shallowRef } from 'vue'
import { checkToken } from '@/request/business'
import { onEvent } from '@/runtime/page'

/**
 * For a page with actions for signed-in users. It carries
 * `<LoginAuth :is-show="isLoginShow" @popup-change="LoginAuthChange" />`.
 */
export function useLoginAuth() {
  const isLoginShow = shallowRef(false)
  onEvent('LoginAuthPop', () => (isLoginShow.value = true))
  return {
    isLoginShow,
    LoginAuthChange: ({ show }: { show: boolean }) => (isLoginShow.value = show),
    /** Runs a step, or offers a visitor to sign in. */
    async whenSignedIn(step: () => unknown) {
      if (await checkToken()) await step()
      else isLoginShow.value = true
    },
  }
}
