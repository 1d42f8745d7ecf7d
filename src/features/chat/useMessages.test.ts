/*
 * Mounts a real chat in a bare Vue app over a paged history held in an array, and checks what its
 * timeline shows after gaps, refusals and a dead connection. `open` fills `kept`, mounts the chat
 * and waits for its newest page; the tests then change `kept`, emit connection events and compare
 * `ids()` and the cursors in `asked`. These variables are shared by the whole file, so a test sets
 * them before the reading that they are to affect.
 */
import type { ChatMessage } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { MyImChat } from '@/request/myImChat'
import { emit } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { useMessages, type Chat } from './useMessages'

/**
 * The mock factories run before the module's own variables exist, hence `hoisted`. One object
 * serves as the chat's page and as the front page, so the chat takes itself to be in front, and
 * `isConnected` keeps its retries going.
 */
const page = vi.hoisted(() => ({ element: { isConnected: true }, close: [] as (() => void)[] }))
vi.mock('@/runtime/stack', () => ({ frontPage: { value: page } }))
vi.mock('@/runtime/page', async () => {
  const { on } = await import('@/runtime/events')
  return {
    usePage: () => page,
    onShow: () => {},
    onEvent: (...listener: Parameters<typeof on>) => page.close.push(on(...listener)),
  }
})

const PAGE = 15
const message = (ID: string, more = {}) =>
  ({
    ID,
    type: 'TIMTextElem',
    payload: { text: ID },
    time: 1,
    flow: 'in',
    conversationType: 'C2C',
    ...more,
  }) as ChatMessage

/** What the backend has, oldest first. A deaf channel: nothing is told but by the history. */
let kept: ChatMessage[]
/**
 * The cursors of the requests that were answered; a refused one isn't noted.
 */
let asked: string[]
/** Some backends answer the newest page whatever they are asked for. */
let heedsCursor: boolean
/** So many times it refuses first. */
let refusals = 0

/**
 * A cursor is the index of the oldest message already given. With 75 kept, '' brings 60 to 74 and
 * the cursor '60', which brings 45 to 59. Pages run from the newest message to the oldest, and an
 * empty one has no data at all.
 */
async function getHistory(cursor: string) {
  if (refusals-- > 0) return { code: 500, msg: '系统繁忙', data: null as never }
  asked.push(cursor)
  const end = heedsCursor && cursor ? Number(cursor) : kept.length
  const start = Math.max(0, end - PAGE)
  const messageList = kept.slice(start, end).reverse()
  const data = { messageList, nextReqMessageID: String(start), isCompleted: heedsCursor && start === 0 }
  return { code: 200, msg: '', data: messageList.length ? data : (null as never) }
}

let chat: Chat
const ids = () => chat.timeline.rows.map(({ message }) => message.ID).join(' ')
const numbers = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => String(from + i))

async function open(count: number) {
  kept = numbers(0, count).map((ID) => message(ID))
  createApp({
    setup() {
      chat = useMessages({
        type: 'C2C',
        to: '2',
        getHistory,
        isShown: () => true,
        tellRead: () => {},
        senderOf: () => undefined,
        // The conversation ID has to equal `type + to`, by which the chat looks up its own sent
        // messages.
        newText: async (text) =>
          message(text, { from: 1, flow: 'out', conversationID: 'C2C2', isPeerRead: '' }),
        newTip: async () => undefined,
      })
      return () => null
    },
  }).mount(document.createElement('div'))
  await vi.waitUntil(() => chat.isOpen)
}

beforeEach(() => {
  // The mounted apps are never unmounted, so chats of earlier tests would otherwise still answer
  // the events of the next one.
  for (const stop of page.close.splice(0)) stop()
  localStorage.clear()
  // Without a token `sendText` asks for a login and sends nothing.
  storage.set('token', 'session')
  storage.set('userInfo', { id: 1 } as never)
  asked = []
  heedsCursor = true
  vi.spyOn(MyImChat, 'sendMessage').mockReturnValue(true)
})

