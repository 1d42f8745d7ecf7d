/*
 * Gives the cleaners typed and pasted text, full-width characters included, and compares what they
 * keep.
 */
import { expect, test } from 'vitest'
import { cleanAmount, cleanNumber, cleanPhone } from './typed'

// Surplus decimals are cut, not rounded: 12.345 keeps 12.34. Only the row of 150 runs with a
// maximum.
test.each([
  ['1.2.3', '1.2'],
  ['1..5', '1.5'],
  ['12.345', '12.34'],
  ['.5', '0.5'],
  ['￥1,200元', '1200'],
  ['１２。５', '12.5'],
  ['80元/㎡', '80'],
  ['abc', ''],
  ['150', '120.5'],
])('of %s an amount keeps %s', (typed, kept) =>
  expect(cleanAmount(typed, typed === '150' ? 120.5 : undefined)).toBe(kept),
)

test('a point ends a whole number', () =>
  expect(['12.50', '1,200', '３。5'].map(cleanNumber)).toEqual(['12', '1200', '3']))

// 86138 keeps its 86, as the country's code goes only before a complete mobile number.
test.each([
  ['+86 138-0000-0002', '13800000002'],
  ['0086１３８00000002', '13800000002'],
  ['86138', '86138'],
  ['0592-5551234', '05925551234'],
])('of %s a phone number keeps %s', (typed, kept) => expect(cleanPhone(typed)).toBe(kept))
