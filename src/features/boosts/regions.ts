import type { BoostRegionRule, RegionEntry } from '@contract'

const isWhole = ({ pid }: RegionEntry) => pid === 0

/**
 * What is chosen after a tap on a province or a city; nothing when there are too many of its kind. A province takes the
 * place of its cities, a city that of its province.
 */
export function tapRegion(chosen: RegionEntry[], tapped: RegionEntry, { city, province }: BoostRegionRule) {
  if (chosen.some(({ id }) => id === tapped.id)) return chosen.filter(({ id }) => id !== tapped.id)
  const alike = chosen.filter((each) => isWhole(each) === isWhole(tapped)).length
  if (alike >= (isWhole(tapped) ? province : city)) return
  return [...chosen.filter(({ id, pid }) => id !== tapped.pid && pid !== tapped.id), tapped]
}
