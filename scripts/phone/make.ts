import { join } from 'node:path'
import { build } from 'vite'
import { makeProjects } from './projects'
import { missingForWeChat } from './wechat'

const host = process.env.VITE_HOST ?? ''
if (!/^https:\/\/[^/]+$/.test(host)) {
  console.error('A phone reaches its backend by https alone: VITE_HOST=https://… npm run phone')
  process.exit(1)
}
const missing = missingForWeChat(process.env)
if (missing.length) {
  console.error(`WeChat needs to know more: ${missing.join(', ')}`)
  process.exit(1)
}
const root = join(import.meta.dirname, '../..')
const outDir = join(root, '.cache/phone/app')
await build({ root, logLevel: 'warn', build: { outDir, emptyOutDir: true } })
await makeProjects(root, outDir)
console.log('android/ and ios/ are ready. See README.md for how to build them.')
