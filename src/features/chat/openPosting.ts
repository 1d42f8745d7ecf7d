/*
 * Opens a posting's page, marking list type 5 through `is_gyq_type`.
 */
import type { Id } from '@contract'
import { openPage } from '@/runtime/stack'

export const openPosting = (id: Id, list_type: number) =>
  openPage('/pagesX/xiaoxiZhaoPingXiangQin', { id, is_gyq_type: list_type === 5 ? 1 : 0 })
