import { expect, test } from 'vitest'
import { usePagedList } from './usePagedList'

const rowsOf = (page: number, count = 10) => Array.from({ length: count }, (_, i) => page * 100 + i)
const alone = { followsPage: false }

test('a failed page is asked for again and none is skipped', async () => {
  const asked: number[] = []
  let broken = true
  const list = usePagedList(async (page) => {
    asked.push(page)
    if (page === 2 && broken) throw new Error('offline')
    return rowsOf(page, page === 3 ? 4 : 10)
  }, alone)
  await list.reload()
  await list.more()
  expect(list).toMatchObject({ page: 1, failed: true })
  broken = false
  await list.more()
  await list.more()
  await list.more()
  expect(asked).toEqual([1, 2, 2, 3])
  expect(list).toMatchObject({ page: 3, failed: false, ended: true })
  expect(list.rows).toHaveLength(24)
})

test('rows that answered the last question go when the next one fails', async () => {
  const answers = [rowsOf(1), undefined, rowsOf(2)]
  const list = usePagedList(async () => answers.shift(), alone)
  await list.reload()
  await list.restart()
  expect(list.rows).toEqual([])
  await list.retry()
  expect(list.rows).toEqual(rowsOf(2))
})

test('a late answer to an older question is dropped', async () => {
  const answers: ((rows: number[]) => void)[] = []
  const list = usePagedList<number>(() => new Promise((resolve) => answers.push(resolve)), alone)
  const first = list.reload()
  const second = list.reload()
  answers[1]!([2])
  await second
  answers[0]!([1])
  await first
  expect(list.rows).toEqual([2])
})

test.each([[null], [{}], ['']])('%j for no rows is an empty list, not a failure', async (nothing) => {
  const list = usePagedList(async () => nothing as unknown as number[], alone)
  await list.reload()
  expect(list).toMatchObject({ rows: [], failed: false, ended: true })
})
