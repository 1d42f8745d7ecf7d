import type { Id } from '@contract'
import { ask } from '@/request/ask'
import type { PaymentResult } from './usePayment'

/** How the payment of an order fee ended. */
export const resultOfPayment = (order_pay_id: Id): Promise<PaymentResult | undefined> =>
  ask('/order/result_of_payment', { order_pay_id })

/** How the payment of an order that was built for it ended. */
export async function orderResult(order_id: Id): Promise<PaymentResult | undefined> {
  const order = await ask('/order/get_order_result', { order_id })
  return (
    order && {
      paymentStatus: order.order_code === 'OK' ? 2 : 3,
      payment: order.amount,
      pay_time: order.pay_time,
      pay_type: order.pay_type,
      order_pay_id: order.order_id,
    }
  )
}
