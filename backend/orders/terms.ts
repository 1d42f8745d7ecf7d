/*
 * Turns the money and date fields of an order into the texts that its rows and pages share.
 */
import type { OrderTerms } from '@contract'
import { inYuan, nothing, yuanText } from '../money'
import type { Order } from './records'

/**
 * For a fee by percentage, `fee` holds the share worked out from the wages once the boss has
 * settled them.
 */
export const termsOf = (order: Order): OrderTerms => ({
  order_people_id: order.id,
  is_fee: order.isFee,
  fee_type: order.feeType,
  fee: yuanText(order.fee),
  fee_ceil: String(order.feePercent),
  entry_time: order.entryDate,
})

/** The wages that were agreed: "350", or empty. */
export const wagesOf = ({ wages }: Order) => (wages > nothing ? String(inYuan(wages)) : '')
