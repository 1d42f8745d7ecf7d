/*
 * Feeds `downloadFile` a slow stream under fake timers: its limit holds for each silence, not for
 * the whole download.
 */
import { expect, test, vi } from 'vitest'
import { downloadFile } from './download'

test.each([
  { pause: 29_000, comes: true },
  { pause: 31_000, comes: false },
])('a file whose pieces come every $pause ms arrives: $comes', async ({ pause, comes }) => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', async (_address: string, { signal }: RequestInit) => {
    const pieces = ['one, ', 'two, ', 'three']
    const body = new ReadableStream<Uint8Array>({
      async pull(stream) {
        await new Promise((done) => setTimeout(done, pause))
        // This stub has to heed the signal itself: with pauses of 31,000 ms it was aborted at
        // 30,000, before the first piece.
        if (signal!.aborted) return stream.error(signal!.reason)
        const piece = pieces.shift()
        if (piece) stream.enqueue(new TextEncoder().encode(piece))
        else stream.close()
      },
    })
    return new Response(body)
  })
  const file = downloadFile('/long.pdf').then(
    (content) => content.text(),
    () => undefined,
  )
  // Three pieces and the end take 4 × 29,000 = 116,000 ms, which fits in here.
  await vi.advanceTimersByTimeAsync(200_000)
  expect(await file).toBe(comes ? 'one, two, three' : undefined)
})
