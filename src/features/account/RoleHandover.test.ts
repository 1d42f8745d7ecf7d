/*
 * Mounts the hand-over page for a role, clicks its button and checks the stored role, the tab bar,
 * the way taken and whether messages were set read. Navigation and requests are mocked, and
 * `answer` and `front` steer them from within a test. Storage and tab bar are the real ones and
 * outlast a test, so `handOver` sets both before it mounts the page.
 */
import { createApp } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { setRoleTab, tabBar } from '@/runtime/tabBar'
import RoleHandover from './RoleHandover.vue'

const road = vi.hoisted(() => ({
  query: {},
  goBack: vi.fn(),
  redirectTo: vi.fn(),
  switchTab: vi.fn(),
  openPage: vi.fn(),
}))
/**
 * `usePage` gives `road` as well, so the user counts as still there while both are the same
 * object.
 */
let front: object = road
vi.mock('@/runtime/stack', () => ({ ...road, topPage: () => front }))
vi.mock('@/runtime/page', () => ({ usePage: () => road }))

let answer: object
const setMessageRead = vi.hoisted(() => vi.fn())
vi.mock('@/request/myImChat', () => ({ MyImChat: { setMessageRead } }))
vi.mock('@/request/api', () => ({ apiPost: async () => answer }))

beforeEach(() => vi.clearAllMocks())

async function handOver(role: 1 | 2, query: object) {
  storage.set('roleStatus', role)
  setRoleTab(role)
  road.query = query
  const page = document.createElement('div')
  createApp(RoleHandover, { role }).mount(page)
  const button = page.querySelector('button')!
  button.click()
  await vi.waitFor(() => expect(button.disabled).toBe(false))
}

// A missing menu and the text "undefined" both lead back. A tab page needs `switchTab`, other
// pages `redirectTo`, and each path gains its leading slash.
test.each([
  [1, {}, 'goBack', []],
  [1, { menu: 'undefined', type: 'undefined' }, 'goBack', []],
  [1, { menu: 'pages/zp/index' }, 'switchTab', ['/pages/zp/index']],
  [2, { menu: 'pagesQ/faBuZhiWei', type: '1' }, 'redirectTo', ['/pagesQ/faBuZhiWei']],
  [1, { menu: 'pagesM/woDeFaBu', messageType: 'x' }, 'redirectTo', ['/pagesM/woDeFaBu', {}]],
  [2, { menu: 'pagesM/woDeFaBu', messageType: 'x' }, 'redirectTo', ['/pagesM/woDeFaBu', { type: '' }]],
] as const)('role %i opened with %o goes on', async (role, query, way, to) => {
  answer = { code: 1 }
  await handOver(role, query)
  expect(road[way]).toHaveBeenCalledExactlyOnceWith(...to)
  expect(storage.get('roleStatus')).toBe(3 - role)
  // With a `messageType` the role is stored all the same, but no message is set read, and for role
  // 1 the second tab reads 招牛人 instead of 找工作.
  const announced = !('messageType' in query)
  expect(tabBar.items[1]!.text).toBe((role === 1) === announced ? '找工作' : '招牛人')
  expect(setMessageRead).toHaveBeenCalledTimes(announced ? 1 : 0)
})

test('whoever has gone on when the answer comes stays there', async () => {
  answer = { code: 1 }
  // A new object is never identical to `road`, so the page counts as left. The role still changes;
  // only the navigation is dropped.
  front = {}
  await handOver(1, { menu: 'pages/zp/index' })
  expect([storage.get('roleStatus'), road.switchTab.mock.calls]).toEqual([2, []])
  // `clearAllMocks` doesn't touch `front`. Left as it is, it could keep `goBack` from being called
  // in the next test for the wrong reason.
  front = road
})

test('a refused hand-over changes nothing', async () => {
  answer = { code: 0, msg: '请稍后再试' }
  await handOver(2, {})
  expect([storage.get('roleStatus'), setMessageRead.mock.calls, road.goBack.mock.calls]).toEqual([2, [], []])
})
