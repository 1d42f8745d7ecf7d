/*
 * Turns coordinates into addresses and offers places to choose from: the top regions, the
 * addresses of the user's earlier postings and landmarks near him.
 */
import type { Api } from '@contract'
import { type Answers } from '../answering'
import { refuse } from '../refusal'
import { geocode, landmarksAround } from '../regions/landmarks'
import { number } from '../read'
import { regions } from '../regions'

/** Where things are. */
export const places = {
  '/address/geocoder': ({ lat, lng }) => {
    const latitude = number(lat)
    const longitude = number(lng)
    // Refused only when both are zero. A latitude of 0 with a longitude of 118 is still looked up.
    return latitude || longitude ? geocode(latitude, longitude) : refuse('位置获取失败')
  },
  '/index/getAreaList': () =>
    regions.filter(({ parent }) => parent === 0).map(({ id, cityName }) => ({ id, name: cityName })),

  '/my/getHistoricalAddressList': (_body, { store, me }) => {
    const own = store.postings
      .filter((posting) => posting.userId === me.id)
      .sort((one, other) => other.releasedAt - one.releasedAt)
    // A Map keeps a key where it first came in but holds the value set last. An address used twice
    // therefore ranks by its newest posting and carries the id of its oldest.
    const used = new Map(own.map(({ id, place }) => [place.name + place.address, { id, ...place }]))
    // Only the newest address gets lastSelect. For the others the spread of false adds nothing.
    return [...used.values()]
      .slice(0, 10)
      .map((place, index) => ({ ...place, ...(index === 0 && { lastSelect: 1 as const }) }))
  },
  '/my/getNearbylAddressList': (body) => {
    const here = { latitude: number(body.latitude), longitude: number(body.longitude) }
    // The distance limit comes before the cut, so fewer than ten can come back.
    return landmarksAround(here)
      .filter(({ away }) => away < 30)
      .slice(0, 10)
      .map(({ place }) => place)
  },
} satisfies Partial<Answers<Api>>
