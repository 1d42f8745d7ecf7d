import '../unused.css'
import { followBackKey } from '@/phone/backKey'
import { onConnectionChange } from '@/phone/network'
import { apiPost } from '@/request/api'
import { take } from '@/request/ask'
import { unwatchUnreadCount } from './unread'
import { emit } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import { openPages, relaunch, switchTab, topPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { setRoleTab } from '@/runtime/tabBar'
import { contListLocationPermission } from './locationConsent'
import { afterCheckFail, getNetworkStatus, retryCheckAndDeal, setNetworkStatus } from './network'
import { checkLocationPermission, refreshLocation } from './position'
import { getRule } from './rules'
import { checkKick, startImChat } from './session'
import { hasUnsavedInput } from './unsaved'

declare global {
  interface AppStorage {
    /** Milliseconds, like every time here. */
    lastStartTime: number
    appBackgroundTime: number
    /** 1 once the app was in the background; a chat resets it when it has caught up. */
    app_msg_hide: 0 | 1
  }
}

const HOME = '/pages/index/index'
const rootPages = [HOME, '/pages/gyq/index', '/pages/gyq/network', '/pages/zp/index', '/pages/my/index']

const FIRST_FIX_DELAY = 1000
const LONE_PAGE_DELAY = 100
const LONG_ABSENCE = 3_600_000

/** Runs the steps side by side. One that fails keeps none of the others from running. */
function run(...steps: (() => unknown)[]) {
  for (const step of steps)
    Promise.resolve()
      .then(step)
      .catch((failure: unknown) => console.error(failure))
}

/** Everything of the app that its first page does not need. */
export function startApplication() {
  launch()
  initShow(true)
  document.addEventListener('visibilitychange', () => (document.hidden ? hide() : initShow()))
  addEventListener('pagehide', unwatchUnreadCount)
}

export function launch() {
  storage.set('lastStartTime', Date.now())
  run(followBackKey, setNetworkStatus, initApp, () => onConnectionChange(followConnection))
}

async function initApp() {
  if (!storage.get('hasAgreedPermissionLocation')) return contListLocationPermission()
  await checkLocationPermission()
  setTimeout(refreshLocation, FIRST_FIX_DELAY)
}

function followConnection(connected: boolean) {
  if (connected) return run(startImChat)
  console.error('网络已断开，暂停重试')
  toast('无法连接网络，请关闭飞行模式或打开无线网络', 3000)
}

/** The app came to the front, the first time when it has just started. */
export function initShow(isStart = false) {
  if (storage.get('token')) run(startImChat, checkKick)
  // The user may have allowed it, or switched it on, meanwhile.
  if (!isStart && !storage.get('userLatLng')) run(refreshLocation)
  run(refreshRole, recheckNetwork, () => take('/my/locationInformation'), getRule)
  // Whoever opened a link wants to be where it leads, however long ago the app was left.
  if (!isStart || openPages().length === 1) setupAppStateListeners()
  leaveLonePage()
}

export function hide() {
  storage.set('app_msg_hide', 1)
  storage.set('appBackgroundTime', Date.now())
}

async function refreshRole() {
  const { code, data } = await apiPost('/user/get_userinfo')
  const role = data?.user_info?.role_status
  if (code === 200 && role && role !== storage.get('roleStatus')) {
    storage.set('roleStatus', role)
    emit('refresh', 'ok')
  }
  setRoleTab(storage.get('roleStatus'))
}

async function recheckNetwork() {
  if (getNetworkStatus() === 'connect') return
  if (await retryCheckAndDeal(8)) await setNetworkStatus()
  else afterCheckFail()
}

/** After a long absence the app begins anew on Home, unless something was written that would be lost. */
function setupAppStateListeners() {
  const left = storage.get('appBackgroundTime')
  if (!left || Date.now() - left <= LONG_ABSENCE) return
  run(refreshLocation)
  if (topPage()?.path === HOME) emit('appBackgroundTimeout', undefined)
  else if (!hasUnsavedInput()) void relaunch(HOME)
}

/** From an inner page that was opened alone there is no way into the app. */
function leaveLonePage() {
  const [page, ...others] = openPages()
  if (page && !others.length && !rootPages.includes(page.path))
    setTimeout(() => switchTab(HOME), LONE_PAGE_DELAY)
}
