import type { BuiltOrderFee, Id } from '@contract'
import type { CancelApplication } from '@contract/paths/cancellation'
import { apiPost } from '@/request/api'
import { ask, askRecord } from '@/request/ask'
import { orderResult, resultOfPayment } from './results'
import type { Due, PaymentSettings } from './usePayment'

/** What the user owes for a job order or a trade. */
async function orderFee(order_people_id: Id): Promise<Due | undefined> {
  const wallet = await ask('/order/get_pay_info', { order_people_id })
  const due = wallet?.order_info
  return (
    due && {
      id: due.order_pay_id,
      yuan: due.fee,
      secondsLeft: due.order_pay_time_remaining,
      endReason: due.end_reason,
      wallet,
    }
  )
}

const orderWays = { money: 1, points: 2 }

/** The worker's fee for a job that was found here. */
export const introductionFee = (order_people_id: Id): PaymentSettings => ({
  ways: orderWays,
  load: () => orderFee(order_people_id),
  pay: (order_pay_id, order_type) => apiPost('/order/pay_order', { order_pay_id, order_type }),
  result: resultOfPayment,
})

/** The fee that the owner of a machine has offered for trading it. */
export const tradeFee = (order_people_id: Id): PaymentSettings => ({
  ways: orderWays,
  load: () => orderFee(order_people_id),
  pay: (order_pay_id, order_type) => apiPost('/order/pay_order_v2', { order_pay_id, order_type }),
  checksAll: true,
  check: (order_pay_id) => apiPost('/device/payment_successful', { order_pay_id }),
  result: resultOfPayment,
})

async function orderDue(order_id: Id, yuan: string) {
  const wallet = await askRecord('/order/getOrderInfoByOrderId', { order_id })
  return wallet && { id: order_id, yuan, wallet }
}

export const pointsPurchase = (order_id: Id, yuan: string): PaymentSettings => ({
  ways: { money: 1 },
  load: () => orderDue(order_id, yuan),
  pay: (order_id, order_type) => apiPost('/order/recharge_score_pay', { order_id, order_type }),
  result: resultOfPayment,
})

/** Money for the balance: only WeChat pays it. */
export const topUp = (money: string): PaymentSettings => ({
  ways: { money: 1 },
  load: () => ({ id: '', yuan: money }),
  onlineCode: 220,
  pay: () => apiPost('/order/recharge_money', { money }),
  result: resultOfPayment,
})

/** What joining a circle costs. Some pages take it through WeChat, too. */
export const joinFee = (order_id: Id, gyq_id: Id, yuan: string, online = false): PaymentSettings => ({
  ways: online ? { ...orderWays, wechat: 3 } : orderWays,
  load: () => orderDue(order_id, yuan),
  pay: (order_id, order_type) => apiPost('/order/recharge_gyq_pay', { order_id, order_type, gyq_id }),
  result: resultOfPayment,
})

/**
 * What a boss owes who cancels a taken job. Its order is built first, with what he says about it: what he owes for the job
 * is that from then on.
 */
export function cancellationFee(application: CancelApplication): PaymentSettings {
  let built: unknown
  return {
    ways: { money: 3, points: 2 },
    async load() {
      built ??= await ask('/order/boss_order_cancellation_build_order', application)
      if (built) return orderFee(application.order_people_id)
    },
    paidCode: 200,
    pay: (order_id, pay_type) => apiPost('/order/boss_order_cancellation_recharge', { order_id, pay_type }),
    result: orderResult,
  }
}

const builtDue = (id: Id, wallet?: BuiltOrderFee): Due | undefined =>
  wallet && { id, yuan: wallet.amount, secondsLeft: wallet.timeout_period, wallet }

/** What somebody who repairs machines deposits. */
export const deposit = (order_id: Id): PaymentSettings => ({
  ways: { money: 3 },
  load: async () => builtDue(order_id, await ask('/weixiu/get_pay_info', { order_id })),
  paidCode: 200,
  pay: (order_id, pay_type) => apiPost('/order/weixiu_deposit_recharge', { order_id, pay_type }),
  result: orderResult,
})

/** What opens the contact details of an opportunity or the text of a tender. */
export const unlocking = (order_id: Id, type: Id): PaymentSettings => ({
  ways: { money: 3 },
  load: async () => builtDue(order_id, await ask('/order/general_get_pay_info', { order_id, type })),
  paidCode: 200,
  pay: (order_id, pay_type) => apiPost('/order/general_recharge', { order_id, pay_type, type }),
  result: orderResult,
})

/** What whoever publishes opportunities deposits. Asked for again, its order is the same one. */
export const publishingDeposit = (): PaymentSettings => ({
  ways: { wechat: 1, money: 3 },
  async load() {
    const order = await ask('/order/bus_oppor_deposit_build_order')
    return (
      order && builtDue(order.order_id, await ask('/bus_oppor/get_pay_info', { order_id: order.order_id }))
    )
  },
  paidCode: 200,
  pay: (order_id, pay_type) => apiPost('/order/bus_oppor_deposit_recharge', { order_id, pay_type }),
  check: (order_id) => apiPost('/order/get_order_result', { order_id }),
  result: orderResult,
})
