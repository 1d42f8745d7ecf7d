import type { UserLatLng } from '@contract'
import type { Call } from './answering'
import type { Span } from './jobs/records'
import { number, record, text } from './read'

/** Ten rows, unless a list asks for more; pages count from 1. */
export function pageOf<Row>(rows: Row[], page: unknown, length = 10) {
  const start = Math.max(number(page) - 1, 0) * length
  return rows.slice(start, start + length)
}

/** "3-5" and "11_20"; "15" is that much and more. Nothing for an empty filter. */
export function readSpan(value: unknown): Span | undefined {
  const [low = 0, high = Infinity] = text(value).split(/[-_]/).map(number)
  return low || high < Infinity ? [low, high] : undefined
}

/** Whether a range touches the wanted one. */
export const meets = ([low, high]: Span, wanted: Span | undefined) =>
  !wanted || (high > 0 && low <= wanted[1] && high >= wanted[0])

/** Every word typed must occur. */
export function keywordFilter(keyword: unknown) {
  const words = text(keyword).toLowerCase().split(/\s+/)
  return (...texts: string[]) => {
    const all = texts.join('\n').toLowerCase()
    return words.every((word) => all.includes(word))
  }
}

/** The place that distances count from: one picked on a map before the device's own. */
export function originOf(query: { userLatLng?: unknown }, call: Call): UserLatLng | undefined {
  const picked = record(query.userLatLng)
  const latitude = number(picked.latitude)
  const longitude = number(picked.longitude)
  return latitude || longitude ? { latitude, longitude } : call.position
}
