import type { Api } from '@contract'

/** Where the app itself puts the backend's address before a stored path: the forms that begin with pictures. */
const forms: Partial<Record<keyof Api, string[]>> = {
  '/user/get_userinfo': ['files_url'],
  '/my/company_introduction': ['logoImg', 'companyImgs'],
  '/device/echo_back': ['imgs'],
  '/weixiu/echo_back': ['imgs'],
}

/** Gives uploads their whole addresses, since an app on a phone comes from elsewhere. Several may stand in one text. */
export function withAddresses(value: unknown, origin: string, path = ''): unknown {
  const stored: string[] = forms[path as keyof Api] ?? []
  const whole = (value: unknown): unknown => {
    if (typeof value === 'string') return value.replace(/(^|,)(?=\/uploads\/)/g, `$1${origin}`)
    if (Array.isArray(value)) return value.map(whole)
    if (typeof value !== 'object' || value === null) return value
    return Object.fromEntries(
      Object.entries(value).map(([name, field]) => [name, stored.includes(name) ? field : whole(field)]),
    )
  }
  return whole(value)
}
