import packageFile from '../../package.json' with { type: 'json' }

/** Which of its values a build was given: those of `src/settings.ts`, by the names of the environment. */
export type Settings = Partial<Record<string, string>>

interface Permission {
  /** What the user reads when the phone asks. */
  purpose: string
  /** What iPhones call it, in their `Info.plist`. */
  ios: string[]
  /** What Android calls it. */
  android: string[]
}

const permissions: Permission[] = [
  {
    purpose: '仅在查看附近职位、项目签到时使用，关闭后无法获取附近招工信息',
    ios: ['NSLocationWhenInUseUsageDescription', 'NSLocationAlwaysAndWhenInUseUsageDescription'],
    android: ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION'],
  },
  {
    purpose: '获取拍照和录像权限，应用于个人相册、图片动态；扫描分享二维码',
    ios: ['NSCameraUsageDescription'],
    android: ['CAMERA'],
  },
  {
    purpose: '用于从手机相册选择图片，或保存上传后的图片',
    ios: ['NSPhotoLibraryUsageDescription', 'NSPhotoLibraryAddUsageDescription'],
    android: [],
  },
  {
    purpose: '获取音频权限,应用于录制和更改音频、语音、声音动态，不默认读取',
    ios: ['NSMicrophoneUsageDescription'],
    android: ['RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS'],
  },
  // A new message is felt, too. Nobody is asked for that.
  { purpose: '', ios: [], android: ['VIBRATE'] },
]

/** What a phone knows of the app before it runs. Both projects and the browser's manifest are made from it. */
export const app = {
  id: 'com.zentrovi.app',
  name: 'Zentrovi',
  version: packageFile.version,
  /** Grows with every release. */
  code: 100,
  colours: { bar: '#f8f8f8', brand: '#e75900' },
  /** What those see whose phone is too old for the app. */
  outdatedPage: 'outdated.html',
  permissions,
  /** What Android's notifications would ask for beside showing some: nothing here needs it. */
  unwanted: ['SCHEDULE_EXACT_ALARM', 'RECEIVE_BOOT_COMPLETED', 'WAKE_LOCK'],
}
