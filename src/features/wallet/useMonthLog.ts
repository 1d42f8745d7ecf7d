import type { Amount } from '@contract'
import { computed, shallowRef } from 'vue'
import { usePagedList } from '@/hooks/usePagedList'
import type { LogLine } from './LogRow.vue'

/** One month of a log, or what of it one page brought. */
export interface LogMonth {
  /** Months under one key are shown as one. */
  key: string
  name: string
  /** Full address of a picture beside the name. */
  picture?: string
  sums: [label: string, amount: Amount][]
  lines: LogLine[]
}

/** The months of one page, or nothing when it was refused. */
export type LoadMonths<Filter> = (page: number, filter: Filter) => Promise<LogMonth[] | undefined>

/** A log that grows page by page. A page's movements are its rows, however these fall into months. */
export function useMonthLog<Filter>(
  first: Filter,
  load: LoadMonths<Filter>,
  options?: { followsPage?: boolean; end?: 'short' },
) {
  const filter = shallowRef(first)
  const list = usePagedList(
    async (page) =>
      (await load(page, filter.value))?.flatMap((month) => month.lines.map((line) => ({ month, line }))),
    { ...options, keyOf: ({ line }) => line.id },
  )
  const months = computed(() => {
    const byKey = new Map<string, LogMonth>()
    for (const { month, line } of list.rows) {
      const known = byKey.get(month.key)
      if (known) known.lines.push(line)
      else byKey.set(month.key, { ...month, lines: [line] })
    }
    return [...byKey.values()]
  })
  return {
    filter,
    list,
    months,
    screen(wanted: Filter) {
      filter.value = wanted
      return list.restart()
    },
  }
}
