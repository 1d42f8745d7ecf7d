/*
 * Checks the helpers of tool.ts and those of unused.ts against worked values, largely at the edges
 * where one case turns into the next. A fake clock starts each test at `now`, so ages, dates and
 * the waits of `rateLimit` don't depend on the real time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  decodeBase64,
  encodeBase64,
  formatTime,
  getToday,
  isEmptyValue,
  isPhoneNumber,
  rateLimit,
  uniqueBy,
  sizeText,
} from './tool'
import { getBottomInset, groupByDate, mergePage, timeAgo } from './unused'

const MINUTE = 60
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR
/** 5 January 2024, 09:07:03 where the phone is. */
const now = new Date(2024, 0, 5, 9, 7, 3).getTime()

beforeEach(() => void vi.useFakeTimers({ now }))
// Clock, stubs and storage are global and would otherwise reach into the next test.
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  localStorage.clear()
})

test.each([
  [59, '刚刚'],
  [MINUTE, ' 1分钟前'],
  [2 * HOUR - 1, ' 1小时前'],
  [7 * DAY - 1, ' 6天前'],
  [7 * DAY, ' 1周前'],
  [35 * DAY - 1, ' 4周前'],
  [35 * DAY, '2023-12-01'],
  [-MINUTE, ''],
])('%i seconds ago reads "%s"', (seconds, text) => {
  // `now` has no milliseconds, so the division gives whole seconds. With a fraction, `timeAgo`
  // would hand the text back unchanged.
  expect(timeAgo(now / 1000 - seconds)).toBe(text)
  expect(timeAgo(String(now / 1000 - seconds))).toBe(text)
})

test('times are written by their format', () => {
  expect(timeAgo('昨天')).toBe('昨天')
  expect(formatTime(now)).toBe('2024-01-05 09:07:03')
  // Below 1e10 a number counts as seconds, above as milliseconds, so both calls mean the same
  // moment.
  expect(formatTime(String(now / 1000), 'MM-DD-YY')).toBe('01-05-24')
  // The first three become 0, the next two NaN, and 1e20 lies beyond what a Date can hold.
  expect([0, '', null, undefined, 'x', 1e20].map((time) => formatTime(time))).toEqual(Array(6).fill(''))
  expect(getToday()).toBe('2024-01-05')
})

test.each([
  { page: 1, rows: [3, 4], after: { page: 1, oldData: [3, 4] } },
  { page: 1, rows: undefined, after: { page: 1, oldData: [] } },
  { page: 3, rows: [3, 4], after: { page: 3, oldData: [1, 2, 3, 4] } },
  { page: 3, rows: [], after: { page: 2, oldData: [1, 2] } },
])('page $page with $rows gives $after', ({ page, rows, after }) => {
  // Made anew for each case, because `mergePage` changes the state in place.
  const state = { page, oldData: [1, 2] }
  mergePage(rows, state)
  expect(state).toEqual(after)
})

test('lists are made unique and grouped', () => {
  const rows = [
    { id: 1, day: 5, label: '周五' },
    { id: 2, day: 6, label: '周六' },
    { id: 1, day: 5, label: '今天' },
  ]
  const [old, second, fresh] = rows
  // A Map keeps the place of a key's first entry but the value of its last, so `fresh` stands
  // where `old` was.
  expect(uniqueBy(rows, 'id')).toEqual([fresh, second])
  expect(groupByDate(rows, 'day', 'label')).toEqual([
    { date: 6, name: '周六', list: [second] },
    { date: 5, name: '周五', list: [old, fresh] },
  ])
})

test('tells empty values and phone numbers', () => {
  // 5 and true have no keys of their own, so they count as empty.
  expect([{}, [], '', null, undefined, 0, 5, true].every(isEmptyValue)).toBe(true)
  expect(['a', [0], { latitude: 0 }].some(isEmptyValue)).toBe(false)
  expect(isPhoneNumber('13800138000')).toBe(true)
  // 154 and 128 are no known prefixes; the other two have 10 and 12 digits.
  for (const wrong of ['15400138000', '12800138000', '1380013800', '138001380000'])
    expect(isPhoneNumber(wrong), wrong).toBe(false)
})

test('Base64 carries any text', () => {
  // `btoa` takes no character above U+00FF, so the text goes through its UTF-8 bytes: six here,
  // hence eight letters.
  expect(encodeBase64('木工')).toBe('5pyo5bel')
  expect(decodeBase64(encodeBase64('木工 100元/天？👷'))).toBe('木工 100元/天？👷')
})

test.each([
  ['iPhone', 812, '34px'],
  ['iPhone', 667, '12px'],
  ['Android', 915, '12px'],
])('the bottom inset of an %s with a height of %i is %s', (phone, height, inset) => {
  vi.stubGlobal('navigator', { userAgent: `Mozilla/5.0 (${phone}; …)` })
  vi.stubGlobal('screen', { height })
  expect(getBottomInset()).toBe(inset)
})

test('a burst of calls runs once, as its last call', () => {
  const step = vi.fn()
  const limited = rateLimit(step, 100)
  limited('a')
  vi.advanceTimersByTime(99)
  limited('b')
  expect(step).not.toHaveBeenCalled()
  // The timer started by 'a' fires at 100 ms and runs 'b', which came at 99. 'c' then starts a
  // span of its own.
  vi.advanceTimersByTime(100)
  limited('c')
  vi.advanceTimersByTime(100)
  expect(step.mock.calls).toEqual([['b'], ['c']])
})

// The unit is chosen before rounding, so one byte short of a megabyte still reads in KB. GB is the
// largest unit.
test.each([
  [0, '0B'],
  [1023, '1023B'],
  [1024, '1.00KB'],
  [1536, '1.50KB'],
  [1048575, '1024.00KB'],
  [1048576, '1.00MB'],
  [5 * 1024 ** 4, '5120.00GB'],
])('%i bytes read %s', (bytes, text) => expect(sizeText(bytes)).toBe(text))
