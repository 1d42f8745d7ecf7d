import type { Flag, Id, Path } from '../answer'
import type {
  BestCircleRow,
  CircleDetail,
  CircleEditInfo,
  CircleForm,
  CircleItem,
  CircleMemberItem,
  GroupWorksInfo,
  InviteCandidate,
  MemberProfile,
  MyCircleItem,
  NewApplications,
  WorkersCircleItem,
} from '../circles'
import type { CirclePostingItem } from '../jobs'
import type { OrderPeopleState } from '../orders'

interface CircleQuery {
  /** 2 personal circles, 3 those of companies; both without it. */
  type?: Id
  /** Without one all come at once. */
  page?: number
  keyword?: string
  /** "wd" the user's own, "jr" and "wd_jr" all that he is in (the latter all at once), "tj" the best, "fj" what is near. */
  ks_type?: 'wd' | 'jr' | 'wd_jr' | 'tj' | 'fj'
  /** What is near is near this place; without it near the device. */
  longitude?: Id
  latitude?: Id
  /** A region. */
  city_id?: Id
  /** 1 the most successful orders first, 2 the fewest. */
  order_num?: Id
  /** 1 five stars, 2 four, 3 fewer. */
  rate_type?: Id | null
  /** "3-10"; "30" is that many and more. */
  member_num?: Id
}

interface MemberQuery {
  gyq_id: Id
  page?: number
  /** A work type of any level; 0 all. */
  work_id?: Id
  /** 1 at work, 2 out of work. */
  job_status?: Id
  /** "new" puts who came last first. */
  order?: '' | 'new'
  keyword?: string
  cityID?: Id
}

interface CandidateQuery {
  gyq_id: Id
  keyword: string
  page: number
  work_id: Id
  city_id: Id
  /** 1 the oldest first, 2 the youngest, 3 the most experienced, 4 the least. */
  order: Id
  job_status: Id
}

export interface CirclePaths {
  /**
   * `type`: 1 all circles, 2 personal, 3 of companies. `order`: the latest first, 1 the best rated, 2 the worst, 3 the
   * most orders, 4 the fewest.
   */
  '/gyq/my_create_gyq': Path<
    { type: Id; page: number; order?: Id; keyword?: string; ks_type?: string },
    MyCircleItem[]
  >
  /** Those that the user is in, his own too. `type` as above. */
  '/gyq/joined_gyq': Path<Omit<CircleQuery, 'ks_type'>, MyCircleItem[]>
  /** How many circles the user has created (`type` 1) or is in (2), of a kind (`gy_type`). */
  '/gyq/getMyNum': Path<{ type: 1 | 2; gy_type: Id }, { num: number }>

  /** Whether the user may create the circle of a company. */
  '/gyq/create_check_auth': Path<object, { is_real: Flag; is_company: Flag }>
  '/gyq/create_gyq': Path<CircleForm, null>
  '/gyq/get_gyq_info_id': Path<{ gyq_id: Id }, CircleEditInfo>
  '/gyq/edit_gyq': Path<Partial<CircleForm> & { gyq_id: Id }, null>
  /** Dissolves it for good. */
  '/gyq/del_gyq': Path<{ gyq_id: Id }, null>

  '/gyq/gyq_list': Path<CircleQuery, CircleItem[]>
  /** All circles of both kinds. */
  '/gyq/get_workers': Path<{ keyword?: string }, WorkersCircleItem[]>
  /** `rank_type`: 2 by praise, else by orders. `time`: a month such as "2025-06", else the last 30 days. */
  '/gyq/ranking_list': Path<
    { rank_type: Id; city_id: Id; time: string; type: string; page: number },
    BestCircleRow[]
  >
  /** A dissolved circle can still be read. */
  '/gyq/personal_gyq_detail': Path<{ gyq_id: Id }, CircleDetail>
  /** The owner comes first, unless another order is asked for. */
  '/gyq/gyq_user_list': Path<MemberQuery, CircleMemberItem[]>
  '/gyq/gy_info': Path<{ gy_id: Id; gyq_id?: Id }, MemberProfile>
  /** The whole number, paid for once; 220 too few points. */
  '/gyq/get_gy_mobile': Path<{ gy_id: Id }, string>

  /** Asks to be let in, unless the user has asked before or there is a fee to pay. */
  '/gyq/join_workers': Path<{ workers_id: Id }, null>
  '/gyq/exit_gyq': Path<{ gyq_id: Id }, null>
  '/gyq/rm_user_gyq': Path<{ gyq_id: Id; gy_id: Id }, null>
  '/gyq/search_user_add': Path<CandidateQuery, InviteCandidate[]>
  '/gyq/invite_user_join_gyq': Path<{ gyq_id: Id; user_id: Id }, null>

  /** The jobs of a circle by state: 0 all, 1 open, 5 waiting, 4 closed. Who isn't a member sees none. */
  '/gyq/my_release_list': Path<{ status_type: Id; gyq_id: Id; page: number; type?: 3 }, CirclePostingItem[]>
  /** Whether there are jobs that the user hasn't seen. */
  '/gyq/get_gyq_zp_red_dot': Path<{ gyq_id: Id }, { show_red_dot: boolean }>
  /** The user has seen the jobs of a circle. */
  '/gyq/gyq_zp_is_read': Path<{ gyq_id: Id }, null>
  /** The circle's chat needs to tell of its new jobs no longer. */
  '/gyq/setUnviewedZpInfo': Path<{ gyq_id: Id }, null>
  /** Puts the card of an open job of the user's into its circle's chat again. */
  '/gyq/push_zp_card': Path<{ zp_id: Id }, null>
  /** For members alone. */
  '/chatgroup/group_works_info': Path<{ group_chat: Id }, GroupWorksInfo>
  /** Whether the circle's chat has jobs to tell of. */
  '/gyq/getsIfItHasBeenApplied': Path<{ gyq_id: Id }, { is_new_zp: boolean }>
  '/gyq/getLookAtTheNumberOfUnviewedApplicationMessages': Path<
    { gyq_id: Id },
    { is_new_application: boolean; list: NewApplications[] }
  >
  /** The user has read the applications for that job. */
  '/gyq/setLookAtTheNumberOfUnviewedApplicationMessages': Path<{ gyq_id: Id; list_id: Id }, null>
  /** 1 the user has applied for the job or taken it, 2 it is closed. */
  '/chatgroup/is_order_gyq_zp': Path<{ zp_id: Id }, { is_order: 0 | 1 | 2 }>
  /** How an application stands, and whether its job is still open. */
  '/chatgroup/is_agree_order': Path<
    { order_people_id: Id },
    { status: OrderPeopleState['status'] | 3; isCloseZp: Flag }
  >
}
