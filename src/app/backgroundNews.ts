import { clearNotifications, showNotification } from '@/phone/notifications'
import { on } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { loadUnread, unread } from './unread'

/** What the user has silenced isn't counted: the backend sees to that. */
export function announceNews() {
  let isShown = false

  async function show(line: string) {
    isShown = true
    const isQuiet = storage.get('isOpenDeviceFeedback') === false
    await showNotification(line, isQuiet ? 'quiet' : 'loud').catch(console.error)
  }

  // New is what comes on top of these, which the backend doesn't tell by itself.
  const count = () => storage.get('token') && loadUnread().catch(console.error)
  void count()
  on('login_before', count)

  on('TotalUnreadMessageCount', ({ chat_data, private_data, other_data }) => {
    if (!document.hidden) return
    const messages = Number(chat_data) + Number(private_data)
    // The counts of before: nobody has taken the new ones over yet.
    if (messages > unread.value.messages) void show(`你有 ${messages} 条未读消息`)
    else if (Number(other_data) > unread.value.notices) void show('你有新的通知')
  })
  document.addEventListener('visibilitychange', () => {
    if (document.hidden || !isShown) return
    isShown = false
    void clearNotifications().catch(console.error)
  })
}
