import { isAmount } from '@contract'
import { text } from './read'
import { refuse } from './refusal'

declare const unit: unique symbol

/**
 * An amount of money, in whole cents. To the types it is no number, so that nobody takes yuan for cents or tells cents as
 * yuan: those stand only in what a request brings and an answer takes along.
 */
export interface Money {
  readonly [unit]: 'cents'
}

/** What a calculation with cents gives. */
export const cents = (count: number) => Math.round(count) as unknown as Money
/** For a calculation. */
export const inCents = (amount: Money) => amount as unknown as number

/** `yuan(9.9)` */
export const yuan = (amount: number) => cents(amount * 100)
export const nothing = yuan(0)
export const inYuan = (amount: Money) => inCents(amount) / 100
/** "120", "9.9" */
export const yuanText = (amount: Money) => String(inYuan(amount))

/** An amount that a user typed. */
export function readYuan(value: unknown) {
  const typed = text(value)
  return isAmount(typed) && Number(typed) > 0 ? yuan(Number(typed)) : refuse('请输入有效金额')
}
