import {
  BOSS,
  isOngoing,
  stepOfOrder,
  type Api,
  type CancelReason,
  type Id,
  type JobOrder,
  type OrderPosting,
  type OrderStep,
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
import type { Terms } from './feeText'
import { requestOrderAgain } from './newOrder'
import { openCancelForm, payFee } from './openOrder'

/** What the boss settles about an order: amounts in yuan, the share in percent. */
export interface FeeConfirmPayload {
  date: string
  wages: string
  fee_ceil: string
  val: string
}

type Order = Pick<OrderTerms, 'order_people_id'>

/** What a sheet asks about the order `id`. It stays open when `onConfirm` answers false. */
interface Asked<Answer> {
  id: Id
  onConfirm: (answer: Answer) => Promise<boolean>
}

/** When work begins and what it costs. An application that still `waits` is agreed to first. */
interface TermsQuestion extends Asked<FeeConfirmPayload> {
  asks: 'terms'
  order: Terms
  title: string
  waits: boolean
}

/** What it costs alone: the date follows on the order's page. */
interface FeeQuestion extends Asked<string> {
  asks: 'fee'
}

/** Why it is cancelled. */
interface ReasonQuestion extends Asked<CancelReason> {
  asks: 'reason'
  reasons: CancelReason[]
}

type Question = TermsQuestion | FeeQuestion | ReasonQuestion

/** How long a question stands. */
const isOpen: Record<Question['asks'], (step: OrderStep) => boolean> = {
  terms: (step) => step === 'waiting' || step === 'agreed',
  fee: (step) => step === 'waiting',
  reason: isOngoing,
}

/**
 * What the two sides do with an order. `changed` reads how things stand once a step is through, refused, or its answer
 * lost. A page that has nothing more to show of a cancelled order says with `cancelled` what then. `pay` takes the
 * introduction fee, on its own page unless told otherwise. Needs `OrderSheets` in the page.
 *
 * Some lists name an order to a step by another `id` than its own.
 */
export function useOrderActions(
  changed: () => unknown,
  {
    cancelled = changed,
    pay = payFee,
  }: { cancelled?: (text: string) => unknown; pay?: (order: JobOrder) => unknown } = {},
) {
  /** Takes a step and says how it went. Answers whether it was taken. */
  async function send<P extends keyof Api>(
    path: P,
    body: Api[P]['body'],
    done?: string,
    next: (text: string) => unknown = changed,
  ) {
    const answer = await take(path, body)
    const text = done ?? answer?.msg ?? ''
    if (answer) toast(text, 3000)
    await (answer ? next(text) : changed())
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

  /** Agrees. Where a fee has to be paid before, the user is asked. */
  async function sendYes(order_people_id: Id, fee?: Id) {
    const { code, msg, data } = await apiPost('/order/agree_order', { order_people_id, fee })
    if (code === 220) {
      const confirm = async () => {
        const order = await ask('/order/get_order_details', { order_people_id })
        if (order) await pay(order)
      }
      dialog.confirm({ title: msg, content: data ? `立即支付介绍费用：${data.pay_price}` : '', confirm })
    } else toast(msg, 3000)
    await changed()
    return code === 200 || code === 220
  }

  /** Closes the open sheet if its order has moved on meanwhile. */
  async function askAgain() {
    const { sheet } = actions
    if (!sheet) return
    const { data: order } = await apiPost('/order/get_order_details', { order_people_id: sheet.id })
    if (!order) return
    const step = stepOfOrder(order)
    if (sheet.asks === 'terms') sheet.waits &&= step === 'waiting'
    if (!isOpen[sheet.asks](step)) actions.sheet = undefined
  }

  function askTerms(order: Terms, title: string, id: Id, waits: boolean) {
    const question: TermsQuestion = { asks: 'terms', id, order, title, waits, onConfirm }
    async function onConfirm({ date, wages, fee_ceil, val }: FeeConfirmPayload) {
      if (question.waits) question.waits = !(await take('/order/agree_order', { order_people_id: id }))
      const terms = { order_people_id: id, entry_time: date, wages, fee_ceil, fee: val }
      const answer = !question.waits && (await take('/chat/confirm_starting_time_and_fee', terms))
      if (answer) toast(answer.msg, 3000)
      await (answer ? changed() : actions.look())
      return !!answer
    }
    actions.sheet = question
  }

  const actions = shallowReactive({
    sheet: undefined as Question | undefined,
    closeSheet: () => (actions.sheet = undefined),
    /** After a lost answer. */
    async look() {
      await askAgain()
      return changed()
    },

    /** A worker's yes to an invitation. */
    agree: ({ order_people_id }: Order) => run(() => sendYes(order_people_id)),
    refuse: (order: Order, id: Id = order.order_people_id) =>
      run(() => send('/order/refuse_order', { order_people_id: id }, '拒绝成功')),
    /** A boss's no to an application, in the list of them and in the chat. */
    decline: (order: Order, id: Id = order.order_people_id) =>
      run(() => send('/chat/cancel_order_taking', { order_people_id: id }, '拒绝成功')),
    remove: ({ order_people_id }: Order) =>
      run(() => send('/order/delete_order_records', { order_people_id }, '订单已删除')),
    /** The same in the worker's records. */
    removeRecord: (id: Id) => run(() => send('/order/delete_order', { order_people_id: id })),

    settle: (order: Terms, title: '设置介绍费' | '确认介绍费') =>
      askTerms(order, title, order.order_people_id, false),
    /** A boss's yes to an application. */
    accept: (order: Terms, id: Id = order.order_people_id) => askTerms(order, '设置介绍费', id, true),
    /** A boss's yes to whoever has taken his posting. Only a share of the wages has to be named as an amount. */
    acceptAtOnce: (id: Id, { is_fee, fee_type }: Pick<OrderTerms, 'is_fee' | 'fee_type'>) =>
      is_fee === 1 && fee_type === 2
        ? (actions.sheet = { asks: 'fee', id, onConfirm: (fee) => sendYes(id, fee) })
        : run(() => sendYes(id, 0)),

    /** Before the job is taken a reason will do; then the other side is asked. */
    cancel: (order: Order, role: Role, done?: string) =>
      run(async () => {
        const { order_people_id } = order
        const type = await ask('/order/get_order_cancel_type', { order_people_id })
        if (!type) return changed()
        if (type.cancel_type === 1) return openCancelForm(order, role)
        if (type.cancel_type !== 0) return
        const reasons = await askList('/order/get_disposition')
        const onConfirm = ({ id: cancel_reason_id, name }: CancelReason) =>
          send('/order/cancel_order', { order_people_id, cancel_reason_id, name }, done, cancelled)
        if (reasons) actions.sheet = { asks: 'reason', id: order_people_id, reasons, onConfirm }
      }),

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
      { order_people_id, job_info }: Order & { job_info: Pick<OrderPosting, 'list_id' | 'list_type'> },
      to_user_id: Id,
      role: Role,
      done = changed,
    ) =>
      run(async () => {
        const { list_id, list_type } = job_info
        const offer = { list_id, list_type, to_user_id }
        const order = await requestOrderAgain(order_people_id, offer, role === BOSS)
        if (!order) return changed()
        toast(role === BOSS ? '您已发出接单邀请' : '您已发出接单申请', 3000)
        return done()
      }),
  })
  return actions
}

export type OrderActions = ReturnType<typeof useOrderActions>
