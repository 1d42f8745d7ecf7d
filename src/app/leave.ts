import { toast } from '@/runtime/feedback'
import { goBack, openPages, switchTab, topPage } from '@/runtime/stack'

/** Goes back, or to Home from a page that was opened alone. */
export const backOrHome = (pages = 1) =>
  openPages().length > 1 ? goBack(pages) : switchTab('/pages/index/index')

/** Leaves the page once its last word could be read. A user who has left before stays where they are. */
export function toastThenBack(pages = 1, text = '', duration = 3000, icon?: 'success') {
  const page = topPage()
  toast(text, duration, icon)
  setTimeout(() => topPage() === page && backOrHome(pages), duration)
}
