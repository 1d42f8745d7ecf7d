import type { Id, Path } from '../answer'
import type {
  CommissionDetail,
  CommissionKind,
  CommissionMonthGroup,
  CommissionRecord,
  DistributionSummary,
  InviteCodeInfo,
  InvitedUser,
} from '../distribution'

interface Page<Row> {
  list: Row[]
  /** Rows in all pages. */
  total: number
}

/** Inviting others, and what that earns. */
export interface DistributionPaths {
  '/user_distribution/index_data': Path<object, DistributionSummary>
  '/user_distribution/revenue_List': Path<{ page: number }, Page<CommissionRecord>>
  '/user_distribution/revenue_List_v2': Path<
    { page: number; type: CommissionKind | ''; time: '' },
    CommissionMonthGroup[]
  >
  '/user_distribution/details': Path<{ id: Id }, CommissionDetail>
  '/user_distribution/inviter_user_list': Path<{ page: number }, Page<InvitedUser>>
  '/user/get_invite_code': Path<object, InviteCodeInfo>
  /** Names the user's inviter by his code, once. The code stands in the address. */
  '/user_distribution/invitation_code': Path<{ code: string }, null>
}
