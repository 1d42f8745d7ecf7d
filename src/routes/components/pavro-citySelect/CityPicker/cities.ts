import type { CityRecord, ServiceCity } from '@contract'

/** The city pickers have a table of their own, the service-area pickers get theirs from the backend. */
export type City = CityRecord | ServiceCity

export const nameOf = (city: City) => ('cityName' in city ? city.cityName : city.name)
const initialOf = (city: City) => ('firstP' in city ? city.firstP : (city.first ?? ''))

/** No pinyin begins with I, U or V; the one region under O is found by searching. */
const alphabet = [...'ABCDEFGHJKLMNPQRSTWXYZ']

export interface Group<C extends City> {
  /** Empty for what a search found. */
  letter: string
  cities: C[]
}

/** The cities under each letter that has any, in the order of their list. */
export function groupByLetter<C extends City>(cities: C[]) {
  const groups = new Map(alphabet.map((letter): [string, C[]] => [letter, []]))
  for (const city of cities) groups.get(initialOf(city))?.push(city)
  return [...groups].flatMap(([letter, cities]): Group<C>[] => (cities.length ? [{ letter, cities }] : []))
}

/** The cities that have a text (a name, its pinyin, its initial) that begins like the one searched for. */
export function query<C extends City>(cities: C[], searched: string) {
  const start = searched.trim()
  return cities.filter((city) =>
    Object.values(city).some(
      (field) => typeof field === 'string' && field.split(',').some((text) => text.startsWith(start)),
    ),
  )
}

/** Codes travel as numbers and as texts. */
export const cityWithCode = <C extends City>(cities: C[], code: string | number) =>
  cities.find((city) => String(city.code) === String(code))
