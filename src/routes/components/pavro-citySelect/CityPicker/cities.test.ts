/*
 * Checks the city table, the search and grouping over it, and the choice of a service area. Small
 * handmade lists stand in for the real ones, except for the hot cities, which come from
 * `cityTable`. Their order matters, since several results must keep it.
 */
import { expect, test } from 'vitest'
import type { CityRecord } from '@contract'
import { cityWithCode, groupByLetter, query } from './cities'
import { cityTable } from './cityTable'
import { earlierArea, settleArea, toPick } from './serviceArea'

test('hot cities keep the ids that records and the backend hold', () => {
  const known = `0全国 1北京 782上海 18天津 1351青岛 800南京 909杭州 1146厦门 2263成都 1943深圳 1920广州 462沈阳
    2197三亚 1666武汉 1491郑州 2794西安`
  expect(cityTable.hotCity.map((city) => city.id + city.cityName)).toEqual(known.split(/\s+/))
})

/**
 * The ids fall while the places rise, so a result sorted by id would fail.
 */
const cities: CityRecord[] = [
  { id: 6, cityName: '北区', pinyin: 'beiqu', code: 813500, first: 'B' },
  { id: 5, cityName: '瓯海区', pinyin: 'ouhaiqu', code: 330304, first: 'O' },
  { id: 4, cityName: '北区', pinyin: 'beiqu', code: 712403, first: 'B' },
  { id: 3, cityName: '安阳', pinyin: 'anyang', code: 410500, first: 'A' },
  { id: 2, cityName: '宝鸡', pinyin: 'baoji', code: 610300, first: 'B' },
]
const ids = (found: CityRecord[]) => found.map(({ id }) => id).join(' ')

// Case counts: "B" meets the initial, "bei" the pinyin, "BEI" neither. "8135" finds nothing
// because codes are numbers here, and a blank becomes the empty start that every text has.
test.each([
  ['北', '6 4'],
  [' bei ', '6 4'],
  ['B', '6 4 2'],
  ['BEI', ''],
  ['区', ''],
  ['(', ''],
  ['*', ''],
  ['8135', ''],
  [' ', '6 5 4 3 2'],
])('searching for "%s" finds, in the order of the table, "%s"', (text, found) => {
  expect(ids(query(cities, text))).toBe(found)
})

// Id 5 stands under O, which has no group, so only the code finds it.
test('cities stand under their letters; one that has none is still found by its code', () => {
  expect(groupByLetter(cities).map((group) => group.letter + ids(group.cities))).toEqual(['A3', 'B6 4 2'])
  expect(cityWithCode(cities, '330304')?.id).toBe(5)
})

const area = [
  { id: 1146, name: '全部', code: '350201', firstP: 'S' },
  { id: 1147, name: '思明区', code: '350203', firstP: 'S' },
  { id: 1148, name: '海沧区', code: '350205', firstP: 'H' },
]
const xiamen = { id: 1146, name: '厦门市', code: '350200', firstP: 'X', pinyin: 'xiamen', area }

// Tapping 全部 last clears the districts, a district tapped later removes 全部, and codes keep the
// order of the taps.
test.each([
  [['思明区', '海沧区', '全部'], ['全部'], []],
  [['全部', '海沧区'], ['海沧区'], [1148]],
  [
    ['海沧区', '思明区'],
    ['海沧区', '思明区'],
    [1148, 1147],
  ],
  [[], [], []],
])('after the taps %j the answer is %j', (taps, names, codes) => {
  const pick = { city: '厦门市', cityCode: 1146, area: names, areaCode: codes }
  expect(toPick(xiamen, settleArea(taps))).toEqual(pick)
})

test('an earlier choice comes back in the order of its city', () => {
  // Stored as 1148,1147, but `area` lists 1147 first.
  expect(earlierArea(xiamen, '1148,1147')).toEqual(['思明区', '海沧区'])
  expect(earlierArea(xiamen, '')).toEqual(['全部'])
})
