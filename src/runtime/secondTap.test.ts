/*
 * Checks that a whole run of quick taps is swallowed, not just the second.
 */
import { expect, test } from 'vitest'
import { swallowSecondTap } from './secondTap'

test('an impatient finger reaches nothing that comes to stand below it', () => {
  const taken: number[] = []
  document.body.addEventListener('click', ({ timeStamp }) => {
    if (!taken.length) swallowSecondTap()
    taken.push(timeStamp)
  })
  // Each swallowed tap starts the 300 ms anew: 1600 is held back though it comes 600 after 1000,
  // while 2000 comes 400 after 1600.
  for (const timeStamp of [1000, 1200, 1400, 1600, 2000]) {
    const tap = new MouseEvent('click', { bubbles: true })
    Object.defineProperty(tap, 'timeStamp', { value: timeStamp })
    document.body.dispatchEvent(tap)
  }
  expect(taken).toEqual([1000, 2000])
})
