import { storage } from '@/runtime/storage'
import { askOutcome } from './stage'

declare global {
  interface AppStorage {
    /** Stands for the phone's own record: whether it shows the app's notifications. */
    notificationAccess: 'granted' | 'denied'
  }
}

async function askForAccess(title: string, line: string) {
  const access = await askOutcome<'granted' | 'denied'>({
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

/** Missing until the phone has asked the user. */
export const notificationAccess = () => storage.get('notificationAccess') || undefined

export const requestNotifications = () => askForAccess('通知', '“Zentrovi”想给您发送通知')

/** The app's notifications in the phone's settings. */
export const openNotificationSettings = () => askForAccess('系统设置 · Zentrovi', '允许通知')
