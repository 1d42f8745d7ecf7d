import type { BuiltOrderFee, Id, OrderStatus } from '@contract'
import { apiPost } from '@/request/api'
import { ask, askRecord } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { orderResult, resultOfPayment } from './results'
import type { Due, PaymentSettings } from './usePayment'
import type { Wallet } from './ways'

/** The road of fees that stand with the app: they are paid at once, or WeChat has to open. */
const feeRoad = {
  paidCode: 2000,
  onlineCode: 200,
  tell: (order_pay_id: Id) => apiPost('/order/test_order_pay', { order_pay_id }),
  result: resultOfPayment,
}
/** That of orders that are built first. */
const builtRoad = { paidCode: 200, isNew: true, result: orderResult } as const

const orderWays = { money: 1, points: 2 }

/** What the user owes for a job order or a trade. Without a payment of its own nothing is due. */
async function orderFee(order_people_id: Id, id?: Id, endReason?: string): Promise<Due | undefined> {
  if (!id) return
  const wallet = await ask('/order/get_pay_info', { order_people_id })
  const fee = wallet?.order_info
  return fee && { id, yuan: fee.fee, secondsLeft: fee.order_pay_time_remaining, endReason, wallet }
}

const jobFee = (order_people_id: Id) => `fee:${order_people_id}`

/** The worker's fee for a job that was found here. Who opens it may not know its payment. */
export const introductionFee = (order_people_id: Id, order_pay_id?: Id): PaymentSettings => ({
  ...feeRoad,
  subject: jobFee(order_people_id),
  ways: orderWays,
  async load() {
    const order = await ask('/order/get_order_details', { order_people_id })
    const isPaid = order?.order_pay_status === 30 && '介绍费已支付'
    const isOver = order?.total_order_status === 2 && '接单已结束，无需支付'
    return orderFee(order_people_id, order_pay_id || order?.order_pay_id, isPaid || isOver || undefined)
  },
  pay: (order_pay_id, order_type) => apiPost('/order/pay_order', { order_pay_id, order_type }),
  toldOf: (id) => id,
})

/** The same fee from its card in a chat, where one tap pays it. */
export const feeOnCard = (order_people_id: Id): PaymentSettings => {
  const stand = async () => {
    const { code, data } = await apiPost('/chat/is_pay', { order_people_id })
    return code === 200 ? Number(data) : 0
  }
  return {
    ...feeRoad,
    subject: jobFee(order_people_id),
    ways: { money: 1 },
    async load() {
      const [isDue, { code, data }] = await Promise.all([
        stand().then((status) => status === 2),
        apiPost('/order/get_order_details', { order_people_id }),
      ])
      if (code === 200 && data.fee)
        return { id: order_people_id, yuan: data.fee, endReason: isDue ? undefined : '无需支付' }
    },
    paidCode: 200,
    pay: () => apiPost('/chat/pay_fee', { order_people_id }),
    toldOf: (_, answer) => (answer && 'order_id' in answer ? answer.order_id : undefined),
    settles: 3000,
    async result() {
      const paymentStatus = (await stand()) === 1 ? 2 : 1
      return { paymentStatus, payment: '', pay_time: '', order_pay_id: '' }
    },
  }
}

/** The fee that the owner of a machine has offered for trading it. */
export function tradeFee(order_people_id: Id, order_pay_id?: Id): PaymentSettings {
  let isTold = false
  async function tell(order_pay_id: Id) {
    const answer = await apiPost('/device/payment_successful', { order_pay_id })
    isTold ||= answer.code === 200
    return answer
  }
  return {
    ...feeRoad,
    subject: `trade:${order_people_id}`,
    ways: orderWays,
    async load() {
      const trade = await ask('/device/details', { order_people_id })
      const isPaid = trade?.is_pay === 1 && '介绍费已支付'
      const isOver = trade?.total_order_status === 3 && '交易已结束，无需支付'
      return orderFee(order_people_id, order_pay_id || trade?.order_pay_id, isPaid || isOver || undefined)
    },
    pay: (order_pay_id, order_type) => apiPost('/order/pay_order_v2', { order_pay_id, order_type }),
    tell,
    toldOf: (id) => id,
    async result(id) {
      const result = await resultOfPayment(id)
      // The trade goes on once it was told, and the word may have got lost.
      if (result?.paymentStatus === 2 && !isTold) await tell(id).catch(() => undefined)
      return result
    },
  }
}

/** The amount is known from whoever built the order: it can be paid whatever comes of the wallet. */
function orderDue(order_id: Id, yuan: string) {
  let wallet: Wallet | undefined
  return async () => {
    wallet = (await attempt(() => askRecord('/order/getOrderInfoByOrderId', { order_id }))) ?? wallet
    return yuan ? { id: order_id, yuan, wallet } : undefined
  }
}

export const pointsPurchase = (order_id: Id, yuan: string): PaymentSettings => ({
  ...feeRoad,
  subject: 'points',
  ways: { money: 1 },
  load: orderDue(order_id, yuan),
  pay: (order_id, order_type) => apiPost('/order/recharge_score_pay', { order_id, order_type }),
})

