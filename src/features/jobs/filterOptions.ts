import type { Area, WorkTypeNode } from '@contract'
import { shallowRef } from 'vue'
import { askList } from '@/request/ask'
import { attempt } from '@/runtime/attempt'
import { onLoad } from '@/runtime/page'
import { getWorkList } from './workTypes'

/** What lists can be filtered by everywhere: the provinces, and the tree of work types. */
export function useFilterOptions() {
  const areas = shallowRef<Area[]>([])
  const works = shallowRef<WorkTypeNode[]>([])
  onLoad(() => {
    void attempt(async () => (areas.value = (await askList('/index/getAreaList')) ?? []))
    void attempt(async () => (works.value = (await getWorkList()) ?? []))
  })
  return { areas, works }
}
