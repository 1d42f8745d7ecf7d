import { expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { checkToken } from './checkToken'

const apiPost = vi.hoisted(() => vi.fn())
vi.mock('@/request/api', () => ({ apiPost }))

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
