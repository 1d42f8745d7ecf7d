/*
 * Mounts the list of postings in a detached element and checks which radio is marked and which
 * posting is handed out. `show` returns the rows, the answers so far and helpers that tap and read
 * by position. Marks are read after `nextTick`, because Vue updates the page asynchronously.
 */
import type { JobPostingItem } from '@contract'
import { createApp, h, nextTick, ref } from 'vue'
import { expect, test } from 'vitest'
import ZpListCardSharing from './ZpListCardSharing.vue'

type Row = JobPostingItem & { is_chenk?: boolean }

const posting = (id: number, is_chenk = false) =>
  ({ id, work: `工种${id}`, job_tag: [], is_chenk }) as unknown as Row

function show(postings: Row[]) {
  const rows = ref(postings)
  const answers: (number | undefined)[] = []
  const page = document.createElement('div')
  // Letting go hands out null, which is recorded as undefined.
  const onConfirmationZp = (row: Row | null) => answers.push(row?.id)
  createApp(() => h(ZpListCardSharing<Row>, { listData: rows.value, onConfirmationZp })).mount(page)
  // Queried anew each time, as replaced rows may bring other elements.
  const radios = () => [...page.querySelectorAll<HTMLElement>('[role=radio]')]
  return {
    rows,
    answers,
    tap: (...positions: number[]) => positions.forEach((position) => radios()[position]!.click()),
    marked: () => radios().flatMap((radio, i) => (radio.matches('[aria-checked=true]') ? i : [])),
  }
}

test('one posting at most is chosen, and a second tap lets it go', async () => {
  const list = show([1, 2, 3, 4, 5].map((id) => posting(id)))
  list.tap(1, 4)
  await nextTick()
  expect(list.marked()).toEqual([4])
  expect(list.rows.value.map((row) => row.is_chenk)).toEqual([false, false, false, false, true])
  list.tap(4)
  await nextTick()
  expect(list.marked()).toEqual([])
  // These are ids, not positions: taps at 1, 4 and 4 again give 2, 5 and nothing.
  expect(list.answers).toEqual([2, 5, undefined])
})

test('a mark left from an earlier showing is no choice yet', async () => {
  // A function, so that each showing gets rows of its own and no mark carries over from the first.
  const marked = () => [posting(1, true), posting(2)]
  const first = show(marked())
  first.tap(0)
  expect(first.answers).toEqual([1])
  const second = show(marked())
  second.tap(1)
  await nextTick()
  expect(second.marked()).toEqual([1])
})

test('an empty list leaves the rows, a shorter one replaces them', async () => {
  const list = show([posting(1), posting(2)])
  list.tap(1)
  list.rows.value = []
  await nextTick()
  // The row chosen before is still there and still marked.
  expect(list.marked()).toEqual([1])
  list.rows.value = [posting(3)]
  await nextTick()
  list.tap(0)
  expect(list.answers).toEqual([2, 3])
})
