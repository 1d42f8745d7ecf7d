import type { Id } from '@contract'
import { agrees } from '@/app/agrees'
import { apiPost } from '@/request/api'
import { storage } from '@/runtime/storage'

declare global {
  interface AppStorage {
    /** The payment of which its user doesn't know yet how it ended. */
    unsettled: Id
  }
}

/** To be called before something is paid, so that a lost answer leaves its trace. */
export const paymentBegins = (id: Id) => storage.set('unsettled', id)
export function paymentEnded(id: Id) {
  if (String(storage.get('unsettled')) === String(id)) storage.remove('unsettled')
}

/**
 * Whether a payment may begin. Who left the last one without knowing that it was paid learns it first, or he would buy the
 * same thing twice.
 */
export async function mayPay(id: Id) {
  const last = storage.get('unsettled')
  // The same payment can't be paid twice.
  if (!last || String(last) === String(id)) return true
  const { data } = await apiPost('/order/get_order_result', { order_id: last })
  paymentEnded(last)
  return data?.order_code !== 'OK' || agrees({ title: '上一笔支付已成功', content: '是否继续支付' })
}
