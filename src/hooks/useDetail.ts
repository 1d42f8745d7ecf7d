import { shallowRef } from 'vue'
import type { ApiAnswer } from '@contract'
import { attempt } from '@/runtime/attempt'
import { backOrHome } from '@/app/leave'
import { toast } from '@/runtime/feedback'
import { onEvent, usePage } from '@/runtime/page'
import { topPage } from '@/runtime/stack'
import { isEmptyValue } from '@/tool'

/**
 * The one record that a page is about. A page that is refused its record says why and closes; one that didn't get it
 * offers to try again.
 */
export function useDetail<Detail extends object>(fetchDetail: () => Promise<ApiAnswer<Detail>>) {
  const page = usePage()
  const detail = shallowRef<Detail>()
  let request = 0

  async function load() {
    const mine = ++request
    // What is on the page outlives a bad connection.
    const answer = await (detail.value ? attempt(fetchDetail) : fetchDetail().catch(() => undefined))
    if (mine !== request) return true
    if (answer && answer.code !== 200) {
      toast(answer.msg, 1000)
      if (topPage() === page) void backOrHome()
      return false
    }
    if (answer && !isEmptyValue(answer.data)) detail.value = answer.data
    else if (!detail.value) page.fail()
    return true
  }
  page.complete = load()
  onEvent('login_before', load)

  return {
    detail,
    load,
    change: (part: Partial<Detail>) => (detail.value = { ...detail.value!, ...part }),
  }
}
