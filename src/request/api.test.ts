/*
 * Runs `apiPost` against a stubbed `fetch` and checks what an answer leaves behind. The stored
 * token, the number of sign-in prompts and the code given to the caller are what counts. A
 * listener on 'LoginAuthPop' counts the prompts and is taken off before the expectations, so a
 * failing one doesn't leave it to later tests.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { on } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { apiPost } from './api'

afterEach(() => vi.unstubAllGlobals())

test.each([
  ['a refused token', 401, 'mine', '', 1],
  ['a refused token that has been replaced meanwhile', 401, 'newer', 'newer', 0],
  ['a code 401 in a failure', 500, 'mine', '', 1],
  ['a code 401 in an answer', 200, 'mine', 'mine', 0],
])('%s (%i) leaves the right session', async (_name, status, stored, left, prompts) => {
  const prompt = vi.fn()
  const stop = on('LoginAuthPop', prompt)
  storage.set('token', 'mine')
  vi.stubGlobal('fetch', async () => {
    // This runs after `apiRequest` has read 'mine', so in the second row `endSession('mine')`
    // meets 'newer' and returns without a prompt.
    storage.set('token', stored)
    return new Response('{"code":401,"msg":"请先登录","data":null}', { status })
  })
  await apiPost('/user/logout').catch(() => {})
  stop()
  expect(storage.get('token')).toBe(left)
  expect(prompt).toHaveBeenCalledTimes(prompts)
})

test.each([
  ['/user/get_userinfo', 0],
  ['/tool/join_collection', 1],
] as const)('a visitor who is refused %s is led to sign in %i times', async (path, prompts) => {
  const prompt = vi.fn()
  const stop = on('LoginAuthPop', prompt)
  storage.remove('token')
  vi.stubGlobal('fetch', async () => new Response('{"code":401}', { status: 401 }))
  await apiPost(path, {} as never).catch(() => {})
  stop()
  expect(prompt).toHaveBeenCalledTimes(prompts)
})

test.each([
  ['/weixiu/check_deposit', null, 500],
  ['/weixiu/check_deposit', { insufficient_deposit: 0 }, 200],
] as const)('%s with another code and %j counts as %i', async (path, data, code) => {
  // Null is empty, so its 500 stays; `{ insufficient_deposit: 0 }` has a field, so the path's
  // success code 200 replaces the 500.
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ code: 500, msg: '暂无数据', data })))
  expect((await apiPost(path)).code).toBe(code)
})
