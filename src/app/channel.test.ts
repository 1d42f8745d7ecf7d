/*
 * Runs MyImChat against a real WebSocket server in the same process, and checks signing in, beats,
 * reconnecting, listeners, the messages it builds and the unread badge. The app's timers and date
 * are faked while the network runs in real time, so a test moves the app's clock by hand and then
 * waits with until for what the server receives. Tests that need a connection get it from restart,
 * which also hands over the frames seen so far.
 */
import { setImmediate } from 'node:timers/promises'
import type { AddressInfo } from 'node:net'
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type WebSocket, WebSocketServer } from 'ws'
import { on } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { tabBar } from '@/runtime/tabBar'
import { MyImChat } from '@/request/myImChat'
import { globalData } from './globalData'
import { unwatchUnreadCount, updateUnreadBadge, watchUnreadCount } from './unread'

const frontPage = vi.hoisted(() => ({ value: {} }))
vi.mock('@/runtime/stack', () => ({ frontPage }))
// Each connection asks for the counts.
const apiPost = vi.hoisted(() => vi.fn(async () => ({ code: 0, msg: '', data: null })))
vi.mock('@/request/api', () => ({ apiPost }))

/**
 * Port 0 lets the system pick a free one; restart reads it from the server's address.
 */
const server = new WebSocketServer({ port: 0 })
afterAll(() => server.close())

interface Connection {
  socket: WebSocket
  /** What the app has sent. */
  frames: unknown[]
}
let connections: Connection[]
server.on('connection', (socket) => {
  const frames: unknown[] = []
  connections.push({ socket, frames })
  socket.on('message', (message) => frames.push(JSON.parse(String(message))))
})

/** Real time, for the network: the app's clock stands still meanwhile. */
async function until(done: () => unknown) {
  // performance isn't among the faked clocks, so these five seconds are real.
  const latest = performance.now() + 5000
  while (!done()) {
    expect(performance.now(), 'waits too long').toBeLessThan(latest)
    // Gives the event loop a turn to handle the sockets. A loop without it would block the very
    // frames it waits for.
    await setImmediate()
  }
}

/** Resolves with the new connection once it has signed in and every other one is closed. */
async function restart() {
  // Earlier connections stay in the list after they close, so only a count above this one shows
  // that a new one has come.
  const known = connections.length
  MyImChat.destroy()
  // The number is the time between beats: the first test moves the clock by as much to get a PING.
  globalData.MyImChat = MyImChat.getInstance(
    `ws://localhost:${(server.address() as AddressInfo).port}`,
    50_000,
  )
  watchUnreadCount()
  // The first frame is the LOGIN. Waiting for it, and for the old sockets to go, lets tests count
  // frames from a known start.
  await until(
    () => connections.length > known && server.clients.size === 1 && connections.at(-1)!.frames.length,
  )
  return connections.at(-1)!
}

beforeEach(() => {
  // Only these are faked, as until needs the real performance clock. The date shows up in built
  // messages in seconds: 1.7e12 ms becomes 1700000000.
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
    now: 1.7e12,
  })
  connections = []
  localStorage.clear()
  storage.set('token', 'session')
  storage.set('roleStatus', 2)
})
afterEach(async () => {
  unwatchUnreadCount()
  await until(() => server.clients.size === 0)
})

