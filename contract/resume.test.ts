/*
 * Checks resume texts and `maskMobile` under a frozen clock, since experience is counted up to
 * today.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getYearsDifference, periodText, wagesText } from './resume'
import { maskMobile } from './rules'

// Month 5 is June.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2025, 5, 9) }))
afterEach(() => void vi.useRealTimers())

// On the anniversary 609 < 609 is false, so all 3 years count; 2022-06-10 gives 609 < 610 and
// loses one.
test.each([
  ['2022-06-09', '3年经验'],
  ['2022-06-10', '2年经验'],
  ['2022-07-01', '2年经验'],
  ['2024-06-10', '1年以内经验'],
  ['2025-12-01', '1年以内经验'],
])('whoever began on %s has %s', (since, experience) => expect(getYearsDifference(since)).toBe(experience))

// The casts let required fields be missing, which `join` and `filter` must absorb.
test('what an answer leaves out stands in no text', () => {
  expect([
    wagesText({ wages: '面议' } as never),
    wagesText({ wages: '6-9', wages_view: 'k/月' }),
    periodText({ start_time: '2023-03', end_time: '' }),
    periodText({ end_time: '2024-06' } as never),
    maskMobile(undefined),
  ]).toEqual(['面议', '6-9k/月', '2023-03 - 至今', '2024-06', ''])
})
