/*
 * Shows users what they earned by inviting others, and ties a new user to his inviter. Earnings
 * come from the commissions module, while friends are found by going through the invitations
 * backwards, from inviter to invited. An invitation is stored under the id of the invited user, so
 * each user has at most one.
 */
import type { DistributionPaths } from '@contract/paths/distribution'
import type { Answers, Call } from '../answering'
import {
  codeOf,
  commissionMonths,
  commissionRow,
  commissionsOf,
  invitedBy,
  nameOf,
  totalOf,
  userOfCode,
  wording,
} from '../distribution/commissions'
import { pageOf } from '../lists'
import { dateText, timeText } from '../wording'
import { ownRecord } from '../ownRecord'
import { text } from '../read'
import { refuse } from '../refusal'

/** Those whom a user brought, the newest first. Some were here before they named him. */
const friendsOf = ({ store, me }: Call) =>
  store.invitations
    .filter(({ inviterId }) => inviterId === me.id)
    .map(({ id }) => store.users.get(id)!)
    .sort((one, other) => other.joinedAt - one.joinedAt)

/**
 * An unknown kind gives undefined and no refusal, and that is handed on to commissionMonths as it
 * is.
 */
const readKind = (value: unknown) =>
  (['register', 'order_zp', 'order_sb'] as const).find((kind) => kind === value)

export const distribution: Answers<DistributionPaths> = {
  '/user_distribution/index_data'(_body, call) {
    // Three commissions from two friends make a profit_count of 2, because payers are counted
    // once. invite_count also includes friends who have brought nothing yet.
    const commissions = commissionsOf(call.store, call.me)
    return {
      amount: totalOf(commissions),
      profit_count: new Set(commissions.map(({ fromId }) => fromId)).size,
      invite_count: friendsOf(call).length,
      invitation_amount: totalOf(commissions.filter(({ kind }) => kind === 'register')),
    }
  },
  '/user_distribution/revenue_List'({ page }, { store, me }) {
    const all = commissionsOf(store, me)
    return { list: pageOf(all, page).map((each) => commissionRow(store, each)), total: all.length }
  },
  '/user_distribution/revenue_List_v2': ({ page, type }, { store, me }) =>
    pageOf(commissionMonths(store, me, readKind(type)), page),
  '/user_distribution/details'({ id }, { store, me }) {
    const found = ownRecord(store.commissions, me, id, '该收益记录不存在')
    // The row is made first because its type picks the description below.
    const { type, title, amount, time } = commissionRow(store, found)
    return {
      type,
      title,
      amount,
      related_user_name: nameOf(store, found.fromId),
      desc: wording[type].desc,
      order_people_id: found.orderId || '',
      profit_time: time,
    }
  },
  '/user_distribution/inviter_user_list'({ page }, call) {
    // The total is taken from the full list and not from the page, so it stays the same while the
    // client scrolls.
    const all = friendsOf(call)
    const list = pageOf(all, page).map(({ avatar, realName, nickname, joinedAt }) => ({
      avatar,
      real_name: realName,
      nickname,
      create_time: dateText(joinedAt),
    }))
    return { list, total: all.length }
  },

  '/user/get_invite_code'(_body, { store, me }) {
    // Looked up by the user's own id, which gives who invited him and not whom he invited. Without
    // an invitation the inviter's fields below are undefined or empty.
    const invitation = store.invitations.get(me.id)
    const inviter = invitation && store.users.get(invitation.inviterId)
    return {
      invitation_code: codeOf(me),
      super_user_info: inviter && {
        avatar: inviter.avatar,
        real_name: inviter.realName,
        nickname: inviter.nickname,
      },
      super_invitation_code: inviter ? codeOf(inviter) : '',
      create_time: invitation ? timeText(invitation.at) : '',
    }
  },
  '/user_distribution/invitation_code'({ code }, { store, me }) {
    // An unknown code is refused before invitedBy is called, so a typing mistake ties the user to
    // nobody. Spaces around the code don't matter.
    invitedBy(store, me, userOfCode(store, text(code).trim()) ?? refuse('邀请码不存在，请核对后重试'))
    return null
  },
}
