import type { UnreadCounts, WsFrame } from '@contract'
import { shallowRef } from 'vue'
import { globalData } from './globalData'
import { apiPost } from '@/request/api'
import { emit, on } from '@/runtime/events'
import { onEvent, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { removeTabBarBadge, setTabBarBadge, showTabBarRedDot } from '@/runtime/tabBar'
import { rateLimit } from '@/tool'

declare global {
  interface AppEvents {
    TotalUnreadMessageCount: UnreadCounts
    /** Something has happened that may count no message. */
    GeneralNotification: undefined
  }
}

const MY_TAB = 2
/** One step of another user's brings several frames. */
const BURST = 100

/** What the user has not read, as the backend told last. */
export const unread = shallowRef({ messages: 0, notices: 0 })

function takeCounts({ chat_data, private_data, other_data }: UnreadCounts) {
  unread.value = { messages: Number(chat_data) + Number(private_data), notices: Number(other_data) }
  // The My page shows the counts itself.
  if (frontPage.value?.path !== '/pages/my/index') showUnread()
}

/** Asks what the user has not read: the backend tells by itself only when that changes. */
export async function loadUnread() {
  // The connection stands for visitors, too, and a refusal would bring up the sign-in.
  if (!storage.get('token')) return
  const { code, data } = await apiPost('/chat/get_unread_message_size')
  if (code === 200 && data) takeCounts(data)
}
// What has come before there was a connection nobody tells.
on('chat-connected', () => loadUnread().catch(console.error))

export function updateUnreadBadge({ data }: WsFrame<'onTotalUnreadMessageCountUpdated'>) {
  emit('TotalUnreadMessageCount', data)
  takeCounts(data)
}

/** Puts the counts on the tab of My. */
export function showUnread() {
  const { messages, notices } = unread.value
  if (messages) setTabBarBadge(MY_TAB, messages > 99 ? '99+' : String(messages))
  else if (notices) showTabBarRedDot(MY_TAB)
  else removeTabBarBadge(MY_TAB)
}

/**
 * Runs a step when something new comes for the user while the page shows, or may have come unheard: what it shows may have
 * moved on.
 */
export function onNews(step: () => unknown) {
  const page = usePage()
  const hear = rateLimit(() => frontPage.value === page && step(), BURST)
  onEvent('TotalUnreadMessageCount', hear)
  onEvent('GeneralNotification', hear)
  onEvent('chat-connected', hear)
}

const announce = () => emit('GeneralNotification', undefined)

export function watchUnreadCount() {
  globalData.MyImChat?.on('onTotalUnreadMessageCountUpdated', updateUnreadBadge)
  globalData.MyImChat?.on('onTotalUnreadGeneralMessageNotification', announce)
}

/** Ends the chat connection too. */
export function unwatchUnreadCount() {
  globalData.MyImChat?.off('onTotalUnreadMessageCountUpdated', updateUnreadBadge)
  globalData.MyImChat?.destroy()
}
