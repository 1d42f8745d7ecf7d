import { watch } from 'vue'
import { toast } from '@/runtime/feedback'
import { onBackPress, usePage } from '@/runtime/page'
import { frontPage, openPages } from '@/runtime/stack'
import { tabBar } from '@/runtime/tabBar'

const secondPressWithin = 2000

/** On a tab page that stands alone the back key leaves the app at its second press only. */
export function useDoubleBackToQuit() {
  let hinted = 0
  onBackPress(() => {
    // A layer that hides the tab bar closes first.
    if (tabBar.hidden) return true
    if (openPages().length > 1 || Date.now() - hinted < secondPressWithin) return false
    hinted = Date.now()
    toast('再按一次退出应用', secondPressWithin)
    return true
  })
}

/** Hides the tab bar while a layer of the page is open. */
export function useTabBarHidden(isOpen: () => boolean) {
  const page = usePage()
  watch(
    () => frontPage.value === page && isOpen(),
    (hides, _, onCleanup) => {
      if (!hides) return
      tabBar.hidden = true
      onCleanup(() => (tabBar.hidden = false))
    },
    { immediate: true },
  )
}
