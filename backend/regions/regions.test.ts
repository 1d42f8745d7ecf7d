/*
 * Checks the region data together with the functions that read it, from the stored ids and the
 * shape of the tree to the rows of the service-area pickers. Regions are looked up by their codes,
 * since those are easier to recognise than ids. The expected values are real places, so a change
 * to the data can fail a test as well as a change to the code.
 */
import { expect, test } from 'vitest'
import { ancestors, nearestRegion, region, regionByCode, regions, within } from './index'
import { serviceCities } from './serviceCities'

/**
 * An unknown code becomes NaN and not 0, because within takes 0 for the whole country and would
 * answer true.
 */
const id = (code: number) => regionByCode(code)?.id ?? NaN

test('regions keep the ids that records and the app hold', () => {
  const provinces = `35河北省 216山西省 461辽宁省 576吉林省 646黑龙江省 799江苏省 908浙江省 1010安徽省 1131福建省
    1225江西省 1337山东省 1490河南省 1665湖北省 1782湖南省 1919广东省 2191海南省 2262四川省 2467贵州省 2565云南省
    2793陕西省 2911甘肃省 3013青海省 3217台湾省`
  const named = regions.filter((each) => each.level === 1 && each.name.endsWith('省'))
  expect(named.map((each) => each.id + each.name)).toEqual(provinces.split(/\s+/))
})

test('the regions form one tree', () => {
  expect(new Set(regions.map((each) => each.id)).size).toBe(regions.length)
  expect(new Set(regions.map((each) => each.code)).size).toBe(regions.length)
  // A parent must exist and stand exactly one level higher, which also guarantees that the
  // recursion in ancestors ends. Right below the country only a district is out of place.
  const misplaced = regions.filter(({ parent, level }) =>
    parent ? region(parent)?.level !== level - 1 : level === 3,
  )
  expect(misplaced).toEqual([])
})

test.each([
  ['a district in its municipality', 110105, 110000, true],
  ['a district in its province', 350203, 350000, true],
  ['a city in itself', 350200, 350200, true],
  ['a province in its city', 350000, 350200, false],
  ['a district in the city next door', 350203, 350100, false],
  ['a city that was numbered among the districts of another', 500000, 510100, false],
])('%s', (_case, code, ancestor, expected) => {
  expect(within(id(code), id(ancestor))).toBe(expected)
  expect(within(id(code), 0)).toBe(true)
})

test('a point is found in its district, or in its city where that has none', () => {
  const place = (lat: number, lng: number) => {
    const nearest = nearestRegion(lat, lng)
    return [nearest, ...ancestors(nearest.id)].map((each) => each.name)
  }
  expect(place(24.446, 118.09)).toEqual(['思明区', '厦门市', '福建省'])
  expect(place(39.92, 116.44)).toEqual(['东城区', '北京市'])
  expect(place(23.02, 113.75)).toEqual(['东莞市', '广东省'])
})

test('the service-area pickers offer every city as a whole and by district', () => {
  const [beijing, , shijiazhuang] = serviceCities
  expect(beijing).toMatchObject({ id: 1, name: '北京市', code: '110000', firstP: 'B' })
  // 16 districts and the entry for the whole city.
  expect(beijing?.area).toHaveLength(17)
  expect(shijiazhuang?.area.slice(0, 2)).toEqual([
    { id: id(130100), name: '全部', code: '130101', firstP: 'S' },
    { id: id(130102), name: '长安区', code: '130102', firstP: 'C' },
  ])
})
