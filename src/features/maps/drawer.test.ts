/*
 * Checks `restAfter` with a highest rest of 760, so the drawer can stop at 120, 450 or 760.
 */
import { expect, test } from 'vitest'
import { restAfter } from './drawer'

// In the last row 285 is 165 px from both 120 and 450; the lower rest wins a tie.
test.each([
  ['a flick up that has passed the next rest stops there', { from: 120, to: 500, time: 200 }, 450],
  ['a flick up from half', { from: 450, to: 560, time: 200 }, 760],
  ['a flick down from the top', { from: 760, to: 200, time: 200 }, 450],
  ['a slow pull', { from: 120, to: 500, time: 400 }, 450],
  ['a short one', { from: 450, to: 360, time: 100 }, 450],
  ['halfway between two', { from: 450, to: 285, time: 900 }, 120],
])('%s', (_, pull, rest) => {
  expect(restAfter(pull, 760)).toBe(rest)
})
