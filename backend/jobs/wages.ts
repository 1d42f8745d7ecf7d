/*
 * Turns a stored pair of wages and its unit into the texts for lists and forms. The amounts pass
 * through wagesInYuan first, and only isStated decides whether there is a figure to show.
 */
import type { Flag } from '@contract'
import { inYuan, nothing } from '../money'
import type { Posting, SeekerPost, Span } from './records'
import { spanText } from '../wording'

type Paid = Pick<Posting | SeekerPost, 'negotiable' | 'wages' | 'wagesUnit'>

const units = { 1: 'k/月', 2: '元/天', 3: '元/平米' }

export const wagesInYuan = ({ wages: [low, high] }: Paid): Span => [inYuan(low), inYuan(high)]

/** Monthly wages in thousands, others in yuan. */
export function shownWages(paid: Paid): Span {
  const [low, high] = wagesInYuan(paid)
  // Unit 1 is shown in thousands, so 6000 to 9000 yuan becomes [6, 9].
  return paid.wagesUnit === 1 ? [low / 1000, high / 1000] : [low, high]
}

export const isStated = ({ negotiable, wages }: Paid) => !negotiable && wages[1] > nothing

/** "6-9" and "k/月", or "面议". */
export function wageView(paid: Paid) {
  const stated = isStated(paid)
  const unit = stated ? units[paid.wagesUnit] : ''
  const is_interview: Flag = stated ? 0 : 1
  return {
    wages: stated ? spanText(shownWages(paid)) : '面议',
    wages_view: unit,
    wages_desc: unit,
    is_interview,
  }
}

/** As the posting form shows it: "6-9 k/月", "300元/天". */
export function wageLine(paid: Paid) {
  if (paid.negotiable) return '面议'
  const unit = units[paid.wagesUnit]
  // Wages that are neither negotiable nor above zero give an empty string here, where wageView
  // says 面议.
  return isStated(paid) ? spanText(shownWages(paid)) + (paid.wagesUnit === 1 ? ' ' : '') + unit : ''
}
