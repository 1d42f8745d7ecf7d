import { tipOf, type ChatContent, type ChatMessage, type ChatTip } from '@contract'
import { tellUnread } from '../notices/unread'
import { shownName } from '../people'
import { number } from '../read'
import type { Store } from '../store'
import type { ChatRecord, Room } from './records'
import { isJobChat, sidesOf, typeOf } from './rooms'

/** What a message holds, and how it counts. Without an `ID` of its writer's it gets one. */
type Draft = ChatContent & Partial<Pick<ChatRecord, 'ID' | 'isRedDot' | 'isResumeTips'>>

/** What holds messages: the room of two users, or a circle. */
type Place = Pick<Room, 'id' | 'messages'>

const newId = (store: Store, { id }: Place) =>
  `${id}-${Math.floor(store.now() / 1000)}-${Math.floor(Math.random() * 1e8)}`

/** Puts a message at the end of a place, also one that came before. */
export function write(store: Store, place: Place, fromId: number, draft: Draft): ChatRecord {
  const message: ChatRecord = {
    isRedDot: true,
    ...draft,
    ID: draft.ID || newId(store, place),
    fromId,
    at: store.now(),
  }
  place.messages.push(message)
  return message
}

/** Puts a message into a room and shows it to its members. Whoever sent it from his phone has it already. */
export function postMessage(store: Store, room: Room, fromId: number, draft: Draft, sentBy?: number) {
  const message = write(store, room, fromId, draft)
  const frame = isJobChat(room) ? 'onMessageReceived' : 'onMessageSameRoleReceived'
  for (const { userId } of room.members) {
    if (userId !== sentBy) store.live.send(userId, frame, [packed(messageFor(store, room, message, userId))])
    store.live.send(userId, 'onConversationListUpdated', null)
    if (userId !== fromId) tellUnread(store, userId)
  }
  return message
}

/** A record that came as JSON text. Any other text stays what it is. */
export function parsed(data: unknown): unknown {
  try {
    return JSON.parse(data as string)
  } catch {
    return data
  }
}

/** A line or a card. `description` tells of it in lists of conversations. */
export const custom = (tip: ChatTip, description: string): ChatContent => ({
  type: 'TIMCustomElem',
  payload: { data: tip, extension: tip, description },
})

/** A message as a member of its room sees it. */
export function messageFor(store: Store, room: Room, record: ChatRecord, userId: number): ChatMessage {
  const { fromId, at, ...content } = record
  const [sender, receiver] = sidesOf(room, fromId)
  return {
    ...content,
    conversationType: typeOf(room),
    conversationID: `${typeOf(room)}${sidesOf(room, userId)[1].userId}`,
    time: String(Math.floor(at / 1000)),
    nick: shownName(store.users.get(fromId)!),
    from: fromId,
    to: receiver.userId,
    role_status: sender.role,
    flow: fromId === userId ? 'out' : 'in',
    status: 'success',
    isPeerRead: room.messages.indexOf(record) < receiver.readTo,
  }
}

/** Live messages carry their records as JSON text. */
export function packed(message: ChatMessage): ChatMessage {
  if (message.type !== 'TIMCustomElem') return message
  const { data } = message.payload
  const text = typeof data === 'string' ? data : JSON.stringify(data)
  return { ...message, payload: { ...message.payload, data: text, extension: text } }
}

const fullPage = 15

/** A piece of a history, newest first: the messages right before the cursor, or without one the newest. */
export function pieceOf(messages: ChatRecord[], cursor: unknown, size: unknown) {
  const end = number(cursor) ? number(cursor) - 1 : messages.length
  const start = Math.max(0, end - Math.min(Math.max(number(size) || fullPage, 1), 100))
  return {
    found: messages.slice(start, end).reverse(),
    nextReqMessageID: start ? String(start + 1) : '',
    isCompleted: start === 0,
  }
}

const previews: Record<Exclude<ChatContent['type'], 'TIMTextElem' | 'TIMCustomElem'>, string> = {
  TIMImageElem: '[图片]',
  TIMSoundElem: '[语音]',
  TIMVideoFileElem: '[视频]',
  TIMFileElem: '[文件]',
  TIMFaceElem: '[表情]',
  TIMRelayElem: '[聊天记录]',
}

/** A message in one line, as a member reads it, for lists of conversations. */
export function previewOf(message: ChatRecord, userId: number) {
  if (message.type === 'TIMTextElem') return message.payload.text
  if (message.type !== 'TIMCustomElem') return previews[message.type]
  const tip = tipOf(message)
  if (tip?.tipType === 'GyqTip') return tip.content
  if ((tip?.type === 'TIP' || tip?.type === 'GyqTip') && tip.data && 'from' in tip.data)
    return message.fromId === userId ? tip.data.from : tip.data.to
  return message.payload.description
}
