// How fast the city picker opens and how smoothly its thousands of rows scroll, on a phone a quarter as fast as this
// machine: `node tests/bench/cities.mjs http://localhost:5173`. The machine is noisy: each figure is a median.
import { execFileSync } from 'node:child_process'
import { chromium } from 'playwright-core'

const [address, runs = 7] = process.argv.slice(2)
const executablePath = process.env.CHROME_PATH ?? execFileSync('which', ['chromium']).toString().trim()
const picker = '#/components/pavro-citySelect/pavro-citySelect'

/** In the page: the time until the picker is painted. */
async function open(picker) {
  const shown = () => [...document.querySelectorAll('.letter-group')].some((rows) => rows.checkVisibility())
  const started = performance.now()
  location.hash = picker
  while (!shown()) await new Promise(requestAnimationFrame)
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
  return performance.now() - started
}

/** In the page: notes the time between frames until it is asked for them. */
function watchFrames() {
  const gaps = []
  let last = performance.now()
  let watching = true
  const note = (now) => {
    gaps.push(now - last)
    last = now
    if (watching) requestAnimationFrame(note)
  }
  requestAnimationFrame(note)
  window.stopWatching = () => {
    watching = false
    return gaps.slice(1)
  }
}

/** A quick swipe up the screen, which then rolls on: some 10,000 px a second. */
async function fling(phone) {
  const touch = (type, ...touchPoints) => phone.send('Input.dispatchTouchEvent', { type, touchPoints })
  const path = Array.from({ length: 10 }, (_, step) => ({ x: 150, y: 750 - 60 * step }))
  await touch('touchStart', path[0])
  await Promise.all(path.map((point) => touch('touchMove', point)))
  await touch('touchEnd')
  await new Promise((rolled) => setTimeout(rolled, 250))
}

async function visit(browser) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  })
  await context.addInitScript(() => {
    for (const key of ['hasAgreedPrivacy', 'hasAgreedPermissionLocation']) localStorage.setItem(key, 'true')
  })
  const page = await context.newPage()
  const phone = await context.newCDPSession(page)
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await page.goto(address)
  await page.waitForTimeout(3000)

  const first = await page.evaluate(open, picker)
  await page.goBack()
  await page.waitForTimeout(500)
  const again = await page.evaluate(open, picker)
  await page.waitForTimeout(500)

  await page.evaluate(watchFrames)
  for (let swipe = 0; swipe < 15; swipe++) await fling(phone)
  const gaps = await page.evaluate(() => window.stopWatching())
  await context.close()
  const late = gaps.filter((gap) => gap > 25)
  return {
    'first opening, ms': first,
    'next opening, ms': again,
    'late frames while flinging, %': (100 * late.length) / gaps.length,
    'longest frame while flinging, ms': Math.max(...gaps),
  }
}

const browser = await chromium.launch({ executablePath })
const visits = []
for (let run = 0; run < runs; run++) visits.push(await visit(browser))
await browser.close()
for (const figure of Object.keys(visits[0])) {
  const values = visits.map((each) => each[figure]).sort((one, other) => one - other)
  console.log(figure.padEnd(34), values[values.length >> 1].toFixed(1), `(best ${values[0].toFixed(1)})`)
}
