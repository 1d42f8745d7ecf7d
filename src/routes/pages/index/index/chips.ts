import type { CityRecord, MyWorkExpectation, ScreeningWorkType } from '@contract'

export type City = Pick<CityRecord, 'id' | 'cityName'>

/** A work type of the user's own, as a filter of the list. */
export interface Chip {
  workId: number
  name: string
  /** Only where the same work type is looked for in several cities. */
  city?: City
}

export const workerChips = (expectations: MyWorkExpectation[]): Chip[] =>
  expectations.map(({ work_id, name, city_id, city_name }) => {
    const isRepeated = expectations.filter((other) => other.work_id === work_id).length > 1
    const city = isRepeated && city_name ? { id: city_id, cityName: city_name } : undefined
    return { workId: work_id, name, city }
  })

export const bossChips = (workTypes: ScreeningWorkType[]): Chip[] =>
  workTypes.map(({ id, text }) => ({ workId: id, name: text }))

export const isSameChip = (one: Chip, other?: Chip) =>
  one.workId === other?.workId && one.city?.id === other.city?.id
