import { onBeforeUnmount, watch, type Ref } from 'vue'
import { usePage } from '@/runtime/page'
import { swallowSecondTap } from '@/runtime/secondTap'

/** The back key closes what lies over the page before it leaves the page. */
export function useBackToClose(show: Ref<boolean>) {
  const page = usePage()
  let release: () => void = () => {}
  watch(
    show,
    (shown, before) => {
      release()
      if (shown || before) swallowSecondTap()
      if (shown)
        release = page.hook('backPress', () => {
          show.value = false
          return true
        })
    },
    { immediate: true },
  )
  onBeforeUnmount(() => release())
}
