import type { Id } from '@contract'
import { useLoginAuth } from '@/hooks/useLoginAuth'
import { take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'

/** Asks a provider for a service, by its id. `changed` hears when he has been. */
export function useInvitation(changed: () => unknown) {
  const { whenSignedIn } = useLoginAuth()
  return useAction((id: Id) =>
    whenSignedIn(async () => {
      const answer = await take('/weixiu/invitation_order', { id })
      if (!answer) return
      toast(answer.msg, 2000)
      await changed()
    }),
  )
}
