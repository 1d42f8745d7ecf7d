import { expect, test } from 'vitest'
import { tapRegion } from './regions'

/** What the entry of a whole province belongs to is the province, whose number may be that of a region. */
const entry = (name: string, id: number, pid?: number) => ({
  id,
  pid: pid ?? 1,
  name,
  adcode: id,
  isWhole: !pid,
})
const regions = {
  闽: entry('闽', 1),
  厦: entry('厦', 2, 1),
  福: entry('福', 3, 1),
  粤: entry('粤', 10),
  广: entry('广', 11, 10),
  京: entry('京', 20),
  津: entry('津', 30),
}
type Name = keyof typeof regions
const named = (names: string) => [...names].map((name) => regions[name as Name])
const rule = { city: 2, province: 3, city_price: 1, province_price: 5 }

test.each<[string, Name, string]>([
  ['', '京', '京'],
  ['厦京', '厦', '京'],
  ['厦粤福', '闽', '粤闽'],
  ['闽京', '厦', '京厦'],
  ['厦福', '广', '无'],
  ['厦福', '福', '厦'],
  ['粤京津', '闽', '无'],
  ['厦粤京津', '闽', '无'],
])('of %s a tap on %s leaves %s', (before, tapped, after) => {
  const names = tapRegion(named(before), regions[tapped], rule)?.map(({ name }) => name)
  expect(names?.join('') ?? '无').toBe(after)
})
