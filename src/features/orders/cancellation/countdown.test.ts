/*
 * Checks `countdownText`, where 86,459 seconds are one day and 59 seconds, without hours or
 * minutes.
 */
import { expect, test } from 'vitest'
import { countdownText } from './countdown'

test.each([
  [172_799, '剩余01天23时59分59秒'],
  [86_459, '剩余01天59秒'],
  [3600, '剩余01时'],
  [8_640_000, '剩余100天'],
  [0, '剩余0秒'],
  [-5, '剩余0秒'],
])('%i seconds', (seconds, text) => expect(countdownText(seconds)).toBe(text))
