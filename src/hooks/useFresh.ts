import { attempt } from '@/runtime/attempt'
import { onLoad, onShow, usePage } from '@/runtime/page'
import { onSecondChance } from '@/runtime/secondChance'
import { frontPage } from '@/runtime/stack'

/** Loads what a page shows each time it shows, and again when the network is back or a user has signed in. */
export function useFresh(...steps: (() => unknown)[]) {
  const load = () => Promise.all(steps.map((step) => attempt(step)))
  const page = usePage()
  onShow(load)
  // A part of a page that is drawn later has missed that.
  onLoad(() => {
    if (frontPage.value === page) void load()
  })
  onSecondChance(load)
  return load
}
