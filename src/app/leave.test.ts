/*
 * Drives `useLeave` over a made-up stack whose last entry is the page in front, with fake timers
 * in place of the reading time.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { useLeave } from './leave'

const road = vi.hoisted(() => ({ pages: [{}, {}], goBack: vi.fn(), switchTab: vi.fn() }))
vi.mock('@/runtime/stack', () => ({
  ...road,
  openPages: () => road.pages,
  topPage: () => road.pages.at(-1),
}))
vi.mock('@/runtime/page', () => ({ usePage: () => road.pages.at(-1) }))

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  road.pages = [{}, {}]
})

test('a page closes after its last word, and offers nothing until then', () => {
  const { isLeaving, toastThenBack } = useLeave()
  toastThenBack(1, '提交成功', 3000)
  expect(isLeaving.value).toBe(true)
  vi.advanceTimersByTime(3000)
  expect(road.goBack).toHaveBeenCalledExactlyOnceWith(1)
})

test('whoever has gone on stays there, and finds the page in use when he comes back', async () => {
  const { isLeaving, toastThenBack, back } = useLeave()
  toastThenBack(1, '提交成功', 3000)
  // A new array around the same objects: the leaving page is still open, but no longer on top.
  road.pages = [...road.pages, {}]
  // The flag falls only after an awaited step, so promises have to settle as well as the timer.
  await vi.advanceTimersByTimeAsync(3000)
  expect(isLeaving.value).toBe(false)
  // The answer may also come when he is gone already.
  toastThenBack(1, '提交成功', 3000)
  expect(isLeaving.value).toBe(false)
  await back()
  expect(road.goBack).not.toHaveBeenCalled()
})
