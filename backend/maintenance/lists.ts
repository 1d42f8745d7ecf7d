/*
 * Searches the providers for the maintenance list, filtering by area, machine, words and distance
 * before sorting by one score. isFound reads the query once and returns the test that
 * findProviders then runs on the providers.
 */
import { distance } from '@contract'
import type { MaintenanceListQuery } from '@contract/paths/maintenance'
import type { Call, Unchecked } from '../answering'
import { isWork, workPath } from '../jobs/workTypes'
import { keywordFilter, originOf } from '../lists'
import { ownerOf } from '../people'
import { ratingOf } from '../ratings/summary'
import { idList, number, text } from '../read'
import type { Store } from '../store'
import { stillThere } from '../users'
import { factsOf, offersOf } from './providers'
import type { Provider, Service } from './records'
import { orderCount } from './rows'
import { serves } from './terms'

type Query = Unchecked<MaintenanceListQuery>

/** The name of a machine finds everybody who repairs it. */
function isFound(store: Store, { keyword, city_id, district_county_id, work_id }: Query) {
  const mentions = keywordFilter(keyword)
  const cityId = number(city_id)
  const districtIds = idList(district_county_id)
  const workId = number(work_id)
  // One service must match both the area and the machine; two services that match one condition
  // each don't add up.
  const fits = (service: Service) =>
    serves(service, cityId, districtIds) && service.workIds.some((id) => isWork(store, id, workId))
  return (provider: Provider) => {
    const offers = offersOf(store, provider).filter(fits)
    const words = offers.flatMap(({ name, desc, workIds }) => [
      name,
      desc,
      ...workIds.map((id) => workPath(store, id)),
    ])
    const { name, userId } = provider
    // The typed words may be spread over the provider's own facts and several fitting offers,
    // because mentions joins the texts before it looks.
    const known = [name, ownerOf(store, { userId }).realName, factsOf(store, provider).desc]
    return offers.length > 0 && mentions(...known, ...words)
  }
}

/** Everybody with something on offer. */
export function findProviders(query: Query, call: Call) {
  const { store } = call
  const from = originOf({ userLatLng: query }, call)
  // Without a starting point everybody is 0 away, so a positive range shuts nobody out and fj
  // sorts by id.
  const away = (provider: Provider) => (from ? distance(from, factsOf(store, provider).place) : 0)
  const range = number(query.range) || Infinity
  // The highest score comes first, which is why fj negates: distances of 2 and 5 score -2 and -5,
  // and the nearer provider leads.
  const scores = {
    rm: (provider: Provider) => orderCount(store, provider),
    tj: (provider: Provider) => ratingOf(store, 'wx', provider.id),
    fj: (provider: Provider) => -away(provider),
  }
  const order = text(query.order)
  // Anything but tj or fj, a missing order included, sorts by the number of orders taken on.
  const score = scores[order === 'tj' || order === 'fj' ? order : 'rm']
  const wanted = isFound(store, query)
  return store.providers
    .filter(
      (provider) => stillThere(store, provider) !== undefined && wanted(provider) && away(provider) <= range,
    )
    .map((provider) => ({ provider, score: score(provider) }))
    .sort((one, other) => other.score - one.score || one.provider.id - other.provider.id)
    .map(({ provider }) => provider)
}
