/*
 * Runs wages through reading, showing and sending without an edit in between, and expects the
 * range to come out in plain yuan.
 */
import type { JobExpectation } from '@contract'
import { expect, test } from 'vitest'
import { readWage, wageFields, wageText } from './wage'

test.each([
  [1, 3000, 5000, '3k - 5k /月', '3000-5000'],
  [1, 3, 5, '3k - 5k /月', '3000-5000'],
  [1, 2500, 4000, '2.5k - 4k /月', '2500-4000'],
  // No wheel has these.
  [2, 280, 350, '280 - 350 元/天', '280-350'],
  [2, '150.00', '300.00', '150 - 300 元/天', '150-300'],
  [3, 30, 30, '30 - 30 元/平米', '30-30'],
  [4, 0, 0, '面议', ''],
] as const)(
  'a wage that nobody touched stays (%i: %s to %s)',
  (wages_unit, min_wages, max_wages, text, wages) => {
    // The cast lets rows mix numbers with text such as '150.00', which reading has to turn into
    // 150.
    const wage = readWage({ wages_unit, min_wages, max_wages } as unknown as JobExpectation)
    expect(wageText(wage)).toBe(text)
    expect(wageFields(wage)).toEqual({ wages, wages_unit, is_interview: wages ? '0' : '1' })
  },
)
