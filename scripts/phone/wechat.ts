/*
 * Fits the WeChat plugin into the phone builds by three means: replacements inside the plugin's
 * own sources, files written beside them, and entries for the iPhone project. The mends and files
 * are built once, when the module loads, from the plugin's name and the app's id; the iPhone
 * entries and the two checks follow the settings they are given. The means lean on each other: one
 * Gradle mend names the keep rules that wechatFiles supplies, and the Swift mends for https links
 * need the associated domain from wechatOnIos.
 */
import { withFlag, type BuildSetting, type PlistValue } from './edit'
import type { Mend } from './mending'
import { app, type Settings } from './settings'

const plugin = '@capgo/capacitor-wechat'

/**
 * The app id alone decides. With only VITE_WECHAT_LINK set this is false, yet missingForWeChat
 * then names the app id, the merchant and the mini program. With neither set, nothing counts as
 * missing.
 */
export const hasWeChat = (settings: Settings) => !!settings.VITE_WECHAT_APP

/** What else a build with WeChat must be given. */
export const missingForWeChat = (settings: Settings) =>
  ['VITE_WECHAT_APP', 'VITE_WECHAT_LINK', 'VITE_MERCHANT', 'VITE_MINI_PROGRAM'].filter(
    (name) => (settings.VITE_WECHAT_APP || settings.VITE_WECHAT_LINK) && !settings[name],
  )

/**
 * The payout view needs mends in four Swift files here. Its completion goes into
 * CapacitorWechat.swift because a Swift extension can't hold a stored property. Both a failed send
 * and WeChat's answer end in closeBusinessView, which clears the completion, so a call is resolved
 * once.
 */
const swift = `${plugin}/ios/Sources/CapacitorWechatPlugin`
/**
 * Three mends of this file belong together: the new method builds a WXOpenBusinessView.Req, the
 * new branch sends that type, and the import gives both the class.
 */
const java = `${plugin}/android/src/main/java/ee/forgr/plugin/capacitor_wechat/CapacitorWechatPlugin.java`

/** WeChat's kit can open a view in which the user accepts a payout. The plugin lacks the call for it. */
const businessView: Mend[] = [
  {
    file: java,
    from: 'import com.tencent.mm.opensdk.modelbiz.WXLaunchMiniProgram;\n',
    to: `import com.tencent.mm.opensdk.modelbiz.WXLaunchMiniProgram;
import com.tencent.mm.opensdk.modelbiz.WXOpenBusinessView;
`,
  },
  {
    file: java,
    from: `    @PluginMethod
    public void getPluginVersion`,
    to: `    @PluginMethod
    public void openBusinessView(PluginCall call) {
        if (!ensureReady(call, true) || !ensureWechatInstalled(call)) {
            return;
        }
        WXOpenBusinessView.Req req = new WXOpenBusinessView.Req();
        req.businessType = call.getString("businessType");
        req.query = call.getString("query");
        if (registerPendingCall(ConstantsAPI.COMMAND_OPEN_BUSINESS_VIEW, call)) {
            sendRequestOrReject(req, ConstantsAPI.COMMAND_OPEN_BUSINESS_VIEW, call);
        }
    }

    @PluginMethod
    public void getPluginVersion`,
  },
  {
    file: java,
    from: '        if (request instanceof SendMessageToWX.Req) {',
    to: `        if (request instanceof WXOpenBusinessView.Req) {
            sent = api.sendReq((WXOpenBusinessView.Req) request);
        } else if (request instanceof SendMessageToWX.Req) {`,
  },
  {
    file: `${swift}/CapacitorWechatPlugin.swift`,
    from: '        CAPPluginMethod(name: "getPluginVersion"',
    to: `        CAPPluginMethod(name: "openBusinessView", returnType: CAPPluginReturnPromise),
        CAPPluginMethod(name: "getPluginVersion"`,
  },
  {
    file: `${swift}/CapacitorWechatPlugin.swift`,
    from: '    @objc func getPluginVersion',
    to: `    @objc func openBusinessView(_ call: CAPPluginCall) {
        implementation.openBusinessView(
            type: call.getString("businessType") ?? "",
            query: call.getString("query") ?? ""
        ) { call.resolve() }
    }

    @objc func getPluginVersion`,
  },
  {
    file: `${swift}/CapacitorWechat.swift`,
    from: '    var invoiceCompletion',
    to: `    var businessViewCompletion: (() -> Void)?
    var invoiceCompletion`,
  },
  {
    file: `${swift}/CapacitorWechat+Operations.swift`,
    from: `    @discardableResult
    func handleOpenURL`,
    to: `    func openBusinessView(type: String, query: String, completion: @escaping () -> Void) {
        DispatchQueue.main.async {
            let req = WXOpenBusinessViewReq()
            req.businessType = type
            req.query = query
            self.businessViewCompletion = completion
            WXApi.send(req) { success in
                if !success {
                    self.closeBusinessView()
                }
            }
        }
    }

    func closeBusinessView() {
        businessViewCompletion?()
        businessViewCompletion = nil
    }

    @discardableResult
    func handleOpenURL`,
  },
  {
    file: `${swift}/CapacitorWechat+WXApiDelegate.swift`,
    from: '        case let miniResp as WXLaunchMiniProgramResp:',
    to: `        case is WXOpenBusinessViewResp:
            closeBusinessView()
        case let miniResp as WXLaunchMiniProgramResp:`,
  },
]

