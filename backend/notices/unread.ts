import type { UnreadCounts } from '@contract'
import { unreadIn } from '../chat/counts'
import type { Store } from '../store'

/** What a user has not read: messages of the job chat and of the same-role chat, and notices. */
function unreadCounts(store: Store, userId: number): UnreadCounts {
  const notices = store.notices.filter((notice) => notice.userId === userId && !notice.read)
  const chat_data = unreadIn(store, userId, 'job')
  const private_data = unreadIn(store, userId, 'sameRole')
  return { chat_data, private_data, other_data: notices.length, pt_data: chat_data }
}

/** Goes to the user's open app whenever something arrives or is read. */
export const tellUnread = (store: Store, userId: number) =>
  store.live.send(userId, 'onTotalUnreadMessageCountUpdated', unreadCounts(store, userId))
