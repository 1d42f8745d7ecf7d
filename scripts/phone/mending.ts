import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** What a published plugin gets wrong. */
export interface Mend {
  /** Path below `node_modules`. */
  file: string
  from: string
  to: string
}

/** Mends copies of plugins. A new version that reads otherwise ends the command. */
export function mend(packages: string, mends: Mend[]) {
  for (const { file, from, to } of mends) {
    const path = join(packages, file)
    const text = readFileSync(path, 'utf8')
    if (!text.includes(from))
      throw new Error(`${file} reads otherwise now. See whether it still needs mending.`)
    writeFileSync(path, text.replaceAll(from, to))
  }
}
