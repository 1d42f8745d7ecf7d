import type {
  CommentNoticeItem,
  LikeFavouriteNoticeItem,
  NoticeJumpInfo,
  NoticeRecord,
  RedDotKind,
  RedDots,
  ServiceNoticeType,
} from '@contract'
import type { NoticePaths } from '@contract/paths/notices'
import { Reply, type Answers, type Call } from '../answering'
import { answerRequest, askToJoin, circleOf, join } from '../circles/joining'
import { pageOf } from '../jobs/lists'
import { resumeOf } from '../jobs/people'
import { ago, flag, yearsSince } from '../jobs/wording'
import { notify } from '../notices/notify'
import type { Notice, NoticeContent } from '../notices/records'
import { tellUnread } from '../notices/unread'
import { shownCancellation } from '../orders/cancellation'
import { sideOf } from '../orders/moves'
import { numbers, stepOf } from '../orders/steps'
import { likeComment, writeComment } from '../posts/comments'
import { number, text } from '../read'
import { refuse } from '../refusal'
import { findUser } from '../users'

type Kind = NoticeContent['kind']
type NoticeOf<K extends Kind> = Notice & { content: Extract<NoticeContent, { kind: K }> }

/** The user's own notices of some kinds, the latest first. */
const own = <const K extends Kind>({ store, me }: Call, kinds: readonly K[]) =>
  store.notices
    .filter(({ userId, content }) => userId === me.id && (kinds as readonly Kind[]).includes(content.kind))
    .sort((a, b) => b.at - a.at || b.id - a.id) as NoticeOf<K>[]

const unread = (call: Call, ...kinds: Kind[]) => own(call, kinds).filter(({ read }) => !read).length

function markRead({ store, me }: Call, notices: Notice[]) {
  for (const notice of notices) notice.read = true
  tellUnread(store, me.id)
}

const dotKinds: Record<RedDotKind, readonly Kind[]> = {
  gyq_notification: ['circle'],
  gyq_application: ['joinRequest'],
  follow: ['follow'],
  comment: ['comment'],
  likes_and_favorites: ['like', 'favourite'],
  system: ['system'],
}

const services: ServiceNoticeType[] = [
  'all',
  'qz_service',
  'zp_service',
  'sb_service',
  'wx_service',
  'pay_service',
]

const ofService = (call: Call, type: unknown) =>
  own(call, ['service']).filter(({ content }) => type === 'all' || content.service === type)

const dotsBy: Record<string, (call: Call) => RedDots> = {
  service: (call) =>
    Object.fromEntries(
      services.map((type) => [type, ofService(call, type).filter(({ read }) => !read).length]),
    ),
  gyq: (call) => ({
    gyq_notification: unread(call, 'circle'),
    gyq_application: unread(call, 'joinRequest'),
  }),
  interaction: (call) => ({
    comment: unread(call, 'comment'),
    follow: unread(call, 'follow'),
    favorites: unread(call, 'favourite'),
    likes: unread(call, 'like'),
  }),
}

const told = ({ store }: Call, { id, read, at }: Notice) => ({
  id,
  is_read: flag(read),
  created_at: ago(store.now(), at),
})

/** Who did it, and when. */
function actor({ store }: Call, userId: number, at: number) {
  const { avatar, realName, nickname } = store.users.get(userId)!
  return { avatar, real_name: realName, nickname, create_time: ago(store.now(), at) }
}

const orderPages = {
  1: '/pagesCommon/orderOngoing',
  2: '/pagesCommon/orderFail',
  3: '/pagesCommon/orderOver',
}

const cancellationPages = {
  boss: '/pagesCommon/boss/cancelOrderBoss',
  worker: '/pagesCommon/job/cancelOrderJob',
}

function jumpOf({ store, me }: Call, jump: NoticeOf<'service'>['content']['jump']): NoticeJumpInfo {
  if (!jump) return { page_home: '' }
  if ('page' in jump) return { page_home: jump.page, business_id: jump.id, boss_view: jump.role ?? 0 }
  const order = store.orders.get(jump.orderId)!
  const side = sideOf(order, me)
  const cancellation = shownCancellation(store, order, side)
  if (cancellation) return { page_home: cancellationPages[side], business_id: cancellation.id }
  return { page_home: orderPages[numbers[stepOf(store, order)].page], business_id: order.id }
}

