import type { CircleMemberItem, Flag } from '@contract'
import { openPage } from '@/runtime/stack'

/** Opens a member's profile. `is_mine`: the circle is the reader's own. */
export const openMember = ({ user_id, gyq_id }: CircleMemberItem, is_mine: Flag) =>
  openPage('/gyq/detail/gyDynamicInfo', { gy_id: user_id, gyq_id, is_mine })
