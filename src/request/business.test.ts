/*
 * Checks `checkToken` and `toastThenBack` while mocks replace the page stack and `apiPost`.
 * `road.pages` plays the open pages, and swapping it in the middle of a test plays a user who
 * leaves.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { checkToken, toastThenBack } from './business'

/**
 * `vi.mock` runs before the imports, so what its factory uses has to be hoisted too.
 */
const road = vi.hoisted(() => ({ pages: [{}, {}], goBack: vi.fn(), switchTab: vi.fn() }))
vi.mock('@/runtime/stack', () => ({
  ...road,
  openPages: () => road.pages,
  topPage: () => road.pages.at(-1),
}))
const apiPost = vi.hoisted(() => vi.fn())
vi.mock('./api', () => ({ apiPost }))

beforeEach(() => vi.clearAllMocks())

test.each([
  ['', () => {}, false],
  ['token', () => Promise.resolve({ code: 1 }), true],
  ['token', () => Promise.resolve({ code: 200 }), false],
  ['token', () => Promise.reject(new TypeError('offline')), true],
  ['token', () => Promise.reject(storage.remove('token')), false],
])('with the token %j and %s a user is signed in: %s', async (token, answer, signedIn) => {
  storage.set('token', token)
  // The last row removes the token while making its answer, so the catch in `checkToken` finds
  // none; after 'offline' it is still there.
  apiPost.mockImplementation(answer)
  expect(await checkToken()).toBe(signedIn)
  expect(apiPost).toHaveBeenCalledTimes(token ? 1 : 0)
})

test('a page closes after its last word, unless the user was faster', () => {
  vi.useFakeTimers()
  toastThenBack(1, '提交成功', 3000)
  vi.advanceTimersByTime(3000)
  expect(road.goBack).toHaveBeenCalledExactlyOnceWith(1)

  toastThenBack(1, '提交成功', 3000)
  // Another object is on top now, so the second timer does nothing and the count stays at 1.
  road.pages = [{}]
  vi.advanceTimersByTime(3000)
  expect(road.goBack).toHaveBeenCalledTimes(1)
  expect(road.switchTab).not.toHaveBeenCalled()
})
