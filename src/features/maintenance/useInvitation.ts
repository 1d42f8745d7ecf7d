import type { Id } from '@contract'
import { shallowReactive } from 'vue'
import { whenSignedIn } from '@/app/whenSignedIn'
import { askWithList, take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'

/** Asks a provider by the id of a service, or by his own for his latest one. Answers whether that arrived. */
export async function invite(id: Id) {
  const answer = await take('/weixiu/invitation_order', { id })
  if (answer) toast(answer.msg, 2000)
  return !!answer
}

/** Asks for services. Who has asked for one sees that as long as the page is open. */
export function useInvitation() {
  const invited = shallowReactive(new Set<string>())
  let latest = ''

  /** After a lost answer: an order that waits for its provider tells that it has arrived. */
  async function look() {
    const waiting = await askWithList('/weixiu/weixiu_record', { page: 1, type: 1, weixiu_type: 1 })
    if (!waiting) return false
    if (waiting.list.some(({ id, status }) => String(id) === latest && status === 0)) invited.add(latest)
  }
  const { run } = useAction((id: Id) => {
    latest = String(id)
    return whenSignedIn(async () => (await invite(id)) && invited.add(String(id)))
  }, look)

  /** The button for a service. */
  return (id: Id) => {
    const off = invited.has(String(id))
    return { text: off ? '已邀请' : '邀请接单', off, run: () => off || run(id) }
  }
}
