import type { Id, PaySuccessInfo } from '@contract'
import { apiPost } from '@/request/api'
import type { PaymentWay } from './ways'

// A refusal only says that nothing is known yet: nobody has to read it.

/** How the payment of an order fee ended. */
export async function resultOfPayment(order_pay_id: Id) {
  const { code, data } = await apiPost('/order/result_of_payment', { order_pay_id })
  return code === 200 ? data : undefined
}

/** How the payment of an order that was built for it ended. What WeChat takes arrives late: it hasn't failed. */
export async function orderResult(order_id: Id, way: PaymentWay): Promise<PaySuccessInfo | undefined> {
  const { code, data } = await apiPost('/order/get_order_result', { order_id })
  if (code !== 200 || !data) return
  const isOpen = way === 'wechat' ? 1 : 3
  return {
    paymentStatus: data.order_code === 'OK' ? 2 : isOpen,
    payment: data.amount ?? data.payment,
    pay_time: data.pay_time,
    order_pay_id: data.order_id ?? data.order_pay_id,
  }
}
