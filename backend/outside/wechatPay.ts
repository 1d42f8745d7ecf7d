/*
 * Makes the bills of pay orders and answers the phone's payment sheet about them. The phone sends
 * back the package and paySign that billFor gave out, findOrder leads from them to the pay order,
 * and the order is then shown or settled through paidByWeChat.
 */
import { randomBytes } from 'node:crypto'
import type { PayParams } from '@contract'
import { paidByWeChat } from '../payment/pay'
import { payState } from '../payment/payOrders'
import type { Bill, PayOrder } from '../payment/records'
import { inYuan } from '../money'
import { text } from '../read'
import type { Store } from '../store'

const random = () => randomBytes(16).toString('hex')

/** What the backend asks WeChat for: one bill a payment, whose numbers open its sheet on the phone. */
export function billFor(store: Store, order: PayOrder): PayParams & { order_pay_id: number } {
  // An order keeps its first bill: asked again, prepayId and paySign stay the same, while
  // timeStamp and nonceStr are made anew.
  const { id, prepayId, paySign } =
    store.bills.find(({ payOrderId }) => payOrderId === order.id) ??
    store.bills.add({ payOrderId: order.id, prepayId: random(), paySign: random() })
  const timeStamp = String(Math.floor(store.now() / 1000))
  return {
    timeStamp,
    nonceStr: random(),
    package: `prepay_id=${prepayId}`,
    signType: 'RSA',
    paySign,
    order_pay_id: id,
  }
}

interface Asked {
  package?: unknown
  paySign?: unknown
}

function findOrder(store: Store, asked: Asked) {
  const isAsked = (bill: Bill) =>
    `prepay_id=${bill.prepayId}` === text(asked.package) && bill.paySign === text(asked.paySign)
  // Both numbers must match one bill. Without a match 0 is looked up, which no pay order has as
  // its id.
  const order = store.payOrders.get(store.bills.find(isAsked)?.payOrderId ?? 0)
  // Only state 10, still to pay, counts. A paid or timed out order is treated like an unknown one,
  // so it isn't settled here again.
  return order && payState(store, order) === 10 ? order : undefined
}

export const wechatPay = {
  '/wechat/bill'(asked: Asked, store: Store) {
    const order = findOrder(store, asked)
    return order ? { title: order.title, yuan: inYuan(order.price) } : null
  },
  /** Takes the money and tells the backend, whether or not the app is still there. */
  '/wechat/pay'(asked: Asked, store: Store) {
    const order = findOrder(store, asked)
    if (order) paidByWeChat(store, order)
    return { paid: order !== undefined }
  },
}
