/*
 * Drives `checkWeeklyPopup` with a frozen clock; since a call that returns true also stores the
 * time, the order of the calls matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { checkWeeklyPopup } from './weeklyPopup'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  localStorage.clear()
})

test('each kind of task gets a popup once a week, until it has been shown', () => {
  const now = Date.now()
  const week = 7 * 24 * 3_600_000
  // The second "follow" meets the stamp of the first. "toString" is inherited by every object but
  // is no task.
  expect(['follow', 'follow', 'like_friends', 'toString'].map(checkWeeklyPopup)).toEqual([
    true,
    false,
    true,
    false,
  ])
  // One millisecond short of a week still refuses; exactly a week lets it through.
  vi.setSystemTime(now + week - 1)
  expect(checkWeeklyPopup('follow')).toBe(false)
  vi.setSystemTime(now + week)
  expect(checkWeeklyPopup('follow')).toBe(true)
  storage.set('like_friends', true)
  expect(checkWeeklyPopup('like_friends')).toBe(false)
})
