/*
 * Clicks a mounted, editable row of stars at computed places and compares the scores handed to
 * `onPick`.
 */
import { createApp, h } from 'vue'
import { expect, test, vi } from 'vitest'
import StarRate from './StarRate.vue'

/** A click comes with whole pixels, whatever the finger hit. */
const pixel = Math.floor

test.each([22, 30])('a tap gives a star of %ipx from its middle on, and half of it before', (size) => {
  const picked: number[] = []
  const place = document.createElement('div')
  const onPick = (score: number) => picked.push(score)
  createApp({ render: () => h(StarRate, { rate: 0, size, editable: true, onPick }) }).mount(place)
  const row = place.firstElementChild!
  // The row starts on a fraction of a pixel, but clicks are floored: at size 22 the first star's
  // middle is 111.4, clicked as 111, and must still give the whole star.
  const left = 100.4
  vi.spyOn(row, 'getBoundingClientRect').mockReturnValue({ left } as DOMRect)
  // Stars begin 1.5 sizes apart, which leaves half a star between them.
  for (let star = 0; star < 5; star++)
    for (const part of [0.25, 0.5, 0.75])
      row.dispatchEvent(new MouseEvent('click', { clientX: pixel(left + size * (1.5 * star + part)) }))
  expect(picked).toEqual([1, 2, 3, 4, 5].flatMap((star) => [star - 0.5, star, star]))
})
