import { shallowRef } from 'vue'
import { attempt, isRefusal } from './attempt'
import { toast } from './feedback'
import { onSecondChance } from './secondChance'

/**
 * The step behind a button: `busy` while it runs, when a second tap does nothing.
 *
 * A step that got no answer may have happened all the same. `look` then reads how things stand, at the latest when the
 * network is back; until it has, a tap does nothing else, or it might do the opposite of what the user sees. It answers
 * false, or fails, when it couldn't read.
 */
export function useAction<Args extends unknown[]>(
  step: (...args: Args) => unknown,
  look?: () => Promise<unknown>,
) {
  const busy = shallowRef(false)
  let isUnknown = false

  async function settle() {
    isUnknown = (await look!()) === false
  }
  async function act(...args: Args) {
    if (isUnknown) return settle()
    try {
      await step(...args)
    } catch (failure) {
      if (!look || isRefusal(failure)) throw failure
      isUnknown = true
      // What the look says comes after, and stays.
      toast('网络不稳定，正在核对结果', 3000)
      await settle().catch(() => {})
      if (isUnknown) throw failure
    }
  }
  async function run(...args: Args) {
    if (busy.value) return
    busy.value = true
    // What an earlier tap was told no longer holds.
    toast('')
    await attempt(() => act(...args))
    busy.value = false
  }
  if (look) onSecondChance(() => isUnknown && settle().catch(() => {}))

  return { busy, run }
}

/** The steps behind several buttons, of which one runs at a time. */
export const useActions = (look?: () => Promise<unknown>) => useAction((step: () => unknown) => step(), look)
