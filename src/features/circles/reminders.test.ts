/*
 * Checks at a frozen time when a reminder is due, and that a due one is stamped with that time.
 */
import type { ReminderRule } from '@contract'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { remind } from './reminders'

const DAY = 86_400_000
const now = new Date('2025-05-14T10:30').getTime()
beforeEach(() => {
  localStorage.clear()
  vi.useFakeTimers({ now })
})
afterEach(() => vi.useRealTimers())

/**
 * With 7 days between showings, exactly 7 days are too few and one millisecond more is enough. For
 * `INACTIVE_DAYS` this number doesn't count: that reminder is due although it showed 1 ms ago.
 */
const rule = (trigger_condition: ReminderRule['trigger_condition'], inactive_days: number | '' = '') => ({
  trigger_condition,
  inactive_days,
  frequency_day: 7,
})

/** How long ago the reminder showed, and the app was left. */
test.each<[ReminderRule, last: number | undefined, left: number | undefined, boolean]>([
  [rule('FIRST_ENTRY'), undefined, undefined, true],
  [rule('FIRST_ENTRY'), 400 * DAY, undefined, false],
  [rule(''), undefined, undefined, true],
  [rule(''), 7 * DAY, undefined, false],
  [rule(''), 7 * DAY + 1, undefined, true],
  [rule('INACTIVE_DAYS', 3), 1, 3 * DAY + 1, true],
  [rule('INACTIVE_DAYS', 3), undefined, 3 * DAY, false],
  [rule('INACTIVE_DAYS', 3), undefined, undefined, false],
  [rule('INACTIVE_DAYS'), undefined, 400 * DAY, false],
])('%o, shown %s ms and left %s ms ago', (GUIDE, last, left, isDue) => {
  storage.set('reminder', { GUIDE, CIRCLE: GUIDE, TOPIC: GUIDE })
  // An undefined age leaves its key unset, which stands for a reminder never shown or an app never
  // left.
  if (last) storage.set('guideLastPouopTime', now - last)
  if (left) storage.set('appBackgroundTime', now - left)
  expect(remind('GUIDE')).toBe(isDue)
  if (isDue) expect(storage.get('guideLastPouopTime')).toBe(now)
})
