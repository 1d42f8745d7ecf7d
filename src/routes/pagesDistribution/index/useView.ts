import type { DistributionSummary } from '@contract'
import { shallowReactive } from 'vue'
import { ask } from '@/request/ask'
import { onSecondChance } from '@/runtime/secondChance'
import { useAction } from '@/runtime/useAction'

interface FirstPage<Row> {
  list: Row[]
  /** Rows in all pages; missing until they are known. */
  total?: number
}

/** What a view of the distribution centre shows: the user's figures, and the first rows of a list. */
export function useView<Row>(fetchRows: () => Promise<FirstPage<Row> | undefined>) {
  const view = shallowReactive({
    data: {} as Partial<DistributionSummary>,
    rows: { list: [] } as FirstPage<Row>,
    failed: false,
    load: () => load(),
  })
  const { run: load } = useAction(async () => {
    view.failed = false
    try {
      await Promise.all([
        ask('/user_distribution/index_data').then((data) => (view.data = data ?? view.data)),
        fetchRows().then((rows) => (view.rows = rows ?? view.rows)),
      ])
    } finally {
      view.failed = view.rows.total === undefined
    }
  })
  void load()
  onSecondChance(load)
  return view
}
