/*
 * Asks again for entry to a circle, once `checkUserAuth` lets the user through. Without a fee he
 * confirms before the request is sent; with one it is sent at once, and the answer decides whether
 * a dialog leads on to `payEntryFee`.
 */
import type { Flag, Id } from '@contract'
import { dialog } from '@/app/dialog'
import { checkUserAuth } from '@/features/account/checks'
import { apiPost } from '@/request/api'
import { ask } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { emit } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'

async function payEntryFee(gyq_id: Id) {
  const order = await ask('/order/recharge_gyq', { gyq_id })
  // The order travels by event, so the page must be open before it is emitted.
  if (order && (await openPage('/pagesCommon/gyqPayFee'))) emit('gyqPayFee', { ...order, gyq_id })
}

/** Asks a circle's owner once more to be let in, or pays the fee that the circle takes. */
export const askAgain = ({ gyq_id, is_fee, fee }: { gyq_id: Id; is_fee: Flag; fee: string }) =>
  checkUserAuth(() => {
    const request = () => apiPost('/gyq/join_personal_gyq', { gyq_id })
    const title = '确定重新申请加入该圈子？'
    if (!is_fee) {
      dialog.confirm({
        title,
        content: '申请后需圈主同意才能加入圈子',
        confirm: () => attempt(async () => toast((await request()).msg, 2000)),
      })
      return
    }
    return attempt(async () => {
      const { code, msg } = await request()
      // Only code 220 leads to payment; any other, 200 included, ends with the backend's message.
      if (code !== 220) return toast(msg, 2000)
      dialog.confirm({
        title,
        content: `加入该圈子需要支付${fee}元`,
        confirmText: '去支付',
        confirm: () => attempt(() => payEntryFee(gyq_id)),
      })
    })
  })
