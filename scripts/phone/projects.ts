import { execFileSync } from 'node:child_process'
import { cpSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import { appIcon } from '../../backend/pictures/brand'
import { contents } from './contents'
import {
  addBlock,
  addEntries,
  addResource,
  addToLists,
  atLeast,
  clearBlocks,
  plist,
  setAttributes,
  setBuildSettings,
  setEntries,
  setVersion,
  type PlistValue,
} from './edit'
import { nodePackages } from './node'
import { copyPackages, pluginsOf, type Platform } from './packages'
import { app, type Settings } from './settings'
import { wechatFiles } from './wechat'

/** The tools that aren't installed with the app, because they are needed here alone. */
const tools = { cli: [...(nodePackages ?? []), '@capacitor/cli@9.1.0'], assets: ['@capacitor/assets@4.0.0'] }

function runTool(folder: string, tool: keyof typeof tools, ...command: string[]) {
  const packages = tools[tool].map((name) => `--package=${name}`)
  // Once they were fetched, no network is needed.
  const options = ['--yes', '--prefer-offline', '--loglevel=error']
  const log = execFileSync('npm', ['exec', ...options, ...packages, '--', ...command], {
    cwd: folder,
    stdio: ['ignore', 'pipe', 'inherit'],
    encoding: 'utf8',
  })
  for (const [warning] of log.matchAll(/^\[warn\].*(\n +.*)*/gm)) console.warn(warning)
}

function change(path: string, edit: (text: string) => string) {
  writeFileSync(path, edit(readFileSync(path, 'utf8')))
}

function writeFiles(folder: string, files: Record<string, string>) {
  for (const [path, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, path)), { recursive: true })
    writeFileSync(join(folder, path), text)
  }
}

/** Icons and start pictures of new projects. Later they are their owner's. */
function draw(folder: string, platforms: Platform[]) {
  const resources = 'resources'
  mkdirSync(join(folder, resources))
  const icon = new Resvg(appIcon(), { fitTo: { mode: 'width', value: 1024 } }).render().asPng()
  writeFileSync(join(folder, resources, 'logo.png'), icon)
  const { bar, brand } = app.colours
  runTool(
    folder,
    'assets',
    ...['capacitor-assets', 'generate', ...platforms.map((each) => `--${each}`), '--assetPath', resources],
    ...['--iconBackgroundColor', brand, '--iconBackgroundColorDark', brand],
    ...['--splashBackgroundColor', bar, '--splashBackgroundColorDark', bar, '--logoSplashScale', '0.2'],
  )
}

function writeAndroid(folder: string, { files, manifest }: ReturnType<typeof contents>['android']) {
  writeFiles(folder, files)
  change(join(folder, 'app/build.gradle'), (text) => setVersion(text, app))
  change(join(folder, 'app/src/main/AndroidManifest.xml'), (text) => {
    let xml = clearBlocks(text)
    xml = setAttributes(xml, 'manifest', { 'xmlns:tools': 'http://schemas.android.com/tools' })
    xml = setAttributes(xml, 'application', {
      'android:allowBackup': 'false',
      'android:dataExtractionRules': '@xml/backup',
      'android:requestLegacyExternalStorage': 'true',
    })
    xml = setAttributes(xml, 'activity', { 'android:screenOrientation': 'portrait' })
    for (const [parent, elements] of Object.entries(manifest)) xml = addBlock(xml, parent, elements)
    return xml
  })
  // The app has no dark look: what shows around it mustn't have one either.
  change(join(folder, 'app/src/main/res/values/styles.xml'), (text) =>
    text.replaceAll('Theme.AppCompat.DayNight', 'Theme.AppCompat.Light'),
  )
}

/** Changes a property list, which begins with some entries where there is none. */
function changePlist(path: string, edit: (text: string) => string, entries: Record<string, PlistValue> = {}) {
  if (!existsSync(path)) writeFileSync(path, plist(entries))
  change(path, edit)
}

const entitled = 'App/App.entitlements'

