/*
 * Turns the phone's connection check into a stored status, and offers repeated checks and, on an
 * iPhone, the way to the settings.
 */
import { isConnected } from '@/phone/network'
import { openSettings, platform } from '@/phone/system'
import { wait } from '@/tool'
import { storage } from '@/runtime/storage'
import { dialog } from './dialog'

type NetworkStatus = 'connect' | 'disconnect'

declare global {
  interface AppStorage {
    networkStatus: NetworkStatus
  }
}

const RETRY_DELAY = 1000

/**
 * A check that fails counts as no connection.
 */
const checkAuth = async (): Promise<NetworkStatus> =>
  (await isConnected().catch(() => false)) ? 'connect' : 'disconnect'

/**
 * The last stored status, which may be outdated: nothing is checked here.
 */
export const getNetworkStatus = () => storage.get('networkStatus')
export const setNetworkStatus = async () => storage.set('networkStatus', await checkAuth())

/** Whether the network came back within `limit` - 1 tries. */
export async function retryCheckAndDeal(limit = 5) {
  // A limit of 5 gives four checks with three pauses of a second between them. A limit of 1 checks
  // nothing and gives false.
  for (let attempt = 1; attempt < limit; attempt++) {
    if (attempt > 1) await wait(RETRY_DELAY)
    if ((await checkAuth()) === 'connect') return true
    console.log(`正在重试--第${attempt}次重试`)
  }
  return false
}

/** An iPhone asks for each app whether it may use the network. */
export function afterCheckFail() {
  if (platform === 'ios')
    dialog.confirm({
      title: '当前未授予网络访问权限',
      content: '点击确认前往获取权限',
      confirm: openSettings,
    })
}
