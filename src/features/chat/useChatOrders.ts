import { BOSS, isOngoing, stepOfOrder, type Id, type JobOrder, type PostingListType } from '@contract'
import { shallowReactive } from 'vue'
import { dialog } from '@/app/dialog'
import { confirmTerms } from '@/features/orders/confirmTerms'
import { requestOrderAgain } from '@/features/orders/newOrder'
import type { FeeConfirmPayload, Question } from '@/features/orders/questions'
import { apiPost } from '@/request/api'
import { ask, take } from '@/request/ask'
import { toast } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'
import { orderAndTell, takeAndTell } from './openSteps'
import { contextOf, type OrderMove } from './tellStep'

/** An order, and the card in the job chat that asks about it, if the user sees that. */
interface Asked {
  order_people_id: Id
  message_id?: string
}

interface Options {
  place: 'chat' | 'circle'
  /** Reads how orders stand. */
  changed: () => unknown
  /** Takes the introduction fee. */
  pay: (order_people_id: Id) => unknown
  /** With whom the user talks: a card can name orders with others. */
  peerId?: string
  /** The boss has agreed to an application. */
  agreed?: (order_people_id: Id) => unknown
}

/** What the two sides do with their orders from the cards of a chat. */
export function useChatOrders({ place, changed, pay, peerId, agreed }: Options) {
  /** What a card says proves nothing: the order itself tells its fee and its sides. */
  async function load(order_people_id: Id) {
    const order = await ask('/order/get_order_details', { order_people_id })
    if (!order || peerId === undefined || String(order.to_user.user_id) === peerId) return order
    toast('这条接单不是您和对方之间的', 3000)
  }
  const notice = (step: OrderMove['step'], order: JobOrder, msg_id = order.msg_id): OrderMove => ({
    step,
    place,
    context: contextOf(order),
    order: { ...order, msg_id },
  })

  async function refuse(
    step: 'refuseApplication' | 'refuseInvitation',
    { order_people_id, message_id }: Asked,
  ) {
    const path = step === 'refuseInvitation' ? '/order/refuse_order' : '/chat/cancel_order_taking'
    const order = await load(order_people_id)
    if (order) await takeAndTell(notice(step, order, message_id), () => take(path, { order_people_id }))
    await changed()
  }

  /** Asks the boss for date and fee. With a notice that is his yes to an application. */
  function askTerms(order: JobOrder, yes?: OrderMove) {
    const { order_people_id } = order
    async function onConfirm({ date, wages, fee_ceil, val }: FeeConfirmPayload) {
      const terms = { order_people_id, entry_time: date, wages, fee_ceil, fee: val }
      const answer = await confirmTerms(terms, yes && ((send) => takeAndTell(yes, send)))
      if (answer) toast(answer.msg || '上岗时间已确认', 3000)
      if (answer && yes) await agreed?.(order_people_id)
      await (answer ? changed() : orders.look())
      return !!answer
    }
    const title = yes ? '设置介绍费' : '确认介绍费'
    orders.sheet = { asks: 'terms', id: order_people_id, order, title, waits: false, onConfirm }
  }

  const orders = shallowReactive({
    refuseApplication: (asked: Asked) => refuse('refuseApplication', asked),
    refuseInvitation: (asked: Asked) => refuse('refuseInvitation', asked),
    async agreeToInvitation({ order_people_id, message_id }: Asked) {
      const order = await load(order_people_id)
      const answer =
        order &&
        (await takeAndTell(notice('agreeInvitation', order, message_id), () =>
          apiPost('/order/agree_order', { order_people_id }),
        ))
      if (answer?.code === 220 && answer.data)
        dialog.confirm({
          title: answer.msg,
          content: `立即支付介绍费用：${answer.data.pay_price}`,
          confirm: () => pay(order_people_id),
        })
      else if (answer) toast(answer.msg || '已同意', 3000)
      await changed()
    },

    sheet: undefined as Question | undefined,
    closeSheet: () => (orders.sheet = undefined),
    async agreeToApplication({ order_people_id, message_id }: Asked) {
      const order = await load(order_people_id)
      if (order) askTerms(order, notice('agreeApplication', order, message_id))
    },
    async settle({ order_people_id }: Asked) {
      const order = await load(order_people_id)
      if (order) askTerms(order)
    },
    /** After a lost answer or a refusal: the question goes if the order has moved on. */
    async look() {
      const { sheet } = orders
      const order = sheet && (await apiPost('/order/get_order_details', { order_people_id: sheet.id })).data
      if (order && (order.entry_time || !isOngoing(stepOfOrder(order)))) orders.closeSheet()
      return changed()
    },

    /** After an order that came to nothing the worker applies again, the boss invites again. */
    async restart(order_people_id: Id, subject: { list_id: Id; list_type: PostingListType }) {
      const previous = await load(order_people_id)
      if (!previous) return
      const invites = storage.get('roleStatus') === BOSS
      const offer = { ...subject, to_user_id: previous.to_user.user_id }
      const order = await orderAndTell(
        { step: invites ? 'invite' : 'apply', place, context: contextOf(previous), offer },
        () => requestOrderAgain(order_people_id, offer, invites),
      )
      await changed()
      return order
    },
  })

  return orders
}

export type ChatOrders = ReturnType<typeof useChatOrders>
