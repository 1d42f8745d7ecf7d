import { expect, test } from 'vitest'
import { cleanAmount, cleanNumber } from './typed'

test.each([
  ['1.2.3', '1.2'],
  ['1..5', '1.5'],
  ['12.345', '12.34'],
  ['.5', '0.5'],
  ['￥1,200元', '1200'],
  ['abc', ''],
  ['150', '120.5'],
])('of %s an amount keeps %s', (typed, kept) =>
  expect(cleanAmount(typed, typed === '150' ? 120.5 : undefined)).toBe(kept),
)

test('a point ends a whole number', () =>
  expect(['12.50', '1,200', '3。5'].map(cleanNumber)).toEqual(['12', '1200', '3']))
