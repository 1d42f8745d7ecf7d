import { shallowReactive } from 'vue'
import { toast } from '@/runtime/feedback'
import { onPullDownRefresh, onReachBottom } from '@/runtime/page'
import { onSecondChance } from '@/runtime/secondChance'
import { asList } from '@/tool'

interface Options {
  /** What tells the last page: fewer rows than a full one, or none at all. */
  end?: 'short' | 'empty'
  /** False for a list that isn't the only one of its page: the page then says itself when to go on. */
  followsPage?: boolean
}

const fullPage = 10

/**
 * A list that grows page by page. `fetchPage` gives a page's rows, or `undefined` when the backend refused. A page that
 * did not arrive is asked for again; an answer that a newer request has overtaken is dropped.
 */
export function usePagedList<Row>(
  fetchPage: (page: number) => Promise<Row[] | null | undefined>,
  { end = 'short', followsPage = true }: Options = {},
) {
  let request = 0
  let asked = 1

  async function load(page: number) {
    const mine = ++request
    asked = page
    list.loading = true
    list.failed = false
    const answer = await fetchPage(page).catch(() => undefined)
    if (mine !== request) return
    list.loading = false
    list.failed = answer === undefined
    if (answer === undefined) {
      if (!list.page) list.rows = list.lastRows = []
      // The footer, which says so too, may be far below.
      else if (page === 1) toast('刷新失败，请稍后重试')
      return
    }
    const rows = asList(answer)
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

  onSecondChance(() => list.failed && list.retry())
  if (followsPage) {
    onPullDownRefresh(list.reload)
    onReachBottom(list.more)
  }
  return list
}
