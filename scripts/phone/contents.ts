import type { BuildSetting, PlistValue } from './edit'
import { app, type Settings } from './settings'
import { hasWeChat, wechatOnIos } from './wechat'

/** What `npm run phone` writes into the projects, beside the app itself. */
interface Contents {
  android: {
    /** Whole files, by their path below `android/`. */
    files: Record<string, string>
    /** Elements of the manifest, by the element that they stand in. */
    manifest: Record<'manifest' | 'application' | 'activity', string[]>
  }
  ios: {
    /** Entries of `PrivacyInfo.xcprivacy`, one for each category of data that it has to explain. */
    reasons: ReturnType<typeof reason>[]
    /** What `Info.plist` has to say to the user. An iPhone ends an app that asks for something without a word. */
    purposes: Record<string, string>
    /** What else stands there in a new project. */
    info: Record<string, PlistValue>
    /** What its lists hold beside what the owner has put there. */
    infoLists: Record<string, PlistValue[]>
    /** What Apple has to allow the app. */
    entitlements: Record<string, PlistValue[]>
    /** Build settings of the app in Xcode. */
    build: Record<string, BuildSetting>
  }
}

const permission = (name: string, more = '') =>
  `<uses-permission android:name="android.permission.${name}"${more} />`

/** Nothing leaves the phone by itself: who is signed in stands there. */
const everything = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `<exclude domain="${domain}" path="." />`)
  .join('')

/** Android draws the sign of a notification by its outline alone. */
const messageIcon = `<vector xmlns:android="http://schemas.android.com/apk/res/android" android:width="24dp" android:height="24dp" android:viewportWidth="24" android:viewportHeight="24">
    <path android:fillColor="#fff" android:pathData="M4,3H20A2,2 0 0 1 22,5V16A2,2 0 0 1 20,18H8L3,22V5A2,2 0 0 1 4,3Z" />
</vector>
`

const reason = (data: string, code: string) => ({
  NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${data}`,
  NSPrivacyAccessedAPITypeReasons: [code],
})

/** Apple refuses apps that don't say why they read what could tell phones apart. */
const reasons = (settings: Settings) => [
  // The app shows and clears its own cache.
  reason('FileTimestamp', 'C617.1'),
  // The plugin remembers how WeChat knows the app.
  ...(hasWeChat(settings) ? [reason('UserDefaults', 'CA92.1')] : []),
]

export const contents: (settings: Settings) => Contents = (settings) => ({
  android: {
    files: {
      'app/src/main/res/xml/backup.xml': `<data-extraction-rules><cloud-backup>${everything}</cloud-backup><device-transfer>${everything}</device-transfer></data-extraction-rules>\n`,
      'app/src/main/res/drawable/ic_message.xml': messageIcon,
    },
    manifest: {
      manifest: [
        ...app.permissions.flatMap(({ android }) => android.map((name) => permission(name))),
        ...app.unwanted.map((name) => permission(name, ' tools:node="remove"')),
        // Until Android 10 whoever saves a document among the user's own has to ask.
        ...['READ', 'WRITE'].map((what) =>
          permission(`${what}_EXTERNAL_STORAGE`, ' android:maxSdkVersion="29"'),
        ),
      ],
      application: [],
      activity: [],
    },
  },
  ios: {
    reasons: reasons(settings),
    purposes: Object.fromEntries(
      app.permissions.flatMap(({ ios, purpose }) => ios.map((name) => [name, purpose])),
    ),
    info: {
      CFBundleDevelopmentRegion: 'zh_CN',
      UISupportedInterfaceOrientations: ['UIInterfaceOrientationPortrait'],
      'UISupportedInterfaceOrientations~ipad': ['UIInterfaceOrientationPortrait'],
      // An iPad would want every orientation of an app that shares its screen.
      UIRequiresFullScreen: true,
      // The app has no dark look: the phone's own parts of it mustn't have one either.
      UIUserInterfaceStyle: 'Light',
      // Saved documents show among the phone's files.
      UIFileSharingEnabled: true,
      LSSupportsOpeningDocumentsInPlace: true,
    },
    ...wechatOnIos(settings),
  },
})
