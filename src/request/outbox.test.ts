/*
 * Drives the outbox through a fake channel and a fake clock. Messages go in by `sendCards` or
 * `sendNow`, and `channel.left` records what really went out and in which order. `begin` plays a
 * restart: the modules are loaded afresh while localStorage stays. Later tests hand `compareWith`
 * a history and check which messages are confirmed, still kept or lost.
 */
import type { ChatMessage } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'

/** A channel that takes what it is given while it is open, and never answers. */
const channel = vi.hoisted(() => ({ isOpen: true, left: [] as ChatMessage[] }))
// `push` returns the new length, at least 1, so an open channel gives true and a closed one false,
// as the real `sendMessage` does.
vi.mock('./myImChat', () => ({
  MyImChat: { sendMessage: (message: ChatMessage) => channel.isOpen && !!channel.left.push(message) },
}))

const START = 1.7e12
const chat = 'C2C2'
const circle = 'GROUP9'
/**
 * The sender 1 and the role 2 match the session that `beforeEach` stores, so a message belongs to
 * the current user unless a test says otherwise.
 */
const said = (ID: string, more = {}) =>
  ({
    ID,
    type: 'TIMTextElem',
    payload: { text: ID },
    conversationType: 'C2C',
    conversationID: chat,
    from: 1,
    role_status: 2,
    ...more,
  }) as ChatMessage
const toCircle = (ID: string, text: string) =>
  said(ID, {
    conversationType: 'GROUP',
    conversationID: undefined,
    groupId: 9,
    role_status: undefined,
    payload: { text },
  })

/** The app begins anew on this phone. */
async function begin() {
  vi.resetModules()
  const outbox = await import('./outbox')
  // Imported after the reset, like the outbox, so that both share one fresh instance of the
  // events; an `emit` from an older one would not reach the new listeners.
  const { emit } = await import('@/runtime/events')
  function connect() {
    channel.isOpen = true
    emit('chat-connected', undefined)
  }
  return { ...outbox, connect }
}
const left = () => channel.left.map(({ ID }) => ID)

beforeEach(() => {
  // This comes first because the localStorage that one test stubs has no `clear`.
  vi.unstubAllGlobals()
  vi.useFakeTimers({ now: START })
  localStorage.clear()
  storage.set('userInfo', { id: 1 } as never)
  storage.set('roleStatus', 2)
  Object.assign(channel, { isOpen: true, left: [] })
})

test('cards wait for a connection, over a restart too, and leave once and in their order', async () => {
  channel.isOpen = false
  const before = await begin()
  before.sendCards(said('card'), said('line'))
  before.sendCards(said('as a boss', { role_status: 1 }))
  // The message below still says it is from 1, so only the user signed in at that moment sets it
  // apart.
  storage.set('userInfo', { id: 7 } as never)
  before.sendCards(said('of another'))
  storage.set('userInfo', { id: 1 } as never)
  expect(before.isWaiting('card')).toBe(true)

  vi.advanceTimersByTime(60_000)
  const { connect, isWaiting, unconfirmedIn } = await begin()
  expect(unconfirmedIn(chat).map(({ ID }) => ID)).toEqual(['card', 'line'])
  connect()
  // A second connection while 'line' waits for its turn must not send 'card' again.
  connect()
  expect(left()).toEqual(['card'])
  vi.advanceTimersByTime(200)
  expect(left()).toEqual(['card', 'line'])
  // The time is that of leaving, a minute after START, not that of being handed over.
  expect(channel.left[0]!.time).toBe(String(START / 1000 + 60))
  expect(isWaiting('line')).toBe(false)

  await begin()
  vi.advanceTimersByTime(60_000)
  expect(left()).toEqual(['card', 'line'])
})

test('a text leaves only now: later its writer has to say it again', async () => {
  channel.isOpen = false
  const { connect, sendNow } = await begin()
  const back = sendNow(said('in time'))
  connect()
  expect(await back).toBe(true)

  channel.isOpen = false
  const gone = sendNow(said('too late'))
  // After 4000 ms without a connection `sendNow` gives up and answers false, and the connection
  // that follows must not send the text.
  vi.advanceTimersByTime(4000)
  expect(await gone).toBe(false)
  connect()
  await begin()
  expect(left()).toEqual(['in time'])
})

