import { expect, test, vi } from 'vitest'
import { toastThenBack } from './leave'

const road = vi.hoisted(() => ({ pages: [{}, {}], goBack: vi.fn(), switchTab: vi.fn() }))
vi.mock('@/runtime/stack', () => ({
  ...road,
  openPages: () => road.pages,
  topPage: () => road.pages.at(-1),
}))

test('a page closes after its last word, unless the user was faster', () => {
  vi.useFakeTimers()
  toastThenBack(1, '提交成功', 3000)
  vi.advanceTimersByTime(3000)
  expect(road.goBack).toHaveBeenCalledExactlyOnceWith(1)

  toastThenBack(1, '提交成功', 3000)
  road.pages = [{}]
  vi.advanceTimersByTime(3000)
  expect(road.goBack).toHaveBeenCalledTimes(1)
  expect(road.switchTab).not.toHaveBeenCalled()
})
