import type { Id, Path } from '../answer'
import type { CircleDetail, CircleItem, GroupWorksInfo, MemberProfile } from '../circles'
import type { MyPostingItem } from '../jobs'

export interface CirclePaths {
  /** `type`: 1 all circles, 2 personal, 3 of companies. */
  '/gyq/my_create_gyq': Path<{ type: Id; page: number; keyword?: string; ks_type?: string }, CircleItem[]>
  /** All personal circles that the user is in, his own and others, on one page. */
  '/gyq/gyq_list': Path<{ type: 2; page: 1; keyword: string; ks_type: 'wd_jr' }, CircleItem[]>
  '/gyq/gy_info': Path<{ gy_id: Id }, MemberProfile>
  /** The whole number, paid for once; 220 too few points. */
  '/gyq/get_gy_mobile': Path<{ gy_id: Id }, string>
  '/gyq/personal_gyq_detail': Path<{ gyq_id: Id }, CircleDetail>
  /** The postings of a circle by state: 0 all, 1 open, 5 waiting, 4 closed. */
  '/gyq/my_release_list': Path<{ status_type: Id; gyq_id: Id; page: number; type?: 3 }, MyPostingItem[]>
  '/chatgroup/group_works_info': Path<{ group_chat: Id }, GroupWorksInfo>
}
