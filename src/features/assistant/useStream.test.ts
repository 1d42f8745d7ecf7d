/*
 * Drives useStream through a mounted app with fake timers, a mocked assistant and a captured frame
 * listener. A test asks, lets the mocked promises settle, feeds pieces by hand and decides when,
 * and with which code, the closing call returns. The stream, the listener and the list of pending
 * closings are shared variables that are set anew before each test, so closings are indexed from 0
 * in the order in which answers were requested.
 */
import type { Id, WsFrame } from '@contract'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { MyImChat } from '@/request/myImChat'
import type { AssistantKind } from './kinds'
import { useStream } from './useStream'

const answered = <Data>(data: Data, code = 200) => ({ code, msg: '稍后再试', data })

const kind = {
  ask: vi.fn<AssistantKind['ask']>(),
  answer: vi.fn<AssistantKind['answer']>(),
  answerAgain: vi.fn<AssistantKind['answerAgain']>(),
  read: vi.fn<NonNullable<AssistantKind['read']>>(),
  hasEndMarker: true,
} satisfies AssistantKind

let stream: ReturnType<typeof useStream>
let hear: (frame: WsFrame<'onAiMessageReceived'>) => void
const piece = (room_id: Id, message: string) =>
  hear({ name: 'onAiMessageReceived', data: [{ room_id, message }] })

/** Questions are taken into the rooms 1, 2, 3. The calls that close their answers wait until they are let go. */
let close: ((code?: number) => void)[]

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(MyImChat, 'on').mockImplementation((_name, listener) => (hear = listener as typeof hear))
  close = []
  // An empty room id opens the next room, a given one is kept. The message id equals the room, so
  // the answer in room 2 gets id 2.
  let rooms = 0
  kind.ask.mockReset().mockImplementation(async (_text, room_id) => {
    const room = room_id || ++rooms
    return answered({ room_id: room, message_id: room, created_at: '' })
  })
  kind.answer
    .mockReset()
    .mockImplementation(
      (message_id) =>
        new Promise((done) =>
          close.push((code = 200) => done(answered(code === 200 ? { message_id } : null, code))),
        ),
    )
  kind.read.mockReset().mockResolvedValue([])
  // The composable calls provide, which needs a running setup, hence the tiny app.
  createApp({
    setup() {
      stream = useStream(kind)
      return () => null
    },
  }).mount(document.createElement('div'))
})
afterEach(() => vi.useRealTimers())

const texts = () => stream.talk.messages.map(({ msgContent }) => msgContent)
/**
 * Zero milliseconds move no clock but still let pending promises settle.
 */
const pass = (milliseconds = 0) => vi.advanceTimersByTimeAsync(milliseconds)

test('what belongs to a conversation reaches no other, and the last pieces may follow the end', async () => {
  void stream.ask('一')
  await pass()
  piece(1, '甲')
  stream.newChat()
  void stream.ask('二')
  await pass()
  piece(1, '乙')
  close[0]!()
  await pass()
  expect([texts(), stream.talk.isLoading]).toEqual([['二', ''], true])
  // A room is the same as a number and as a text.
  piece('2', '丙')
  // The closing call ends the answer, yet it stays the latest for two more seconds, so 丁 is still
  // appended. The next question clears the latest, so 戊, coming before the new answer exists, is
  // dropped.
  close[1]!()
  await pass()
  piece(2, '丁')
  expect([texts(), stream.canAsk || stream.talk.isStreaming]).toEqual([['二', '丙丁'], false])
  void stream.ask('三')
  piece(2, '戊')
  await pass()
  expect(texts()).toEqual(['二', '丙丁', '三', ''])
  // The last answer goes along, never one of another conversation.
  expect(kind.ask.mock.calls).toEqual([
    ['一', '', undefined],
    ['二', '', undefined],
    ['三', 2, 2],
  ])
})

// With code 200 the history is read after the 2000 ms for late pieces, and the row is found by id.
// With 500 there is no id: the answer ends after 10,000 ms of silence and takes the last row of
// the history.
test.each([
  ['pieces', 200, 2000],
  ['pieces and the closing call', 500, 10_200],
])('the text of the history stands in for lost %s', async (_lost, code, silence) => {
  kind.read.mockResolvedValue([
    { role: 'USER', message: '一', ai_message_id: 1 },
    { role: 'AI', message: '甲乙丙', ai_message_id: 1 },
  ])
  void stream.ask('一')
  await pass()
  piece(1, '甲')
  close[0]!(code)
  await pass(silence)
  piece(1, '丙')
  expect(texts()).toEqual(['一', '甲乙丙'])
  expect(stream.talk.messages[1]).toMatchObject({ ai_message_id: 1 })
  // A question that has no answer yet doesn't get the one before it.
  void stream.ask('二')
  // The history still ends with id 1, which this conversation already holds, so it isn't taken for
  // the new answer.
  await pass()
  close[1]!(500)
  await pass(10_200)
  expect(texts()).toEqual(['一', '甲乙丙', '二'])
})

test('an answer that begins after it was given up still shows', async () => {
  void stream.ask('一')
  await pass()
  close[0]!()
  await pass(2000)
  expect([texts(), stream.keyword]).toEqual([['一'], '一'])
  piece(1, '甲')
  piece(1, '乙')
  expect([texts(), stream.keyword]).toEqual([['一', '甲乙'], ''])
})

// 乙 at 8000 ms restarts the silence, so without a mark the answer ends at 18,000 ms and keeps an
// empty id. The mark carries room 9 and still counts, because its room isn't compared.
test.each([
  ['its mark', () => piece(9, '&end&{"message_id":7}'), 0, 7],
  ['silence', () => {}, 10_000, ''],
])('an answer whose closing call was refused goes on until %s', async (_end, end, silence, id) => {
  void stream.ask('一')
  await pass()
  piece(1, '甲')
  close[0]!(500)
  await pass(8000)
  piece(1, '乙')
  expect(stream.talk.isStreaming).toBe(true)
  end()
  await pass(silence + 200)
  expect(stream.talk).toMatchObject({ isStreaming: false, isLoading: false })
  expect(stream.talk.messages[1]).toMatchObject({ msgContent: '甲乙', ai_message_id: id })
  expect(stream.hasAnswered).toBe(false)
  // A mark that comes again ends no other answer.
  void stream.ask('二')
  await pass()
  if (id) end()
  expect(stream.talk.messages[3]).toMatchObject({ isStreaming: true })
})

test('a question without an answer comes back, and stands there once when it is asked again', async () => {
  kind.ask.mockRejectedValueOnce(new TypeError('offline'))
  await stream.ask('一')
  expect([texts(), stream.keyword, stream.canAsk]).toEqual([['一'], '一', true])

  // The failed attempt put the text back into the keyword, which is what asking without an
  // argument sends. It never requested an answer, so this one's closing is number 0.
  void stream.ask()
  await pass()
  stream.keyword = '二'
  close[0]!()
  await pass(2000)
  // He has typed on meanwhile.
  expect([texts(), stream.keyword, stream.canAsk]).toEqual([['一'], '二', true])
  // The text equals that of the lost question, which is therefore replaced, not repeated.
  void stream.ask('一')
  await pass()
  piece(1, '甲')
  expect(texts()).toEqual(['一', '甲'])
})
