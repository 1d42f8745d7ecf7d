import { refuse } from '../refusal'
import type { Store } from '../store'

/** Runs a step that must not happen twice, such as moving money. A request that arrives again, as after a lost answer, finds it done. */
export function once(store: Store, key: string, step: () => void) {
  if (store.settled.find((settled) => settled.key === key)) return
  step()
  store.settled.add({ key })
}

/** The name that the app gave a request of a user. */
export const requestKey = (userId: number, name: string) =>
  name ? `${userId}/${name}` : refuse('请求内容有误，请重试')