/**
 * Each entry holds a file, the text to find and the text to put there, so spaces and line ends in
 * `from` count. Where `to` repeats its `from`, the old text stays and only gains a neighbour. The
 * three mends for links work as one: an https address is passed on to handleContinueUserActivity,
 * which now wraps the address in a browsing activity, while any other scheme still reaches
 * handleOpenURL.
 */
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
  ...businessView,
]

/** WeChat answers to these, in a package of the app's own. */
const activities = ['WXEntryActivity', 'WXPayEntryActivity']
/**
 * WeChat's kit looks for its activities under the application id plus `.wxapi`. The id
 * com.example.app gives com.example.app.wxapi, and the same value makes the names in the manifest,
 * the package line and, with slashes for dots, the folder. These must agree or Android won't find
 * the classes.
 */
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
  /**
   * Keys of Info.plist. iOS reads the ones used here as arrays, so even a single value stands in a
   * list.
   */
  infoLists: Record<string, PlistValue[]>
  entitlements: Record<string, PlistValue[]>
  build: Record<string, BuildSetting>
}

/** How an iPhone finds WeChat, and WeChat the app. */
export function wechatOnIos(settings: Settings): Entries {
  // All three groups are there even without WeChat, so a caller can go through them without a
  // check. Leaving here also keeps an absent link from being parsed.
  if (!hasWeChat(settings)) return { infoLists: {}, entitlements: {}, build: {} }
  // From here on the link must be a full address with its scheme: new URL throws on an empty or
  // relative one. An app id without a link gets this far; missingForWeChat would name the gap.
  const { VITE_WECHAT_APP = '', VITE_WECHAT_LINK = '' } = settings
  // The queried schemes let the app ask iOS whether WeChat is there; the app id as a URL scheme
  // lets WeChat open the app again. Of the link only the host is kept: a page under /app/ on
  // example.com gives applinks:example.com.
  return {
    infoLists: {
      LSApplicationQueriesSchemes: ['weixin', 'weixinULAPI', 'weixinURLParamsAPI'],
      CFBundleURLTypes: [{ CFBundleURLName: 'weixin', CFBundleURLSchemes: [VITE_WECHAT_APP] }],
    },
    entitlements: {
      'com.apple.developer.associated-domains': [`applinks:${new URL(VITE_WECHAT_LINK).host}`],
    },
    // Its kit extends classes of the phone's, which Xcode leaves out otherwise.
    build: { OTHER_LDFLAGS: withFlag('-ObjC') },
  }
}
