import type { ApiAnswer, PlaceFields } from '@contract'

/** What the form of something on offer begins with. */
export type WithPlace<Known> = Known & {
  /** Where it lies. Its own page alone tells that, and may be refused. */
  place?: PlaceFields
}

export async function withPlace<Known extends object>(
  form: Promise<ApiAnswer<Known>>,
  page: Promise<ApiAnswer<PlaceFields>>,
): Promise<ApiAnswer<WithPlace<Known>>> {
  const [known, { code, data }] = await Promise.all([form, page])
  if (code !== 200) return known
  const { position = '', position_name = '', lat = '', lng = '' }: Partial<PlaceFields> = data
  return { ...known, data: { ...known.data, place: { position, position_name, lat, lng } } }
}
