import type { JobSeekerItem } from '@contract'
import { openPage } from '@/runtime/stack'

type Named = Pick<Partial<JobSeekerItem>, 'job_id' | 'user_id'>

/** Opens a worker's post, or his resume while he hasn't said what he looks for. */
export const openSeeker = ({ job_id, user_id }: Named) =>
  job_id
    ? openPage('/pagesQ/quZhiRenXiangQing', { id: job_id })
    : openPage('/pagesUtils/jlInfo', { userID: user_id })

/** The same for a worker who is recommended: his row is the post itself. */
export const openRecommended = ({ job_id, id, user_id }: Named & { id: number }) =>
  openSeeker({ job_id: job_id ?? id, user_id })
