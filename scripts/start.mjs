/*
 * Installs packages if needed, builds, then runs the backend; a failed step ends it earlier.
 */
import { build, installPackages, keepRunning } from './run.mjs'

installPackages()
build()
keepRunning({}, 'npx', 'tsx', 'backend/main.ts')
