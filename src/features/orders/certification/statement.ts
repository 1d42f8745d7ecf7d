import type { EntryCertification } from '@contract'

/** Forms send the stored path of a photo, not the address that shows it. */
export const storedPath = (address: string) => address.slice(address.indexOf('/uploads/'))

/** What a worker says about the start of work, as the backend takes it. */
export type Statement = Record<'position' | 'position_name' | 'entry_time' | 'img_url', string> &
  Record<'lat' | 'lng' | 'working_days', number>

/** The same once more. */
export const statementOf = ({
  position,
  position_name,
  lat,
  lng,
  working_days,
  entry_time,
  img_url,
}: EntryCertification): Statement => ({
  position,
  position_name,
  lat,
  lng,
  working_days,
  entry_time,
  img_url: img_url.map(storedPath).join(),
})
