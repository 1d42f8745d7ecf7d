import { installPackages, run } from './run.mjs'

installPackages()
run('npx', 'tsx', 'scripts/phone/make.ts')
