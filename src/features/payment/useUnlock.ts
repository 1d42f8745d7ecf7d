import type { Id } from '@contract'
import { shallowRef } from 'vue'
import { dialog } from '@/app/dialog'
import { whenSignedInHere } from '@/app/whenSignedIn'
import { useAction } from '@/runtime/useAction'

interface Fee {
  /** What the user is asked first; it names the fee. */
  question: () => string
  /** Asks the backend for the payment. A refusal has been told to the user. */
  build: () => Promise<{ order_id: Id; type: Id } | undefined>
  /** Follows once the payment's sheet has closed. It may be paid without a word about it: the answer got lost. */
  closed: (paid: boolean) => unknown
}

/**
 * The way to what a fee unlocks: signing in, the question, the payment. `payInfo` and `close` belong to the payment's sheet,
 * `paymentDetailPayFee`.
 */
export function useUnlock({ question, build, closed }: Fee) {
  const payInfo = shallowRef<Awaited<ReturnType<typeof build>>>()

  const { busy, run: pay } = useAction(async () => {
    payInfo.value = await build()
    // Another phone may have paid.
    if (!payInfo.value) await closed(false)
  })
  const { run: unlock } = useAction(() =>
    whenSignedInHere(() => dialog.confirm({ title: '', content: question(), confirm: () => pay() })),
  )

  function close(paid?: 2) {
    payInfo.value = undefined
    return closed(!!paid)
  }
  return { busy, unlock, payInfo, close }
}
