/*
 * Guards the weight of the start: it notes when the first job card appears, collects the scripts
 * and styles requested before that moment and adds up their compressed sizes. The files are read
 * from dist, so the built app has to be there.
 */
import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { phone } from './phone'

test('little code comes before Home shows its list', async () => {
  const page = await phone()
  // An init script runs ahead of the page's own code on later loads, hence the reload below. It
  // looks once per frame and sets the mark when a card exists.
  await page.addInitScript(() => {
    const look = () =>
      document.querySelector('.job-card') ? performance.mark('list') : requestAnimationFrame(look)
    look()
  })
  await page.reload()
  await page.locator('.job-card').first().waitFor()
  const files = await page.evaluate(() => {
    const [list] = performance.getEntriesByName('list')
    const loaded = performance
      .getEntriesByType('resource')
      .filter(({ startTime }) => startTime < list!.startTime)
    return loaded
      .map(({ name }) => new URL(name).pathname)
      .filter((path) => /^\/assets\/.*\.(js|css)$/.test(path))
  })
  // Also protects the sum below, as reduce without a start value throws on an empty array.
  expect(files.length).toBeGreaterThan(0)
  const sizes = files.map((file) => gzipSync(readFileSync(`dist${file}`)).length)
  expect(sizes.reduce((sum, size) => sum + size)).toBeLessThan(60_500)
})
