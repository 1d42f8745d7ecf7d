import { shallowRef } from 'vue'
import { attempt } from './attempt'

/** The step behind a button: `busy` while it runs, when a second tap does nothing. */
export function useAction<Args extends unknown[]>(step: (...args: Args) => unknown) {
  const busy = shallowRef(false)
  async function run(...args: Args) {
    if (busy.value) return
    busy.value = true
    await attempt(() => step(...args))
    busy.value = false
  }
  return { busy, run }
}
