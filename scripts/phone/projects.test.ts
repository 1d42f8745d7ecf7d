// @vitest-environment node
import { spawnSync } from 'node:child_process'
import {
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, expect, test, vi } from 'vitest'
import { setVersion } from './edit'
import { makeProjects } from './projects'
import { app } from './settings'

/**
 * Held outside the tests so that the clean-up finds the folder even when an expectation throws
 * halfway.
 */
let folder = ''
afterEach(() => rmSync(folder, { recursive: true, force: true }))

test('an Android project keeps how it writes its version', () => {
  // Gradle allows the name with or without an equals sign, and whatever stood before the value is
  // put back. Of 99 and 100 the greater one wins.
  const version = { code: 100, version: '1.0.308' }
  expect(setVersion('versionCode = 99\nversionName = "1.0"', version)).toBe(
    'versionCode = 100\nversionName = "1.0.308"',
  )
})

/** The tools that make them are fetched when they are needed. */
const hasRegistry = spawnSync('npm', ['ping', '--fetch-retries=0']).status === 0

// Skipped where the registry doesn't answer. The ten minutes cover two whole runs of
// `makeProjects`, each of which starts the tools through npm.
test.runIf(hasRegistry)(
  'both projects hold the app, its version and what it may ask for',
  { timeout: 600_000 },
  () => {
    // `runTool` passes on the tools' `[warn]` lines, which would clutter the test's output.
    vi.spyOn(console, 'warn').mockImplementation(() => {})
    folder = mkdtempSync(join(tmpdir(), 'phone-'))
    cpSync('package.json', join(folder, 'package.json'))
    // `copyPackages` reads the plugins through this link and mends only the copies in the
    // workshop.
    symlinkSync(join(process.cwd(), 'node_modules'), join(folder, 'node_modules'))
    const build = join(folder, 'app')
    mkdirSync(build)
    writeFileSync(join(build, 'index.html'), '<html><head></head><body>Zentrovi</body></html>')
    makeProjects(folder, build)

    const read = (path: string) => readFileSync(join(folder, path), 'utf8')
    const manifest = read('android/app/src/main/AndroidManifest.xml')
    // Catches the name and whatever follows it in the element, so `tools:node` is noticed only
    // when it stands after the name.
    const permissions = [...manifest.matchAll(/<uses-permission[^>]*permission\.(\w+)"([^>]*)>/g)]
    const removed = ([, , more = '']: RegExpExecArray) => more.includes('tools:node="remove"')
    const wanted = permissions.filter((each) => !removed(each)).map(([, name]) => name)
    // Compared as a whole: a permission that a changed plugin or template brings along fails here,
    // as does one that is lost.
    expect(wanted.sort()).toEqual([
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'CAMERA',
      'INTERNET',
      'MODIFY_AUDIO_SETTINGS',
      'READ_EXTERNAL_STORAGE',
      'RECORD_AUDIO',
      'VIBRATE',
      'WRITE_EXTERNAL_STORAGE',
    ])
    // Such an element asks for nothing. It makes Android's manifest merger drop the permission
    // that a plugin's own manifest declares.
    expect(permissions.filter(removed).map(([, name]) => name)).toContain('SCHEDULE_EXACT_ALARM')
    expect(manifest).toContain('android:allowBackup="false"')
    expect(read('android/app/build.gradle')).toMatch(
      new RegExp(`versionCode ${app.code}\\s+versionName "${app.version}"`),
    )
    expect(read('android/app/src/main/res/values/strings.xml')).toContain('<string name="app_name">Zentrovi<')

    const plist = read('ios/App/App/Info.plist')
    // A key without words doesn't match, so an empty purpose is missing from the names below.
    const asked = [...plist.matchAll(/<key>NS(\w+)UsageDescription<\/key>\s*<string>(.+)<\/string>/g)]
    expect(asked.map(([, name]) => name).sort()).toEqual([
      'Camera',
      'LocationAlwaysAndWhenInUse',
      'LocationWhenInUse',
      'Microphone',
      'PhotoLibrary',
      'PhotoLibraryAdd',
    ])
    const xcode = read('ios/App/App.xcodeproj/project.pbxproj')
    // Stopping at the first closing bracket keeps the search within that phase's list of files.
    // The same words also stand in the PBXBuildFile section, which alone copies nothing.
    expect(xcode).toMatch(/PBXResourcesBuildPhase;[^)]*PrivacyInfo\.xcprivacy in Resources/)
    expect(xcode).toMatch(
      new RegExp(`CURRENT_PROJECT_VERSION = ${app.code};[^}]*MARKETING_VERSION = ${app.version};`),
    )

    for (const place of ['android/app/src/main/assets/public', 'ios/App/App/public'])
      expect(existsSync(join(folder, place, 'index.html'))).toBe(true)

    const config = (path: string) => JSON.parse(read(`${path}/capacitor.config.json`)) as object
    expect(config('android/app/src/main/assets')).toMatchObject({ android: { minWebViewVersion: 111 } })
    // `errorPath` is under `server`, and that is meant for Android alone.
    expect(config('ios/App/App')).not.toHaveProperty('server')

    // Whatever both are built from lies in them.
    const gradle = read('android/capacitor.settings.gradle')
    const swift = read('ios/App/CapApp-SPM/Package.swift')
    for (const [, path = ''] of gradle.matchAll(/new File\('(.+)'\)/g))
      expect(existsSync(join(folder, 'android', path, 'build.gradle')), path).toBe(true)
    // The paths count from the folder of `Package.swift`: `../../../node_modules/x` has become
    // `../../packages/x`, which `join` resolves to `ios/packages/x`.
    for (const [, path = ''] of swift.matchAll(/path: "(.+)"/g)) {
      const place = join(folder, 'ios/App/CapApp-SPM', path)
      expect(place).toContain(join(folder, 'ios/packages'))
      expect(existsSync(join(place, 'Package.swift')), path).toBe(true)
    }

    // Both plugins depend on settings, and this first run takes them from `process.env`. It must
    // not name WeChat or the App Store there.
    expect(gradle + swift).not.toContain('capgo')

    const capacitor = 'android/packages/@capacitor/android/capacitor/src/main/java/com/getcapacitor'
    const camera = 'android/packages/@capacitor/camera/android/src/main/java/com/capacitorjs/plugins/camera'
    for (const [file, mended] of [
      [`${capacitor}/Bridge.java`, 'settings.setTextZoom('],
      [`${capacitor}/Bridge.java`, 'triggerWindowJSEvent("unopened")'],
      [`${camera}/LegacyCameraFlow.java`, 'UUID'],
      [`${camera}/CameraUtils.java`, 'getCacheDir'],
      ['ios/packages/@capacitor/ios/Sources/Capacitor/WebViewDelegationHandler.swift', 'isMainFrame else'],
    ] as const)
      expect(read(file)).toContain(mended)

    // Their owner has signed and released them, with an icon and words of his own, and makes them again, now with WeChat and
    // the App Store.
    writeFileSync(join(folder, 'android/release.jks'), 'key')
    const icon = 'android/app/src/main/res/mipmap-hdpi/ic_launcher.png'
    // Not a real picture: it only has to survive, as `draw` runs just for platforms that had no
    // project before.
    writeFileSync(join(folder, icon), 'icon')
    const gradleFile = join(folder, 'android/app/build.gradle')
    // With a code of 100 this is 104, so the second run has to keep the greater number in both
    // projects.
    const released = app.code + 4
    writeFileSync(
      gradleFile,
      read('android/app/build.gradle').replace(`versionCode ${app.code}`, `versionCode ${released}`),
    )
    const xcodeFile = join(folder, 'ios/App/App.xcodeproj/project.pbxproj')
    // `$&` puts the found setting back before the team. The device family is set in new projects
    // only, so "1,2" has to stay.
    const signed = xcode
      .replaceAll('CODE_SIGN_STYLE = Automatic;', '$& DEVELOPMENT_TEAM = ABCDE12345;')
      .replaceAll(`CURRENT_PROJECT_VERSION = ${app.code};`, `CURRENT_PROJECT_VERSION = ${released};`)
      .replaceAll('TARGETED_DEVICE_FAMILY = 1;', 'TARGETED_DEVICE_FAMILY = "1,2";')
    writeFileSync(xcodeFile, signed)
    const privacyFile = join(folder, 'ios/App/App/PrivacyInfo.xcprivacy')
    const collected = '<key>NSPrivacyCollectedDataTypes</key>\n\t<array>phone</array>'
    // `addReasons` skips a category that is named already, so a second reason within it must
    // neither vanish nor bring the category in twice.
    const secondReason = '<string>C617.1</string><string>3B52.1</string>'
    writeFileSync(
      privacyFile,
      read('ios/App/App/PrivacyInfo.xcprivacy')
        .replace('\n</dict>', `\n\t${collected}\n</dict>`)
        .replace('<string>C617.1</string>', secondReason),
    )
    // The second run adds only purposes whose key is missing. The new words therefore stay, and
    // the entry taken out, which is no purpose, doesn't return.
    const reworded = plist
      .replace(/(?<=NSCameraUsageDescription<\/key><string>)[^<]+/, '拍摄工地照片')
      .replace(/\n.*UIFileSharingEnabled.*/, '')
    writeFileSync(join(folder, 'ios/App/App/Info.plist'), reworded)
    const domains = '<array>\n\t\t<string>applinks:own.example</string>\n\t</array>'
    // The project names no entitlements yet, so the second run falls back to this path and must
    // add to the file it finds there.
    writeFileSync(
      join(folder, 'ios/App/App/App.entitlements'),
      `<plist>\n<dict>\n\t<key>com.apple.developer.associated-domains</key>\n\t${domains}\n</dict>\n</plist>\n`,
    )
    makeProjects(folder, build, {
      VITE_WECHAT_APP: 'wx1234567890abcdef',
      VITE_WECHAT_LINK: 'https://app.example/open/',
      VITE_MERCHANT: '1900000109',
      VITE_MINI_PROGRAM: 'gh_1234567890ab',
      VITE_APP_STORE: '1',
    })
    expect([read('android/release.jks'), read(icon)]).toEqual(['key', 'icon'])
    expect(readFileSync(gradleFile, 'utf8')).toContain(`versionCode ${released}`)
    // The second run takes its marked block out and puts it in again, which must give the same
    // text to the letter.
    expect(read('android/app/src/main/AndroidManifest.xml')).toBe(manifest)
    // Each of these additions takes one line. With those lines gone, the rest must equal what the
    // owner left.
    const added = /\n.*(LSApplicationQueriesSchemes|CFBundleURLTypes|OTHER_LDFLAGS|ENTITLEMENTS).*/g
    expect(readFileSync(xcodeFile, 'utf8').replaceAll(added, '')).toBe(signed)
    const withWeChat = read('ios/App/App/Info.plist')
    expect(withWeChat.replaceAll(added, '')).toBe(reworded)
    expect(withWeChat).toContain('<string>wx1234567890abcdef</string>')
    const privacy = read('ios/App/App/PrivacyInfo.xcprivacy')
    // Two pieces after splitting mean that the part stands there exactly once.
    for (const part of [collected, secondReason, 'CategoryFileTimestamp', 'CategoryUserDefaults'])
      expect(privacy.split(part)).toHaveLength(2)
    // What is lacking goes behind what is there, so the owner's domain comes first.
    expect(read('ios/App/App/App.entitlements').match(/applinks:[\w.]+/g)).toEqual([
      'applinks:own.example',
      'applinks:app.example',
    ])
    // WeChat and the purchases on iOS, but WeChat alone on Android, where `belongs` refuses the
    // purchases whatever the settings.
    expect(read('ios/App/CapApp-SPM/Package.swift').match(/path: ".*capgo.*"/g)).toHaveLength(2)
    expect(read('android/capacitor.settings.gradle').match(/File\('.*capgo.*'/g)).toEqual([
      "File('packages/@capgo/capacitor-wechat/android'",
    ])
  },
)
