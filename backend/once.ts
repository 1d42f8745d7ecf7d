import { createHash } from 'node:crypto'
import { refuse } from './refusal'
import type { Store } from './store'

/** Runs a step that must not happen twice, such as moving money. A request that arrives again, as after a lost answer, finds it done. */
export function once(store: Store, key: string, step: () => void) {
  if (store.settled.find((settled) => settled.key === key)) return
  step()
  store.settled.add({ key })
}

/** The name that the app gave a request of a user. */
export const requestKey = (userId: number, name: string) =>
  name ? `${userId}/${name}` : refuse('请求内容有误，请重试')

/** Runs a step once for a phone number, also when its user leaves and comes back. No more than a trace of the number is kept. */
export const oncePerNumber = (store: Store, what: string, mobile: string, step: () => void) =>
  once(store, `${what}/${createHash('sha256').update(mobile).digest('hex')}`, step)
