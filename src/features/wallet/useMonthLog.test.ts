/*
 * Feeds `useMonthLog` two prepared pages and checks how it merges months, when it stops asking,
 * and that a new filter starts again at page 1.
 */
import { expect, test } from 'vitest'
import { useMonthLog, type LogMonth } from './useMonthLog'

/**
 * Ids run on across months, since the list tells lines apart by them.
 */
let id = 0
const month = (key: string, count: number): LogMonth => ({
  key,
  name: key,
  sums: [['收入', `${key} ${count}`]],
  lines: Array.from({ length: count }, () => ({ id: ++id, picture: '', title: '', amount: '', time: '' })),
})

test('a log goes on after a page whose months are short, and joins a month that continues', async () => {
  // Page one holds 6 + 3 + 1 = 10 lines, page two only 9, so the second `more()` must ask nothing.
  const pages = [[month('5', 6), month('4', 3), month('3', 1)], [month('3', 9)]]
  const asked: [number, string][] = []
  const { list, months, screen } = useMonthLog(
    'all',
    async (page, filter) => {
      asked.push([page, filter])
      return pages[page - 1]
    },
    { followsPage: false, end: 'short' },
  )
  await list.reload()
  await list.more()
  await list.more()
  expect(months.value.map(({ key, lines }) => [key, lines.length])).toEqual([
    ['5', 6],
    ['4', 3],
    ['3', 10],
  ])
  // The sums stay those the month first came with.
  expect(months.value[2]!.sums).toEqual([['收入', '3 1']])

  await screen('spent')
  expect(asked).toEqual([
    [1, 'all'],
    [2, 'all'],
    [1, 'spent'],
  ])
})
