/*
 * Checks that an arriving profile renews the stored session only while the token it was asked with
 * is still stored, and that one without `user_info` is filled up from the session.
 */
import type { SessionUser } from '@contract'
import { afterEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { loadProfile } from './profile'

afterEach(() => vi.unstubAllGlobals())

const session = (token: string, real_name: string) => ({ token, real_name, role_status: 2 }) as SessionUser
const answer = (data: object) => Response.json({ code: 200, msg: '', data })

test.each([
  ['the same user', 'A', { token: 'A', real_name: '新名', role_status: 1 }, 1],
  ['another user', 'B', { token: 'B', real_name: '旧名', role_status: 2 }, 2],
  ['nobody', '', '', 2],
])('a profile that arrives when %s is signed in', async (_who, token, user, role) => {
  const sign = (token: string) => {
    storage.set('token', token)
    storage.set('userInfo', token && session(token, '旧名'))
  }
  // A asks, and the stub signs in the row's user before it answers, so the token changes while
  // `loadProfile` waits. The stored role is 2 and the answer's is 1, which tells a renewed session
  // from an untouched one.
  sign('A')
  storage.set('roleStatus', 2)
  vi.stubGlobal('fetch', async () => {
    sign(token)
    return answer({ user_info: { real_name: '新名', role_status: 1 } })
  })
  await loadProfile()
  expect([storage.get('userInfo'), storage.get('roleStatus')]).toEqual([user, role])
})

test('somebody new, without a user_info, has a whole profile, and stays who he is', async () => {
  const user = { ...session('A', ''), nickname: '工友0088', mobile: '13800000088' }
  storage.set('token', 'A')
  storage.set('userInfo', user)
  // The answer has no mobile, nickname or role, so those of the session must survive.
  vi.stubGlobal('fetch', async () => answer({ real_name: '江大河', avatar: '', score: 20, money: 0 }))
  const profile = await loadProfile()
  expect(profile).toMatchObject({ score: 20, user_info: { real_name: '江大河' }, jobs: [], projects: [] })
  expect(storage.get('userInfo')).toEqual({ ...user, real_name: '江大河' })
})
