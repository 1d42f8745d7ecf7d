import {
  BOSS,
  isOngoing,
  stepOfOrder,
  type Api,
  type CancelReason,
  type Id,
  type JobOrder,
  type OrderPosting,
  type OrderTerms,
  type Role,
} from '@contract'
import { shallowReactive } from 'vue'
import { dialog } from '@/app/dialog'
import { apiPost } from '@/request/api'
import { ask, askList, take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { swallowSecondTap } from '@/runtime/secondTap'
import { useAction } from '@/runtime/useAction'
import { openCancelForm, payFee } from './openOrder'

/** What the boss settles about an order: amounts in yuan, the share in percent. */
export interface FeeConfirmPayload {
  order_people_id: Id
  date: string
  wages: string
  fee_ceil: string
  val: string
}

type Order = Pick<OrderTerms, 'order_people_id'>
type Cancellable = Order & Pick<JobOrder, 'is_invitation'>
type Payable = Parameters<typeof payFee>[0]
type Step = '/order/refuse_order' | '/order/delete_order_records' | '/order/delete_order'

/**
 * What the two sides do with an order. The backend tells the other side in their chat. `changed` reads how things stand
 * once a step is through, refused, or its answer lost. A page that has nothing more to show of a cancelled order says
 * with `cancelled` what then. `pay` takes the introduction fee, on its own page unless told otherwise. Needs `OrderSheets`
 * in the page.
 */
export function useOrderActions(
  changed: () => unknown,
  {
    cancelled = changed,
    pay = payFee,
  }: { cancelled?: (text: string) => unknown; pay?: (order: Payable) => unknown } = {},
) {
  /** Takes a step and says how it went. Answers whether it was taken. */
  async function send<P extends keyof Api>(path: P, body: Api[P]['body'], done?: string, next = changed) {
    const answer = await take(path, body)
    if (answer) toast(done ?? answer.msg, 3000)
    await (answer ? next : changed)()
    return !!answer
  }

  const { run } = useAction(
    (action: () => unknown) => {
      // Another button may come to stand at the same place.
      swallowSecondTap()
      return action()
    },
    async () => changed(),
  )
  const step = (path: Step, done?: string) => (order: Order) =>
    run(() => send(path, { order_people_id: order.order_people_id }, done))

  /** Whether the open sheet has nothing more to ask about its order. */
  async function hasMoved(order_people_id: Id) {
    const { data: order } = await apiPost('/order/get_order_details', { order_people_id })
    if (!order) return false
    const step = stepOfOrder(order)
    return actions.settling ? step !== 'waiting' && step !== 'agreed' : !isOngoing(step)
  }

  const actions = shallowReactive({
    agree: ({ order_people_id }: Order) =>
      run(async () => {
        const { code, msg, data } = await apiPost('/order/agree_order', { order_people_id })
        if (code === 220 && data) {
          const { pay_price, order_pay_id } = data
          const confirm = () => pay({ order_people_id, order_pay_id })
          dialog.confirm({ title: msg, content: `立即支付介绍费用：${pay_price}`, confirm })
        } else toast(msg, 3000)
        await changed()
      }),
    refuse: step('/order/refuse_order', '拒绝成功'),
    remove: step('/order/delete_order_records', '订单已删除'),

    /** The order whose date and fee the boss is asked for, and the title that asks. */
    settling: undefined as { order: OrderTerms; title: string } | undefined,
    /** An application that still waits is agreed to by this alone. */
    settle: (order: OrderTerms, title: '设置介绍费' | '确认介绍费') => (actions.settling = { order, title }),
    /** Answers whether the dialog may close: what was refused can be mended, unless the order has moved on. */
    async confirmDateAndFee({ order_people_id, date, wages, fee_ceil, val }: FeeConfirmPayload) {
      const terms = { order_people_id, entry_time: date, wages, fee_ceil, fee: val }
      return (await send('/chat/confirm_starting_time_and_fee', terms)) || hasMoved(order_people_id)
    },

    /** The order that is to be cancelled, with the reasons to choose from. */
    cancelling: undefined as { order: Cancellable; role: Role; reasons: CancelReason[] } | undefined,
    /** Before the job is taken a reason will do; then the other side is asked. */
    cancel: (order: Cancellable, role: Role) =>
      run(async () => {
        const { order_people_id } = order
        const type = await ask('/order/get_order_cancel_type', { order_people_id })
        if (!type) return changed()
        if (type.cancel_type === 1) return openCancelForm(order, role)
        const reasons = await askList('/order/get_disposition', { order_people_id })
        if (reasons) actions.cancelling = { order, role, reasons }
      }),
    confirmCancel({ id, name }: CancelReason) {
      const { order, role } = actions.cancelling!
      // Who invited or applied takes that back.
      const isOwn = (order.is_invitation === 1) === (role === BOSS)
      const text = isOwn ? (role === BOSS ? '已取消邀请' : '已取消申请') : '已取消接单'
      const body = { order_people_id: order.order_people_id, cancel_reason_id: id, name }
      return send('/order/cancel_order', body, text, () => cancelled(text))
    },

    /** After a lost answer a sheet closes whose order has moved on. */
    async look() {
      const { order } = (actions.settling ?? actions.cancelling)!
      if (await hasMoved(order.order_people_id)) actions.closeSheets()
      return changed()
    },
    closeSheets: () => Object.assign(actions, { settling: undefined, cancelling: undefined }),

    /** Withdraws an application to cancel. */
    withdraw: ({ cancel_id }: { cancel_id: Id }) =>
      dialog.confirm({
        title: '确定取消申请？',
        content: '取消后将恢复正常接单流程哟',
        confirmText: '确认',
        confirm: () => run(() => send('/order/cancel_cancel_order', { cancel_id }, '已取消您的取消接单申请')),
      }),

    /** After an order that came to nothing: the worker applies again, the boss invites again. */
    restart: (
      order: Order & { job_info: Pick<OrderPosting, 'list_id' | 'list_type'> },
      to_user_id: Id,
      role: Role,
    ) =>
      run(async () => {
        const { list_id, list_type } = order.job_info
        if (!(await take('/order/reapply_order', { order_people_id: order.order_people_id })))
          return changed()
        const invites = role === BOSS && ({ initia_type: 1 } as const)
        return send(
          '/chat/order_taking',
          { list_id, list_type, to_user_id, ...invites },
          role === BOSS ? '您已发出接单邀请' : '您已发出接单申请',
        )
      }),
  })
  return actions
}

export type OrderActions = ReturnType<typeof useOrderActions>
