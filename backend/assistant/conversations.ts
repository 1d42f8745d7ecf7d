import { setTimeout as sleep } from 'node:timers/promises'
import { endMarker } from '@contract'
import type { Call } from '../answering'
import { ownRecord } from '../ownRecord'
import { number } from '../read'
import type { Table } from '../table'
import { timeText } from '../wording'
import { adviceOn } from './advice'
import type { AiQuestion, AiRoom } from './records'
import { readWords, writeParts } from './resumeWords'

/** Nobody reaches the conversations of others. */
const own = <Row extends { id: number; userId: number }>({ me }: Call, table: Table<Row>, id: unknown) =>
  ownRecord(table, me, id, '对话不存在或已删除')
export const ownRoom = (call: Call, id: unknown) => own(call, call.store.aiRooms, id)
export const ownAnswer = (call: Call, id: unknown) => own(call, call.store.aiAnswers, id)

export const newRoom = ({ store, me }: Call, title: string) =>
  store.aiRooms.add({ userId: me.id, forResume: false, title, at: store.now() })

export const resumeRoom = ({ store, me }: Call) =>
  store.aiRooms.find(({ userId, forResume }) => forResume && userId === me.id) ??
  store.aiRooms.add({ userId: me.id, forResume: true, title: '', at: store.now() })

/** What somebody says after an answer of the resume assistant completes it. */
export function answerToComplete({ store, me }: Call, id: unknown) {
  const answer = store.aiAnswers.get(number(id))
  return answer?.userId === me.id ? answer : undefined
}

/** Takes a question into a room. */
export function takeQuestion({ store, me }: Call, said: string, room: AiRoom, completes?: number) {
  room.at = store.now()
  const { id: roomId, at } = room
  const { id } = store.aiQuestions.add({ userId: me.id, roomId, text: said, completes, at })
  return { message_id: id, room_id: roomId, created_at: timeText(at) }
}

/** Writes an answer. The user sees each piece as it comes. */
async function write({ store, me }: Call, { id: questionId, roomId, text: said, completes = 0 }: AiQuestion) {
  const room = store.aiRooms.get(roomId)!
  const known = store.aiAnswers.get(completes)?.parts
  const parts = room.forResume ? readWords(store, said, known, String(questionId)) : undefined
  const text = parts ? writeParts(parts) : adviceOn(said)
  const answer = store.aiAnswers.add({ userId: me.id, roomId, questionId, text, parts, at: store.now() })

  const askedAt = room.at
  /** A piece names only its room: once more was asked there, it would get into the next answer. */
  const say = (message: string) =>
    room.at === askedAt && store.live.send(me.id, 'onAiMessageReceived', [{ room_id: roomId, message }])
  for (const [piece] of text.matchAll(/.{1,8}/gsu)) {
    say(piece)
    await sleep(80)
  }
  if (parts) say(endMarker + JSON.stringify({ message_id: answer.id }))
  return answer
}

/** Answers a question. */
export async function firstAnswer(call: Call, questionId: unknown) {
  const { id } = await write(call, own(call, call.store.aiQuestions, questionId))
  return { message_id: id }
}

/** Answers the question of an answer once more. */
export async function otherAnswer(call: Call, answerId: unknown) {
  const { questionId } = ownAnswer(call, answerId)
  return firstAnswer(call, questionId)
}
