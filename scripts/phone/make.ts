import { join } from 'node:path'
import { makeProjects } from './projects'

// Makes both projects around the app that lies in a folder.
const [build = ''] = process.argv.slice(2)
const root = join(import.meta.dirname, '../..')
makeProjects(root, join(root, build))
console.log('android/ and ios/ are ready. See README.md for how to build them.')
