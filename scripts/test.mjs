import { spawnSync } from 'node:child_process'
import { build, installPackages, run } from './run.mjs'

const has = (command) => spawnSync('which', [command]).status === 0

/** The browser tests drive an installed Chromium. Where Debian's packages can be installed, it is fetched. */
function installBrowser() {
  if (process.env.CHROME_PATH || has('chromium') || !has('apt-get') || process.getuid?.() !== 0) return
  run('apt-get', 'update', '-qq')
  run('apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium', 'fonts-noto-cjk')
}

installPackages()
installBrowser()
run('npx', 'vue-tsc')
run('npm', 'run', '--silent', 'lint')
build()
// One after the other: a browser needs the machine for itself.
run('npx', 'vitest', 'run', '--project', 'unit')
run('npx', 'vitest', 'run', '--project', 'browser', '--no-file-parallelism')
