import type { Id, ListType } from '@contract'
import { take } from '@/request/ask'

export const joinCollection = (list_id: Id = 0, list_type: ListType = 'zp') =>
  take('/tool/join_collection', { list_id, list_type })

export const deleteCollection = (list_id: Id = 0, list_type: ListType = 'zp') =>
  take('/tool/delete_collection', { list_id, list_type })
