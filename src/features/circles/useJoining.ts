import type { Flag, Id } from '@contract'
import { dialog } from '@/app/dialog'
import { useLeave } from '@/app/leave'
import { apiPost } from '@/request/api'
import { ask } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'
import { useAction } from '@/runtime/useAction'

interface Joinable {
  id: Id
  is_fee: Flag
  /** In yuan. */
  fee: Id
}

interface Options {
  title?: string
  /** The owner has the request. */
  onSent: (msg: string) => void
  /** Reads how the user stands before the circle. */
  look?: () => Promise<unknown>
}

async function payEntryFee(gyq_id: Id) {
  const order = await ask('/order/recharge_gyq', { gyq_id })
  if (order) await openPage('/pagesCommon/gyqPayFee', {}, { gyqPayFee: { ...order, gyq_id } })
}

/** The way into a circle: its owner is asked, or the fee is paid that it takes. */
export function useJoining(
  circle: () => Joinable,
  { title = '确定申请加入该圈子？', onSent, look }: Options,
) {
  const { isFront } = useLeave()
  const { busy, run: request } = useAction(async () => {
    const { id, fee } = circle()
    const { code, msg } = await apiPost('/gyq/join_personal_gyq', { gyq_id: id })
    if (code === 200) return onSent(msg)
    if (code !== 220) return toast(msg, 3000)
    // Elsewhere it would seem to be the fee of another circle.
    if (!isFront()) return
    dialog.confirm({
      title,
      content: `加入该圈子需要支付${fee}元`,
      confirmText: '去支付',
      confirm: () => attempt(() => payEntryFee(id)),
    })
  }, look)

  /** Nothing is sent before the user has agreed. */
  const askFirst = () =>
    isFront() && dialog.confirm({ title, content: '申请后需圈主同意才能加入圈子', confirm: request })
  /** After a tap of his the backend asks for a fee by its answer. */
  const join = () => (circle().is_fee ? request() : askFirst())
  return { busy, join, askFirst }
}
