import type { BoostRegion, BoostRegionRule } from '@contract'

/**
 * What is chosen after a tap on a province or a city; nothing when there are too many of its kind. A province takes the
 * place of its cities, a city that of its province.
 */
export function tapRegion(
  chosen: BoostRegion[],
  tapped: BoostRegion,
  { city = Infinity, province = Infinity }: BoostRegionRule,
) {
  if (chosen.some(({ id }) => id === tapped.id)) return chosen.filter(({ id }) => id !== tapped.id)
  const alike = chosen.filter(({ isWhole }) => isWhole === tapped.isWhole).length
  if (alike >= (tapped.isWhole ? province : city)) return
  const isPart = (one: BoostRegion, whole: BoostRegion) =>
    whole.isWhole && !one.isWhole && one.pid === whole.id
  return [...chosen.filter((each) => !isPart(each, tapped) && !isPart(tapped, each)), tapped]
}
