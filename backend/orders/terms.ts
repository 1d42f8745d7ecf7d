import type { OrderTerms } from '@contract'
import type { Order } from './records'

/** Cents as a text in yuan: "120.00". */
export const yuan = (cents: number) => (cents / 100).toFixed(2)

export const termsOf = (order: Order): OrderTerms => ({
  order_people_id: order.id,
  is_fee: order.isFee,
  fee_type: order.feeType,
  fee: yuan(order.fee),
  fee_ceil: String(order.feePercent),
  entry_time: order.entryDate,
})

/** The wages that were agreed: "350", or empty. */
export const wagesOf = ({ wages }: Order) => (wages ? String(wages / 100) : '')
