import type { Id, ListType } from '@contract'
import { apiPost } from '@/request/api'

export const joinCollection = (list_id: Id = 0, list_type: ListType = 'zp') =>
  apiPost('/tool/join_collection', { list_id, list_type })

export const deleteCollection = (list_id: Id = 0, list_type: ListType = 'zp') =>
  apiPost('/tool/delete_collection', { list_id, list_type })
