import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, statSync } from 'node:fs'

const changedAt = (path: string) => (existsSync(path) ? statSync(path).mtimeMs : 0)

/** The browser opens the built app. It's built again when a file has changed since. */
export default function build() {
  const folders = ['src', 'contract'].flatMap((folder) => [
    folder,
    ...readdirSync(folder, { recursive: true }).map((path) => `${folder}/${path}`),
  ])
  const files = ['index.html', 'vite.config.ts', 'package-lock.json', ...folders]
  if (Math.max(...files.map(changedAt)) < changedAt('dist/index.html')) return
  const env = { ...process.env, NODE_ENV: 'production' }
  execFileSync('npx', ['vite', 'build', '--logLevel', 'warn'], { stdio: 'inherit', env })
}
