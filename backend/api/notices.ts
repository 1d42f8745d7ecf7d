/*
 * Answers the paths that list a user's notices, count the unread ones for the red dots, and mark
 * or delete them. The handlers pick notices with `own` or `ofService`, cut out a page and shape
 * each row through `told`, to which the service list adds the target worked out by `jumpOf`.
 * Marking goes through `markRead`, which changes the stored records themselves, so a later count
 * or list sees the new state. The answers of `interaction` and `joining` are spread in first; a
 * path repeated below them would replace theirs.
 */
import {
  cancellationPages,
  orderNumbers,
  orderPages,
  type RedDotKind,
  type RedDots,
  type ServiceNotice,
  type ServiceNoticeType,
  type SystemNotice,
} from '@contract'
import type { NoticePaths } from '@contract/paths/notices'
import type { Answers, Call } from '../answering'
import { dropRequest } from '../circles/joining'
import { pageOf } from '../lists'
import { ago, flag } from '../wording'
import { own, unread, type Kind, type NoticeOf } from '../notices/own'
import type { Notice } from '../notices/records'
import { tellUnread } from '../notices/unread'
import { shownCancellation, sideOf } from '../orders/sides'
import { stepOf } from '../orders/steps'
import { number, text } from '../read'
import { refuse } from '../refusal'
import { interaction } from './interaction'
import { joining } from './joining'

/** Tells only what has changed: open pages look again whenever they hear of it. */
function markRead({ store, me }: Call, notices: Notice[]) {
  // Picked before the loop flips them, as their number decides whether the user is told: three
  // notices with one unread give one signal, three read ones give none.
  const unread = notices.filter(({ read }) => !read)
  for (const notice of unread) notice.read = true
  if (unread.length > 0) tellUnread(store, me.id)
}

/**
 * A dot may cover several kinds: clearing `likes_and_favorites` marks likes and favourites
 * together, although `dotsBy` counts them apart.
 */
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

/**
 * `type` is compared as it came from the request, so one that fits no service gives an empty list
 * and no refusal.
 */
const ofService = (call: Call, type: unknown) =>
  own(call, ['service']).filter(({ content }) => type === 'all' || content.service === type)

/**
 * Functions and not values, so that only the category asked for is counted.
 */
const dotsBy: Record<string, (call: Call) => RedDots> = {
  // Two unread notices of `pay_service` and one of `qz_service` give `all` 3, `pay_service` 2,
  // `qz_service` 1 and 0 for the rest.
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

/**
 * The target of an order is worked out when the list is read, so an old notice leads to where the
 * order stands now.
 */
function jumpOf(
  { store, me }: Call,
  jump: NoticeOf<'service'>['content']['jump'],
): ServiceNotice['jump_info'] {
  if (!jump) return { page_home: '' }
  if ('page' in jump) return { page_home: jump.page, business_id: jump.id, boss_view: jump.role ?? 0 }
  // The `!` rests on orders staying in the store: deleting an order record only notes the user in
  // its `deletedBy`.
  const order = store.orders.get(jump.orderId)!
  const side = sideOf(order, me)
  const cancellation = shownCancellation(store, order, side)
  // A cancellation goes before the order's own step, and `business_id` is then the number of the
  // cancellation, not of the order.
  if (cancellation)
    return { page_home: cancellationPages[side === 'boss' ? 1 : 2], business_id: cancellation.id }
  return { page_home: orderPages[orderNumbers[stepOf(store, order)].page], business_id: order.id }
}

export const notices: Answers<NoticePaths> = {
  ...interaction,
  ...joining,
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
    // An unknown id and somebody else's change nothing and get the same answer as a success.
    const notice = call.store.notices.get(number(id))
    if (notice?.userId === call.me.id) markRead(call, [notice])
    return null
  },
  '/my/deletion_notice': ({ id }, { store, me }) => {
    const notice = store.notices.get(number(id))
    if (notice?.userId !== me.id) refuse('该通知不存在')
    dropRequest(store, notice!.id)
    store.notices.remove(notice!.id)
    // Sent after the removal, so that a page which counts again no longer meets the notice, and
    // sent for a read one too.
    tellUnread(store, me.id)
    return null
  },

  '/my/service_notice_list': ({ type, page }, call) =>
    pageOf(ofService(call, text(type) || 'all'), page).map((notice): ServiceNotice => {
      const { event, service, title, desc, jump, movement } = notice.content
      return {
        ...told(call, notice),
        type: event,
        service_notification_type: service,
        title,
        desc,
        expansion: movement ?? '',
        jump_info: jumpOf(call, jump),
      }
    }),
  '/my/system_notice_list': ({ page }, call) =>
    pageOf(own(call, ['system']), page).map((notice): SystemNotice => {
      // This `page` is the notice's own target and hides the page number of the request, which the
      // line above has used.
      const { title, desc, page, state } = notice.content
      return { ...told(call, notice), title, desc, jump_info: { page_home: page, is_company: state } }
    }),
}
