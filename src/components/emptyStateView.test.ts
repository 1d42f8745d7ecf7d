/*
 * Feeds one mounted list foot a series of fetched pages and reads its text after each. The
 * component lives through all steps of a case, so an empty page can mean the end after earlier
 * rows, yet an empty list once page 1 comes again.
 */
import { createApp, h, nextTick, reactive } from 'vue'
import { expect, test } from 'vitest'
import emptyStateView from './emptyStateView.vue'

const more = '加载更多~'
const end = '没有更多内容了~'
const empty = '暂无内容'

/** Each step is a fetched page, its number and its count of rows, with what the foot of the list then says. */
test.each<[name: string, steps: [page: number, rows: number, text: string][], isAllList?: boolean]>([
  ['nothing at all', [[1, 0, empty]]],
  ['one short page', [[1, 4, end]]],
  [
    'full pages, then an empty one, then a reload without rows',
    [
      [1, 10, more],
      [2, 10, more],
      [3, 0, end],
      [1, 0, empty],
    ],
  ],
  ['a later page before any row', [[2, 0, empty]]],
  ['a whole list', [[1, 25, end]], true],
  ['a whole list without rows', [[1, 0, empty]], true],
])('%s', async (_name, steps, isAllList) => {
  const props = reactive({ page: 1, data_list: undefined as unknown[] | undefined, isAllList })
  const foot = document.createElement('div')
  createApp({ render: () => h(emptyStateView, props) }).mount(foot)
  for (const [page, rows, text] of steps) {
    // Each step gets a new array, so the change is noticed even when the count stays at 10. Its
    // slots are empty: only the length matters here.
    Object.assign(props, { page, data_list: Array(rows) })
    // Vue renders after the change, not during it; read at once, the text would be that of the
    // step before.
    await nextTick()
    expect(foot.textContent!.trim()).toBe(text)
  }
})
