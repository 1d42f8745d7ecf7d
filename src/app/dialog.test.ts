/*
 * Plays the page stack for the dialog service: what `dialog` hands to `openPage` is turned into an
 * address, under which `useAnswer` finds whoever waits. Answers are heard when a page unloads, or
 * when it could not be opened.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { toAddress, type Values } from '@/runtime/address'
import { dialog, useAnswer } from './dialog'

const openPage = vi.hoisted(() => vi.fn<(path: string, values: Values) => Promise<boolean>>())
vi.mock('@/runtime/stack', () => ({ openPage, closeDialog: vi.fn() }))

const page = vi.hoisted(() => ({ address: '', unload: () => {} }))
vi.mock('@/runtime/page', () => ({
  // A copy for each caller: `useAnswer` reads the address only on unload, when the shared object
  // already names a later dialog.
  usePage: () => ({ ...page }),
  onUnload: (step: () => void) => (page.unload = step),
}))

beforeEach(() => {
  localStorage.clear()
  openPage.mockReset().mockResolvedValue(true)
})

test('each dialog answers whoever opened it, also when another lies over it', async () => {
  const heard: string[] = []
  function ask(title: string) {
    const hear = (answer: string) => () => heard.push(`${title}: ${answer}`)
    dialog.confirm({ title, confirm: hear('confirm'), cancel: hear('cancel'), leave: hear('leave') })
    page.address = toAddress(...openPage.mock.lastCall!)
    const answer = useAnswer(() => unload())
    // Taken before the next `ask` overwrites it. The closing function above reads it only once an
    // answer is given.
    const { unload } = page
    return { answer, unload }
  }
  const lower = ask('lower')
  const upper = ask('upper')
  const left = ask('left')
  left.unload()
  upper.answer('cancel')
  lower.answer('confirm')
  openPage.mockResolvedValueOnce(false)
  ask('unopened')
  await vi.waitFor(() =>
    expect(heard).toEqual(['left: leave', 'upper: cancel', 'lower: confirm', 'unopened: leave']),
  )
})

test('dialogs under one key keep their distance from the last one shown', () => {
  vi.useFakeTimers()
  const shownAfter = (seconds: number, key = 'points') => {
    vi.advanceTimersByTime(seconds * 1000)
    return dialog.confirm({ key })
  }
  expect(shownAfter(0)).toBe(true)
  expect(shownAfter(20)).toBe(false)
  expect(shownAfter(0, 'balance')).toBe(true)
  // 20 + 10 = 30 seconds after the first showing. The refused try at 20 stored no time, so it
  // didn't prolong the wait.
  expect(shownAfter(10)).toBe(true)
  expect(openPage).toHaveBeenCalledTimes(3)
  vi.useRealTimers()
})
