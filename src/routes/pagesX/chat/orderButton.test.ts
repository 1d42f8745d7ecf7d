/*
 * Checks which button state follows from the kept state, the current order and whether its time is
 * over. Each row lists the results for kept states 0 to 3, in that order. Being late changes a
 * waiting order but not a taken one, and for status 1 the page decides.
 */
import type { ButtonState } from '@contract'
import { expect, test } from 'vitest'
import { orderButton, type CurrentOrder } from './orderButton'

test.each<[stands: string, CurrentOrder | undefined, isLate: boolean, buttons: ButtonState[]]>([
  ['isn’t there', undefined, false, [0, 1, 2, 3]],
  ['waits', { status: 0 }, false, [2, 2, 2, 2]],
  ['waited too long', { status: 5 }, false, [0, 1, 1, 1]],
  ['waits, though its time is over', { status: 0 }, true, [0, 1, 1, 1]],
  ['was refused', { status: 2 }, false, [0, 1, 1, 3]],
  ['was cancelled', { status: 4 }, false, [0, 1, 1, 3]],
  ['goes on', { status: 1, page: 1 }, false, [2, 2, 2, 2]],
  ['wasn’t paid for in time', { status: 1, page: 2 }, false, [1, 1, 1, 1]],
  ['is taken, in the last second', { status: 1, page: 3 }, true, [3, 3, 3, 3]],
  ['is being cancelled', { status: 6, page: 3 }, false, [3, 3, 3, 3]],
])('when the order %s, the button follows it', (_, order, isLate, buttons) => {
  expect(([0, 1, 2, 3] as const).map((kept) => orderButton(kept, order, isLate))).toEqual(buttons)
})
