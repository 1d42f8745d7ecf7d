import type { SessionUser } from '@contract'
import { startImChat, syncLoginState } from '@/app/session'
import { emit } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import { goBack, switchTab, topPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { setRoleTab } from '@/runtime/tabBar'
import { backOrHome } from './business'
import { uniqueBy, wait } from './tool'

declare global {
  interface AppStorage {
    /** The Home tab greets a new user. */
    newUserLayerOverlay: boolean
  }
  interface AppEvents {
    /** Somebody signed in: lists load again. */
    refresh: 'ok'
    /** The Home tab reads the position again. */
    triggeringPositioning: 'ok'
  }
}

/** "binding": with the phone number that a WeChat account was missing. */
export type SignInWay = 'oneClick' | 'password' | 'sms' | 'wechat' | 'binding'

/** Keeps an account among those of this device. A known one stays at its place. */
export const rememberAccount = (user: SessionUser) =>
  storage.set('encryptedList', uniqueBy([...(storage.get('encryptedList') || []), user], 'id'))

/** What every way of signing in ends with. */
export async function completeSignIn(user: SessionUser, way: SignInWay) {
  if (way === 'binding') toast('手机号绑定成功', 2000)
  storage.set('token', user.token)
  storage.set('userInfo', user)
  storage.set('roleStatus', user.role_status)
  if (way === 'oneClick') emit('refresh', 'ok')
  setRoleTab(user.role_status)
  rememberAccount(user)
  syncLoginState()
  startImChat()
  emit('triggeringPositioning', 'ok')
  await leave(way, user.is_users === 1)
}

/** A new user starts on the Home tab, anybody else where he was asked to sign in. */
async function leave(way: SignInWay, isNew: boolean) {
  const page = topPage()
  const toastTime = 2000
  if (isNew) {
    storage.set('newUserLayerOverlay', true)
    await wait(way === 'binding' ? toastTime : 200)
    await switchTab('/pages/index/index')
  } else if (way === 'binding') {
    await wait(toastTime)
    if (topPage() === page) await goBack(2)
  } else if (way !== 'oneClick') backOrHome(2)
}
