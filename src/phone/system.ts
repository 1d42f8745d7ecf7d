import { loadCode } from '@/runtime/load'
import { settings } from '@/settings'
import { version } from '../../package.json'
import { onPhone } from './device'
import { askOutcome, choose, onStage } from './stage'

export const { platform } = settings
export const appVersion = version

export const getStatusBarHeight = () =>
  parseFloat(getComputedStyle(document.documentElement).getPropertyValue('--status-bar'))

/** Opens the app's page in the phone's settings, where its permissions are. */
export async function openSettings() {
  if (onPhone) return (await loadCode(() => import('./settingsPages'))).openAppPage()
  return askOutcome<void>({
    title: '系统设置',
    lines: ['手机会在这里打开 Zentrovi 的权限设置。', '在浏览器中，请在地址栏的网站设置里更改权限。'],
    choices: [{ text: '返回 Zentrovi', outcome: undefined, main: true }],
  })
}

/** Says what the phone refuses. It doesn't ask a second time: only its settings help. */
export async function offerSettings(refusal: string) {
  const wantsTo = await choose({
    title: refusal,
    choices: [
      { text: '去设置', outcome: true, main: true },
      { text: '取消', outcome: false },
    ],
  })
  if (wantsTo) await openSettings()
}

/** Leaves the app. Whoever opens it again finds it freshly started. */
export async function quitApp() {
  if (onPhone) return (await loadCode(() => import('@capacitor/app'))).App.exitApp()
  await onStage(() => import('./views/HomeScreen.vue'))
  location.reload()
}