test('a gap is closed from the newest message back to what was known, and older ones go on before it', async () => {
  await open(40)
  expect(ids()).toBe(numbers(25, 40).join(' '))
  kept.push(...numbers(40, 75).map((ID) => message(ID)))
  asked = []
  emit('chat-connected', undefined)
  // It comes before the answer does.
  chat.receive([message('75')])
  // The 15 old rows and the live message make 16, so more than that shows that the pages were
  // merged, not merely asked for.
  await vi.waitUntil(() => asked.length === 3 && chat.timeline.rows.length > 16)
  expect(ids()).toBe(numbers(25, 76).join(' '))
  // The third page holds 30 to 44. Of these, 30 to 39 were known before the gap, and there the
  // reading stops.
  expect(asked).toEqual(['', '60', '45'])

  await chat.loadOlder()
  await chat.loadOlder()
  expect(ids()).toBe(numbers(0, 76).join(' '))
  asked = []
  await chat.loadOlder()
  expect(asked, 'nothing is older').toEqual([])
})

test('a backend that answers the same page again, or none, ends the reading', async () => {
  heedsCursor = false
  await open(20)
  await chat.loadOlder()
  // The first call brought nothing new, which marks the history as complete, so this one sends no
  // request.
  await chat.loadOlder()
  expect(asked).toHaveLength(2)
  expect(ids()).toBe(numbers(5, 20).join(' '))
  await open(0)
  expect([chat.isCompleted, chat.failed]).toEqual([true, false])
})

test('a refusal tells neither that nothing is older nor that something got lost', async () => {
  // A refused page is asked for once more straight away: one refusal stays unnoticed, two in a row
  // make the reading fail.
  refusals = 1
  await open(20)
  expect(ids()).toBe(numbers(5, 20).join(' '))
  refusals = 2
  await chat.loadOlder()
  expect([chat.isCompleted, chat.failed]).toEqual([false, true])
  await chat.loadOlder()
  expect(ids()).toBe(numbers(0, 20).join(' '))
})

test('a refused reading is tried ever more rarely, and at once when the connection is new', async () => {
  await open(3)
  vi.useFakeTimers()
  asked = []
  // Each try asks twice: after 0, 3 and 9 seconds.
  refusals = 8
  emit('chat-connected', undefined)
  await vi.advanceTimersByTimeAsync(20_000)
  // The waits are 3, 6 and then 12 seconds, so a fourth try would come at second 21. Three tries
  // have used 6 of the 8 refusals.
  expect(refusals).toBe(2)
  emit('chat-connected', undefined)
  await vi.advanceTimersByTimeAsync(0)
  expect(refusals).toBe(0)
  await vi.advanceTimersByTimeAsync(3000)
  // The older round of tries wakes at second 21, finds that a newer one has begun and stops, so
  // there is a single request.
  expect(asked).toEqual([''])
  vi.useRealTimers()
})

test('what a dead connection has swallowed is found out at a heartbeat, and leaves again only by a tap', async () => {
  // Just the clock is faked: messages can age at a jump while real timers keep `waitUntil`
  // running.
  vi.useFakeTimers({ toFake: ['Date'] })
  const reconnect = vi.spyOn(MyImChat, 'reconnect').mockImplementation(() => {})
  await open(3)
  for (const text of ['there', 'lost']) expect(await chat.sendText(text)).toBe(true)
  // The history holds one of the two texts, though both were reported as sent.
  kept.push(message('there', { flow: 'out' }))
  asked = []
  emit('chat-heartbeat', undefined)
  expect(asked, 'it may still be on its way').toEqual([])

  vi.setSystemTime(Date.now() + 5000)
  emit('chat-heartbeat', undefined)
  await vi.waitUntil(() => reconnect.mock.calls.length)
  expect(ids()).toBe('0 1 2 there lost')
  emit('chat-heartbeat', undefined)
  expect(asked).toHaveLength(1)
  expect(MyImChat.sendMessage).toHaveBeenCalledTimes(2)

  await chat.sendAgain(chat.timeline.rows.at(-1)!.message)
  expect(vi.mocked(MyImChat.sendMessage).mock.lastCall![0].ID).toBe('lost')
  expect(ids()).toBe('0 1 2 there lost')
  vi.useRealTimers()
})
