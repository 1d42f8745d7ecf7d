/*
 * Fetches a tree once the page loads, and anew whenever `load` is called.
 */
import type { WorkTypeNode } from '@contract'
import { ref, shallowRef } from 'vue'
import { attempt } from '@/runtime/attempt'
import { onLoad } from '@/runtime/page'

/** A whole tree, for the chooser of a page. */
export function useTree(fetchTree: () => Promise<WorkTypeNode[] | undefined>) {
  const tree = ref<WorkTypeNode[]>([])
  const failed = shallowRef(false)
  async function load() {
    tree.value = (await attempt(fetchTree)) ?? []
    // An empty tree counts as failed, too: a missing answer becomes `[]`, whose length is 0.
    failed.value = !tree.value.length
  }
  onLoad(load)
  return { tree, failed, load }
}
