/*
 * Pins down boost prices, given in yuan and expected in points, and the moment at which refreshing
 * ends.
 */
import { expect, test } from 'vitest'
import { refreshEnd, refreshPrice, regionPrice } from './boosts'

test('regions cost by their kind and the days, refreshes by their number, both less their discount', () => {
  const rule = { city: 2, province: 3, city_price: 2, province_price: 5 }
  const regions = [{ isWhole: false }, { isWhole: false }, { isWhole: true }]
  // Two cities and a whole province cost 2 + 2 + 5 yuan a day: 18 for two days, 180 points, less a
  // tenth.
  expect(regionPrice(rule, regions, 2, 0.9)).toEqual({ points: 162, saved: 18 })
  expect(regionPrice(rule, [], 2, '')).toEqual({ points: 0, saved: 0 })
  expect(refreshPrice(0.1, 2, 3, 0.8)).toEqual({ points: 4.8, saved: 1.2 })
  expect(refreshPrice(0.1, 1, 3, '0.85')).toEqual({ points: 2.55, saved: 0.45 })
})

// Times without a zone parse as local, as `refreshEnd` computes. In the first case 08:00 has
// passed, so counting starts on 31 March.
test.each([
  ['a day later when the first time has passed', '2024-03-30T20:10', 1, '08:00,21:30', '2024-04-01T21:30'],
  ['the time of this very minute has not passed', '2024-03-30T08:00:40', 1, '08:00', '2024-03-31T08:00'],
  ['over the end of a year', '2024-12-29T10:00', 3, '12:00', '2025-01-01T12:00'],
])('refreshing ends: %s', (_case, start, days, times, end) => {
  expect(refreshEnd(Date.parse(start), days, times.split(','))).toBe(Date.parse(end))
})
