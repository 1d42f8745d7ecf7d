import type { Id } from '@contract'
import { shallowReactive } from 'vue'
import { whenSignedIn } from '@/app/whenSignedIn'
import { askWithList, take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'

/** Asks the provider of a service to do it. Answers whether that arrived. */
export async function invite(id: Id) {
  const answer = await take('/weixiu/invitation_order', { id })
  if (answer) toast(answer.msg, 2000)
  return !!answer
}

/** Whether an invitation for a service waits for its provider. Nothing when that can't be read. */
export async function hasArrived(service: Id) {
  const waiting = await askWithList('/weixiu/weixiu_record', { page: 1, type: 1, weixiu_type: 1 })
  return waiting?.list.some(({ id, status }) => String(id) === String(service) && status === 0)
}

/** Asks for services, each once: who has asked for one sees that as long as the page is open, and later when he taps. */
export function useInvitation() {
  const invited = shallowReactive(new Set<string>())
  let latest = ''

  async function look() {
    const arrived = await hasArrived(latest)
    if (arrived) invited.add(latest)
    return arrived !== undefined
  }
  const { run } = useAction((id: Id) => {
    latest = String(id)
    return whenSignedIn(async () => {
      // He may have asked on an earlier visit.
      const waits = await hasArrived(id)
      if (waits) toast('您已邀请过该师傅，请等待对方处理', 2000)
      if (waits || (await invite(id))) invited.add(String(id))
    })
  }, look)

  /** The button for a service. */
  return (id: Id) => {
    const off = invited.has(String(id))
    return { text: off ? '已邀请' : '邀请接单', off, run: () => off || run(id) }
  }
}
