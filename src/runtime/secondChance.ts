import { onScopeDispose } from 'vue'
import { on } from './events'

/** Runs a step when what has failed may work: the network is back, or a user has signed in. */
export function onSecondChance(step: () => unknown) {
  addEventListener('online', step)
  const stop = on('login_before', step)
  onScopeDispose(() => {
    removeEventListener('online', step)
    stop()
  }, true)
}
