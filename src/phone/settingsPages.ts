import { AndroidSettings, NativeSettings } from 'capacitor-native-settings'
import { settings } from '@/settings'
import { openLink } from './device'

/** An iPhone has one page for all settings of an app. */
const openPage = async (page: AndroidSettings) =>
  settings.platform === 'ios'
    ? openLink('app-settings:')
    : void (await NativeSettings.openAndroid({ option: page }))

/** The app's pages in the phone's settings. */
export const openAppPage = () => openPage(AndroidSettings.ApplicationDetails)
export const openNotificationPage = () => openPage(AndroidSettings.AppNotification)
