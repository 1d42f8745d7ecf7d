/*
 * Exercises the growing list against small fake backends, outside a component, so loads are
 * started by hand. The tests follow the page number that `more` derives from the last page and the
 * removals, and the merging of what comes by key. They also cover failed, overtaken and empty
 * answers, and how many requests `renew` has open at once.
 */
import { expect, test, vi } from 'vitest'
import { usePagedList } from './usePagedList'

/**
 * Page 2 gives 200 to 209, so rows of different pages never share a key.
 */
const rowsOf = (page: number, count = 10) => Array.from({ length: count }, (_, i) => page * 100 + i)
const alone = { followsPage: false, keyOf: (row: number) => row }
const short = { ...alone, end: 'short' } as const

/** A backend's list, ten rows a page. */
const pageOf = (rows: number[], page: number) => rows.slice(page * 10 - 10, page * 10)

test('a failed page is asked for again and none is skipped', async () => {
  const asked: number[] = []
  let broken = true
  const list = usePagedList(async (page) => {
    asked.push(page)
    if (page === 2 && broken) throw new Error('offline')
    return rowsOf(page, page === 3 ? 4 : 10)
  }, short)
  await list.reload()
  await list.more()
  expect(list).toMatchObject({ page: 1, failed: true })
  broken = false
  // The failure left `page` at 1, so this asks for page 2 again. Page 3 then brings 4 rows, which
  // ends a `short` list, and the last call asks nothing.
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
  // `restart` sets `page` to 0, which is why the refusal empties the rows; after a mere `reload`
  // they would stay.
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
  // The newer question is answered first. The older load then finds its number overtaken and
  // leaves the rows alone.
  answers[1]!([2])
  await second
  answers[0]!([1])
  await first
  expect(list.rows).toEqual([2])
})

// Only `undefined` counts as a refusal.
test.each([[null], [{}], ['']])('%j for no rows is an empty list, not a failure', async (nothing) => {
  const list = usePagedList(async () => nothing as unknown as number[], alone)
  await list.reload()
  expect(list).toMatchObject({ rows: [], failed: false, ended: true })
})

test('while rows come and go at the backend, none is skipped and none stands twice', async () => {
  const stored = Array.from({ length: 34 }, (_, i) => i)
  const list = usePagedList(async (page) => pageOf(stored, page), alone)
  const shows = (count: number) => expect(list.rows).toEqual(stored.slice(0, count))
  await list.reload()
  await list.more()

  const remove = (row: number) => {
    stored.splice(stored.indexOf(row), 1)
    list.remove(row)
  }
  remove(3)
  shows(19)
  // One removal has moved the backend's rows up, so page 2 + 1 - 1 = 2 is read again. It holds 11
  // to 20, of which only 20 is new; page 3 would have skipped it.
  await list.more()
  shows(20)
  for (const row of [4, 5, 17]) remove(row)
  await list.more()
  await list.more()
  shows(30)

  // The new first row pushes one already shown onto page 4. That page brings nothing new and is
  // passed over, and the empty page 5 ends the list. Only `renew`, which reads from page 1, brings
  // -1.
  stored.unshift(-1)
  await list.more()
  expect(list.rows).toEqual(stored.slice(1))
  await list.renew()
  expect(list.rows).toEqual(stored)
})

test('a list that gets short by removals fills up again', async () => {
  const stored = Array.from({ length: 12 }, (_, i) => i)
  const list = usePagedList(async (page) => pageOf(stored, page), alone)
  await list.reload()
  stored.shift()
  // Nine rows are left, so `remove` asks for more by itself without handing back a promise; hence
  // the waiting below.
  list.remove(0)
  await vi.waitFor(() => expect(list.rows).toEqual(stored.slice(0, 10)))
})

test('a short page is followed by others, and the empty one at the end is not waited for again', async () => {
  const asked: number[] = []
  const list = usePagedList(async (page) => {
    asked.push(page)
    return rowsOf(page, [10, 4, 2, 0][page - 1])
  }, alone)
  await list.reload()
  for (let page = 2; page <= 5; page++) await list.more()
  expect(list).toMatchObject({ page: 4, ended: true })
  expect(list.rows).toHaveLength(16)
  await list.renew()
  // The fifth `more` asks nothing, as page 4 was empty. `renew` stops at page 3, the last that
  // brought rows.
  expect(asked).toEqual([1, 2, 3, 4, 1, 2, 3])
  expect(list.rows).toHaveLength(16)
})

test('a list whose backend knows but one page comes to its end', async () => {
  const ask = async () => rowsOf(1, 3)
  const list = usePagedList(ask, alone)
  await list.reload()
  // Pages 2 to 5 repeat the same rows; after three passed over, the fourth ends the list.
  await list.more()
  expect(list).toMatchObject({ rows: rowsOf(1, 3), ended: true })
})

test.each([
  { chained: false, most: 4 },
  { chained: true, most: 1 },
])(
  'after its first page a list is read again $most pages at once (chained: $chained)',
  async ({ chained, most }) => {
    let open = 0
    const abreast: number[] = []
    const list = usePagedList(
      async (page) => {
        abreast.push(++open)
        // Keeps each request open for a moment, so that those begun together are counted together.
        await new Promise((done) => setTimeout(done))
        open--
        return rowsOf(page)
      },
      { ...alone, chained },
    )
    for (let page = 1; page <= 7; page++) await list.more()
    const { rows } = list
    abreast.length = 0
    await list.renew()
    // The second request starts alone in both cases because page 1 has to arrive first; then pages
    // 2 to 5 go out together unless chained.
    expect([abreast[1], Math.max(...abreast)]).toEqual([1, most])
    expect(list.rows).toEqual(rows)
  },
)
