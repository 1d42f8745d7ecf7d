import { loadCode } from '@/runtime/load'
import { storage } from '@/runtime/storage'
import { onPhone } from './device'
import { askOutcome } from './stage'
import { platform } from './system'

declare global {
  interface AppStorage {
    /** Stands for the phone's own record: whether it shows the app's notifications. */
    notificationAccess: 'granted' | 'denied'
  }
}

type Access = AppStorage['notificationAccess']

async function askForAccess(title: string, line: string) {
  const access = await askOutcome<Access>({
    title,
    lines: [line],
    choices: [
      { text: '允许', outcome: 'granted', main: true },
      { text: '不允许', outcome: 'denied' },
    ],
  })
  storage.set('notificationAccess', access)
  return access
}

const loadPhone = () => loadCode(() => import('@capacitor/local-notifications'))

const decided = (access: string): Access | undefined =>
  access === 'granted' || access === 'denied' ? access : undefined

/** Missing until the phone has asked the user. */
export async function notificationAccess() {
  if (onPhone) {
    const { LocalNotifications } = await loadPhone()
    return decided((await LocalNotifications.checkPermissions()).display)
  }
  return storage.get('notificationAccess') || undefined
}

export async function requestNotifications() {
  if (onPhone) {
    const { LocalNotifications } = await loadPhone()
    return decided((await LocalNotifications.requestPermissions()).display)
  }
  return askForAccess('通知', '“Zentrovi”想给你发送通知')
}

/** The app's notifications in the phone's settings. */
export async function openNotificationSettings() {
  if (onPhone) return (await loadCode(() => import('./settingsPages'))).openNotificationPage()
  return askForAccess('系统设置 · Zentrovi', '允许通知')
}

/** On Android the user can change each kind in the phone's settings. */
const channels = {
  loud: { id: 'news', name: '新消息', importance: 4, vibration: true },
  quiet: { id: 'quietNews', name: '新消息（静音）', importance: 2 },
} as const

/** The latest takes the place of the one before. Android would open its settings of alarms for one that must be exact. */
const only = { id: 1, isExactNotification: false }

/** Shows a line among the phone's notifications, if the user allows it. */
export async function showNotification(body: string, loudness: keyof typeof channels) {
  if ((await notificationAccess()) !== 'granted') return
  const { LocalNotifications } = await loadPhone()
  const channel = channels[loudness]
  if (platform === 'android') await LocalNotifications.createChannel(channel)
  const sound = loudness === 'loud' ? 'default' : undefined
  const notification = { ...only, title: 'Zentrovi', body, channelId: channel.id, sound }
  await LocalNotifications.schedule({ notifications: [notification] })
}

/** Whoever is back in the app needs no notification any more. */
export async function clearNotifications() {
  const { LocalNotifications } = await loadPhone()
  await LocalNotifications.removeAllDeliveredNotifications()
}
