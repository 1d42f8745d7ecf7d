import { isDeepStrictEqual } from 'node:util'
import type { SettingName } from '@contract'
import { isOn } from '../account/settings'
import type { Store } from '../store'
import { tellUnread } from './unread'
import type { NoticeContent } from './records'

const serviceSwitches = {
  zp_service: 'recruitment_services',
  qz_service: 'job_services',
  pay_service: 'payment_services',
  sb_service: 'equipment_services',
  wx_service: 'maintenance_services',
} as const

const switches = {
  system: 'system_notification',
  follow: 'interaction_notification',
  comment: 'interaction_notification',
  like: 'interaction_notification',
  favourite: 'interaction_notification',
  joinRequest: 'application_notification',
  circle: 'feedback_notification',
} as const

const switchOf = (content: NoticeContent): SettingName =>
  content.kind === 'service' ? serviceSwitches[content.service] : switches[content.kind]

/**
 * Tells a user what happened: it stands in his lists from now on, and his open app counts it. Where he has switched
 * its kind off it only stands there, though an open page that it is about hears of it.
 */
export function notify(store: Store, userId: number, content: NoticeContent) {
  const announced = isOn(store, userId, switchOf(content))
  const notice = store.notices.add({ userId, read: !announced, at: store.now(), content })
  if (announced) store.live.send(userId, 'onTotalUnreadGeneralMessageNotification', null)
  tellUnread(store, userId)
  return notice
}

/** What somebody has done himself stands in his lists, too. It is no news to him. */
export const note = (store: Store, userId: number, content: NoticeContent) =>
  store.notices.add({ userId, read: true, at: store.now(), content })

type Deed = Extract<NoticeContent, { kind: 'follow' | 'like' | 'favourite' }>

/** Tells a user what another has done, who can undo it: the notice stands once, and goes when it no longer holds. */
export function notifyWhile(store: Store, holds: boolean, userId: number, deed: Deed) {
  if (deed.fromId === userId) return
  const told = store.notices.filter((each) => each.userId === userId && isDeepStrictEqual(each.content, deed))
  for (const { id } of told) store.notices.remove(id)
  if (holds) notify(store, userId, deed)
  else tellUnread(store, userId)
}
