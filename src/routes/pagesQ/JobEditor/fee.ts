import type { FeeType, JobReleaseBody } from '@contract'

/** An introduction fee: yuan, or percent of the wages. */
export interface Fee {
  type: FeeType
  /** Empty when none is set. */
  amount: string
}

type FeeFields = Pick<JobReleaseBody, 'fee' | 'fee_type' | 'fee_ceil'>

export const ratios = ['5', '10', '15', '20', '25', '30']

/** Nothing and "0.00" are no fee. */
export const toAmount = (text: string) => (Number(text) > 0 ? String(Number(text)) : '')

export const readFee = ({ fee_type, fee, fee_ceil }: FeeFields): Fee => ({
  type: fee_type,
  amount: toAmount(fee_type === 1 ? fee : fee_ceil),
})

export const feeFields = ({ type, amount }: Fee): FeeFields => ({
  fee: type === 1 ? amount : '',
  fee_type: type,
  fee_ceil: type === 2 ? amount : '',
})

export const feeText = ({ type, amount }: Fee) =>
  amount && (type === 1 ? `${amount}元/次` : `按工资比例的${amount}%`)
