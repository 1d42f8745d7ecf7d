import { expect, test, vi } from 'vitest'
import { useAction } from './useAction'

test('after a lost answer the page looks how things stand before it acts again', async () => {
  let online = false
  let stored = false
  let shown = false
  const offline = () => {
    if (!online) throw new Error('offline')
  }
  const { run } = useAction(
    async () => {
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
  dispatchEvent(new Event('online'))
  await vi.waitFor(() => expect(shown).toBe(true))
  await run()
  expect({ stored, shown }).toEqual({ stored: false, shown: false })
})
