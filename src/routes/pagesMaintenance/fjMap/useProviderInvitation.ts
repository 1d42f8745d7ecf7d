/*
 * Invites a repairer to an order from the map. It loads his services, opens the list unless there
 * is exactly one, and asks again before repeating an invitation. The latest attempt is remembered
 * so that look can find out afterwards whether it arrived.
 */
import type { MaintenanceProviderDetail } from '@contract'
import { agrees } from '@/app/agrees'
import { useLeave } from '@/app/leave'
import { whenSignedIn } from '@/app/whenSignedIn'
import { hasArrived, invite } from '@/features/maintenance/useInvitation'
import { askWithList } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'
import { useAction } from '@/runtime/useAction'

const question = { title: '您已邀请过该师傅，是否再次邀请？', content: '' }

/** Asks a provider for his only service. Who has several is asked on the page that lists them. */
export function useProviderInvitation() {
  const { isFront } = useLeave()
  // Spares the request to the server for providers already known to be invited while this page
  // lives.
  const invited = new Set<number>()
  let latest: { provider: number; service: number } | undefined

  async function look() {
    if (!latest) return
    const arrived = await hasArrived(latest.service)
    if (arrived) {
      invited.add(latest.provider)
      toast('已邀请接单', 2000)
    }
    // False means that no answer was had, true that there was one, whether or not the invitation
    // had arrived.
    return arrived !== undefined
  }

  async function ask({ id, user_info }: MaintenanceProviderDetail) {
    const services = await attempt(() =>
      askWithList('/weixiu/detail_get_services_list', { wx_id: id, page: 1 }),
    )
    if (!services) return
    // Two entries are enough to tell one service from none or several.
    const [only, another] = services.list
    if (!only || another)
      return isFront() && openPage('/pagesMaintenance/allWXServe', { id, userId: user_info.user_id })
    // Set before the invitation is sent, so look can check it even if the sending gives no clear
    // result.
    latest = { provider: id, service: only.id }
    // He may have asked on an earlier visit.
    const waits = invited.has(id) || (await hasArrived(only.id))
    // An unknown answer from hasArrived counts as not invited, so no question is asked.
    if (waits && !(await agrees(question))) return
    if (await invite(only.id)) invited.add(id)
  }

  return useAction((provider: MaintenanceProviderDetail) => {
    // Cleared first: otherwise look could report the previous provider's invitation if this
    // attempt stops early.
    latest = undefined
    return whenSignedIn(() => ask(provider))
  }, look)
}
