import type { ListedPosting } from '@contract'
import { openPage } from '@/runtime/stack'

type Named = Pick<ListedPosting, 'id' | 'list_id'>

/** Rows of some lists have another `id`, or none. */
export const idOfPosting = ({ id, list_id }: Named) => list_id || id

/** Opens the posting that a row of a list stands for. */
export const openPosting = (row: Named & Pick<ListedPosting, 'list_type'>) =>
  openPage('/pagesZ/zhaoPingXiangQin', {
    id: idOfPosting(row),
    is_gyq_type: row.list_type === 5 ? 1 : undefined,
  })
