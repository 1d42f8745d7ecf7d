import type { PlistValue } from './edit'
import type { Mend } from './mending'
import { app, type Settings } from './settings'

const plugin = '@capgo/capacitor-wechat'

export const hasWeChat = (settings: Settings) => !!settings.VITE_WECHAT_APP

/** What else a build with WeChat must be given. */
export const missingForWeChat = (settings: Settings) =>
  ['VITE_WECHAT_APP', 'VITE_WECHAT_LINK', 'VITE_MERCHANT', 'VITE_MINI_PROGRAM'].filter(
    (name) => (settings.VITE_WECHAT_APP || settings.VITE_WECHAT_LINK) && !settings[name],
  )

const swift = `${plugin}/ios/Sources/CapacitorWechatPlugin`

export const wechatMends: Mend[] = [
  // That place is closed, and ends every build. The others have it all.
  { file: `${plugin}/android/build.gradle`, from: '    jcenter()\n', to: '' },
  // A release gives classes shorter names. WeChat reads from theirs what it is sent.
  {
    file: `${plugin}/android/build.gradle`,
    from: '        versionName "1.0"\n',
    to: '        versionName "1.0"\n        consumerProguardFiles "proguard-rules.pro"\n',
  },
  // Nobody posts this notice: links come by another one, or as an address like any other.
  {
    file: `${swift}/CapacitorWechatPlugin.swift`,
    from: 'Notification.Name("capacitorContinueUserActivity")',
    to: '.capacitorOpenUniversalLink',
  },
  {
    file: `${swift}/CapacitorWechatPlugin.swift`,
    from: `let activity = object["userActivity"] as? NSUserActivity else {
            return
        }
`,
    to: `let url = object["url"] as? URL else {
            return
        }
        let activity = NSUserActivity(activityType: NSUserActivityTypeBrowsingWeb)
        activity.webpageURL = url
`,
  },
  {
    file: `${swift}/CapacitorWechatPlugin.swift`,
    from: '        _ = implementation.handleOpenURL(url)',
    to: `        if url.scheme == "https" {
            return handleContinueUserActivity(notification)
        }
        _ = implementation.handleOpenURL(url)`,
  },
  // The other call is for phones without WeChat, and shows a page of its own.
  {
    file: `${swift}/CapacitorWechat+Operations.swift`,
    from: 'WXApi.sendAuthReq(req, viewController: presenter, delegate: self)',
    to: 'WXApi.send(req)',
  },
]

/** WeChat answers to these, in a package of the app's own. */
const activities = ['WXEntryActivity', 'WXPayEntryActivity']
const place = `${app.id}.wxapi`

/** What an Android project needs for WeChat lies with the plugin, and leaves with it. */
export const wechatFiles: Record<string, string> = {
  [`${plugin}/android/proguard-rules.pro`]: '-keep class com.tencent.mm.opensdk.** { *; }\n',
  [`${plugin}/android/src/main/AndroidManifest.xml`]: `<manifest xmlns:android="http://schemas.android.com/apk/res/android">
    <queries>
        <package android:name="com.tencent.mm" />
    </queries>
    <application>${activities
      .map(
        (name) => `
        <activity
            android:name="${place}.${name}"
            android:exported="true"
            android:launchMode="singleTask"
            android:taskAffinity="${app.id}"
            android:theme="@android:style/Theme.Translucent.NoTitleBar" />`,
      )
      .join('')}
    </application>
</manifest>
`,
  ...Object.fromEntries(
    activities.map((name) => [
      `${plugin}/android/src/main/java/${place.replaceAll('.', '/')}/${name}.java`,
      `package ${place};

import ee.forgr.plugin.capacitor_wechat.WechatResponseActivity;

public class ${name} extends WechatResponseActivity {}
`,
    ]),
  ),
}

interface Entries {
  infoLists: Record<string, PlistValue[]>
  entitlements: Record<string, PlistValue[]>
  build: Record<string, string>
}

/** How an iPhone finds WeChat, and WeChat the app. */
export function wechatOnIos(settings: Settings): Entries {
  if (!hasWeChat(settings)) return { infoLists: {}, entitlements: {}, build: {} }
  const { VITE_WECHAT_APP = '', VITE_WECHAT_LINK = '' } = settings
  return {
    infoLists: {
      LSApplicationQueriesSchemes: ['weixin', 'weixinULAPI', 'weixinURLParamsAPI'],
      CFBundleURLTypes: [{ CFBundleURLName: 'weixin', CFBundleURLSchemes: [VITE_WECHAT_APP] }],
    },
    entitlements: {
      'com.apple.developer.associated-domains': [`applinks:${new URL(VITE_WECHAT_LINK).host}`],
    },
    // Its kit extends classes of the phone's, which Xcode leaves out otherwise.
    build: { OTHER_LDFLAGS: '"$(inherited) -ObjC"' },
  }
}
