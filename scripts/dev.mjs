/*
 * Installs the packages, then keeps the backend on port 5174 and Vite running.
 */
import { installPackages, keepRunning } from './run.mjs'

installPackages()
keepRunning({ PORT: '5174' }, 'npx', 'tsx', 'watch', 'backend/main.ts')
keepRunning({}, 'npx', 'vite')
