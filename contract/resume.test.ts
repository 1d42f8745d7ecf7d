import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getYearsDifference } from './resume'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2025, 5, 9) }))
afterEach(() => void vi.useRealTimers())

test.each([
  ['2022-06-09', '3年经验'],
  ['2022-06-10', '2年经验'],
  ['2022-07-01', '2年经验'],
  ['2024-06-10', '1年以内经验'],
  ['2025-12-01', '1年以内经验'],
])('whoever began on %s has %s', (since, experience) => expect(getYearsDifference(since)).toBe(experience))