/** Money for the balance: only WeChat pays it, and its only result is that the backend has heard of it. */
export function topUp(money: string): PaymentSettings {
  /** What was begun here. An earlier one may have been for another amount. */
  let own: Id | undefined
  let isPaid = false
  return {
    subject: 'balance',
    ways: { wechat: 1 },
    load: () => ({ id: '', yuan: money }),
    paidCode: 220,
    onlineCode: 220,
    async pay() {
      const answer = await apiPost('/order/recharge_money', { money })
      own = answer.data?.order_pay_id
      return answer
    },
    async tell(order_pay_id) {
      const answer = await feeRoad.tell(order_pay_id)
      isPaid ||= answer.code === 200 && order_pay_id === own
      return answer
    },
    result: async () =>
      isPaid ? { paymentStatus: 2, payment: money, pay_time: '', order_pay_id: own! } : undefined,
    words: { paying: '发起支付中', unclear: '支付结果确认中，请查看余额' },
  }
}

/** What joining a circle costs. Some pages take it through WeChat, too. */
export const joinFee = (order_id: Id, gyq_id: Id, yuan: string, online = false): PaymentSettings => ({
  ...feeRoad,
  subject: `circle:${gyq_id}`,
  ways: online ? { ...orderWays, wechat: 3 } : orderWays,
  load: orderDue(order_id, yuan),
  pay: (order_id, order_type) => apiPost('/order/recharge_gyq_pay', { order_id, order_type, gyq_id }),
})

/** Has something built once, however often it is asked for. */
function once<Built>(build: () => Promise<Built | undefined>) {
  let building: ReturnType<typeof build> | undefined
  return async () => {
    const built = await (building ??= build()).catch((failure: unknown) => {
      building = undefined
      throw failure
    })
    if (!built) building = undefined
    return built
  }
}

/** By the state of a taken job: why nobody has to pay for cancelling it any more. */
const cancelled: Partial<Record<OrderStatus, string>> = {
  4: '接单已取消，无需支付',
  6: '取消申请已提交，无需支付',
}

/** What a boss pays who is liable for cancelling a taken job. That applies for it, too. */
export function cancellationFee(order_people_id: Id, cancel_reason_id: Id): PaymentSettings {
  let fee: { id: Id; yuan: Id } | undefined
  let until = 0
  const build = once(async () => {
    const order = await ask('/order/boss_order_cancellation_build_order', {
      order_people_id,
      cancel_reason_id,
    })
    if (!order) return
    until = Date.now() + order.timeout_period * 1000
    return (fee = { id: order.order_id, yuan: order.amount })
  })
  return {
    ...builtRoad,
    subject: `cancellation:${order_people_id}`,
    ways: { money: 3, points: 2 },
    async load() {
      const job = await ask('/order/get_order_details', { order_people_id })
      if (!job) return
      const endReason = cancelled[job.order_status]
      if (endReason) return { id: '', yuan: '', ...fee, endReason }
      if (!(await build())) return
      const secondsLeft = Math.max(0, Math.round((until - Date.now()) / 1000))
      return { ...fee!, secondsLeft, wallet: await ask('/order/get_pay_info', { order_people_id }) }
    },
    onlyShortage: true,
    pay: (order_id, pay_type) => apiPost('/order/boss_order_cancellation_recharge', { order_id, pay_type }),
  }
}

const builtDue = (id: Id, wallet?: BuiltOrderFee): Due | undefined =>
  wallet && { id, yuan: wallet.amount, secondsLeft: wallet.timeout_period, wallet }

/** What somebody who repairs machines deposits. */
export const deposit = (order_id: Id): PaymentSettings => ({
  ...builtRoad,
  subject: 'deposit',
  ways: { money: 3 },
  load: async () => builtDue(order_id, await ask('/weixiu/get_pay_info', { order_id })),
  pay: (order_id, pay_type) => apiPost('/order/weixiu_deposit_recharge', { order_id, pay_type }),
})

/** What opens the contact details of an opportunity or the text of a tender, its `subject`. */
export const unlocking = (subject: string, order_id: Id, type: Id): PaymentSettings => ({
  ...builtRoad,
  subject,
  ways: { money: 3 },
  load: async () => builtDue(order_id, await ask('/order/general_get_pay_info', { order_id, type })),
  pay: (order_id, pay_type) => apiPost('/order/general_recharge', { order_id, pay_type, type }),
})

/** What whoever publishes opportunities deposits. */
export function publishingDeposit(): PaymentSettings {
  const build = once(() => ask('/order/bus_oppor_deposit_build_order'))
  return {
    ...builtRoad,
    subject: 'publishing',
    ways: { wechat: 1, money: 3 },
    async load() {
      const order = await build()
      if (!order) return
      const { order_id } = order
      return builtDue(order_id, await ask('/bus_oppor/get_pay_info', { order_id }))
    },
    onlineCode: 200,
    pay: (order_id, pay_type) => apiPost('/order/bus_oppor_deposit_recharge', { order_id, pay_type }),
  }
}