function commentRow(call: Call, { id, at, content: { fromId, commentId } }: NoticeOf<'comment'>) {
  const { store, me } = call
  const comment = store.comments.get(commentId)!
  const post = store.circlePosts.get(comment.postId)!
  const answered = store.comments.get(comment.answeredId)
  return {
    ...actor(call, fromId, at),
    id: comment.id,
    notice_id: id,
    pid: comment.threadId,
    is_author: flag(post.userId === fromId),
    type: post.kind === 'question' ? 2 : 1,
    workers_list_id: post.id,
    content: comment.content,
    is_delete: flag(comment.deleted),
    reply_content: answered?.content ?? (post.title || post.content),
    is_like: flag(comment.likedBy.includes(me.id)),
    imgs: post.pictures[0] ?? '',
  } satisfies CommentNoticeItem
}

/** What was liked or favourited, by the kind of the thing. */
function likedThing({ store }: Call, { kind, listType, listId }: NoticeOf<'like' | 'favourite'>['content']) {
  if (listType === 'gyq_qz') {
    const circle = store.circles.get(listId)!
    return { list_type: 'collection_qz', list_id: listId, content: circle.title, imgs: circle.logo } as const
  }
  const comment = listType === 'comment' ? store.comments.get(listId) : undefined
  const post = store.circlePosts.get(comment?.postId ?? listId)!
  return {
    list_type: comment ? 'wccLike' : kind === 'like' ? 'devUp' : 'collection',
    list_id: post.id,
    content: comment?.content ?? post.content,
    imgs: post.pictures[0] ?? '',
  } as const
}

