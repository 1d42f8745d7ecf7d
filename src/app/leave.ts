import { shallowRef } from 'vue'
import { toast } from '@/runtime/feedback'
import { usePage } from '@/runtime/page'
import { goBack, openPages, switchTab, topPage } from '@/runtime/stack'

/** Goes back, or to Home from a page that was opened alone. */
export const backOrHome = (pages = 1) =>
  openPages().length > 1 ? goBack(pages) : switchTab('/pages/index/index')

/** How a page leaves by itself, as after an answer. Whoever has gone on to another page meanwhile stays there. */
export function useLeave() {
  const page = usePage()
  const isFront = () => topPage() === page
  /** The last word stands, and the page is about to close: nothing else can be done on it. */
  const isLeaving = shallowRef(false)

  async function back(pages = 1) {
    if (isFront()) await backOrHome(pages)
  }
  /** Leaves the page once its last word could be read. */
  function toastThenBack(pages = 1, text = '', duration = 3000, icon?: 'success') {
    toast(text, duration, icon)
    if (!isFront()) return
    isLeaving.value = true
    setTimeout(async () => {
      await back(pages)
      // Whoever has gone on may come back, and goes on here.
      isLeaving.value = false
    }, duration)
  }
  return { isFront, isLeaving, back, toastThenBack }
}
