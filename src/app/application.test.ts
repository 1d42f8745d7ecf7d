/*
 * Tests what the app does when it starts, goes to the background and comes back. The page stack,
 * the backend and the phone are mocked; storage, events and the tab bar are real. A test fills
 * storage and the mocks, calls launch, hide or initShow, lets the fake timers run so that the
 * steps started side by side can finish, and then looks at the calls and at storage.
 */
import type { Api } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { on } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { tabBar } from '@/runtime/tabBar'
import { hide, initShow, launch } from './application'

const HOME = '/pages/index/index'
const DETAIL = '/pagesZ/zhaoPingXiangQin'

/**
 * Hoisted, because vi.mock is moved above the imports and its factory would otherwise meet a
 * constant that isn't set yet.
 */
const road = vi.hoisted(() => ({
  pages: [] as { path: string }[],
  openPage: vi.fn(async () => true),
  relaunch: vi.fn(),
  switchTab: vi.fn(),
}))
vi.mock('@/runtime/stack', () => ({
  ...road,
  // Functions, so that they read the list at the time of the call: the tests put a new array into
  // road.pages.
  openPages: () => road.pages,
  topPage: () => road.pages.at(-1),
}))

const backend = vi.hoisted(() => ({ answers: {} as Record<string, object>, asked: [] as string[] }))
vi.mock('@/request/api', () => ({
  async apiPost(path: keyof Api) {
    backend.asked.push(path)
    // Without a prepared answer the code is 0, which refreshRole doesn't accept as a role.
    return backend.answers[path] ?? { code: 0, msg: '', data: null }
  },
}))

const phone = vi.hoisted(() => ({ location: 'granted', getPosition: vi.fn() }))
vi.mock('@/phone/permissions', () => ({
  async checkPermission() {
    // An empty state stands for a phone that fails to answer. The last row of the table below
    // expects the earlier consent to hold then.
    if (!phone.location) throw new Error('the phone can’t tell')
    return phone.location
  },
}))
vi.mock('@/phone/location', () => phone)
vi.mock('@/phone/network', () => ({ isConnected: async () => true, onConnectionChange: vi.fn() }))

const startImChat = vi.hoisted(() => vi.fn())
vi.mock('./session', async (load) => ({ ...(await load<object>()), startImChat }))

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  localStorage.clear()
  backend.asked = []
  backend.answers = {}
  road.pages = [{ path: HOME }]
  phone.getPosition.mockResolvedValue({ latitude: 24.5, longitude: 118.1 })
})

test('the first run asks for the position before it takes one, and signs nobody in', async () => {
  launch()
  initShow()
  await vi.runAllTimersAsync()
  expect(road.openPage).toHaveBeenCalledExactlyOnceWith(
    '/components/dialog/dialogPermission',
    expect.objectContaining({ title: '开启你的位置' }),
  )
  expect(phone.getPosition).not.toHaveBeenCalled()
  expect(startImChat).not.toHaveBeenCalled()
  expect(backend.asked).not.toContain('/user/checkKickingInfo')
})

test.each([
  ['granted', false, true],
  ['denied', true, false],
  ['prompt-with-rationale', true, false],
  // It was allowed for one time only: the phone asks again.
  ['prompt', true, true],
  ['prompt', false, false],
  ['', true, true],
])(
  'later runs follow the phone: %j, agreed before: %s, takes a position: %s',
  async (state, agreed, allowed) => {
    // Marks the first run as past: initApp then checks the permission instead of asking its own
    // question.
    storage.set('hasAgreedPermissionLocation', true)
    storage.set('hasAgreedLocation', agreed)
    // An old position tells the outcomes apart: it is either replaced by the new fix or cleared.
    storage.set('userLatLng', { latitude: 1, longitude: 1 })
    phone.location = state
    // Loads the application afresh, so no row inherits what a module remembered from the row
    // before.
    vi.resetModules()
    ;(await import('./application')).launch()
    await vi.runAllTimersAsync()
    expect(road.openPage).not.toHaveBeenCalled()
    expect(storage.get('userLatLng')).toEqual(allowed ? { latitude: 24.5, longitude: 118.1 } : '')
    expect(storage.get('hasAgreedLocation')).toBe(allowed)
  },
)

// The limit itself still counts as a short absence; one millisecond more begins anew. Home only
// gets the event, other pages are relaunched.
test.each([
  ['an hour', 3_600_000, DETAIL, []],
  ['more than an hour', 3_600_001, DETAIL, ['relaunch']],
  ['more than an hour', 3_600_001, HOME, ['event']],
])('back after %s (%i ms) on %s', async (_name, away, path, expected) => {
  // Two pages, or leaveLonePage would act as well.
  road.pages = [{ path: HOME }, { path }]
  hide()
  vi.advanceTimersByTime(away)
  const steps: string[] = []
  const stop = on('appBackgroundTimeout', () => steps.push('event'))
  road.relaunch.mockImplementation(() => steps.push('relaunch'))
  initShow()
  stop()
  expect(steps).toEqual(expected)
})

test.each([
  [[DETAIL], true],
  [['/pages/gyq/index'], false],
  [[HOME, DETAIL], false],
])('with %j open the app moves to Home: %s', async (paths, moves) => {
  road.pages = paths.map((path) => ({ path }))
  initShow()
  await vi.runAllTimersAsync()
  expect(road.switchTab.mock.calls).toEqual(moves ? [[HOME]] : [])
})

test('the second tab follows the role that the backend knows, else the stored one', async () => {
  storage.set('roleStatus', 2)
  backend.answers['/user/get_userinfo'] = { code: 200, data: { user_info: { role_status: 1 } } }
  initShow()
  await vi.runAllTimersAsync()
  expect(tabBar.items[1]!.text).toBe('招牛人')

  // Set again, since the first answer has overwritten the stored role with 1.
  storage.set('roleStatus', 2)
  backend.answers['/user/get_userinfo'] = { code: 0, msg: '' }
  initShow()
  await vi.runAllTimersAsync()
  expect(tabBar.items[1]!.text).toBe('找工作')
})
