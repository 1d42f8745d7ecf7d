import { shallowRef } from 'vue'
import { defaultDialog } from '@/app/dialog'
import { emit } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import { useAction } from '@/runtime/useAction'
import type { PagedListOf } from './usePagedList'

/** Lets rows be chosen, under whatever tab, and deleted at once. `remove` gets their ids, joined by ",". */
export function useChosenRows<Row extends { id: number }>(
  list: PagedListOf<Row>,
  remove: (ids: string) => Promise<unknown>,
) {
  const checkedList = shallowRef<number[]>([])

  /** What a lost answer has deleted isn't chosen any more. */
  async function look() {
    if (!(await list.renew())) return false
    checkedList.value = checkedList.value.filter((id) => list.rows.some((row) => row.id === id))
  }
  const { busy, run } = useAction(async () => {
    if (!(await remove(checkedList.value.join()))) return
    emit('refresh', 'ok')
    checkedList.value = []
    toast('删除成功', 2000)
  }, look)
  const deleteFb = () =>
    defaultDialog.confirm({ title: '确认删除选中的数据吗？', content: '', confirm: () => run() })
  return { checkedList, busy, deleteFb }
}
