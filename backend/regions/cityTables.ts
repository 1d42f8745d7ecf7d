import { regions, type Region } from './index'

/** A row of the city pickers, and their answer. */
export interface CityRecord {
  id: number
  cityName: string
  pinyin: string
  /** The whole country has neither code nor letter. */
  code: number | ''
  first?: string
}

export interface ServiceDistrict {
  id: number
  name: string
  code: string
  firstP: string
}

/** A city of the service-area pickers, with the entry for the whole city before its districts. */
export interface ServiceCity extends ServiceDistrict {
  area: ServiceDistrict[]
}

const hot = '北京 上海 天津 青岛 南京 杭州 厦门 成都 重庆 深圳 广州 沈阳 三亚 武汉 郑州 西安'
  .split(' ')
  .flatMap((name) => regions.filter((each) => each.level === 2 && each.cityName === name))

const cityRecord = ({ id, cityName, pinyin, code, first }: Region): CityRecord => ({
  id,
  cityName,
  pinyin,
  code,
  first,
})

/** What the city pickers offer: every region, the highest id first. */
export const cityTable: { hotCity: CityRecord[]; cities: CityRecord[] } = {
  hotCity: [
    { id: 0, cityName: '全国', pinyin: 'quanguo', code: '' },
    ...hot.filter((each) => each.cityName !== '重庆').map(cityRecord),
  ],
  cities: regions.map(cityRecord).reverse(),
}

const serviceDistrict = ({ id, name, code, first }: Region): ServiceDistrict => ({
  id,
  name,
  code: String(code),
  firstP: first,
})

function serviceCity(city: Region): ServiceCity {
  const districts = regions.filter((each) => each.parent === city.id).map(serviceDistrict)
  const { code } = districts[0] ?? serviceDistrict(city)
  const whole = { id: city.id, name: '全部', code: `${code.slice(0, 4)}01`, firstP: 'S' }
  return { ...serviceDistrict(city), area: [whole, ...districts] }
}

/** What the service-area pickers offer: every city with its districts, by code. */
export const cityAreaTable = {
  hotCity: hot.map(({ id, cityName, pinyin, code, first }) => ({
    id,
    cityName,
    pinyin,
    code: String(code),
    firstP: first,
  })),
  list: regions
    .filter((each) => each.level === 2)
    .sort((one, other) => one.code - other.code)
    .map(serviceCity),
}
