import { shallowRef, watch } from 'vue'
import { newName } from '@/tool'

/** What of a typed amount can stand: digits, one point, two decimals. It never exceeds what there is. */
export function cleanAmount(typed: string, most = Infinity) {
  const digits = typed.replace(/[^\d.]/g, '').replace(/\.{2,}/g, '.')
  const amount = /^\d*(\.\d{0,2})?/.exec(digits)![0].replace(/^\./, '0.')
  return Number(amount) > most ? String(most) : amount
}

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
