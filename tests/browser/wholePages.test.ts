/*
 * Taps a card in a list and measures, inside the browser, whether the page behind it comes up
 * complete and stays still.
 */
import { expect, test } from 'vitest'
import { phone } from './phone'

test.each([
  { what: 'job', mobile: '13800000002', card: '.job-card', headline: '.job-headline' },
  { what: 'worker', mobile: '13800000001', card: '.seeker-card', headline: '.seeker-head h1' },
])('a tapped $what shows with its contact button, and nothing moves', async ({ mobile, card, headline }) => {
  const page = await phone({ mobile })
  await page.locator(card).first().waitFor()
  const opened = await page.evaluate(
    async ([card, headline]) => {
      let moved = 0
      new PerformanceObserver((list) => {
        for (const shift of list.getEntries() as (PerformanceEntry & { value: number })[])
          moved += shift.value
      }).observe({ type: 'layout-shift' })
      const shows = (selector: string) => !!document.querySelector(selector)?.checkVisibility()
      // The click happens in here so that the frames right after it are watched without a round
      // trip to the test.
      document.querySelector<HTMLElement>(card)!.click()
      while (!shows(headline)) await new Promise(requestAnimationFrame)
      // Read in the same frame as the headline: a button that comes later counts as missing.
      const whole = shows('.footer-button')
      // Leaves time for late shifts to be added up.
      await new Promise((done) => setTimeout(done, 600))
      return { whole, moved }
    },
    [card, headline] as const,
  )
  expect(opened).toEqual({ whole: true, moved: 0 })
})
