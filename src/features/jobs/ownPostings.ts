import type { Id } from '@contract'
import { openPage } from '@/runtime/stack'

/** Opens the list of the user's own postings, or of those in a circle of his, on a tab: at first on all of them. */
export const openOwnPostings = (gyq_id?: Id, tab = 0) =>
  gyq_id
    ? openPage('/pagesMyCircle/circleInformation', { id: gyq_id }, { zhiWeiType: tab })
    : openPage('/pagesM/woDeFaBu', {}, { zhiWeiType: tab })
