import { emit } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { globalData } from './globalData'

declare global {
  interface AppEvents {
    /** A session was taken over or begun: pages load again as that user. */
    login_before: { msg: string }
  }
}

/** Takes over the session of the last run. */
export function autoLogin() {
  if (storage.get('token')) syncLoginState()
}

/** Announces the stored session to the app. */
export function syncLoginState() {
  globalData.userInfo = storage.get('userInfo')
  globalData.token = storage.get('token')
  emit('login_before', { msg: '已自动登录完成' })
  storage.remove('is_auth')
}