test('signs in on every connection, keeps it though nothing answers, and comes back after a drop', async () => {
  const first = await restart()
  expect(first.frames).toEqual([
    { conversationType: 'LOGIN', token: 'session', 'device-type': 'app', longitude: '', latitude: '' },
  ])

  // The LOGIN above had empty coordinates. Stored now, the position must go out with the next
  // beat, without a new connection.
  storage.set('userLatLng', { longitude: 113.3, latitude: 23.1 })
  vi.advanceTimersByTime(50_000)
  await until(() => first.frames.length === 2)
  expect(first.frames[1]).toEqual({ conversationType: 'PING', longitude: 113.3, latitude: 23.1 })
  vi.advanceTimersByTime(50_000)
  await until(() => first.frames.length === 3)
  expect(connections).toHaveLength(1)

  // The clock has to move until the app tries again, but no further, or its timers could fire
  // while the real handshake is under way. This flag marks that moment.
  let connects = false
  class Watched extends globalThis.WebSocket {
    constructor(url: string) {
      super(url)
      connects = true
    }
  }
  vi.stubGlobal('WebSocket', Watched)
  // Cuts the connection without a closing handshake, as a lost network does.
  first.socket.terminate()
  await until(() => {
    // From then on the network takes its time: the app's clock must not run out meanwhile.
    if (!connects) vi.advanceTimersByTime(100)
    return connections[1]?.frames.length
  })
  vi.unstubAllGlobals()
  const { frames } = connections[1]!
  expect(frames).toMatchObject([{ conversationType: 'LOGIN', longitude: 113.3 }])
  // One interval must add exactly one PING to the LOGIN. A beat left over from the dropped
  // connection would make it more.
  vi.advanceTimersByTime(50_000)
  await until(() => frames.length > 1)
  expect(frames).toHaveLength(2)
})

test('hands each frame once to every listener, whatever the number of restarts', async () => {
  const heard: string[] = []
  const first = () => heard.push('first')
  const second = () => heard.push('second')
  // The first listener is added twice but must be heard once, in the order of first adding.
  for (const listener of [first, second, first]) MyImChat.on('onConversationListUpdated', listener)
  const counted = vi.fn()
  const stop = on('TotalUnreadMessageCount', counted)
  const counts = { chat_data: 3, private_data: 0, other_data: 0, pt_data: 3 }
  // One socket keeps its order, so once the counts have arrived the two frames before them have
  // been handled, including the one that nobody listens to.
  const push = async ({ socket }: Connection) => {
    socket.send('{"name":"nobodyListens"}')
    socket.send('{"name":"onConversationListUpdated","data":null}')
    socket.send(JSON.stringify({ name: 'onTotalUnreadMessageCountUpdated', data: counts }))
    await until(() => counted.mock.calls.length)
  }

  await restart()
  // Not awaited, so the next restart destroys a connection that is still being made. Neither it
  // nor the earlier one may deliver the frames again.
  void restart()
  await push(await restart())
  expect(heard).toEqual(['first', 'second'])
  expect(counted.mock.calls).toEqual([[counts]])

  MyImChat.off('onConversationListUpdated', first)
  counted.mockClear()
  await push(await restart())
  expect(heard).toEqual(['first', 'second', 'second'])

  stop()
  MyImChat.off('onConversationListUpdated', second)
})

const context = {
  room_id: 7,
  profile: { user: { id: 1, real_name: '', nickname: '小张' }, to_user: { id: 2 } },
}
const groupContext = { room_id: 9, avatar: 'a.png', name: '张三', from: 1, to: 5 }
const text = { text: '你好' }
const card = { data: '{"type":"TIP"}', description: '提示' }
/**
 * The ID joins the room, the seconds and up to eight digits that differ from run to run, so only
 * its form is checked.
 */
const built = (room: number) => ({
  ID: expect.stringMatching(RegExp(`^${room}-1700000000-\\d{1,8}$`)),
  time: '1700000000',
  isPeerRead: '',
  from: 1,
  flow: 'out',
  status: 'success',
})
/**
 * The nickname steps in for the empty real name. The receiver is the number 2, whether '2' or 2
 * was given.
 */
const direct = { ...built(7), nick: '小张', to: 2, role_status: 2 }
const group = { ...built(9), conversationType: 'GROUP', nick: '张三', avatar: 'a.png', groupId: 9 }

