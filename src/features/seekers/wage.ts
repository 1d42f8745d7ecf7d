/*
 * Turns a stored expectation into a unit and a range in yuan, and that into the text on show or
 * the fields to send. The range stays in yuan throughout; only the text shortens it.
 */
import type { ExpectationBody } from '@contract/paths/profile'
import type { ExpectedWageUnit, JobExpectation } from '@contract'
import { readRange, type RangeUnit } from '@/components/rangeColumns'
import { inYuan, wageUnits } from '@/features/jobs/wageUnits'

/** What a worker wants to earn: "3000-5000" yuan, or nothing for "面议". */
export interface Wage {
  unit: ExpectedWageUnit
  range: string
}

const NEGOTIABLE = 4

export const expectedUnits: RangeUnit<ExpectedWageUnit>[] = [
  ...wageUnits,
  { value: NEGOTIABLE, text: '面议', suffix: '', step: 0 },
]

export function readWage({ wages_unit, min_wages, max_wages }: JobExpectation): Wage {
  const unit = Number(wages_unit) as ExpectedWageUnit
  // `Number` drops needless zeros: '150.00' and '300.00' become "150-300". By the month, 3 and 5
  // become "3000-5000".
  return {
    unit,
    range: unit === NEGOTIABLE ? '' : inYuan(`${Number(min_wages)}-${Number(max_wages)}`, unit)!,
  }
}

/**
 * Monthly ends are counted in thousands: "2500-4000" gives "2.5k - 4k /月". An unreadable range
 * gives no text.
 */
export function wageText({ unit, range }: Wage) {
  if (unit === NEGOTIABLE) return '面议'
  const ends = readRange(range, unit === 1 ? { worth: 1000 } : undefined)
  if (!ends) return ''
  return unit === 1
    ? `${ends[0]}k - ${ends[1]}k /月`
    : `${ends.join(' - ')} ${unit === 2 ? '元/天' : '元/平米'}`
}

export const wageFields = ({
  unit,
  range,
}: Wage): Pick<ExpectationBody, 'wages' | 'wages_unit' | 'is_interview'> => ({
  wages: range,
  wages_unit: unit,
  is_interview: unit === NEGOTIABLE ? '1' : '0',
})
