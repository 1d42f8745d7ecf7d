import { shallowReactive } from 'vue'
import { onPullDownRefresh, onReachBottom } from '@/runtime/page'

interface Options {
  /** What tells the last page: fewer rows than a full one, or none at all. */
  end?: 'short' | 'empty'
  /** False for a list that isn't the only one of its page: the page then says itself when to go on. */
  followsPage?: boolean
}

const fullPage = 10

/**
 * A list that grows page by page. `fetchPage` gives a page's rows, or nothing when the backend refused. A page that
 * did not arrive is asked for again; an answer that a newer request has overtaken is dropped.
 */
export function usePagedList<Row>(
  fetchPage: (page: number) => Promise<Row[] | undefined>,
  { end = 'short', followsPage = true }: Options = {},
) {
  let request = 0
  let asked = 1

  async function load(page: number) {
    const mine = ++request
    asked = page
    list.loading = true
    list.failed = false
    const rows = await fetchPage(page).catch(() => undefined)
    if (mine !== request) return
    list.loading = false
    list.failed = !rows
    if (!rows) {
      if (!list.page) list.rows = list.lastRows = []
      return
    }
    list.page = page
    list.lastRows = rows
    list.rows = page === 1 ? rows : [...list.rows, ...rows]
    list.ended = rows.length < (end === 'short' ? fullPage : 1)
  }

  const list = shallowReactive({
    rows: [] as Row[],
    /** The page that arrived last: 0 while none has answered the present question. */
    page: 0,
    lastRows: [] as Row[],
    loading: false,
    failed: false,
    ended: false,
    /** Begins again at the first page. What shows stays until that has arrived. */
    reload: () => load(1),
    /** Begins with another question. What shows answers the last one, and goes when this one fails. */
    restart: () => {
      list.page = 0
      return load(1)
    },
    /** Asks once more for the page that failed. */
    retry: () => load(asked),
    /** What `emptyStateView` needs to stand below the list. */
    get footer() {
      const { lastRows, page, failed, retry } = list
      return { data_list: lastRows, page, failed, onRetry: retry }
    },
    /** Asks for the next page, unless one is on its way or there is none. */
    more: async () => {
      if (!list.loading && !list.ended) await load(list.page + 1)
    },
  })

  if (followsPage) {
    onPullDownRefresh(list.reload)
    onReachBottom(list.more)
  }
  return list
}