test('what has left counts as sent though the phone has no room to keep it', async () => {
  const { sendNow, unconfirmedIn } = await begin()
  // Held before the stub takes its place: `getItem` below would otherwise call itself without end.
  const { localStorage } = globalThis
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => localStorage.getItem(key),
    removeItem: () => {},
    setItem() {
      throw new DOMException('full', 'QuotaExceededError')
    },
  })
  expect(await sendNow(said('mine'))).toBe(true)
  expect(unconfirmedIn(chat)).toHaveLength(1)
})

// Histories run from the newest message to the oldest, and 'a' was the newest known before 'mine'
// was sent. One that reaches 'a', or is whole, without 'mine' proves it lost after 5000 ms, but
// not yet after 4000. One that stops at 'b' leaves a gap where 'mine' may be. The last two rows
// both have an `at` before the sending, but only in the last is the clock itself behind it.
test.each([
  { history: ['b', 'mine', 'a'], found: 'there' },
  { history: ['b', 'a'], found: 'lost' },
  { history: ['c', 'b'], found: 'nobody knows' },
  { history: ['c', 'b'], isWhole: true, found: 'lost' },
  { history: ['b', 'a'], after: 4000, found: 'on its way' },
  // It left while the history was being read.
  { history: ['b', 'a'], after: 1000, began: -1000, found: 'on its way' },
  // The phone's clock was set back.
  { history: ['b', 'a'], after: -3_600_000, found: 'lost' },
])(
  'a history of $history, $after ms later, says: $found',
  async ({ history, isWhole = false, after = 5000, began = after, found }) => {
    const { compareWith, isLost, isTraced, newestIn, sendNow, unconfirmedIn } = await begin()
    newestIn.set(chat, 'a')
    await sendNow(said('mine'))
    vi.setSystemTime(START + after)
    const messages = history.map((ID) => said(ID))
    expect(isTraced(chat, new Map(messages.map(({ ID }) => [ID, 1])))).toBe(history.includes('a'))
    compareWith(chat, { messages, isWhole, at: START + began })
    const isKept = unconfirmedIn(chat).length > 0
    // 'there' and 'nobody knows' give the same pair, [false, false]: in both the message is no
    // longer kept, nor called lost.
    expect([isKept, isLost('mine')]).toEqual([found === 'lost' || found === 'on its way', found === 'lost'])
  },
)

test('a circle has them under other IDs: two equal ones need two', async () => {
  const { compareWith, isLost, newestIn, sendNow, unconfirmedIn } = await begin()
  newestIn.set(circle, 'a')
  // Sent one after the other, so that 'one' is the older and gets the first match.
  for (const ID of ['one', 'two']) await sendNow(toCircle(ID, '在吗'))
  vi.advanceTimersByTime(5000)
  const history = (...IDs: string[]) => IDs.map((ID) => toCircle(ID, ID.startsWith('x') ? '在吗' : '早'))

  // The one before "a" was said earlier.
  const first = { messages: history('b', 'x2', 'a', 'x1'), isWhole: false, at: Date.now() }
  // Only 'x2' is newer than 'a' and has the same text, so it confirms 'one' and nothing is left
  // for 'two'.
  expect([...compareWith(circle, first)]).toEqual(['one'])
  expect(isLost('two')).toBe(true)
  // The same history again confirms nothing: 'x2' is already spent on 'one'.
  expect([...compareWith(circle, first)]).toEqual([])
  const second = { messages: history('x3', 'b', 'x2', 'a'), isWhole: false, at: Date.now() }
  // 'x3' is new and equal, so it confirms 'two', although that had counted as lost.
  expect([...compareWith(circle, second)]).toEqual(['two'])
  expect(unconfirmedIn(circle)).toEqual([])
})
