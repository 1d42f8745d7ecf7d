import type { Id } from '@contract'
import { apiPost } from '@/request/api'
import { takeOnce } from '@/request/takeOnce'

export const releaseTakeOrder = (list_id: Id = 0, type: Id = 1, entry_time = '') =>
  takeOnce('/release/take_order', { list_id, type, entry_time })

export const releaseCancelOrder = (list_id: Id = 0, type: Id = 1) =>
  apiPost('/release/cancel_order', { list_id, type })
