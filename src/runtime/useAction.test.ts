/*
 * Checks what a tap does after a failed one: a refusal leaves nothing open, while a lost answer
 * has to be settled first.
 */
import { expect, test, vi } from 'vitest'
import { useAction } from './useAction'

test('a refused session is no lost answer', async () => {
  const look = vi.fn()
  const step = vi.fn().mockRejectedValue({ code: 401, msg: '请先登录' })
  const { run } = useAction(step, look)
  await run()
  await run()
  expect([step.mock.calls.length, look.mock.calls.length]).toEqual([2, 0])
})

test('after a lost answer the page looks how things stand before it acts again', async () => {
  let online = false
  let stored = false
  let shown = false
  const offline = () => {
    if (!online) throw new Error('offline')
  }
  const { run } = useAction(
    async () => {
      // Stored before the connection fails, so the change happens though its answer is lost.
      stored = !shown
      offline()
      shown = stored
    },
    async () => {
      offline()
      shown = stored
    },
  )
  await run()
  expect({ stored, shown }).toEqual({ stored: true, shown: false })
  await run()
  expect(stored).toBe(true)

  online = true
  // `shown` turns true here without another tap.
  dispatchEvent(new Event('online'))
  await vi.waitFor(() => expect(shown).toBe(true))
  // With `shown` true again, this tap runs the step and turns both off.
  await run()
  expect({ stored, shown }).toEqual({ stored: false, shown: false })
})
