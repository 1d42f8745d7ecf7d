import type { Id } from '@contract'
import { shallowReactive } from 'vue'
import { onReturn } from '@/hooks/onReturn'
import { attempt } from '@/runtime/attempt'

/**
 * What was chosen on a map, with the record that its card shows. Whatever a button of the card does, it does to that
 * record: it is gone as soon as something else is chosen.
 */
export function useChosen<Detail extends object>(fetchDetail: (id: Id) => Promise<Detail | undefined>) {
  async function load() {
    const { id } = chosen
    const answer = await attempt(() => fetchDetail(id))
    if (id !== chosen.id) return
    chosen.detail = answer ?? chosen.detail
    chosen.failed = !chosen.detail
  }
  const chosen = shallowReactive({
    id: '' as Id,
    /** Its card stands in the list's place. */
    isOpen: false,
    detail: undefined as Detail | undefined,
    failed: false,
    load,
    choose(id: Id) {
      if (id !== chosen.id) Object.assign(chosen, { id, detail: undefined, failed: false })
      chosen.isOpen = true
      return load()
    },
    close: () => (chosen.isOpen = false),
    change: (part: Partial<Detail>) => (chosen.detail = { ...chosen.detail!, ...part }),
  })
  // What was paid for on its own page is paid for here, too.
  onReturn(() => chosen.isOpen && load())
  return chosen
}
