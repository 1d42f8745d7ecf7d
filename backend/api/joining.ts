/*
 * Serves both sides of entering a circle: applicants read how their requests fared, owners read
 * and answer them, and invited users see and accept invitations. The lists start from the caller's
 * own notices or invites and look up the circle and person behind each entry. The actions turn ids
 * into numbers, leave the change and its checks to the circle functions, and report success with a
 * message and no data.
 */
import type { NoticePaths } from '@contract/paths/notices'
import { Reply, type Answers } from '../answering'
import { acceptInvite } from '../circles/inviting'
import { circleOf } from '../circles/access'
import { answerRequest, askToJoin } from '../circles/joining'
import { membersOf } from '../circles/members'
import { pageOf } from '../lists'
import { personInWords } from '../people'
import { ago, flag } from '../wording'
import { actor, own } from '../notices/own'
import { inYuan, nothing } from '../money'
import { number } from '../read'

/** How people come into circles: requests, invitations, and what became of them. */
export const joining = {
  '/gyq/gyq_notification': (_body, call) =>
    own(call, ['circle']).map(({ id, at, content }) => {
      const { store } = call
      // A notice holds just the circle's id. The circle must stay in the store as long as notices
      // name it, or reading its fields here fails the whole list.
      const circle = store.circles.get(content.circleId)!
      return {
        id,
        gyq_id: circle.id,
        logo: membersOf(store, circle)
          .slice(0, 9)
          .map(({ avatar }) => avatar),
        gyq_name: circle.title,
        create_time: ago(store.now(), at),
        status: content.state,
        msg: content.text ?? '',
        is_fee: flag(circle.fee > nothing),
        fee: String(inYuan(circle.fee)),
      }
    }),
  '/gyq/join_gyq_list': (_body, call) =>
    own(call, ['joinRequest']).map(({ id, at, content }) => {
      const { store } = call
      const applicant = store.users.get(content.applicantId)!
      return {
        id,
        gyq_id: content.circleId,
        user_id: applicant.id,
        title: `申请加入“${store.circles.get(content.circleId)!.title}”`,
        user_info: personInWords(store, applicant),
        create_time: ago(store.now(), at),
        status: content.state,
      }
    }),
  '/gyq/join_personal_gyq': ({ gyq_id }, { store, me }) => {
    askToJoin(store, me, circleOf(store, number(gyq_id)))
    return new Reply(200, null, '申请成功，请等待圈主同意')
  },
  '/gyq/agree_join_personal_gyq': ({ notice_id }, { store, me }) => {
    // Who may answer isn't checked here. answerRequest gets the caller along with the notice, and
    // refuses those who don't own the circle and requests that were answered before; refusing a
    // request takes the same path with false.
    answerRequest(store, me, number(notice_id), true)
    return new Reply(200, null, '已同意')
  },
  '/gyq/reject_join_personal_gyq': ({ notice_id }, { store, me }) => {
    answerRequest(store, me, number(notice_id), false)
    return new Reply(200, null, '已拒绝')
  },
  '/gyq/invite_my_gyq': ({ page }, call) => {
    const { store, me } = call
    // Sorting comes before paging, so the first page has the newest invites: one at 200 goes
    // before one at 100.
    const invites = store.circleInvites.filter(({ userId }) => userId === me.id).sort((a, b) => b.at - a.at)
    return pageOf(invites, page).map(({ id, circleId, fromId, accepted, at }) => {
      const { avatar, real_name, nickname, create_time } = actor(call, fromId, at)
      const { title } = store.circles.get(circleId)!
      return { id, avatar, real_name: real_name || nickname, title, create_time, status: flag(accepted) }
    })
  },
  '/gyq/agree_gyq_invite': ({ invite_id }, { store, me }) => {
    acceptInvite(store, me, number(invite_id))
    return new Reply(200, null, '加入成功')
  },
} satisfies Partial<Answers<NoticePaths>>
