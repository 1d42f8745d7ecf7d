/*
 * Runs `completeSignIn` against a mocked page stack and checks what it stores and where it leads.
 * `stack.pages` holds the pages that are open when the answer comes, and `road` records the
 * navigation. Storage works on the real `localStorage`, which is cleared before each test, while
 * timers are faked so that delays take no time.
 */
import type { SessionUser } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { globalData } from '@/app/globalData'
import type { Page } from '@/runtime/page'
import { storage } from '@/runtime/storage'
import { completeSignIn, type SignInWay } from './completeSignIn'

const road = vi.hoisted(() => ({ switchTab: vi.fn(), backOrHome: vi.fn() }))
const stack = vi.hoisted(() => ({ pages: [] as Page[] }))
// This module and `@/app/leave` share the spies of `road`, so a call counts whichever of them it
// goes through. The pages are read at each call, which lets a test swap them midway.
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

/**
 * The pages below are made once and reused, so the page handed to `completeSignIn` is the very
 * object that lies in the stack.
 */
const pageAt = (path: string) => ({ path, query: {} }) as Page
const home = pageAt('/pages/index/index')
const signInPage = pageAt('/utils/login/login')
const binding = pageAt('/utils/bindPhoneNum')

/** The answer comes while these pages are open. */
async function signIn(
  account: SessionUser,
  way: SignInWay,
  page?: Page,
  pages = page ? [home, page] : [home],
) {
  stack.pages = pages
  const done = completeSignIn(account, way, page)
  // Has to come before the await: a delay on a faked timer would otherwise never end, and neither
  // would `done`.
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
  // The renewed account replaces its old entry in first place. Added anew it would stand behind
  // user 2, or twice in the list.
  expect(storage.get('encryptedList')).toEqual([renewed, user(2)])
  expect([storage.get('token'), storage.get('userInfo')]).toEqual(['renewed', renewed])
})

const form = pageAt('/wageArrears/index')
// The last column is for a user who isn't new. On the number page above the sign-in page
// `backOrHome` gets 2; once the user is back on the sign-in page it gets no argument. With any
// other page in front nothing is called.
test.each<[string, SignInWay, Page | undefined, Page[], road: unknown[][]]>([
  ['with one tap', 'oneClick', undefined, [home], []],
  ['by SMS', 'sms', signInPage, [home, signInPage], [['backOrHome', 2]]],
  ['after going on to a form', 'sms', signInPage, [home, form], []],
  ['with a number', 'binding', binding, [home, signInPage, binding], [['backOrHome', 2]]],
  ['with a number, back on the sign-in page', 'binding', binding, [home, signInPage], [['backOrHome']]],
  ['with a number, gone from both', 'binding', binding, [home, form], []],
])(
  '%s a new user starts on Home, any other leaves the sign-in alone',
  async (_, way, page, pages, expected) => {
    // Lists the calls as name and arguments, grouped by spy and not by time.
    const taken = () =>
      Object.entries(road).flatMap(([step, { mock }]) => mock.calls.map((args) => [step, ...args]))
    await signIn(user(1), way, page, pages)
    expect(taken()).toEqual(expected)

    // `beforeEach` runs once per case, so the calls of the first sign-in must go before the second
    // is judged.
    vi.clearAllMocks()
    await signIn(user(1, { is_users: 1 }), way, page, pages)
    expect(taken()).toEqual([['switchTab', '/pages/index/index']])
    expect(storage.get('newUserLayerOverlay')).toBe(true)
  },
)

test("nobody goes on with what somebody else's session left open", async () => {
  // `beforeEach` doesn't reset `globalData`, so the earlier user is set here. User 2 has
  // `is_users` 0: the other id, not being new, is what leads to Home.
  globalData.userInfo = user(1)
  await signIn(user(2), 'oneClick')
  expect(road.switchTab).toHaveBeenCalledExactlyOnceWith('/pages/index/index')
})

test('whoever begins anew stays on what an invitation has opened since', async () => {
  stack.pages = [home, signInPage]
  const done = completeSignIn(user(1, { is_users: 1 }), 'sms', signInPage)
  // Swapped after the call has begun but before the timers run, which `signIn` can't do. The
  // sign-in page is gone by then, so the switch to Home that a new user otherwise gets must not
  // come.
  stack.pages = [home, pageAt('/gyq/detail/gyqInfo')]
  await vi.runAllTimersAsync()
  await done
  expect(road.switchTab).not.toHaveBeenCalled()
})
