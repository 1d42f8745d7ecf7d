import { shallowRef, watch } from 'vue'
import { usePagedList } from '@/hooks/usePagedList'
import { askWithList } from '@/request/ask'
import { onEvent } from '@/runtime/page'

/** What a provider offers, all of it or only what is in one state. */
export function useOwnServices() {
  /** 0 all, 1 on offer, 2 off. */
  const ptype = shallowRef(0)
  const total = shallowRef<number>()
  const list = usePagedList(async (page) => {
    const answer = await askWithList('/weixiu/my_release_list', { page, ptype: ptype.value })
    // A page without rows may come without it.
    if (answer) total.value = answer.total ?? (page > 1 ? total.value : answer.list.length)
    return answer?.list
  })
  void list.reload()
  watch(ptype, list.restart)
  onEvent('refresh', list.renew)
  return { ptype, total, list }
}
