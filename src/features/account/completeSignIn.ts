import type { SessionUser } from '@contract'
import { globalData } from '@/app/globalData'
import { syncLoginState } from '@/app/autoLogin'
import { startImChat } from '@/app/session'
import { emit } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import type { Page } from '@/runtime/page'
import { openPages, switchTab, topPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { setRoleTab } from '@/runtime/tabBar'
import { backOrHome } from '@/app/leave'
import { wait } from '@/tool'
import { rememberAccount } from './deviceAccounts'

declare global {
  interface AppStorage {
    /** The Home tab greets a new user. */
    newUserLayerOverlay: boolean
    /** Whose session it is, or was, also once the app has started anew. Missing after he has signed out. */
    lastUser: number
  }
  interface AppEvents {
    /** What shows is out of date, as after a sign-in: it loads again. */
    refresh: 'ok'
    /** The Home tab reads the position again. */
    triggeringPositioning: 'ok'
  }
}

/** "binding": with the phone number that a WeChat account was missing. "added": beside the accounts of this device. */
export type SignInWay = 'oneClick' | 'password' | 'sms' | 'wechat' | 'binding' | 'added'

/** The app goes on as this user. */
export function beginSession(user: SessionUser) {
  storage.set('token', user.token)
  storage.set('userInfo', user)
  storage.set('lastUser', user.id)
  storage.set('roleStatus', user.role_status)
  setRoleTab(user.role_status)
  rememberAccount(user)
  syncLoginState()
  startImChat()
  emit('triggeringPositioning', 'ok')
}

export const signInPage = '/utils/login/login'

/** What every way of signing in ends with. `page` is the one that it was done on, and closes. */
export async function completeSignIn(user: SessionUser, way: SignInWay, page?: Page) {
  const isNew = user.is_users === 1
  const { id: earlier = storage.get('lastUser') } = globalData.userInfo || {}
  // What somebody else had open and typed is not this user's.
  const begins = isNew || way === 'added' || (earlier !== '' && earlier !== user.id)
  if (way === 'binding') toast('手机号绑定成功', 2000)
  if (isNew) storage.set('newUserLayerOverlay', true)
  beginSession(user)
  if (way === 'oneClick') emit('refresh', 'ok')
  await leave(way, begins, page)
}

/**
 * Who begins here starts on the Home tab, wherever he is by now. Anybody else leaves the sign-in page and what a visitor saw
 * under it, unless he has gone on; a page whose session had ended stays.
 */
async function leave(way: SignInWay, begins: boolean, page?: Page) {
  const before = openPages()
  if (way === 'binding') await wait(2000)
  else if (begins) await wait(200)
  const front = topPage()
  if (begins) {
    // Meanwhile an invitation may have led the user on.
    if (!front || before.includes(front)) await switchTab('/pages/index/index')
  } else if (page && front === page) await backOrHome(page.query.stays ? 1 : 2)
  // Who binds his number came from the sign-in page, and may have gone back to it.
  else if (way === 'binding' && front?.path === signInPage) await backOrHome()
}
