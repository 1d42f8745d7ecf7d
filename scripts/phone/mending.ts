import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** What a published plugin gets wrong. */
export interface Mend {
  /** Path below `node_modules`. */
  file: string
  from: string
  to: string
}

/** What a file should say. A new version of it that reads otherwise ends the command. */
export const mended = (path: string, text: string, mends: Mend[]) =>
  mends
    .filter(({ file }) => file === path)
    .reduce((text, { from, to }) => {
      if (text.includes(from)) return text.replaceAll(from, to)
      throw new Error(`${path} reads otherwise now. See whether it still needs mending.`)
    }, text)

/** Mends copies of plugins. */
export function mend(packages: string, mends: Mend[]) {
  for (const file of new Set(mends.map(({ file }) => file))) {
    const path = join(packages, file)
    writeFileSync(path, mended(file, readFileSync(path, 'utf8'), mends))
  }
}
