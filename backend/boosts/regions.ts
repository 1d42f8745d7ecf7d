/*
 * Builds the tree of provinces and cities from the shared region list once at load, and indexes
 * its entries by id, so that orders can check a region and views can name it.
 */
import { regionsOf, type RegionEntry, type RegionProvince } from '@contract'
import { regions, type Region } from '../regions'

const entry = ({ id, cityName: name, code: adcode }: Region, pid: number): RegionEntry => ({
  id,
  name,
  pid,
  adcode,
})

/** Where boosts can reach: every province with its cities. */
export const provinces: Required<RegionProvince>[] = regions
  .filter(({ parent }) => parent === 0)
  .map((province) => ({
    id: province.code,
    name: province.cityName,
    children: [
      entry(province, province.code),
      ...regions
        .filter(({ parent, level }) => parent === province.id && level === 2)
        .map((city) => entry(city, province.id)),
    ],
  }))

const byId = new Map(provinces.flatMap(({ children }) => regionsOf(children)).map((each) => [each.id, each]))

export const boostRegion = (id: number) => byId.get(id)
/**
 * An id that isn't in the tree is left out of the names rather than shown as "undefined".
 */
export const regionNames = (ids: number[]) => ids.flatMap((id) => byId.get(id)?.name ?? []).join('、')
