/*
 * Builds conversations from hand-made messages, feeds them through the ways a timeline can change,
 * and compares the IDs, times and unread marks of its rows. Pages of the history are given newest
 * first, as `renew` and `readOn` take them, and live ones oldest first. `ids` joins the rows into
 * one string, so an order reads like a word. The last cases cut texts into words and stickers,
 * without a timeline.
 */
import type { ChatMessage, ConversationType } from '@contract'
import { isShownTo } from '@contract'
import { expect, test } from 'vitest'
import { parseTextMessage } from './stickers'
import { createTimeline } from './timeline'

/**
 * The text doubles as the ID, so two messages of the same text are one to the timeline. `more` is
 * spread last and can replace the payload or the flow.
 */
const said = (text: string, time = 0, more: Partial<ChatMessage> = {}) =>
  ({ ID: text, type: 'TIMTextElem', payload: { text }, time, flow: 'in', ...more }) as ChatMessage
const mine = (text: string, time = 0, more = {}) => said(text, time, { flow: 'out', ...more })

const none: ReadonlySet<string> = new Set()
/**
 * The spread copies `rows` as it is at the start, and every draw puts a new array on the timeline
 * itself. The readers below therefore go through `timeline.rows`.
 */
function timelineOf(type: ConversationType = 'C2C', role = 2) {
  const timeline = createTimeline(type, (message) => isShownTo(role, message))
  return {
    ...timeline,
    /** A reading that goes back to what is known. */
    renew: (messages: ChatMessage[], known = none, renamed = none) =>
      timeline.renew(messages, known, renamed),
    ids: () => timeline.rows.map(({ message }) => message.ID).join(''),
    times: () => timeline.rows.map(({ time }) => !!time),
    unread: () => timeline.rows.flatMap(({ message, isUnread }) => (isUnread ? [message.ID] : [])),
  }
}

test('what the history has stands in its order, and what it lacks behind it, each once', () => {
  const timeline = timelineOf()
  timeline.receive([said('d'), said('e')])
  // The page joins on at "d". "c" isn't known yet, so everything that the page lacks counts as
  // newer, and "e" lands behind "d".
  timeline.renew([said('d'), said('c')])
  expect(timeline.ids()).toBe('cde')
  timeline.add(mine('x'))
  timeline.receive([said('f'), said('d')])
  expect(timeline.readOn([said('b'), said('a')])).toBe(true)
  expect(timeline.readOn([said('b'), said('a')]), 'the backend gave the same page again').toBe(false)
  expect(timeline.ids()).toBe('abcdexf')

  // After a gap: the message of the user's that isn't there goes behind the rest.
  expect(timeline.renew([said('h'), said('g'), said('f'), said('e')], new Set('abcdef'))).toBe(false)
  // The page begins at "e", the fifth row: "abcd" stay before it, "f" comes from the page, and
  // only "x" is left to go behind "h". The answer is false because older rows remain.
  expect(timeline.ids()).toBe('abcdefghx')
  // A gap that can't be closed: what was known stays before it.
  timeline.renew([said('m'), said('l')], new Set('abcdefgh'))
  // No ID of this page is known, so the last of the known ones, "h", marks where it goes in.
  expect(timeline.ids()).toBe('abcdefghlmx')
})

test('the own resume, which no history has, keeps its place, and unsent words stay at the end', () => {
  const timeline = timelineOf()
  const resume = JSON.stringify({ type: 'msgTip', tipType: 'electronicInvitation', data: { id: 2 } })
  timeline.receive([said('a')])
  timeline.add(mine('x'))
  timeline.add({ ID: 'R', type: 'TIMCustomElem', payload: { data: resume } } as ChatMessage)
  timeline.receive([said('b')])
  // The first round moves "x" behind "b" and puts "R" back after "a", the nearest row before it
  // that is still there. The second shows that a newer message doesn't shift that place.
  for (const newest of [[], [said('c')]]) timeline.renew([...newest, said('b'), said('a')])
  expect(timeline.ids()).toBe('aRbcx')
})

