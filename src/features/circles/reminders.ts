/*
 * Decides from stored rules and times whether a reminder shows. `remind` changes what it reads: a
 * true answer stamps the present time, so asking again can give another answer.
 */
import type { ReminderRule, ReminderRules } from '@contract'
import { storage } from '@/runtime/storage'
import { isEmptyValue } from '@/tool'

declare global {
  /** When each reminder showed last. */
  interface AppStorage {
    guideLastPouopTime: number
    circleLastPouopTime: number
    topicLastPopupTime: number
  }
}

/**
 * The uneven spellings are the storage keys themselves; changing one would orphan the times
 * already stored under it.
 */
const stamps = {
  GUIDE: 'guideLastPouopTime',
  CIRCLE: 'circleLastPouopTime',
  TOPIC: 'topicLastPopupTime',
} as const

const isOlder = (time: number, days: number) => Date.now() - time > days * 86_400_000

function isDue({ trigger_condition, inactive_days, frequency_day }: ReminderRule, last: number | '') {
  if (trigger_condition === 'INACTIVE_DAYS') {
    const left = storage.get('appBackgroundTime')
    // Neither the last showing nor `frequency_day` counts here, and a missing number of days or
    // leaving time means not due.
    return inactive_days !== '' && left !== '' && isOlder(left, inactive_days)
  }
  const isOnce = trigger_condition === 'FIRST_ENTRY' || trigger_condition === 'REINSTALL'
  return last === '' || (!isOnce && isOlder(last, frequency_day))
}

/** Whether a page is to show its reminder now, which then counts as shown. */
export function remind(reminder: keyof ReminderRules) {
  const rules = storage.get('reminder')
  const rule = rules && rules[reminder]
  // A refusal leaves the old stamp, so the interval keeps running.
  if (!rule || isEmptyValue(rule) || !isDue(rule, storage.get(stamps[reminder]))) return false
  storage.set(stamps[reminder], Date.now())
  return true
}
