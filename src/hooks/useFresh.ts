import { attempt } from '@/runtime/attempt'
import { onShow } from '@/runtime/page'
import { onSecondChance } from '@/runtime/secondChance'

/** Loads what a page shows each time it shows, and again when the network is back or a user has signed in. */
export function useFresh(...steps: (() => unknown)[]) {
  const load = () => Promise.all(steps.map((step) => attempt(step)))
  onShow(load)
  onSecondChance(load)
  return load
}
