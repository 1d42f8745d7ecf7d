import type { ChatContent, ChatLocation, ChatTip } from '@contract'
import { tellUnread } from '../notices/unread'
import { number, record, text } from '../read'
import type { Store } from '../store'
import { findUser } from '../users'
import { postMessage } from './messages'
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

/** The cards that a phone may send. Everything else is written by the backend, which knows whether it is true. */
function readTip(
  room: Room,
  userId: number,
  value: unknown,
): { tip: ChatTip; description: string; isRedDot?: false } | undefined {
  const { type, data } = record(JSON.parse(text(value)))
  if (type === 'TIP') return takeCard(room, userId)
  if (type === 'map')
    return { tip: { type, tipType: 'mapData', data: readLocation(data) }, description: '位置信息' }
}

function readContent(
  room: Room,
  userId: number,
  { type, payload }: Fields,
): (ChatContent & { isRedDot?: false }) | undefined {
  const { text: words, data } = record(payload)
  if (type === 'TIMTextElem')
    return text(words, LONGEST) ? { type, payload: { text: text(words, LONGEST) } } : undefined
  const card = type === 'TIMCustomElem' ? readTip(room, userId, data) : undefined
  if (!card) return
  const { tip, ...rest } = card
  return {
    ...rest,
    type: 'TIMCustomElem',
    payload: { data: tip, extension: tip, description: rest.description },
  }
}

/** Takes what a signed-in phone says through its connection. Who says it, in which role and when is not its to tell. */
export function takeFrame(store: Store, userId: number, frame: Fields) {
  const me = store.users.get(userId)!
  const { conversationType, readType, to } = frame
  // An app that has just connected shows what is new.
  if (conversationType === 'LOGIN') return tellUnread(store, userId)
  const type = conversationType === 'MESSAGE_READ' ? readType : conversationType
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
