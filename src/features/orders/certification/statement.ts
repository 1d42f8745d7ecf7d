import { placeFields, toPlace, type EntryCertification, type EntryStatement } from '@contract'
import { storedPath } from '@/app/globalData'

/** What a worker says about the start of work, as the backend takes it. */
export type Statement = Omit<EntryStatement, 'working_days'> & {
  /** Empty when he says nothing of it. */
  working_days: number | ''
  img_url: string
}

/** The same once more. */
export function statementOf(certificate: EntryCertification): Statement {
  const { working_days, entry_time, img_url } = certificate
  return {
    ...placeFields(toPlace(certificate)),
    working_days,
    entry_time,
    img_url: img_url.map(storedPath).join(),
  }
}
