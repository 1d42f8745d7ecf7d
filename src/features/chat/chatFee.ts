import type { OrderTerms } from '@contract'
import { feeText } from '@/features/orders/feeText'

/** The introduction fee as the cards word it: only a fixed one has a unit. */
export const chatFee = (terms: Omit<OrderTerms, 'entry_time'>) =>
  feeText(terms, terms.fee_type === 1 ? `${terms.fee}元` : terms.fee)
