/*
 * Tests checkToken with a mocked backend: who counts as signed in, and when a slow answer shows a
 * loading sign.
 */
import { expect, test, vi } from 'vitest'
import { currentLoading, hideLoading, showLoading } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'
import { checkToken } from './checkToken'

const apiPost = vi.hoisted(() => vi.fn())
vi.mock('@/request/api', () => ({ apiPost }))

// A failed request alone signs nobody out. In the last row the token vanishes while the request
// runs, and that does.
test.each([
  ['', () => {}, false],
  ['token', () => Promise.resolve({ code: 1 }), true],
  ['token', () => Promise.resolve({ code: 200 }), false],
  ['token', () => Promise.reject(new TypeError('offline')), true],
  ['token', () => Promise.reject(storage.remove('token')), false],
])('with the token %j and %s a user is signed in: %s', async (token, answer, signedIn) => {
  storage.set('token', token)
  apiPost.mockImplementation(answer)
  expect(await checkToken()).toBe(signedIn)
  expect(apiPost).toHaveBeenCalledTimes(token ? 1 : 0)
  apiPost.mockClear()
})

test('shows that a slow answer is awaited, unless something else is', async () => {
  vi.useFakeTimers()
  storage.set('token', 'token')
  // Looks at 299, 598 and 897 ms. The sign is up only at the second: it comes late, and the answer
  // at 700 ms takes it away.
  const look = async () => {
    await vi.advanceTimersByTimeAsync(299)
    return currentLoading.value?.text
  }
  apiPost.mockImplementation(() => new Promise((done) => setTimeout(() => done({ code: 1 }), 700)))
  void checkToken()
  expect([await look(), await look(), await look()]).toEqual([undefined, '', undefined])
  // A sign that is already up must keep its text and outlast the answer, since checkToken didn't
  // show it.
  showLoading('支付中')
  void checkToken()
  expect([await look(), await look(), await look()]).toEqual(['支付中', '支付中', '支付中'])
  hideLoading()
})
