import { refuse } from './refusal'

/** A request can hold anything. These read what it should hold, or refuse it. */
const malformed = () => refuse('请求内容有误，请重试')

/** Ids and amounts travel as numbers and as texts of digits; a missing one reads as 0. */
export function number(value: unknown) {
  if (value === undefined || value === null || value === '') return 0
  const result = typeof value === 'string' ? Number(value) : value
  return typeof result === 'number' && Number.isFinite(result) ? result : malformed()
}

/** A missing text reads as the empty one. */
export function text(value: unknown, longest = 5000) {
  if (value === undefined || value === null) return ''
  if (typeof value === 'number' || typeof value === 'boolean') return String(value)
  return typeof value === 'string' && value.length <= longest ? value : malformed()
}

/** A text that must not be empty: `missing` says so. */
export function filled(value: unknown, longest: number, missing: string) {
  const typed = text(value, longest)
  return typed.trim() ? typed : refuse(missing)
}

/** "1990-3-7" as "1990-03-07"; a missing day reads as the empty text. */
export function day(value: unknown) {
  const given = text(value)
  if (!given) return ''
  const written = given
    .split('-')
    .map((part) => part.padStart(2, '0'))
    .join('-')
  const time = Date.parse(written)
  return time && new Date(time).toISOString().slice(0, 10) === written ? written : malformed()
}

export function list<Item>(value: unknown, item: (value: unknown) => Item, longest = 100): Item[] {
  if (value === undefined || value === null || value === '') return []
  return Array.isArray(value) && value.length <= longest ? value.map(item) : malformed()
}

export function record(value: unknown): Partial<Record<string, unknown>> {
  if (value === undefined || value === null || value === '') return {}
  return typeof value === 'object' && !Array.isArray(value) ? value : malformed()
}

/** Ids joined by ",", or a list of them. Each counts once. */
export function idList(value: unknown) {
  const ids = Array.isArray(value) ? list(value, number) : text(value).split(',').map(number)
  return [...new Set(ids.filter((id) => id !== 0))]
}

/** One of the codes that a field can hold; the first one when it holds another. */
export const choice = <const Code extends number>(value: unknown, codes: readonly [Code, ...Code[]]): Code =>
  codes.find((code) => code === number(value)) ?? codes[0]
