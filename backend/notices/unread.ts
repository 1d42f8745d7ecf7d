import type { UnreadCounts } from '@contract'
import { unreadIn, unreadInCircles } from '../chat/counts'
import type { Store } from '../store'

/** What a user has not read: messages of the job chats, of the circles and of the private chats, and notices. */
export function unreadCounts(store: Store, userId: number): UnreadCounts {
  const notices = store.notices.filter((notice) => notice.userId === userId && !notice.read)
  const pt_data = unreadIn(store, userId, 'job')
  const chat_data = pt_data + unreadInCircles(store, userId)
  const private_data = unreadIn(store, userId, 'private')
  return { chat_data, private_data, other_data: notices.length, pt_data }
}

/** Goes to the user's open app whenever something arrives or is read. */
export const tellUnread = (store: Store, userId: number) =>
  store.live.send(userId, 'onTotalUnreadMessageCountUpdated', unreadCounts(store, userId))
