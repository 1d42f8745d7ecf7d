/** Each token is filled in once. */
function formatDate(date: Date, format: string) {
  const year = String(date.getFullYear())
  const twoDigits = (value: number) => String(value).padStart(2, '0')
  return format
    .replace('YYYY', year)
    .replace('YY', year.slice(-2))
    .replace('MM', twoDigits(date.getMonth() + 1))
    .replace('DD', twoDigits(date.getDate()))
    .replace('HH', twoDigits(date.getHours()))
    .replace('mm', twoDigits(date.getMinutes()))
    .replace('ss', twoDigits(date.getSeconds()))
}

/** Takes seconds or milliseconds. No text without a valid time. */
export function formatTime(time: number | string | null | undefined, format = 'YYYY-MM-DD HH:mm:ss') {
  const value = Number(time)
  const date = new Date(value < 1e10 ? value * 1000 : value)
  return value && !isNaN(date.getTime()) ? formatDate(date, format) : ''
}

export const getToday = () => formatDate(new Date(), 'YYYY-MM-DD')

/** One record per value of the field: the last one, at the place of the first. */
export const uniqueBy = <Row>(list: Row[], field: keyof Row) => [
  ...new Map(list.map((row) => [row[field], row])).values(),
]

/** True for whatever has no fields, entries or letters: numbers too. */
export const isEmptyValue = (value: unknown) => Object.keys(value ?? {}).length === 0

/** The rows of an answer. For none a backend also sends null, an empty record or an empty text. */
export const asList = <Row>(rows: Row[] | null | undefined): Row[] =>
  Array.isArray(rows) ? rows.filter((row) => row != null) : []

export const isPhoneNumber = (text: string) =>
  /^1(3\d|4[5-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/.test(text)

/** "0B", "1.50KB": two decimals from a kilobyte on. */
export function sizeText(bytes: number) {
  const power = Math.min(Math.floor(Math.log2(Math.max(bytes, 1)) / 10), 3)
  return power ? `${(bytes / 1024 ** power).toFixed(2)}${'KMG'[power - 1]}B` : `${Math.trunc(bytes)}B`
}

export const encodeBase64 = (text: string) =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''))

export const decodeBase64 = (text: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0)))

/** What a text holds. What is no such text stays as it is. */
export function parseJsonSafe(value: unknown) {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value) as unknown
  } catch {
    return value
  }
}

/** A name that nothing else has. */
export const newName = () => `${Date.now()}-${Math.random().toString(36).slice(2)}`

export const wait = (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds))

/** Runs only the last call of every `span` milliseconds, once these have passed. */
export function rateLimit<Args extends unknown[]>(step: (...args: Args) => void, span: number) {
  let latest: (() => void) | undefined
  return (...args: Args) => {
    if (!latest)
      setTimeout(() => {
        const run = latest
        latest = undefined
        run?.()
      }, span)
    latest = () => step(...args)
  }
}

export const getDeviceType = () => 'app' as const

/** Those fields of a record that a form begins with, as texts. Numbers are typed, too, and what is missing is empty. */
export const textsOf = <Texts extends Record<string, string>>(
  empty: Texts,
  record: { [Name in keyof Texts]: string | number },
) =>
  Object.fromEntries(
    Object.keys(empty).map((name) => [name, String(record[name as keyof Texts] ?? '')]),
  ) as Texts
