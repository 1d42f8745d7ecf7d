import type { ChatMessage } from '@contract'
import { expect, test } from 'vitest'
import { parseTextMessage } from './stickers'
import { createTimeline } from './timeline'

const said = (text: string, time: number, more: Partial<ChatMessage> = {}) =>
  ({ ID: text, type: 'TIMTextElem', payload: { text }, time, flow: 'in', ...more }) as ChatMessage

const idsOf = ({ rows }: ReturnType<typeof createTimeline>) => rows.map(({ message }) => message.ID)

test('history, live messages and own ones stand once and in the order of the backend', () => {
  const timeline = createTimeline(2, 300)
  timeline.take([said('c', 30, { seq: 3 }), said('b', 20, { seq: 2 })])
  timeline.take([said('mine', 31, { flow: 'out' })])
  timeline.take([said('e', 40, { seq: 5 })])
  expect(idsOf(timeline)).toEqual(['b', 'c', 'e', 'mine'])
  // The backend had taken it before the last one.
  timeline.take([said('mine', 31, { flow: 'out', seq: 4 }), said('e', 40, { seq: 5 })])
  timeline.take([said('a', 10, { seq: 1 })], true)
  expect(idsOf(timeline)).toEqual(['a', 'b', 'c', 'mine', 'e'])
})

test('silence is told by a time, which stays where it first stood', () => {
  const timeline = createTimeline(2, 300)
  const times = () => timeline.rows.map(({ time }) => !!time)
  timeline.take([said('c', 540, { seq: 4 }), said('b', 120, { seq: 3 })])
  expect(times()).toEqual([false, true])
  timeline.take([said('a', 0, { seq: 2 })], true)
  timeline.take([said('d', 541, { seq: 5 })])
  expect(times()).toEqual([false, false, true, false])

  const busy = createTimeline(2, 300)
  busy.take(Array.from({ length: 15 }, (_, i) => said(`m${i}`, 60 - i, { seq: 15 - i })))
  expect(busy.rows.flatMap(({ time }, i) => (time ? [14 - i] : []))).toEqual([8])
})

test('each side of a resume request sees its own half', () => {
  const custom = (tipType: string, data: object) =>
    ({
      ID: tipType,
      type: 'TIMCustomElem',
      payload: { data: JSON.stringify({ type: 'TIP', tipType, data }) },
    }) as ChatMessage
  const request = [
    said('发份简历吧', 1, { isResumeTips: true }),
    custom('electronicResume', { resume_id: 1 }),
    custom('topResumeRequestType', { fromRoleStatus: 1 }),
  ]
  const seenBy = (role: number) => {
    const timeline = createTimeline(role, 300)
    timeline.take(request)
    return idsOf(timeline)
  }
  expect(seenBy(1)).toEqual(['发份简历吧', 'topResumeRequestType'])
  expect(seenBy(2)).toEqual(['electronicResume'])
})

test.each([
  ['好[赞]的', ['好', '[赞]', '的']],
  ['[[赞]', ['[', '[赞]']],
  ['a]b[赞]', ['a]b', '[赞]']],
  ['[没有]', ['[', '没有]']],
  ['abc[', ['abc', '[']],
])('%s is cut into words and stickers', (text, pieces) => {
  expect(parseTextMessage(text).map((node) => (node.name === 'img' ? node.code : node.text))).toEqual(pieces)
})
