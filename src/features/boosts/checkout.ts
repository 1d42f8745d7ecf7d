import type { BoostCheckoutInfo, BoostOrderInfo } from '@contract'
import { openPage } from '@/runtime/stack'

export const openCheckout = (pageInfo: BoostCheckoutInfo) =>
  openPage('/pagesUtils/confirmPay', { pageInfo: JSON.stringify(pageInfo) })

/** How the payment of a boost ended. Without an answer it is known by its product alone. */
export type BoostResult = Partial<BoostOrderInfo> & { title: string }

export const showResult = (orderInfo: BoostResult) =>
  openPage('/pagesUtils/paySuccess', { orderInfo: JSON.stringify(orderInfo) })
