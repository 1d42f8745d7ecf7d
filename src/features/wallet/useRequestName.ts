import { shallowRef, watch } from 'vue'
import { newName } from '@/tool'

/**
 * Names a request that must act once, for the paths that promise it. Sent again unchanged, as after a lost answer, it keeps
 * its name. So leave it to the backend to compare an amount with the balance, which may be the one after the move.
 */
export function useRequestName(content: () => unknown[]) {
  const name = shallowRef(newName())
  watch(content, () => (name.value = newName()))
  return name
}
