import type { FeeType, Id, JobReleaseBody } from '@contract'

/** An introduction fee: yuan, or percent of the wages. */
export interface Fee {
  type: FeeType
  /** Empty when none is set. */
  amount: string
}

type FeeFields = Pick<JobReleaseBody, 'fee' | 'fee_type' | 'fee_ceil'>

export const ratios = ['5', '10', '15', '20', '25', '30']

/** Whole cents, or hundredths of a percent. Nothing, "0.00" and what rounds to it are no fee. */
export const toAmount = (text: Id) => {
  const amount = Math.round(Number(text) * 100) / 100
  return amount > 0 ? String(amount) : ''
}

export const readFee = ({
  fee_type,
  fee,
  fee_ceil,
}: Record<'fee' | 'fee_ceil', Id> & { fee_type: FeeType | 0 }): Fee => ({
  type: fee_type === 1 ? 1 : 2,
  amount: toAmount(fee_type === 1 ? fee : fee_ceil),
})

export const feeFields = ({ type, amount }: Fee): FeeFields => ({
  fee: type === 1 ? amount : '',
  fee_type: type,
  fee_ceil: type === 2 ? amount : '',
})

export const feeText = ({ type, amount }: Fee) =>
  amount && (type === 1 ? `${amount}元/次` : `按工资比例的${amount}%`)
