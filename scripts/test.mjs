import { spawnSync } from 'node:child_process'
import { installPackages, run, runTogether } from './run.mjs'

const has = (command) => spawnSync('which', [command]).status === 0

/** The browser tests drive an installed Chromium. Where Debian's packages can be installed, it is fetched. */
function installBrowser() {
  if (process.env.CHROME_PATH || has('chromium-headless-shell') || has('chromium')) return
  if (!has('apt-get') || process.getuid?.() !== 0) return
  run('apt-get', 'update', '-qq')
  run('apt-get', 'install', '-yqq', '--no-install-recommends', 'chromium-headless-shell', 'fonts-noto-cjk')
}

installPackages()
installBrowser()
await runTogether(
  'npx vue-tsc',
  'npm run --silent lint',
  'npx vite build --logLevel warn',
  'npx vitest run --project unit',
)
run('npx', 'vitest', 'run', '--project', 'browser')