test('builds the four kinds of messages', () => {
  expect(MyImChat.createTextMessage({ conversationType: 'C2C', to: '2', payload: text }, context)).toEqual({
    ...direct,
    conversationType: 'C2C',
    conversationID: 'C2C2',
    type: 'TIMTextElem',
    payload: text,
    isResumeTips: false,
    isRedDot: true,
  })
  const options = { conversationType: 'PRIVATE_C2C', to: 2, payload: card, isRedDot: false } as const
  expect(MyImChat.createCustomMessage(options, context)).toEqual({
    ...direct,
    conversationType: 'PRIVATE_C2C',
    conversationID: 'PRIVATE_C2C2',
    type: 'TIMCustomElem',
    payload: card,
    isRedDot: false,
  })
  expect(MyImChat.createGroupTextMessage({ to: 'all', payload: text }, groupContext)).toEqual({
    ...group,
    to: 'all',
    type: 'TIMTextElem',
    payload: text,
  })
  // Without a receiver of its own the message takes `to` from the context, here 5; the one above
  // keeps its 'all'.
  expect(MyImChat.createGroupCustomMessage({ payload: card }, groupContext)).toEqual({
    ...group,
    to: 5,
    type: 'TIMCustomElem',
    payload: card,
  })
})

test('sends only over an open connection, and says so', async () => {
  const message = MyImChat.createGroupTextMessage({ to: 'all', payload: text }, groupContext)
  const receipt = { readType: 'C2C', conversationType: 'MESSAGE_READ', to: 2, from: 1 } as const
  expect(MyImChat.sendMessage(message)).toBe(false)
  // restart runs up to its first wait at once, so the socket exists but isn't open yet. What is
  // sent now is dropped, not kept for later.
  const connecting = restart()
  expect(MyImChat.sendMessage(message)).toBe(false)
  MyImChat.setMessageRead(receipt)

  const { frames } = await connecting
  expect(MyImChat.sendMessage(message)).toBe(true)
  MyImChat.setMessageRead(receipt)
  // LOGIN, message and one receipt: the receipt from before the opening would have made four.
  await until(() => frames.length === 3)
  expect(frames.slice(1)).toEqual([message, { ...receipt, role_status: 2 }])

  unwatchUnreadCount()
  expect(MyImChat.sendMessage(message)).toBe(false)
  // There is no event to wait for, so 50 real milliseconds give the closing time to set off a
  // reconnect, if it wrongly did.
  const soon = performance.now() + 50
  await until(() => performance.now() > soon)
  expect(vi.getTimerCount(), 'a closed connection neither beats nor comes back').toBe(0)
})

test('asks for neither counts nor history while nobody is signed in', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  apiPost.mockClear()
  storage.remove('token')
  await restart()
  await expect(MyImChat.getMessageList({ conversationID: '2', page: 15 })).rejects.toBe('没有token')
  expect(apiPost).not.toHaveBeenCalled()
})

// The counts are chat, private and other. The first two are added as numbers even when they come
// as text: '3' and '4' give 7, not 34. Above 99 the badge reads 99+. Other news only gives a red
// dot, and only while the badge is empty. On the My page the badge is left alone.
test.each([
  { counts: [0, 0, 0], badge: '', redDot: false },
  { counts: ['0', '0', '5'], badge: '', redDot: true },
  { counts: ['3', '4', 0], badge: '7', redDot: false },
  { counts: [2, 0, 9], badge: '2', redDot: false },
  { counts: [98, 1, 0], badge: '99', redDot: false },
  { counts: [99, 1, 0], badge: '99+', redDot: false },
  { counts: [5, 0, 0], path: '/pages/my/index', badge: 'as it was', redDot: false },
])('$counts unread give the My tab "$badge"', ({ counts, path = '/pages/index/index', badge, redDot }) => {
  frontPage.value = { path }
  const myTab = tabBar.items[2]!
  myTab.badge = 'as it was'
  const [chat_data, private_data, other_data] = counts as [number, number, number]
  updateUnreadBadge({
    name: 'onTotalUnreadMessageCountUpdated',
    data: { chat_data, private_data, other_data, pt_data: 0 },
  })
  expect(myTab).toMatchObject({ badge, redDot })
})
