/*
 * Checks the pictures from outside: the paths written in the app's sources must be drawn, the
 * drawings must parse as SVG, and file types and icon code points must agree with the names used
 * for them. Failing items are gathered into a list and compared with an empty one, so a failure
 * shows the offending paths.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { drawPicture, picturePaths } from '.'
import { pictureFile } from './file'
import { glyphs, iconFont } from './iconFont'

/**
 * Paths are relative to the working directory, so the tests have to run from the folder that holds
 * src and backend.
 */
const read = (file: string) => readFileSync(file, 'utf8')

test('every picture that the app names is drawn', () => {
  const sources = ['src', 'backend'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`),
  )
  // `/wxapp/static/a.png` and `static/a.png` both become `/static/a.png`. Paths containing a `$`
  // placeholder do not match.
  const named = sources
    .filter((file) => /\.(ts|vue|css)$/.test(file) && !file.startsWith('backend/pictures/'))
    .flatMap((file) =>
      [...read(file).matchAll(/['"`(](?:\/wxapp)?\/?(static\/[^'"`()$\n]+\.(?:png|jpg|gif|svg|webp))/g)].map(
        ([, path]) => `/${path}`,
      ),
    )
  // Without this, a search that finds nothing would pass.
  expect(named).not.toHaveLength(0)
  expect([...new Set(named)].filter((path) => !drawPicture(path))).toEqual([])
})

test('every drawing is sound SVG', () => {
  // Uploads are not in picturePaths, so 96 of them are added here.
  const numbered = Array.from({ length: 24 }, (_, i) =>
    ['faces/m', 'faces/f', 'sites/', 'machines/'].map((kind) => `/uploads/${kind}${i + 1}.png`),
  ).flat()
  const broken = [...picturePaths(), ...numbered].filter((path) => {
    const drawing = drawPicture(path) ?? ''
    const { documentElement } = new DOMParser().parseFromString(drawing, 'image/svg+xml')
    const sound = documentElement?.tagName === 'svg' && !documentElement.querySelector('parsererror')
    // A missing value printed into an attribute still parses as XML, hence the search for its
    // traces.
    return !sound || /NaN|undefined|\[object/.test(drawing)
  })
  expect(broken).toEqual([])
})

test('what an app on a phone brings along is what its name says', async () => {
  const endings = { 'image/png': '.png', 'image/svg+xml': '.svg' } as Record<string, string>
  const own = picturePaths().filter((path) => path.startsWith('/static/own/'))
  expect(own).not.toHaveLength(0)
  const files = await Promise.all(own.map(async (path) => ({ path, ...(await pictureFile(path))! })))
  expect(files.filter(({ path, type }) => !path.endsWith(endings[type]!)).map(({ path }) => path)).toEqual([])
})

test('an unknown address has no picture', () => {
  for (const path of [
    '/static/img/none.png',
    '/uploads/sites/0.png',
    '/uploads/faces/12.png',
    '/constructor',
  ])
    expect(drawPicture(path)).toBeUndefined()
})

test('the style sheets name each glyph of the icon font by its code point', async () => {
  const sheets = read('src/glyphs.css') + read('src/unused.css')
  const rules = [...sheets.matchAll(/\.([\w-]+)::before \{\s*content: '\\(\w+)'/g)]
  expect(rules.map(([, name, code]) => `${name} ${code}`).sort()).toEqual(
    glyphs.map(([name, code]) => `${name} ${code.toString(16)}`).sort(),
  )
  // The codes must be distinct and without gaps, from e6f3 to e73f.
  const codes = glyphs.map(([, code]) => code).sort((a, b) => a - b)
  expect(codes).toEqual(Array.from({ length: 77 }, (_, i) => 0xe6f3 + i))
  expect((await iconFont()).readUInt32BE(0)).toBe(0x00010000)
})
