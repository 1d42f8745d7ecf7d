import { shallowRef } from 'vue'
import type { ApiAnswer } from '@contract'
import { attempt } from '@/runtime/attempt'
import { backOrHome } from '@/app/leave'
import { toast } from '@/runtime/feedback'
import { onSecondChance } from '@/runtime/secondChance'
import { onEvent, usePage } from '@/runtime/page'
import { topPage } from '@/runtime/stack'
import { isEmptyValue } from '@/tool'
import { onReturn } from './onReturn'

/** Whether an answer brings no record. What needs several then gives this one in place of them all. */
export const isWithoutRecord = (answer: ApiAnswer<object>): answer is ApiAnswer<never> =>
  answer.code !== 200 || isEmptyValue(answer.data)

/**
 * The one record that a page is about. A page that is refused its record says why and closes; one that didn't get it
 * offers to try again.
 */
export function useDetail<Detail extends object>(
  fetchDetail: () => Promise<ApiAnswer<Detail>>,
  /**
   * A `fresh` record is loaded again whenever the user comes back to the page. A refusal stands for `told` ms. A page that
   * `stays` has more to show than the record: `LoadAgain` takes its place while it `failed`.
   */
  { fresh, told = 1000, stays }: { fresh?: boolean; told?: number; stays?: boolean } = {},
) {
  const page = usePage()
  const detail = shallowRef<Detail>()
  const failed = shallowRef(false)
  let request = 0
  /** What shows is older than something that has happened since. */
  let isStale = false
  let isRefused = false

  /** Answers whether the record has come. */
  async function load() {
    const mine = ++request
    // What is on the page outlives a bad connection.
    const answer = await (detail.value ? attempt(fetchDetail) : fetchDetail().catch(() => undefined))
    if (mine !== request) return true
    isStale = !answer
    isRefused = !!answer && answer.code !== 200
    if (isRefused && !stays) {
      toast(answer!.msg, told)
      if (topPage() === page) void backOrHome()
    } else if (!isRefused && answer && !isEmptyValue(answer.data)) detail.value = answer.data
    else if (!detail.value && !stays) page.fail()
    failed.value = !detail.value
    return !isStale
  }
  page.complete = load().then(() => !isRefused || !!stays)
  onEvent('login_before', load)
  if (fresh) onReturn(load)
  onSecondChance(() => isStale && detail.value && load())

  return {
    detail,
    failed,
    load,
    change: (part: Partial<Detail>) => (detail.value = { ...detail.value!, ...part }),
  }
}
