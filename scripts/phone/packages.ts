import { cpSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { dependencies } from '../../package.json' with { type: 'json' }
import { appStoreMends } from './appStore'
import { mend, type Mend } from './mending'
import type { Settings } from './settings'
import { hasWeChat, wechatMends } from './wechat'

export type Platform = 'android' | 'ios'

/** The plugins that a project goes without, and why it has them otherwise. Every other one is in both. */
const belongs: Record<string, (platform: Platform, settings: Settings) => boolean> = {
  // It opens an iPhone's settings by addresses that its store refuses.
  'capacitor-native-settings': (platform) => platform === 'android',
  '@capgo/capacitor-wechat': (_, settings) => hasWeChat(settings),
  '@capgo/native-purchases': (platform, settings) => platform === 'ios' && !!settings.VITE_APP_STORE,
}

const packageFile = (folder: string, name: string) =>
  JSON.parse(readFileSync(join(folder, 'node_modules', name, 'package.json'), 'utf8')) as {
    capacitor?: unknown
  }

const plugins = (folder: string) =>
  Object.keys(dependencies).filter((name) => packageFile(folder, name).capacitor)

/** The plugins of a platform's project. */
export const pluginsOf = (folder: string, platform: Platform, settings: Settings) =>
  plugins(folder).filter((name) => belongs[name]?.(platform, settings) ?? true)

const bridge = '@capacitor/android/capacitor/src/main/java/com/getcapacitor/Bridge.java'
const camera = '@capacitor/camera/android/src/main/java/com/capacitorjs/plugins/camera'

/** What every phone needs, whatever the settings. */
const phoneMends: Mend[] = [
  // Larger than this, and words break out of their buttons.
  {
    file: bridge,
    from: 'settings.setJavaScriptEnabled(true);',
    to: `settings.setJavaScriptEnabled(true);
        settings.setTextZoom(Math.min(settings.getTextZoom(), 130));`,
  },
  // Else nobody hears that a phone has no dialler or no map.
  { file: bridge, from: '// TODO - trigger an event', to: 'triggerWindowJSEvent("unopened");' },
  // Each run numbered its requests from 0: an answer to the one before, which Android had ended, met a new request.
  {
    file: `${camera}/LegacyCameraFlow.java`,
    from: '"cap_activity_rq#" + mNextLocalRequestCode.getAndIncrement()',
    to: '"cap_activity_rq#" + java.util.UUID.randomUUID()',
  },
  // Photos would stay on the phone for good, where other apps can read them up to Android 10.
  {
    file: `${camera}/CameraUtils.java`,
    from: 'activity.getExternalFilesDir(Environment.DIRECTORY_PICTURES)',
    to: 'activity.getCacheDir()',
  },
  // A web page in a frame could call the plugins, and run code of its own in the app.
  {
    file: '@capacitor/ios/Sources/Capacitor/WebViewDelegationHandler.swift',
    from: `guard let bridge = bridge else {
            return
        }

        let body = message.body`,
    to: `guard let bridge = bridge, message.frameInfo.isMainFrame else {
            return
        }

        let body = message.body`,
  },
]

/** Copies everything that a project is built from, so that it outlives the packages that are installed here. */
export function copyPackages(from: string, to: string) {
  for (const name of ['@capacitor/core', '@capacitor/android', '@capacitor/ios', ...plugins(from)])
    cpSync(join(from, 'node_modules', name), join(to, 'node_modules', name), { recursive: true })
  for (const name of plugins(from)) {
    const path = join(to, 'node_modules', name, 'android/build.gradle')
    const text = readFileSync(path, 'utf8')
      // Android's tools drop this setting of a plugin, where it never meant anything.
      .replaceAll(/\n *targetSdk.*/g, '')
      // `core` has taken it in. An older one has the same classes again, which ends the build; this one is empty.
      .replaceAll(/core-ktx:[\d.]+/g, 'core-ktx:1.19.1')
    writeFileSync(path, text)
  }
  mend(join(to, 'node_modules'), [...phoneMends, ...wechatMends, ...appStoreMends])
}
