import { AndroidSettings, IOSSettings, NativeSettings } from 'capacitor-native-settings'

/** The app's pages in the phone's settings. */
export const openAppPage = async () =>
  void (await NativeSettings.open({
    optionAndroid: AndroidSettings.ApplicationDetails,
    optionIOS: IOSSettings.App,
  }))

export const openNotificationPage = async () =>
  void (await NativeSettings.open({
    optionAndroid: AndroidSettings.AppNotification,
    optionIOS: IOSSettings.AppNotification,
  }))