// "sent" goes because it is named as renamed, "live" because a record with the same time says the
// same.
test('in a circle the record of the history takes the place of the row that was sent', () => {
  const timeline = timelineOf('GROUP')
  timeline.add(mine('sent', 5))
  timeline.receive([said('live', 7, { payload: { text: '早' } })])
  timeline.renew([said('b', 7, { payload: { text: '早' } }), mine('a', 6)], none, new Set(['sent']))
  expect(timeline.ids()).toBe('ab')
  expect(timeline.unread()).toEqual([])
})

test('silence is told by a time, and so is one of several close messages, which keeps it', () => {
  const timeline = timelineOf()
  timeline.renew([said('c', 540), said('b', 120)])
  // 540 - 120 = 420 seconds is more than the 300 of this type. The first row has nothing before it
  // and gets no time here.
  expect(timeline.times()).toEqual([false, true])
  timeline.readOn([said('a', 0)])
  timeline.add(mine('d', 900))
  expect(timeline.times()).toEqual([false, false, true, true])

  const busy = timelineOf()
  const messages = Array.from({ length: 15 }, (_, i) => said(`m${i}`, 60 - i))
  busy.renew(messages)
  // Gives places counted from the newest row, which is 0.
  const timed = () => busy.times().flatMap((has, i) => (has ? [busy.times().length - 1 - i] : []))
  // Counting starts at the second newest row. The eighth counted is the first above 7, and it gets
  // the time; the next would need more than 14, but only 13 are counted.
  expect(timed()).toEqual([8])
  busy.receive([said('new', 61)])
  expect(timed()).toEqual([9])

  const talk = timelineOf('PRIVATE_C2C')
  talk.renew([...messages, said('first', -1155)])
  // A private conversation opens with a time. From -1155 to 46 are 1201 seconds, just over its
  // 1200, and close messages aren't counted there.
  expect(talk.times()).toEqual([true, true, ...Array(14).fill(false)])
})

test('a place sent to a circle stands there once, though the backend has written its text anew', () => {
  const circle = timelineOf('GROUP')
  const place = (ID: string, data: string) =>
    ({ ID, from: 1, flow: 'out', time: 1, type: 'TIMCustomElem', payload: { data } }) as ChatMessage
  circle.add(place('sent', '{"type":"map","data":{"name":"厦门"}}'))
  // Spaces and escapes differ while the parsed data is equal, so comparing the raw strings would
  // leave two rows.
  circle.renew([place('kept', '{"type": "map", "data": {"name": "\\u53a6\\u95e8"}}')])
  expect(circle.ids()).toBe('kept')
})

test('own words are unread until one of them, or a later one, was read', () => {
  const timeline = timelineOf()
  timeline.renew([mine('d'), mine('c'), mine('b', 0, { isPeerRead: true }), mine('a')])
  expect(timeline.unread()).toEqual(['c', 'd'])
  timeline.markRead()
  timeline.add(mine('e'))
  // The answer was given before the other one had read them.
  timeline.renew([mine('d'), mine('c')])
  // "c" and "d" keep the mark they had, though this page comes without it. "e" was added after the
  // reading and stays unread.
  expect(timeline.unread()).toEqual(['e'])
})

test('each side of a resume request sees its own half', () => {
  const custom = (tipType: string, data?: object) =>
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
  // The timeline takes in all three messages whatever the role; the filter works when the rows are
  // drawn.
  const seenBy = (role: 1 | 2) => {
    const timeline = timelineOf('C2C', role)
    timeline.receive(request)
    return timeline.ids()
  }
  expect(seenBy(1)).toBe('发份简历吧topResumeRequestType')
  expect(seenBy(2)).toBe('electronicResume')
})

test.each([
  ['好[赞]的', ['好', '[赞]', '的']],
  ['[[赞]', ['[', '[赞]']],
  ['a]b[赞]', ['a]b', '[赞]']],
  ['[没有]', ['[', '没有]']],
  ['abc[', ['abc', '[']],
])('%s is cut into words and stickers', (text, pieces) => {
  // A sticker is compared by its code, anything else by its text. A bracket that opens no known
  // sticker stays text, but still starts a new piece.
  expect(parseTextMessage(text).map((node) => (node.name === 'img' ? node.code : node.text))).toEqual(pieces)
})
