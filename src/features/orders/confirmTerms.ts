import type { Api, ApiAnswer } from '@contract'
import { take } from '@/request/ask'

type Terms = Api['/chat/confirm_starting_time_and_fee']['body']
export type Send = () => Promise<ApiAnswer<null> | undefined>

/**
 * A boss says when the work begins and what it costs. With his yes to an application, `agree` sends it: while an earlier
 * yes is on its way that one counts, and he reads so.
 */
export async function confirmTerms(terms: Terms, agree = (send: Send) => send()) {
  let hasLeft = false
  const answer = await agree(() => {
    hasLeft = true
    return take('/chat/confirm_starting_time_and_fee', terms)
  })
  return answer && !hasLeft ? { ...answer, msg: '已按您先前填写的内容确认' } : answer
}