export const notices: Answers<NoticePaths> = {
  '/my/getTheRedDotRead': (_body, call) => ({
    gyq: unread(call, 'circle', 'joinRequest'),
    interaction: unread(call, 'follow', 'comment', 'like', 'favourite'),
    service: unread(call, 'service'),
    system: unread(call, 'system'),
  }),
  '/my/getTheRedDotReadByType': ({ category_type }, call) => dotsBy[text(category_type)]?.(call) ?? {},
  '/my/setTheRedDotRead': ({ type }, call) => {
    markRead(call, own(call, dotKinds[text(type) as RedDotKind] ?? []))
    return 0
  },
  /** "all" clears every mark; a type of service notices only its own. */
  '/my/set_read_by_type': ({ type }, call) => {
    const { store, me } = call
    markRead(
      call,
      type === 'all' ? store.notices.filter(({ userId }) => userId === me.id) : ofService(call, type),
    )
    return null
  },
  '/my/set_read_by_id': ({ id }, call) => {
    const notice = call.store.notices.get(number(id))
    if (notice?.userId === call.me.id) markRead(call, [notice])
    return null
  },
  '/my/deletion_notice': ({ id }, { store, me }) => {
    const notice = store.notices.get(number(id))
    if (notice?.userId !== me.id) refuse('该通知不存在')
    store.notices.remove(number(id))
    tellUnread(store, me.id)
    return null
  },

  '/my/service_notice_list': ({ type, page }, call) =>
    pageOf(ofService(call, text(type) || 'all'), page).map((notice): NoticeRecord => {
      const { event, service, title, desc, jump, money } = notice.content
      return {
        ...told(call, notice),
        type: event,
        service_notification_type: service,
        title,
        desc,
        expansion: money ? 'money' : '',
        jump_info: jumpOf(call, jump),
      }
    }),
  '/my/system_notice_list': ({ page }, call) =>
    pageOf(own(call, ['system']), page).map((notice): NoticeRecord => {
      const { title, desc, page, state } = notice.content
      return {
        ...told(call, notice),
        type: 'system',
        service_notification_type: '',
        title,
        desc,
        expansion: '',
        jump_info: { page_home: page, is_company: state },
      }
    }),

  '/gyq/gyq_notification': (_body, call) =>
    own(call, ['circle']).map(({ id, at, content }) => {
      const { store } = call
      const circle = store.circles.get(content.circleId)!
      const faces = store.memberships.filter(({ circleId }) => circleId === circle.id).slice(0, 9)
      return {
        id,
        gyq_id: circle.id,
        logo: faces.map(({ userId }) => store.users.get(userId)!.avatar),
        gyq_name: circle.title,
        create_time: ago(store.now(), at),
        status: content.state,
        msg: content.text ?? '',
        is_fee: flag(circle.fee > 0),
        fee: String(circle.fee),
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
        user_info: {
          avatar: applicant.avatar,
          real_name: applicant.realName || applicant.nickname,
          sex: applicant.sex === 1 ? '男' : '女',
          age: yearsSince(store.now(), applicant.birthday),
          join_web_years: yearsSince(store.now(), resumeOf(store, applicant).startedOn),
        },
        create_time: ago(store.now(), at),
        status: content.state,
      }
    }),
  '/gyq/join_personal_gyq': ({ gyq_id }, { store, me }) => {
    askToJoin(store, me, circleOf(store, number(gyq_id)))
    return new Reply(200, null, '申请成功，请等待圈主同意')
  },
  '/gyq/agree_join_personal_gyq': ({ notice_id }, { store, me }) => {
    answerRequest(store, me, number(notice_id), true)
    return new Reply(200, null, '已同意')
  },
  '/gyq/reject_join_personal_gyq': ({ notice_id }, { store, me }) => {
    answerRequest(store, me, number(notice_id), false)
    return new Reply(200, null, '已拒绝')
  },
  '/gyq/invite_my_gyq': ({ page }, call) => {
    const { store, me } = call
    const invites = store.circleInvites.filter(({ userId }) => userId === me.id).sort((a, b) => b.at - a.at)
    return pageOf(invites, page).map(({ id, circleId, fromId, accepted, at }) => ({
      ...actor(call, fromId, at),
      id,
      title: store.circles.get(circleId)!.title,
      status: flag(accepted),
    }))
  },
  '/gyq/agree_gyq_invite': ({ invite_id }, { store, me }) => {
    const invite = store.circleInvites.get(number(invite_id))
    if (invite?.userId !== me.id) return refuse('该邀请不存在')
    join(store, circleOf(store, invite.circleId).id, me.id)
    invite.accepted = true
    return new Reply(200, null, '加入成功')
  },

  '/my/sub_my_list': ({ page }, call) =>
    pageOf(own(call, ['follow']), page).map(({ id, at, content: { fromId } }) => ({
      ...actor(call, fromId, at),
      id,
      user_id: fromId,
      is_sub: flag(
        call.store.follows.find(({ userId, followedId }) => userId === call.me.id && followedId === fromId),
      ),
    })),
  '/my/reply_my_comment': ({ page }, call) =>
    pageOf(own(call, ['comment']), page).map((notice) => commentRow(call, notice)),
  '/my/like_my_collection': ({ page }, call) =>
    pageOf(own(call, ['like', 'favourite']), page).map(({ id, at, content }): LikeFavouriteNoticeItem => ({
      ...actor(call, content.fromId, at),
      id,
      ...likedThing(call, content),
    })),
  '/home/update_sub_user': ({ sub_user_id }, { store, me }) => {
    const followed = findUser(store, number(sub_user_id)) ?? refuse('该用户不存在')
    if (followed.id === me.id) refuse('不能关注自己')
    const follow = store.follows.find(
      ({ userId, followedId }) => userId === me.id && followedId === followed.id,
    )
    if (follow) store.follows.remove(follow.id)
    else {
      store.follows.add({ userId: me.id, followedId: followed.id, at: store.now() })
      notify(store, followed.id, { kind: 'follow', fromId: me.id })
    }
    return { is_sub: flag(!follow) }
  },
  '/gyq/like_comment': ({ comment_id }, { store, me }) => {
    const comment = store.comments.get(number(comment_id)) ?? refuse('该评论已删除')
    return { is_like: flag(likeComment(store, me, comment)) }
  },
  '/gyq/comment_workers': ({ workers_list_id, content, pid, reply_id }, { store, me }) => {
    writeComment(store, me, {
      postId: number(workers_list_id),
      answeredId: number(reply_id) || number(pid),
      content: text(content, 300).trim() || refuse('请输入评论内容'),
    })
    return null
  },
}
