import type { Id } from '@contract'

/** What a page shares, and where the shared link leads. */
export interface ShareOptions {
  /** "weixiu" is a maintenance provider, "weixiu1" one of their services. */
  type: 'work' | 'worker' | 'square' | 'device' | 'weixiu' | 'weixiu1'
  /** What the item is loaded by. */
  shardId: Id
  /** What its page is opened with, where that is another id. */
  id?: Id
  /** The service, for "weixiu1". */
  serveId?: Id
  path: string
  title: string
  isShowLink?: boolean
}
