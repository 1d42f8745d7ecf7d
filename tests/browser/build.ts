/*
 * Builds the app for the browser tests, but only if a source is newer than the finished page. With
 * a host in the settings it takes the phone's build script, otherwise plain Vite.
 */
import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, statSync } from 'node:fs'
import type { Settings } from '../../scripts/phone/settings'

/**
 * A missing file counts as 0, older than everything, so an empty output folder leads to a build.
 */
const changedAt = (path: string) => (existsSync(path) ? statSync(path).mtimeMs : 0)

/** Builds the app into a folder, unless no file has changed since. */
export function buildApp(folder: string, settings: Settings = {}) {
  // The folders themselves are listed too, because a deleted file changes only the time of its
  // folder.
  const folders = ['src', 'contract'].flatMap((folder) => [
    folder,
    ...readdirSync(folder, { recursive: true }).map((path) => `${folder}/${path}`),
  ])
  const files = ['index.html', 'scripts/phone/build.ts', 'vite.config.ts', 'package-lock.json', ...folders]
  if (Math.max(...files.map(changedAt)) < changedAt(`${folder}/index.html`)) return
  const env = { ...process.env, NODE_ENV: 'production', ...settings }
  const command = settings.VITE_HOST
    ? ['tsx', 'scripts/phone/build.ts', folder]
    : ['vite', 'build', '--logLevel', 'warn', '--outDir', folder]
  execFileSync('npx', command, { stdio: 'inherit', env })
}

/** The browser opens the built app. */
export default () => buildApp('dist')
