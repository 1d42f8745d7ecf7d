/*
 * Checks name validation and the reading of identity numbers against small literal inputs.
 */
import { expect, test } from 'vitest'
import { isChineseName, readIdentity, withoutIdeographs } from './identity'

test.each([
  ['林志强', true],
  ['阿依古丽·买买提', true],
  ['', false],
  ['林a强', false],
  ['2林志强', false],
  ['林志强。', false],
])('whether %j is a Chinese name', (name, valid) => expect(isChineseName(name)).toBe(valid))

test('an identity card number tells the birthday and the sex', () => {
  // Only the seventeenth character decides the sex: `3` is odd and gives 1, while `2` and the
  // non-digit `X` give 0.
  expect(readIdentity('350203198807251234')).toEqual({ birthday: '1988-07-25', sex: 1 })
  expect(readIdentity('350203198807251224').sex).toBe(0)
  expect(readIdentity('3502031988072512X4').sex).toBe(0)
  expect(withoutIdeographs('3502张03')).toBe('350203')
})
