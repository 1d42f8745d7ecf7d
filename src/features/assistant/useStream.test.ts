import type { Id, WsFrame } from '@contract'
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { MyImChat } from '@/request/myImChat'
import type { AssistantKind } from './kinds'
import { useStream } from './useStream'

const answered = <Data>(data: Data, code = 200) => ({ code, msg: '稍后再试', data })

const kind = {
  ask: vi.fn<AssistantKind['ask']>(),
  answer: vi.fn<AssistantKind['answer']>(),
  answerAgain: vi.fn<AssistantKind['answerAgain']>(),
  hasEndMarker: true,
} satisfies AssistantKind

let stream: ReturnType<typeof useStream>
let hear: (frame: WsFrame<'onAiMessageReceived'>) => void
const piece = (room_id: Id, message: string) =>
  hear({ name: 'onAiMessageReceived', data: [{ room_id, message }] })

/** Questions are taken into the rooms 1, 2, 3. Their answers wait until they are let go. */
let finish: ((message: string) => void)[]

beforeEach(() => {
  vi.spyOn(MyImChat, 'on').mockImplementation((_name, listener) => (hear = listener as typeof hear))
  finish = []
  let rooms = 0
  kind.ask.mockReset().mockImplementation(async (_text, room_id) => {
    const room = room_id || ++rooms
    return answered({ room_id: room, message_id: room, created_at: '' })
  })
  kind.answer
    .mockReset()
    .mockImplementation(
      (message_id) =>
        new Promise((done) => finish.push((message) => done(answered({ message_id, message })))),
    )
  createApp({
    setup() {
      stream = useStream(kind)
      return () => null
    },
  }).mount(document.createElement('div'))
})

const texts = () => stream.talk.messages.map(({ msgContent }) => msgContent)

test('what belongs to an answer reaches no other, however late it comes', async () => {
  const first = stream.ask('一')
  await vi.waitUntil(() => finish.length === 1)
  piece(1, '甲')
  stream.newChat()
  const second = stream.ask('二')
  await vi.waitUntil(() => finish.length === 2)
  piece(1, '乙')
  piece(1, '&end&{"message_id":1}')
  finish[0]!('甲乙')
  await first
  expect([texts(), stream.talk.isLoading]).toEqual([['二', ''], true])
  // A room is the same as a number and as a text.
  piece('2', '丙')
  expect([texts(), stream.talk.isStreaming]).toEqual([['二', '丙'], true])
  // One piece got lost.
  finish[1]!('丙丁')
  await second
  piece(2, '丁')
  expect([texts(), stream.talk.isStreaming]).toEqual([['二', '丙丁'], false])
})

test('a question without an answer comes back, and is the same one when it is asked again', async () => {
  kind.ask.mockRejectedValueOnce(new TypeError('offline'))
  await stream.ask('一')
  expect([texts(), stream.keyword, stream.canAsk]).toEqual([['一'], '一', true])

  kind.answer.mockImplementationOnce(async () => {
    stream.keyword = '二'
    return answered({ message_id: '', message: '' }, 500)
  })
  await stream.ask()
  // He has typed on meanwhile.
  expect([texts(), stream.keyword]).toEqual([['一'], '二'])

  const again = stream.ask('一')
  await vi.waitUntil(() => finish.length === 1)
  finish[0]!('甲')
  await again
  expect(texts()).toEqual(['一', '甲'])
  expect(new Set(kind.ask.mock.calls.map(([, , name]) => name)).size).toBe(1)
})

test('an answer ends with its mark, and is confirmed by the reply alone', async () => {
  const asked = stream.ask('一')
  await vi.waitUntil(() => kind.answer.mock.calls.length === 1)
  piece(1, '甲')
  piece(1, '&end&{"message_id":1}')
  expect([stream.talk.messages[1], stream.hasAnswered]).toMatchObject([
    { ai_message_id: 1, isStreaming: false },
    false,
  ])
  finish[0]!('甲')
  await asked
  expect(stream.hasAnswered).toBe(true)
})
