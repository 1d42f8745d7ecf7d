import { cpSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { dependencies } from '../../package.json' with { type: 'json' }
import { appStoreMends } from './appStore'
import { mend } from './mending'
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
  mend(join(to, 'node_modules'), [...wechatMends, ...appStoreMends])
}
