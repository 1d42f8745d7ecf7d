import type { JobSeekerItem } from '@contract'
import { openPage } from '@/runtime/stack'

/** Opens a worker's post, or his resume while he hasn't said what he looks for. */
export const openSeeker = ({ job_id, user_id }: JobSeekerItem) =>
  job_id
    ? openPage('/pagesQ/quZhiRenXiangQing', { id: job_id })
    : openPage('/pagesUtils/jlInfo', { userID: user_id })
