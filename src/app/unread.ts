import type { UnreadCounts, WsFrame } from '@contract'
import { shallowRef } from 'vue'
import { globalData } from './globalData'
import { emit } from '@/runtime/events'
import { onEvent, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'
import { removeTabBarBadge, setTabBarBadge, showTabBarRedDot } from '@/runtime/tabBar'

declare global {
  interface AppEvents {
    TotalUnreadMessageCount: UnreadCounts
  }
}

const MY_TAB = 2

/** What the user has not read, as the backend told last. */
export const unread = shallowRef({ messages: 0, notices: 0 })

export function updateUnreadBadge({ data }: WsFrame<'onTotalUnreadMessageCountUpdated'>) {
  emit('TotalUnreadMessageCount', data)
  const messages = Number(data.chat_data) + Number(data.private_data)
  unread.value = { messages, notices: Number(data.other_data) }
  // The My page shows the counts itself.
  if (frontPage.value?.path !== '/pages/my/index') showUnread()
}

/** Puts the counts on the tab of My. */
export function showUnread() {
  const { messages, notices } = unread.value
  if (messages) setTabBarBadge(MY_TAB, messages > 99 ? '99+' : String(messages))
  else if (notices) showTabBarRedDot(MY_TAB)
  else removeTabBarBadge(MY_TAB)
}

/**
 * Runs a step when something new comes for the user while the page shows: what it shows may have moved on. What came before
 * there was a connection nobody tells.
 */
export function onNews(step: () => unknown) {
  const page = usePage()
  const hear = () => {
    if (frontPage.value === page) step()
  }
  onEvent('TotalUnreadMessageCount', hear)
  onEvent('chat-connected', hear)
}

export function watchUnreadCount() {
  globalData.MyImChat?.on('onTotalUnreadMessageCountUpdated', updateUnreadBadge)
}

/** Ends the chat connection too. */
export function unwatchUnreadCount() {
  globalData.MyImChat?.off('onTotalUnreadMessageCountUpdated', updateUnreadBadge)
  globalData.MyImChat?.destroy()
}
