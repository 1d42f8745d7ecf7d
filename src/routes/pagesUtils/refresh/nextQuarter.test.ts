/*
 * Checks the rounding: seconds are dropped first, so 10:15:59 stays at 10:15, and 23:52 passes
 * midnight to 00:00.
 */
import { expect, test } from 'vitest'
import { nextQuarter } from './nextQuarter'

test.each([
  ['10:07:00', '10:15'],
  ['10:15:59', '10:15'],
  ['10:50:00', '11:00'],
  ['09:05:00', '09:15'],
  ['23:52:00', '00:00'],
])('at %s refreshing begins at %s', (now, first) => {
  expect(nextQuarter(Date.parse(`2025-06-09T${now}`))).toBe(first)
})
