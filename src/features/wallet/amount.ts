import { shallowRef, watch } from 'vue'
import { newName } from '@/tool'

/**
 * Names a request that moves money. Sent again unchanged, as after an answer that was lost, it keeps its name and the
 * backend moves the money once. So leave it to the backend to compare the amount with the balance, which may be the one
 * after the move.
 */
export function useRequestName(content: () => unknown[]) {
  const name = shallowRef(newName())
  watch(content, () => (name.value = newName()))
  return name
}
