/*
 * Maps the address of each notice call to the body it takes and the data it answers, as types
 * alone, so nothing here runs. Red dots and lists are read by some paths, while others mark
 * notices as read by kind, by service type or by a single id. Requests to join and invitations are
 * answered through paths of their own, not through those that mark as read.
 */
import type { Id, Path } from '../answer'
import type {
  CircleInvitation,
  CircleJoinRequest,
  CircleNotice,
  CommentNoticeItem,
  FollowerNoticeItem,
  LikeFavouriteNoticeItem,
  RedDotCategory,
  RedDotKind,
  RedDots,
  ServiceNotice,
  ServiceNoticeType,
  SystemNotice,
} from '../notices'

/**
 * Agreeing and refusing share this body, so only the path carries the decision: a field added here
 * becomes required in both calls.
 */
interface JoinRequestAnswer {
  gyq_id: Id
  user_id: Id
  notice_id: Id
}

/** What happened, and what can be answered on the spot. */
export interface NoticePaths {
  '/my/getTheRedDotRead': Path<object, RedDots>
  '/my/getTheRedDotReadByType': Path<{ category_type: RedDotCategory }, RedDots>
  /** Marks all notices of a kind as read; answers how many are left. */
  '/my/setTheRedDotRead': Path<{ type: RedDotKind }, number>
  '/my/set_read_by_type': Path<{ type: ServiceNoticeType }, null>
  '/my/set_read_by_id': Path<{ id: Id }, null>
  '/my/deletion_notice': Path<{ id: Id }, null>

  '/my/service_notice_list': Path<{ type: ServiceNoticeType; page: number }, ServiceNotice[]>
  '/my/system_notice_list': Path<{ page: number }, SystemNotice[]>

  '/gyq/gyq_notification': Path<object, CircleNotice[]>
  '/gyq/join_gyq_list': Path<object, CircleJoinRequest[]>
  /** 220: the entry fee must be paid instead. */
  '/gyq/join_personal_gyq': Path<{ gyq_id: Id }, null>
  '/gyq/agree_join_personal_gyq': Path<JoinRequestAnswer, null>
  '/gyq/reject_join_personal_gyq': Path<JoinRequestAnswer, null>
  '/gyq/invite_my_gyq': Path<{ page: number }, CircleInvitation[]>
  '/gyq/agree_gyq_invite': Path<{ invite_id: Id }, null>

  '/my/sub_my_list': Path<{ page: number }, FollowerNoticeItem[]>
  '/my/reply_my_comment': Path<{ page: number }, CommentNoticeItem[]>
  '/my/like_my_collection': Path<{ page: number }, LikeFavouriteNoticeItem[]>
}
