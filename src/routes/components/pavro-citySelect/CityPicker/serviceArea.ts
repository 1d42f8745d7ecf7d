import type { ServiceCity } from '@contract'

/** What the service-area pickers answer. */
export interface ServiceAreaPick {
  city: string
  cityCode: number | ''
  /** Names of districts in the order of the taps, or "全部" alone. */
  area: string[]
  /** The ids of these districts; none for the whole city. */
  areaCode: number[]
}

const WHOLE = '全部'

/** What stays chosen after a tap on a district: "全部" stands alone. */
export const settleArea = (names: string[]) =>
  names.at(-1) === WHOLE ? [WHOLE] : names.filter((name) => name !== WHOLE)

/** The districts of an earlier choice, whose ids are joined by ",". Without any it was the whole city. */
export function earlierArea({ area }: ServiceCity, ids: string) {
  if (!ids) return [WHOLE]
  const chosen = ids.split(',')
  return area.filter(({ id }) => chosen.includes(String(id))).map(({ name }) => name)
}

export const toPick = (city: ServiceCity, area: string[]): ServiceAreaPick => ({
  city: city.name,
  cityCode: city.id,
  area,
  areaCode: area.flatMap((name) =>
    name === WHOLE ? [] : city.area.filter((district) => district.name === name).map(({ id }) => id),
  ),
})
