/*
 * Work type 1 occurs three times, so its chips carry their cities, except where the city name is
 * empty. Type 2 occurs once and gets no city.
 */
import { expect, test } from 'vitest'
import { workerChips } from './chips'

test('only a work type that is looked for in several cities names and filters by them', () => {
  const wish = (work_id: number, city_id: number, city_name: string) => ({
    work_id,
    name: `工种${work_id}`,
    city_id,
    city_name,
  })
  const chips = workerChips([wish(1, 10, '厦门'), wish(2, 10, '厦门'), wish(1, 20, '漳州'), wish(1, 0, '')])
  expect(chips.map(({ workId, city }) => [workId, city?.id])).toEqual([
    [1, 10],
    [2, undefined],
    [1, 20],
    [1, undefined],
  ])
})
