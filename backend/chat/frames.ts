import type { ChatContent, ChatLocation, ChatTip } from '@contract'
import { tellUnread } from '../notices/unread'
import { number, record, text } from '../read'
import type { Store } from '../store'
import { findUser } from '../users'
import { postToCircle, markGroupRead } from '../circles/chat'
import { isMember } from '../circles/access'
import { custom, postMessage } from './messages'
import { markRead } from './reading'
import type { Room } from './records'
import { peerHasLeft, readPeer, roomWith } from './rooms'
import { takeCard } from './subject'

type Fields = Partial<Record<string, unknown>>

/** The app sets no limit: this is more than anybody writes. */
const LONGEST = 100_000

function readLocation(value: unknown): ChatLocation {
  const { name, address, latitude, longitude } = record(value)
  return {
    name: text(name, 200),
    address: text(address, 500),
    latitude: number(latitude),
    longitude: number(longitude),
  }
}

/**
 * The cards that a phone may send: into a circle only a place. Everything else is written by the backend, which knows
 * whether it is true.
 */
function readTip(
  room: Room | undefined,
  userId: number,
  value: unknown,
): { tip: ChatTip; description: string; isRedDot?: false } | undefined {
  const { type, data } = record(JSON.parse(text(value)))
  if (type === 'TIP') return room && takeCard(room, userId)
  if (type === 'map')
    return { tip: { type, tipType: 'mapData', data: readLocation(data) }, description: '位置信息' }
}

function readContent(
  room: Room | undefined,
  userId: number,
  { type, payload }: Fields,
): (ChatContent & { isRedDot?: false }) | undefined {
  const { text: words, data } = record(payload)
  if (type === 'TIMTextElem')
    return text(words, LONGEST) ? { type, payload: { text: text(words, LONGEST) } } : undefined
  const card = type === 'TIMCustomElem' ? readTip(room, userId, data) : undefined
  if (!card) return
  const { tip, description, ...rest } = card
  return { ...rest, ...custom(tip, description) }
}

const notInCircle = '您不在这个圈子里，不能发消息'

/** What a phone says to a circle. */
function takeGroupFrame(store: Store, userId: number, frame: Fields) {
  const me = store.users.get(userId)!
  if (frame.conversationType === 'MESSAGE_READ') return markGroupRead(store, me, number(frame.group_id))
  const ID = text(frame.ID, 100)
  const circleId = number(frame.groupId)
  if (!isMember(store, circleId, userId))
    return store.live.send(userId, 'onMessageRefused', { ID, msg: notInCircle })
  const content = readContent(undefined, userId, frame)
  if (content) postToCircle(store, store.circles.get(circleId)!, userId, { ...content, ID })
}

/** Takes what a signed-in phone says through its connection. Who says it, in which role and when is not its to tell. */
export function takeFrame(store: Store, userId: number, frame: Fields) {
  const me = store.users.get(userId)!
  const { conversationType, readType, to } = frame
  // An app that has just connected shows what is new.
  if (conversationType === 'LOGIN') return tellUnread(store, userId)
  const type = conversationType === 'MESSAGE_READ' ? readType : conversationType
  if (type === 'GROUP') return takeGroupFrame(store, userId, frame)
  if (type !== 'C2C' && type !== 'PRIVATE_C2C') return
  const room = roomWith(store, me, readPeer(to), type)
  if (!room) return
  if (conversationType === 'MESSAGE_READ') return markRead(store, room, userId)
  const ID = text(frame.ID, 100)
  if (!findUser(store, readPeer(to)))
    return store.live.send(userId, 'onMessageRefused', { ID, msg: peerHasLeft })
  const content = readContent(room, userId, frame)
  if (!content) return
  postMessage(store, room, userId, {
    ...content,
    ID,
    // The worker sees only the request that follows.
    ...(frame.isResumeTips === true && { isResumeTips: true, isRedDot: false }),
  })
}
