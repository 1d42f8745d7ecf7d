/*
 * Checks that `sharesOf` rounds the refund to the nearest cent but cuts both shares: of 100.05 at
 * 0.1 the platform gets 10.00, and 90.05 comes back.
 */
import { expect, test } from 'vitest'
import { sharesOf } from './shares'

// The days, hours and flags stay fixed because `sharesOf` doesn't read them.
test.each([
  ['412.00', 0.25, 0.1, { refund: '267.80', boss: '103.00', platform: '41.20' }],
  // In fractions 90.045 lies below itself.
  ['100.05', 0, 0.1, { refund: '90.05', boss: '0.00', platform: '10.00' }],
  ['0', 0.25, 0.1, { refund: '0.00', boss: '0.00', platform: '0.00' }],
])('of %s yuan', (fee, boss_day_scale, platform_collection_scale, shares) =>
  expect(
    sharesOf({
      fee,
      boss_day_scale,
      platform_collection_scale,
      days_duty: 0,
      free_hour: 12,
      unaccountable_time: 0,
      is_unaccountable_time: 0,
      is_auth: 0,
    }),
  ).toEqual(shares),
)
