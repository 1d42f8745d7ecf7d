import type { CityRecord } from '@contract'
import cities from '@contract/cities.json'
import rows from './regions.json'

export interface Region extends CityRecord {
  code: number
  first: string
  /** 0 right below the country. */
  parent: number
  /**
   * Province, city or district. 北京 and the like are a province and its only city at once: one region, a city
   * right below the country. A county that its province governs directly is a city too, without districts.
   */
  level: 1 | 2 | 3
  /** In full: 北京市. */
  name: string
  lat: number
  lng: number
}

/** Kilometres within which people and circles are near. */
export const NEARBY = 60

const inPickers = new Map(cities.map((city) => [city.id, city]))

/**
 * Every province, city and district, by id: what the app's city pickers know of it, its place in the country and on
 * the map. Ids are stored in records and in the app: a region keeps its id for good, and a new one takes a free number.
 * They follow the codes.
 */
export const regions = rows.map((row): Region => {
  const [known, parent, level, name = '', lat, lng] = row.split(' ')
  // Field by field: copied as a whole they would be slow to read, and every start reads them a hundred thousand times.
  const { id, cityName, pinyin, code, first } = inPickers.get(Number(known))!
  return {
    id,
    cityName,
    pinyin,
    code,
    first,
    parent: Number(parent),
    level: Number(level) as Region['level'],
    name,
    lat: Number(lat),
    lng: Number(lng),
  }
})

const byId = new Map(regions.map((each) => [each.id, each]))
const byCode = new Map(regions.map((each) => [each.code, each]))

export const region = (id: number) => byId.get(id)
export const regionByCode = (code: number) => byCode.get(code)

/** The regions above this one, the nearest first. */
export function ancestors(id: number): Region[] {
  const above = byId.get(byId.get(id)?.parent ?? 0)
  return above ? [above, ...ancestors(above.id)] : []
}

/** Whether a region is the other or lies in it; 0 is the whole country. */
export const within = (id: number, ancestorId: number) =>
  ancestorId === 0 || id === ancestorId || ancestors(id).some((above) => above.id === ancestorId)

/** The province and the city that a region lies in. */
export function placeNames(id: number) {
  const around = [byId.get(id), ...ancestors(id)]
  const name = (level: Region['level']) => around.find((each) => each?.level === level)?.cityName ?? ''
  return { province: name(1), city: name(2) }
}

const parents = new Set(regions.map((each) => each.parent))
const smallest = regions.filter((each) => !parents.has(each.id))

/** The district around a point, or the city where it has no districts. */
export function nearestRegion(lat: number, lng: number): Region {
  const narrowing = Math.cos((lat * Math.PI) / 180)
  // Squared orders them alike, and a root for every region takes its time.
  const distance = (each: Region) => (each.lat - lat) ** 2 + ((each.lng - lng) * narrowing) ** 2
  return smallest.reduce((nearest, each) => (distance(each) < distance(nearest) ? each : nearest))
}
