import { getCurrentInstance, shallowReactive } from 'vue'
import { toast } from '@/runtime/feedback'
import { onPullDownRefresh, onReachBottom, usePage } from '@/runtime/page'
import { onSecondChance } from '@/runtime/secondChance'
import { topPage } from '@/runtime/stack'
import { asList } from '@/tool'
import { onReturn } from './onReturn'

interface Options<Row> {
  /** A list ends with a page without rows; `short` says with one that isn't full, and `whole` that there is but one. */
  end?: 'short' | 'whole'
  /** What a page is asked for depends on the page before. */
  chained?: boolean
  /** False for a list that isn't the only one of its page: the page then says itself when to go on. */
  followsPage?: boolean
  /**
   * What makes a row the same row in a later answer: its `id`, unless told otherwise. One without a key is like no other:
   * `change` finds it, `replace` doesn't.
   */
  keyOf?: (row: Row) => PropertyKey | undefined
}

/** For rows without an `id`. */
type Keyed<Row> = Options<Row> & Required<Pick<Options<Row>, 'keyOf'>>

type FetchPage<Row> = (page: number) => Promise<Row[] | null | undefined>

const fullPage = 10
/** How many pages are on their way at once. The others of a browser's six connections are for what the user taps. */
const abreast = 4
/** How many pages without a new row are passed over. After that the list has come to its end. */
const mostPassed = 3

/**
 * A list that grows page by page. `fetchPage` gives a page's rows, or `undefined` when the backend refused. A page that
 * did not arrive is asked for again; an answer that a newer request has overtaken is dropped. While rows come and go at
 * the backend, none is skipped and none stands twice.
 */
export function usePagedList<Row>(fetchPage: FetchPage<Row>, options: Keyed<Row>): PagedListOf<Row>
export function usePagedList<Row extends { id?: PropertyKey }>(
  fetchPage: FetchPage<Row>,
  options?: Options<Row>,
): PagedListOf<Row>
export function usePagedList<Row extends { id?: PropertyKey }>(
  fetchPage: FetchPage<Row>,
  options?: Options<Row>,
) {
  return growList(fetchPage, { keyOf: ({ id }) => id, ...options })
}

function growList<Row>(fetchPage: FetchPage<Row>, { end, chained, followsPage = true, keyOf }: Keyed<Row>) {
  const identity = (row: Row) => keyOf(row) ?? row
  const ownPage = getCurrentInstance() && usePage()
  let request = 0
  let asked: [first: number, last: number] = [1, 1]
  /** Rows taken out since a page last came: the pages to come have moved up by as many. */
  let removed = 0
  /** Those of them that a page on its way may still hold. */
  const gone = new Set<unknown>()

  const isEnd = (rows: Row[]) => end === 'whole' || rows.length < (end === 'short' ? fullPage : 1)

  function unique(rows: Row[]) {
    const known = new Set(gone)
    return rows.filter((row) => !known.has(identity(row)) && known.add(identity(row)))
  }

  /** The load begun last. */
  let latest: Promise<boolean>
  /** Answers whether the pages came or, if another load has overtaken this one, how that ended. */
  const load = (first: number, last = first) => (latest = fetchPages(first, last))

  /** Loads some pages and puts them after those before. */
  async function fetchPages(first: number, last: number): Promise<boolean> {
    const mine = ++request
    const alreadyRemoved = removed
    gone.clear()
    asked = [first, last]
    list.loading = true
    list.failed = false
    const fetched: Row[] = []
    const coming: ReturnType<FetchPage<Row>>[] = []
    for (let page = first; ; page++) {
      // What the first page tells may change what the others are asked for.
      const ahead = page === first || chained ? page : Math.min(last, page + abreast - 1)
      for (let next = page; next <= Math.max(page, ahead); next++)
        coming[next] ??= fetchPage(next).catch(() => undefined)
      const answer = await coming[page]
      if (mine !== request) return latest
      if (answer === undefined) return fail()
      const lastRows = asList(answer)
      fetched.push(...lastRows)
      const rows = unique(first === 1 ? fetched : [...list.rows, ...fetched])
      const ended = isEnd(lastRows)
      // Of a further page that holds nothing new the reader would see nothing.
      const isOld = first > 1 && rows.length === list.rows.length
      if (!ended && (page < last || (isOld && page < first + mostPassed))) continue
      removed -= alreadyRemoved
      Object.assign(list, {
        loading: false,
        page,
        filled: lastRows.length ? page : page - 1,
        lastRows: isOld ? [] : lastRows,
        rows,
        ended: ended || isOld,
      })
      return true
    }
  }

  function fail() {
    list.loading = false
    list.failed = true
    if (!list.page) list.rows = list.lastRows = []
    // The footer, which says so too, may be far below. A covered list must not talk over the page above.
    else if (asked[0] === 1 && topPage() === ownPage) toast('刷新失败，请稍后重试')
    return false
  }

  const list = shallowReactive({
    rows: [] as Row[],
    keyOf,
    /** The page that arrived last: 0 while none has answered the present question. */
    page: 0,
    /** The last page that brought rows. */
    filled: 0,
    lastRows: [] as Row[],
    loading: false,
    failed: false,
    ended: false,
    /** Begins again at the first page. What shows stays until that has arrived. */
    reload: () => load(1),
    /** Loads anew all that was read so far: the reader keeps the place. What follows is asked for when it is in sight. */
    renew: () => load(1, Math.max(list.filled, 1)),
    /** Begins with another question. What shows answers the last one, and goes when this one fails. */
    restart: () => {
      list.page = list.filled = 0
      return load(1)
    },
    /** Asks once more for what failed. */
    retry: () => load(...asked),
    /** What `emptyStateView` needs to stand below the list. */
    get footer() {
      const { lastRows, page, failed, retry, more } = list
      return { data_list: lastRows, isAllList: end === 'whole', page, failed, onRetry: retry, onMore: more }
    },
    /** Asks for the next page, unless one is on its way or there is none. */
    more: async () => {
      if (!list.loading && !list.ended) await load(Math.max(list.page + 1 - Math.ceil(removed / fullPage), 1))
    },
    /** Changes rows where they stand, such as all of one person. */
    change: (step: (row: Row) => Row) => {
      list.rows = list.rows.map(step)
    },
    /** Puts a row that has just been made before the others. */
    prepend: (row: Row) => {
      list.rows = [row, ...list.rows]
      list.lastRows = [row, ...list.lastRows]
    },
    /** Puts a changed row in the place of its earlier self. */
    replace: (changed: Row) => list.change((row) => (identity(row) === identity(changed) ? changed : row)),
    /** Takes out a row that is gone at the backend, too. */
    remove: (row: Row) => {
      const left = list.rows.filter((other) => identity(other) !== identity(row))
      removed += list.rows.length - left.length
      gone.add(identity(row))
      list.rows = left
      // Nobody can scroll on in a list that no longer fills the screen.
      if (left.length < fullPage) void (list.ended ? left.length || load(1) : list.more())
    },
  })

  const tryAgain = () => list.failed && list.retry()
  onSecondChance(tryAgain)
  if (ownPage) onReturn(tryAgain)
  if (followsPage) {
    onPullDownRefresh(list.reload)
    onReachBottom(list.more)
  }
  return list
}

export type PagedListOf<Row> = ReturnType<typeof growList<Row>>

/** What shows a list needs of it. */
export interface ShownList<Row> extends Pick<PagedListOf<Row>, 'page' | 'failed' | 'footer'> {
  rows: Row[]
  keyOf(row: Row): PropertyKey | undefined
}
