import { isAmount } from '@contract'
import { text } from '../read'
import { refuse } from '../refusal'

/** An amount that a user typed. */
export function readYuan(value: unknown) {
  const amount = text(value)
  return isAmount(amount) && Number(amount) > 0 ? Number(amount) : refuse('请输入有效金额')
}
