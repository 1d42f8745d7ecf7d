import type { OrderTerms, RowTerms } from '@contract'

/** What an order says of its fee, on its own page or in a list. */
export type Terms = OrderTerms & Partial<RowTerms>

/** Yuan. A list tells a fixed fee apart. */
export const feeOf = ({ fee_type, fee, balance }: Omit<Terms, 'entry_time'>) =>
  fee_type === 1 ? (balance ?? fee) : fee

/** What the introduction fee is. A share of wages that aren't settled yet is no `amount`. */
export function feeText(terms: Omit<Terms, 'entry_time'>, amount = `￥${feeOf(terms)}`) {
  if (terms.fee_type === 1) return amount
  const share = `工资的${terms.fee_ceil}%`
  if (!Number(terms.fee)) return share
  return Number(terms.fee_ceil) > 0 ? `${amount}(${share})` : amount
}
