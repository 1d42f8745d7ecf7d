import type { CityRecord } from '@contract'
import cities from '@contract/cities.json'
import { cityWithCode } from './cities'
import { hotCities } from './hotCities'

const wholeCountry: CityRecord = { id: 0, cityName: '全国', pinyin: 'quanguo', code: '' }

/** What the city pickers offer. */
export const cityTable: { hotCity: CityRecord[]; cities: CityRecord[] } = {
  hotCity: [
    wholeCountry,
    // 重庆 leaves its place to the whole country: the chips fill four rows.
    ...hotCities
      .filter(({ cityName }) => cityName !== '重庆')
      .flatMap(({ code }) => cityWithCode(cities, code) ?? []),
  ],
  cities,
}