function writeIos(folder: string, ios: ReturnType<typeof contents>['ios'], isNew: boolean) {
  const { reasons, purposes, info, infoLists, entitlements, build } = ios
  const place = join(folder, 'App')
  const addReasons = (text: string) => {
    // Each category may stand there once, and its owner may have given other reasons.
    const missing = reasons.filter(({ NSPrivacyAccessedAPIType: category }) => !text.includes(category))
    return addToLists(text, { NSPrivacyAccessedAPITypes: missing })
  }
  changePlist(join(place, 'App/PrivacyInfo.xcprivacy'), addReasons, { NSPrivacyTracking: false })
  // Later this file is its owner's, too: Apple may have wanted other words, or an entry gone.
  const fill = (text: string) =>
    isNew ? setEntries(text, { ...purposes, ...info }) : addEntries(text, purposes)
  change(join(place, 'App/Info.plist'), (text) => addToLists(fill(text), infoLists))
  change(join(place, 'App.xcodeproj/project.pbxproj'), (text) => {
    const isEntitled = Object.keys(entitlements).length > 0
    const project = setBuildSettings(text, {
      CURRENT_PROJECT_VERSION: atLeast(String(app.code)),
      MARKETING_VERSION: app.version,
      // The web view of the one before is too old.
      IPHONEOS_DEPLOYMENT_TARGET: atLeast('16.2'),
      // On an iPad the app is a narrow column. That support can be added later, but never be taken back.
      ...(isNew && { TARGETED_DEVICE_FAMILY: '1' }),
      ...build,
      ...(isEntitled && { CODE_SIGN_ENTITLEMENTS: (there = entitled) => there }),
    })
    const named = project.matchAll(/CODE_SIGN_ENTITLEMENTS = "?(?:\$\(\w+\)\/)?([^";]+)/g)
    if (isEntitled)
      for (const [, path] of named) changePlist(join(place, path!), (text) => addToLists(text, entitlements))
    return addResource(project, 'PrivacyInfo.xcprivacy')
  })
}

/** Where each project names the packages that it is built from, and holds the app. */
const places = {
  android: { packages: 'capacitor.settings.gradle', app: 'app/src/main/assets/public' },
  ios: { packages: 'App/CapApp-SPM/Package.swift', app: 'App/App/public' },
}
const platforms = Object.keys(places) as Platform[]

/** What the vendors' tools have built and what is written anew stays out of the copy that is worked on. */
const isKept = (path: string) => !/\/(build|\.gradle|DerivedData|packages|public)$/.test(path)

/** What Capacitor wants to know. */
const configs = {
  // An iPhone would show that page whenever a link leads out of the app.
  android: { server: { errorPath: app.outdatedPage }, android: { minWebViewVersion: 111 } },
  // Else an iPad says that it is a Mac.
  ios: { ios: { preferredContentMode: 'mobile' } },
}
const config = (folder: string, platform: Platform, settings: Settings) => ({
  appId: app.id,
  appName: app.name,
  webDir: 'app',
  backgroundColor: app.colours.bar,
  includePlugins: pluginsOf(folder, platform, settings),
  plugins: {
    // Dark words on the light bar. Without the hint the first page can jump by the height of the status bar.
    SystemBars: { style: 'LIGHT', initialViewportFitValueHint: 'cover' },
    LocalNotifications: { smallIcon: 'ic_message', iconColor: app.colours.brand },
  },
  ...configs[platform],
})

/** Copies what is there, or begins with Capacitor's own project, and renews what belongs to Capacitor. */
function takeIn(folder: string, workshop: string, platform: Platform, settings: Settings) {
  writeFileSync(join(workshop, 'capacitor.config.json'), JSON.stringify(config(folder, platform, settings)))
  const existing = join(folder, platform)
  const isThere = existsSync(existing)
  const options = { recursive: true, preserveTimestamps: true, filter: isKept }
  if (isThere) cpSync(existing, join(workshop, platform), options)
  runTool(workshop, 'cli', 'cap', isThere ? 'sync' : 'add', platform)
  // Each project takes its packages along.
  change(join(workshop, platform, places[platform].packages), (text) =>
    text.replaceAll('../node_modules/', 'packages/'),
  )
}

function handOver(workshop: string, folder: string, platform: Platform) {
  const project = join(folder, platform)
  for (const ours of ['packages', places[platform].app])
    rmSync(join(project, ours), { recursive: true, force: true })
  cpSync(join(workshop, platform), project, { recursive: true, preserveTimestamps: true })
  cpSync(join(workshop, 'node_modules'), join(project, 'packages'), { recursive: true })
}

/**
 * Makes `android/` and `ios/` in a folder with the app's packages, around a build of the app. Where they are already,
 * they are renewed: what their owner has changed or added stays.
 */
export function makeProjects(folder: string, build: string, settings: Settings = process.env) {
  const workshop = join(folder, '.cache/phone/workshop')
  rmSync(workshop, { recursive: true, force: true })
  try {
    copyPackages(folder, workshop)
    writeFiles(join(workshop, 'node_modules'), wechatFiles)
    cpSync(join(folder, 'package.json'), join(workshop, 'package.json'))
    cpSync(build, join(workshop, 'app'), { recursive: true })
    const begun = platforms.filter((platform) => !existsSync(join(folder, platform)))
    for (const platform of platforms) takeIn(folder, workshop, platform, settings)
    if (begun.length) draw(workshop, begun)
    const { android, ios } = contents(settings)
    writeAndroid(join(workshop, 'android'), android)
    writeIos(join(workshop, 'ios'), ios, begun.includes('ios'))
    // Until here nothing has changed outside the workshop.
    for (const platform of platforms) handOver(workshop, folder, platform)
  } finally {
    // The owner's keys may lie there.
    rmSync(workshop, { recursive: true, force: true })
  }
}
