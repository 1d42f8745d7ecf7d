import type { SessionUser } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { globalData } from '@/app/globalData'
import { storage } from '@/runtime/storage'
import { completeSignIn, type SignInWay } from './completeSignIn'

const road = vi.hoisted(() => ({ switchTab: vi.fn(), backOrHome: vi.fn() }))
const stack = vi.hoisted(() => ({ pages: [] as { query: object }[] }))
vi.mock('@/runtime/stack', () => ({
  ...road,
  openPages: () => stack.pages,
  topPage: () => stack.pages.at(-1),
}))
vi.mock('@/app/leave', () => road)
vi.mock('@/app/autoLogin', () => ({ syncLoginState: vi.fn() }))
vi.mock('@/app/session', () => ({ startImChat: vi.fn() }))

const user = (id: number, values: Partial<SessionUser> = {}) =>
  ({ id, token: `token ${id}`, role_status: 2, is_users: 0, ...values }) as SessionUser

async function signIn(account: SessionUser, way: SignInWay) {
  const done = completeSignIn(account, way)
  await vi.runAllTimersAsync()
  await done
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  localStorage.clear()
})

test('an account that signs in again keeps its place among those of the device', async () => {
  await signIn(user(1), 'sms')
  await signIn(user(2), 'sms')
  const renewed = user(1, { token: 'renewed' })
  await signIn(renewed, 'password')
  expect(storage.get('encryptedList')).toEqual([renewed, user(2)])
  expect([storage.get('token'), storage.get('userInfo')]).toEqual(['renewed', renewed])
})

test.each<[SignInWay, road: [string, ...unknown[]][]]>([
  ['oneClick', []],
  ['sms', [['backOrHome', 2]]],
  ['binding', [['backOrHome', 2]]],
])('after %s a new user starts on Home, any other goes back', async (way, expected) => {
  const taken = () =>
    Object.entries(road).flatMap(([step, { mock }]) => mock.calls.map((args) => [step, ...args]))
  await signIn(user(1), way)
  expect(taken()).toEqual(expected)

  vi.clearAllMocks()
  await signIn(user(1, { is_users: 1 }), way)
  expect(taken()).toEqual([['switchTab', '/pages/index/index']])
  expect(storage.get('newUserLayerOverlay')).toBe(true)
})

test('who goes back himself after binding his number leaves the sign-in page, too', async () => {
  const [home, page, binding] = [{ query: {} }, { query: {} }, { query: {} }]
  stack.pages = [home, page, binding]
  const done = completeSignIn(user(1), 'binding')
  stack.pages = [home, page]
  await vi.runAllTimersAsync()
  await done
  expect(road.backOrHome).toHaveBeenCalledExactlyOnceWith(1)
  stack.pages = []
})

test("nobody goes on with what somebody else's session left open", async () => {
  globalData.userInfo = user(1)
  await signIn(user(2), 'oneClick')
  expect(road.switchTab).toHaveBeenCalledExactlyOnceWith('/pages/index/index')
})
