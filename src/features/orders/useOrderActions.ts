import {
  BOSS,
  stepOfOrder,
  type Api,
  type ApiAnswer,
  type CancelReason,
  type Flag,
  type Id,
  type OrderPosting,
  type OrderTerms,
  type Role,
} from '@contract'
import { shallowReactive } from 'vue'
import { dialog } from '@/app/dialog'
import { orderAndTell, takeAndTell } from '@/features/chat/openSteps'
import { contextOf, type OrderMove } from '@/features/chat/tellStep'
import { apiPost } from '@/request/api'
import { ask, askList, take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { swallowSecondTap } from '@/runtime/secondTap'
import { useAction } from '@/runtime/useAction'
import { confirmTerms, type Send } from './confirmTerms'
import type { Terms } from './feeText'
import { requestOrderAgain } from './newOrder'
import { openCancelForm, payFee } from './openOrder'
import { stands, type FeeConfirmPayload, type Question, type TermsQuestion } from './questions'

type Order = Pick<OrderTerms, 'order_people_id'>
/** An order that names the chat of its two sides. */
type Told = OrderMove['order'] & Parameters<typeof contextOf>[0]

/** Takes a step, and tells the other side in their chat. */
const tell = <Answer extends ApiAnswer<unknown>>(
  step: OrderMove['step'],
  order: Told,
  request: () => Promise<Answer | undefined>,
) => takeAndTell({ step, place: 'page', context: contextOf(order), order }, request)

type Yes = ApiAnswer<Api['/order/agree_order']['data']>
const sendYes = (order_people_id: Id, fee?: Id) => apiPost('/order/agree_order', { order_people_id, fee })

/**
 * What the two sides do with an order. `changed` reads how things stand once a step is through, refused, or its answer
 * lost. A page that has nothing more to show of a cancelled order says with `cancelled` what then. Needs `OrderSheets` in
 * the page.
 *
 * Some lists name an order to a step by another `id` than its own.
 */
export function useOrderActions(changed: () => unknown, cancelled: (text: string) => unknown = changed) {
  const { run } = useAction(
    (action: () => unknown) => {
      // Another button may come to stand at the same place.
      swallowSecondTap()
      return action()
    },
    async () => changed(),
  )

  /** Says how a step went. Answers whether it was taken. */
  async function finish(
    step: Promise<{ msg: string } | undefined>,
    done?: string,
    next: (text: string) => unknown = changed,
  ) {
    const answer = await step
    const text = done ?? (answer?.msg || '操作成功')
    if (answer) toast(text, 3000)
    await (answer ? next(text) : changed())
    return !!answer
  }

  /** Where a fee has to be paid before, the user is asked. */
  async function finishYes(order_people_id: Id, step: Promise<Yes | undefined>) {
    const { code, msg, data } = (await step)!
    if (code === 220) {
      const confirm = async () => {
        const due = await ask('/order/get_order_details', { order_people_id })
        if (due) await payFee(due)
      }
      dialog.confirm({ title: msg, content: data ? `立即支付介绍费用：${data.pay_price}` : '', confirm })
    } else toast(msg || '已同意', 3000)
    await changed()
    return code === 200 || code === 220
  }

  function askTerms(order: Terms & Told, id: Id, waits: boolean) {
    const title = waits ? '设置介绍费' : '确认介绍费'
    const question: TermsQuestion = { asks: 'terms', id, order, title, waits, onConfirm }
    async function onConfirm({ date, wages, fee_ceil, val }: FeeConfirmPayload) {
      if (question.waits) question.waits = !(await take('/order/agree_order', { order_people_id: id }))
      const terms = { order_people_id: id, entry_time: date, wages, fee_ceil, fee: val }
      const agree = (send: Send) => tell('agreeApplication', order, send)
      const isSettled = !question.waits && (await finish(confirmTerms(terms, waits ? agree : undefined)))
      if (!isSettled) await actions.look()
      return isSettled
    }
    actions.sheet = question
  }

  const actions = shallowReactive({
    sheet: undefined as Question | undefined,
    closeSheet: () => (actions.sheet = undefined),
    /** After a lost answer or a refusal: a sheet closes whose order has moved on. */
    async look() {
      const { sheet } = actions
      const order = sheet && (await apiPost('/order/get_order_details', { order_people_id: sheet.id })).data
      if (order) {
        const step = stepOfOrder(order)
        if (sheet.asks === 'terms') sheet.waits &&= step === 'waiting'
        if (!stands[sheet.asks](step)) actions.closeSheet()
      }
      return changed()
    },

    /** A worker's yes to an invitation. */
    agree: (order: Told) =>
      run(() => {
        const { order_people_id: id } = order
        return finishYes(
          id,
          tell('agreeInvitation', order, () => sendYes(id)),
        )
      }),
    refuse: (order: Told & { is_invitation?: Flag; initia_type?: Flag }, id: Id = order.order_people_id) =>
      run(() => {
        const isInvited = (order.is_invitation ?? order.initia_type) === 1
        const request = () => take('/order/refuse_order', { order_people_id: id })
        return finish(tell(isInvited ? 'refuseInvitation' : 'refuseApplication', order, request), '拒绝成功')
      }),
    /** A boss's no in the list of applications. */
    decline: (order: Told, id: Id) =>
      run(() => {
        const request = () => take('/chat/cancel_order_taking', { order_people_id: id })
        return finish(tell('refuseApplication', order, request), '拒绝成功')
      }),
    remove: ({ order_people_id }: Order) =>
      run(() => finish(take('/order/delete_order_records', { order_people_id }), '订单已删除')),
    /** The same in the worker's records. */
    removeRecord: (id: Id) => run(() => finish(take('/order/delete_order', { order_people_id: id }))),

    /** A boss says when the work of an agreed order begins and what it costs. */
    settle: (order: Terms & Told) => askTerms(order, order.order_people_id, false),
    /** The same with his yes to an application. */
    accept: (order: Terms & Told, id: Id = order.order_people_id) => askTerms(order, id, true),
    /** A boss's yes to whoever has taken his posting. Only a share of the wages has to be named as an amount. */
    acceptAtOnce: (id: Id, { is_fee, fee_type }: Pick<OrderTerms, 'is_fee' | 'fee_type'>) => {
      const onConfirm = (fee: Id) => finishYes(id, sendYes(id, fee))
      if (is_fee !== 1 || fee_type !== 2) return run(() => onConfirm(0))
      actions.sheet = { asks: 'fee', id, onConfirm }
    },

    /** Before the job is taken a reason will do; then the other side is asked. */
    cancel: (order: Told, role: Role, done?: string) =>
      run(async () => {
        const { order_people_id } = order
        const type = await ask('/order/get_order_cancel_type', { order_people_id })
        if (!type) return changed()
        if (type.cancel_type === 1) return openCancelForm(order, role)
        if (type.cancel_type !== 0) return
        const reasons = await askList('/order/get_disposition')
        if (!reasons) return
        const onConfirm = ({ id: cancel_reason_id, name }: CancelReason) => {
          const request = () => take('/order/cancel_order', { order_people_id, cancel_reason_id, name })
          const step = role === BOSS ? 'cancelInvitation' : 'cancelApplication'
          return finish(tell(step, order, request), done, cancelled)
        }
        actions.sheet = { asks: 'reason', id: order_people_id, reasons, onConfirm }
      }),

    /** Withdraws an application to cancel. */
    withdraw: ({ cancel_id }: { cancel_id: Id }) =>
      dialog.confirm({
        title: '确定取消申请？',
        content: '取消后将恢复正常接单流程哟',
        confirmText: '确认',
        confirm: () =>
          run(() => finish(take('/order/cancel_cancel_order', { cancel_id }), '已取消您的取消接单申请')),
      }),

    /** After an order that came to nothing: the worker applies again, the boss invites again. */
    restart: (
      order: Told,
      { list_id, list_type }: Pick<OrderPosting, 'list_id' | 'list_type'>,
      role: Role,
      done = changed,
    ) =>
      run(async () => {
        const context = contextOf(order)
        const offer = { list_id, list_type, to_user_id: context.profile.to_user.id }
        const step = role === BOSS ? 'invite' : 'apply'
        const next = await orderAndTell({ step, place: 'page', context, offer }, () =>
          requestOrderAgain(order.order_people_id, offer, role === BOSS),
        )
        if (!next) return changed()
        toast(role === BOSS ? '您已发出接单邀请' : '您已发出接单申请', 3000)
        return done()
      }),
  })
  return actions
}

export type OrderActions = ReturnType<typeof useOrderActions>
