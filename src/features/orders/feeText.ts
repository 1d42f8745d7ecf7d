import type { OrderTerms } from '@contract'

/** What the introduction fee is. A share of wages that aren't settled yet is no `amount`. */
export function feeText({ fee_type, fee, fee_ceil }: Omit<OrderTerms, 'entry_time'>, amount = `￥${fee}`) {
  if (fee_type === 1) return amount
  const share = `工资的${fee_ceil}%`
  return Number(fee) ? `${amount}(${share})` : share
}
