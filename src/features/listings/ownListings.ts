import type { Flag, Id } from '@contract'
import { defaultDialog } from '@/app/dialog'
import type { PagedListOf } from '@/hooks/usePagedList'
import { take } from '@/request/ask'
import { emit } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import { useActions } from '@/runtime/useAction'

/** What users offer: machines, or repairs. */
type Kind = 'device' | 'weixiu'

/** Puts something on offer or takes it off. Answers whether that was done; the lists below load anew. */
export async function shelve(kind: Kind, id: Id, is_release: Flag) {
  const answer = await take(`/${kind}/edit_release_status`, { id, is_release })
  if (answer) emit('refresh', 'ok')
  return !!answer
}

/** Deletes what is offered, once its owner has confirmed it. */
export const askToDelete = (kind: Kind, id: Id, run: (step: () => unknown) => unknown, done: () => unknown) =>
  defaultDialog.confirm({
    title: '确认删除该条数据吗？',
    content: '',
    confirm: () =>
      run(async () => {
        if (!(await take(`/${kind}/delete`, { ids: id }))) return
        emit('refresh', 'ok')
        await done()
      }),
  })

interface Listing {
  id: number
  is_release: Flag
}

/** What can be done with each row of a list of one's own. */
export function useOwnListings<Row extends Listing>(kind: Kind, list: PagedListOf<Row>) {
  const { run } = useActions(list.renew)
  return {
    remove: (row: Row) =>
      askToDelete(kind, row.id, run, () => {
        list.remove(row)
        toast('删除成功', 2000)
      }),
    /** Takes it off the shelf, or puts it back. */
    turn: ({ id, is_release }: Row) =>
      run(async () => (await shelve(kind, id, is_release === 1 ? 0 : 1)) && toast('操作成功', 2000)),
  }
}
