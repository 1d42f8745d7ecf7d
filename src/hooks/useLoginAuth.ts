import { shallowRef } from 'vue'
import { onEvent, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'

/**
 * For a page with actions for signed-in users. It carries
 * `<LoginAuth :is-show="isLoginShow" @popup-change="LoginAuthChange" />`.
 */
export function useLoginAuth() {
  const page = usePage()
  const isLoginShow = shallowRef(false)
  // The page that the user sees is the one to ask.
  onEvent('LoginAuthPop', () => (isLoginShow.value ||= frontPage.value === page))
  return {
    isLoginShow,
    LoginAuthChange: ({ show }: { show: boolean }) => (isLoginShow.value = show),
    /** Runs a step, or offers a visitor to sign in. */
    async whenSignedIn(step: () => unknown) {
      const { checkToken } = await import('@/app/checkToken')
      if (await checkToken()) await step()
      else isLoginShow.value = true
    },
  }
}
