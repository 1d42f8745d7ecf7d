import { shallowRef } from 'vue'
import type { ApiAnswer } from '@contract'
import { attempt } from '@/runtime/attempt'
import { useLeave } from '@/app/leave'
import { toast } from '@/runtime/feedback'
import { onSecondChance } from '@/runtime/secondChance'
import { onEvent, usePage } from '@/runtime/page'
import { isEmptyValue } from '@/tool'
import { onReturn } from './onReturn'

/** Whether an answer brings no record. What needs several then gives this one in place of them all. */
export const isWithoutRecord = (answer: ApiAnswer<object>): answer is ApiAnswer<never> =>
  answer.code !== 200 || isEmptyValue(answer.data)

interface DetailOptions {
  fresh?: boolean
  told?: number
  stays?: boolean
  closes?: boolean
}

/**
 * The one record that a page is about. A page that is refused its record says why and closes; one that didn't get it
 * offers to try again. What has come once stays, with all that was typed about it, whatever a later reading says.
 */
export function useDetail<Detail extends object>(
  fetchDetail: () => Promise<ApiAnswer<Detail>>,
  /**
   * A `fresh` record is loaded again whenever the user comes back to the page. A refusal stands for `told` ms. A page that
   * `stays` has more to show than the record: `LoadAgain` takes its place while it `failed`. One that `closes` does so at
   * every refusal: without the right to read it there is nothing to do on it.
   */
  { fresh, told = 1000, stays, closes }: DetailOptions = {},
) {
  const page = usePage()
  const { isFront, back } = useLeave()
  const detail = shallowRef<Detail>()
  const failed = shallowRef(false)
  let request = 0
  /** What shows is older than something that has happened since. */
  let isStale = false
  let isRefused = false

  /** Leaves a page that has nothing to show. The others tell who looks at them why they stay as they are. */
  function tellRefusal(msg: string) {
    const isOver = closes || !detail.value
    if (isOver || isFront()) toast(msg, told)
    if (isOver) void back()
  }

  /** The reading begun last. */
  let latest: Promise<boolean>
  /** Answers whether the record has come or, if another reading has overtaken this one, how that ended. */
  const load = () => (latest = read())

  async function read(): Promise<boolean> {
    const mine = ++request
    // What is on the page outlives a bad connection.
    const answer = await (detail.value ? attempt(fetchDetail) : fetchDetail().catch(() => undefined))
    if (mine !== request) return latest
    isStale = !answer
    isRefused = !!answer && answer.code !== 200
    if (isRefused) {
      if (!stays) tellRefusal(answer!.msg)
    } else if (answer && !isEmptyValue(answer.data)) detail.value = answer.data
    else if (!detail.value && !stays) page.fail()
    failed.value = !detail.value
    return !isStale && !isRefused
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
