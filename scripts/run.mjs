import { exec, spawn, spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Runs a command to its end. A failure ends this script too. */
export function run(command, ...args) {
  const { status } = spawnSync(command, args, { cwd: root, stdio: 'inherit' })
  if (status !== 0) process.exit(status ?? 1)
}

/** Runs commands side by side. Each shows what it has to say at its end; this script ends if one has failed. */
export async function runTogether(...commands) {
  const results = commands.map(
    (command) =>
      new Promise((done) => {
        exec(command, { cwd: root, maxBuffer: Infinity }, (error, stdout, stderr) => {
          process.stdout.write(stdout + stderr)
          done(!error)
        })
      }),
  )
  if ((await Promise.all(results)).includes(false)) process.exit(1)
}

/** Installs the packages that the lock file names, unless they are here already. */
export function installPackages() {
  const installed = `${root}node_modules/.package-lock.json`
  const wanted = `${root}package-lock.json`
  if (!existsSync(installed) || statSync(installed).mtimeMs < statSync(wanted).mtimeMs) {
    run('npm', 'ci', '--no-audit', '--no-fund')
  }
}

export const build = () => run('npx', 'vite', 'build', '--logLevel', 'warn')

/** Starts a command that goes on until this script ends. */
export function keepRunning(env, command, ...args) {
  const child = spawn(command, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } })
  child.on('exit', (code) => process.exit(code ?? 0))
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal))
}
