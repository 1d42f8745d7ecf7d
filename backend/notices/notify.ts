import type { Store } from '../store'
import { tellUnread } from './unread'
import type { NoticeContent } from './records'

/** Tells a user what happened: it stands in his lists from now on, and his open app counts it. */
export function notify(store: Store, userId: number, content: NoticeContent) {
  const notice = store.notices.add({ userId, read: false, at: store.now(), content })
  store.live.send(userId, 'onTotalUnreadGeneralMessageNotification', null)
  tellUnread(store, userId)
  return notice
}
