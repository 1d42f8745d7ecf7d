import type { WsFrame } from '@contract'
import { emit } from '@/runtime/events'
import { openPage, switchTab } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { apiPost } from '@/request/api'
import { globalData } from './globalData'
import { showUnread, unread, unwatchUnreadCount, watchUnreadCount } from './unread'
import { loadCode } from '@/runtime/load'

const HEARTBEAT = 50_000

/** Connects the chat anew, as the user that is signed in now. */
export async function startImChat() {
  const { MyImChat } = await loadCode(() => import('@/request/myImChat'))
  MyImChat.destroy()
  globalData.MyImChat = MyImChat.getInstance(globalData.webSocket_url, HEARTBEAT)
  MyImChat.on('onSystemEmergencyMessage', handleKickMessage)
  watchUnreadCount()
}

/** Nothing waits for a visitor. */
function forgetUnread() {
  unwatchUnreadCount()
  unread.value = { messages: 0, notices: 0 }
  showUnread()
}

/** The backend has ended the session at the user's wish: the app goes on with a visitor. */
export async function leaveSession() {
  storage.remove('token')
  storage.remove('userInfo')
  storage.remove('lastUser')
  Object.assign(globalData, { userInfo: '', token: '' })
  forgetUnread()
  await switchTab('/pages/my/index')
}

/** The user reads that his account signed in elsewhere. */
let telling = false

/** The account signed in elsewhere: this device is signed out and its user told. */
export async function handleKickMessage({ data }: Pick<WsFrame<'onSystemEmergencyMessage'>, 'data'>) {
  if (data.type !== 'TIMKickedElem') return
  const { msg, token } = data.message
  // The notice can come twice, by the channel and by a check, or late, for a session that has long ended.
  if (telling || token !== globalData.token) return
  telling = true
  // Goes out under the token that it is about.
  apiPost('/user/kickingInfoRead', { token, 'device-type': 'app' }).catch(() => {})
  globalData.token = ''
  storage.set('userInfo', '')
  storage.set('token', '')
  forgetUnread()
  emit('refresh', 'ok')
  const read = () => (telling = false)
  const { dialog } = await loadCode(() => import('./dialog')).catch((failure: unknown) => {
    // Without the notice the user must at least be able to sign in.
    read()
    throw failure
  })
  dialog.confirm({
    title: '账号退出提醒',
    content: msg,
    cancelText: '取消',
    confirmText: '去修改',
    cancel: read,
    leave: read,
    confirm() {
      read()
      return openPage('/pagesXiuGai/forgetMiMa')
    },
  })
}

/** Asks whether the session was ended by a sign-in elsewhere: then there are words for the user, who is told. */
export async function checkKick() {
  const { token } = globalData
  if (!token || telling) return
  const answer = await apiPost('/user/checkKickingInfo', { token, 'device-type': 'app' }).catch(console.error)
  const { msg, token: ended = token } = answer?.data?.message ?? {}
  if (msg) await handleKickMessage({ data: { type: 'TIMKickedElem', message: { msg, token: ended } } })
}

let refused = ''
/** The same for a session that was refused, once: this question may be refused, too. Answers whether the user is being told. */
export async function checkRefusal() {
  const { token } = globalData
  if (refused !== token) {
    refused = token
    await checkKick()
  }
  return telling
}
