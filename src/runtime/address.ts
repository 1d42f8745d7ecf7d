/** What a page was opened with. Every value arrives as text. */
export type Query = Partial<Record<string, string>>

export type Values = Record<string, string | number | boolean | null | undefined>

/** Writes `/pagesM/x?title=A%26B`. Values that are missing are left out. */
export function toAddress(path: string, values: Values = {}) {
  const query = new URLSearchParams()
  for (const [key, value] of Object.entries(values)) if (value != null) query.set(key, String(value))
  const text = query.toString()
  return text ? `${path}?${text}` : path
}

export function parseAddress(address: string): { path: string; query: Query } {
  const mark = address.indexOf('?')
  if (mark < 0) return { path: address, query: {} }
  return { path: address.slice(0, mark), query: Object.fromEntries(new URLSearchParams(address.slice(mark))) }
}
