/*
 * Checks the settings, builds the app into a folder and hands that folder to `make.ts`.
 */
import { installPackages, run } from './run.mjs'

installPackages()
const app = '.cache/phone/app'
run('npx', 'tsx', 'scripts/phone/check.ts')
run('npx', 'tsx', 'scripts/phone/build.ts', app)
run('npx', 'tsx', 'scripts/phone/make.ts', app)
