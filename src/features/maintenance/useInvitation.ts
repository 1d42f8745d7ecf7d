import type { Flag, Id } from '@contract'
import { whenSignedIn } from '@/app/whenSignedIn'
import { take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'

export const invitationText = ({ is_invited }: { is_invited: Flag }) => (is_invited ? '已邀请' : '邀请接单')

/** Asks a provider for a service, by its id. `look` reads how things stand, whatever came of it. */
export function useInvitation(look: () => Promise<unknown>) {
  return useAction(
    (id: Id) =>
      whenSignedIn(async () => {
        const answer = await take('/weixiu/invitation_order', { id })
        if (answer) toast(answer.msg, 2000)
        await look()
      }),
    look,
  )
}
