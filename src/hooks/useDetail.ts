import { shallowRef } from 'vue'
import type { ApiAnswer } from '@contract'
import { attempt } from '@/runtime/attempt'
import { backOrHome } from '@/app/leave'
import { toast } from '@/runtime/feedback'
import { onEvent, usePage } from '@/runtime/page'
import { topPage } from '@/runtime/stack'

/** The one record that a page is about. Without it the page says why and closes. */
export function useDetail<Detail extends object>(fetchDetail: () => Promise<ApiAnswer<Detail>>) {
  const page = usePage()
  const detail = shallowRef<Detail>()
  let request = 0

  async function load() {
    const mine = ++request
    const answer = await attempt(fetchDetail)
    if (mine !== request) return true
    if (answer?.code === 200) {
      detail.value = answer.data
      return true
    }
    if (answer) toast(answer.msg, 1000)
    // What is on the page outlives a bad connection.
    else if (detail.value) return true
    if (topPage() === page) void backOrHome()
    return false
  }
  page.complete = load()
  onEvent('login_before', load)

  return {
    detail,
    load,
    change: (part: Partial<Detail>) => (detail.value = { ...detail.value!, ...part }),
  }
}
