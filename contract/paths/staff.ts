import type { Id, Path } from '../answer'
import type { MyPostingDetail, PersonnelItem } from '../staff'

/** What a boss sees of his postings and of who works for him. */
export interface StaffPaths {
  '/my/my_zp_detail': Path<{ id: Id }, MyPostingDetail>
  /** `job_state`: 0 all, 1 out of work, 2 at work. */
  '/my/personnel_management': Path<{ job_state: Id; page: number }, PersonnelItem[]>
  /** Notes that the boss has sent a worker one of his postings. */
  '/chat/setShareThePopover': Path<{ to_user_id: Id }, null>
}
