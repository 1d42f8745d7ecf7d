import type { MyReleasedOpportunity, MyUnlockedOpportunity } from '@contract'
import { shallowRef, watch } from 'vue'
import { usePagedList } from '@/hooks/usePagedList'
import { askList } from '@/request/ask'

/** A row of either list. */
export type OwnOpportunity = MyReleasedOpportunity | MyUnlockedOpportunity

/** What a user has published (0), or unlocked (1), narrowed to one kind. */
export function useOwnList(which: 0 | 1) {
  const type = shallowRef(0)
  const list = usePagedList<OwnOpportunity>(
    (page) =>
      which
        ? askList('/bus_oppor/my_unlock', { page, type: type.value })
        : askList('/bus_oppor/my_release', { page, type: type.value }),
    { followsPage: false, end: 'short' },
  )
  watch(type, list.restart)
  return { type, list }
}
