import { execFileSync } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join, relative } from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import { MobileProject } from '@trapezedev/project'
import { appIcon } from '../../backend/pictures/brand'
import { app } from './settings'

const resources = '.cache/phone'

/** Runs the command of a package that isn't installed, because it wants another Node.js or is needed here alone. */
const runPackage = (folder: string, packages: string[], ...command: string[]) =>
  execFileSync(
    'npm',
    ['exec', '--yes', '--loglevel=error', ...packages.map((name) => `--package=${name}`), '--', ...command],
    { cwd: folder, stdio: ['ignore', 'ignore', 'inherit'] },
  )

function draw(folder: string) {
  mkdirSync(join(folder, resources), { recursive: true })
  const icon = new Resvg(appIcon(), { fitTo: { mode: 'width', value: 1024 } }).render().asPng()
  writeFileSync(join(folder, resources, 'logo.png'), icon)
  const { bar, brand } = app.colours
  runPackage(
    folder,
    ['@capacitor/assets@4'],
    ...['capacitor-assets', 'generate', '--android', '--ios', '--assetPath', resources],
    ...['--iconBackgroundColor', brand, '--iconBackgroundColorDark', brand],
    ...['--splashBackgroundColor', bar, '--splashBackgroundColorDark', bar, '--logoSplashScale', '0.2'],
  )
}

/** Its own tool reads these files with Java, which who builds for iPhones may not have. */
function setAndroidVersion(folder: string) {
  const path = join(folder, 'android/app/build.gradle')
  const written = readFileSync(path, 'utf8')
    .replace(/versionCode \d+/, `versionCode ${app.code}`)
    .replace(/versionName "[^"]*"/, `versionName "${app.version}"`)
  writeFileSync(path, written)
}

async function configure(folder: string) {
  // Spares us its log.
  process.env.VERBOSE = 'false'
  const project = new MobileProject(folder, { ios: { path: 'ios/App' }, android: { path: 'android' } })
  await project.load()
  const { android, ios } = project
  if (!android || !ios) throw new Error('The projects are incomplete')

  const manifest = android.getAndroidManifest()
  manifest.setAttrs('manifest', { 'xmlns:tools': 'http://schemas.android.com/tools' })
  const ask = (name: string, more = '') =>
    manifest.injectFragment('manifest', `<uses-permission android:name="android.permission.${name}"${more}/>`)
  for (const name of app.permissions.flatMap(({ android }) => android)) ask(name)
  for (const name of app.unwanted) ask(name, ' tools:node="remove"')

  await ios.setVersion(null, null, app.version)
  await ios.setBuild(null, null, app.code)
  const purposes = app.permissions.flatMap(({ ios, purpose }) => ios.map((name) => [name, purpose]))
  await ios.updateInfoPlist(null, null, {
    ...Object.fromEntries(purposes),
    CFBundleDevelopmentRegion: 'zh_CN',
  })
  await project.commit()
}

/** Makes `android/` and `ios/` anew in a folder with the app's packages, around a build of the app. */
export async function makeProjects(folder: string, build: string) {
  const config = {
    appId: app.id,
    appName: app.name,
    webDir: relative(folder, build),
    backgroundColor: app.colours.bar,
    // Else an iPad says that it is a Mac.
    ios: { preferredContentMode: 'mobile' },
    // Dark words on the light bar.
    plugins: { SystemBars: { style: 'LIGHT' } },
  }
  writeFileSync(join(folder, 'capacitor.config.json'), JSON.stringify(config))
  for (const platform of ['android', 'ios']) {
    rmSync(join(folder, platform), { recursive: true, force: true })
    runPackage(folder, ['node@24', '@capacitor/cli@9'], 'cap', 'add', platform)
  }
  draw(folder)
  setAndroidVersion(folder)
  await configure(folder)
}
