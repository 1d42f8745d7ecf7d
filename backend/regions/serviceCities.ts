/*
 * Builds the rows of the service-area pickers once, when the module loads, by collecting the
 * districts of each city from the region list.
 */
import type { ServiceCity, ServiceDistrict } from '@contract'
import { regions, type Region } from './index'

const serviceDistrict = ({ id, name, code, first }: Region): ServiceDistrict => ({
  id,
  name,
  code: String(code),
  firstP: first,
})

function serviceCity(city: Region): ServiceCity {
  const districts = regions.filter((each) => each.parent === city.id).map(serviceDistrict)
  // The district's code matters where the city's own has other leading digits: 北京 is 110000 with
  // districts like 110105, so the whole city gets 110101, not 110001.
  const { code } = districts[0] ?? serviceDistrict(city)
  const whole = { id: city.id, name: '全部', code: `${code.slice(0, 4)}01`, firstP: 'S' }
  return { ...serviceDistrict(city), pinyin: city.pinyin, area: [whole, ...districts] }
}

/** What the service-area pickers offer: every city with its districts, by code. */
export const serviceCities = regions
  .filter((each) => each.level === 2)
  .sort((one, other) => one.code - other.code)
  .map(serviceCity)
