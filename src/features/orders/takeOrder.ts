import type { Id } from '@contract'
import { apiPost } from '@/request/api'
import { take } from '@/request/ask'

export const releaseTakeOrder = (list_id: Id = 0, type: Id = 1, entry_time = '') =>
  take('/release/take_order', { list_id, type, entry_time })

export const releaseCancelOrder = (list_id: Id = 0, type: Id = 1) =>
  apiPost('/release/cancel_order', { list_id, type })
