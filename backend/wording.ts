/*
 * Turns timestamps in milliseconds and a few other raw values into short display texts and
 * comparable numbers. Calendar parts follow the time zone of the running process, and `ago` and
 * `dayName` both fall back to `monthAndDay` for older times.
 */
import type { Flag } from '@contract'
import type { Span } from './jobs/records'
import { MINUTE, HOUR, DAY } from './time'

export const flag = (condition: unknown): Flag => (condition ? 1 : 0)

export const monthAndDay = (time: Date) => `${time.getMonth() + 1}月${time.getDate()}日`

/** "刚刚", "5分钟前", "2小时前", "3天前", then the date. */
export function ago(now: number, at: number) {
  const age = now - at
  // A time in the future gives a negative age and lands here too.
  if (age < MINUTE) return '刚刚'
  if (age < HOUR) return `${Math.floor(age / MINUTE)}分钟前`
  if (age < DAY) return `${Math.floor(age / HOUR)}小时前`
  if (age < 15 * DAY) return `${Math.floor(age / DAY)}天前`
  return monthAndDay(new Date(at))
}

const startOfDay = (at: number) => new Date(at).setHours(0, 0, 0, 0)

/** A day as a number that grows, such as 20250512. */
export function dayNumber(at: number) {
  const time = new Date(at)
  return time.getFullYear() * 10_000 + (time.getMonth() + 1) * 100 + time.getDate()
}

/** "今天", "昨天", "5月12日" */
export function dayName(now: number, at: number) {
  // Rounding absorbs days of 23 or 25 hours where clocks change. Any result but 0 or 1 finds no
  // word and gives the date.
  const days = Math.round((startOfDay(now) - startOfDay(at)) / DAY)
  return ['今天', '昨天'][days] ?? monthAndDay(new Date(at))
}

/** Whole years since a date such as "1988-07-25"; 0 without one. */
export function yearsSince(now: number, date: string) {
  const start = dayNumber(Date.parse(date))
  // Born 19880725, on 20250724 the difference is 369999, so 36; a day later 370000 gives 37. An
  // unreadable date yields NaN, hence 0.
  return start ? Math.floor((dayNumber(now) - start) / 10_000) : 0
}

/** "3-5", "5" */
export const spanText = ([low, high]: Span) => (low === high ? String(low) : `${low}-${high}`)

export const maskWechat = (id: string) => id.replace(/^(..).*(.)$/, '$1****$2')

const dates = new Intl.DateTimeFormat('sv')
/** "2025-06-09" */
export const dateText = (at: number) => dates.format(at)

/** "2025-06-09 08:30" */
export const timeText = (at: number) => new Date(at).toLocaleString('sv').slice(0, 16)
