import type { ChatContent } from '@contract'
import { isMember } from '../circles/access'
import { markGroupRead, postToCircle } from '../circles/chat'
import { number, record, text } from '../read'
import type { Store } from '../store'
import { findUser } from '../users'
import { parsed, postMessage } from './messages'
import { markRead } from './reading'
import { readPeer, roomWith } from './rooms'
import { takeShownPosting } from './subject'

type Fields = Partial<Record<string, unknown>>

/** What a phone says goes on as it came: nobody looks whether a card is true. */
function readContent({ type, payload }: Fields) {
  const content = { type, payload: record(payload) } as ChatContent
  if (content.type !== 'TIMCustomElem') return content
  const data = parsed(content.payload.data)
  return { ...content, payload: { ...content.payload, data } }
}

/** What a phone says to a circle. There the backend names the messages. */
function takeGroupFrame(store: Store, userId: number, frame: Fields) {
  const me = store.users.get(userId)!
  if (frame.conversationType === 'MESSAGE_READ') return markGroupRead(store, me, number(frame.group_id))
  const circleId = number(frame.groupId)
  if (isMember(store, circleId, userId))
    postToCircle(store, store.circles.get(circleId)!, userId, readContent(frame), userId)
}

/** Takes what a signed-in phone says through its connection. Who says it, and in which role, is not its to tell. */
export function takeFrame(store: Store, userId: number, frame: Fields) {
  const me = store.users.get(userId)!
  const { conversationType, readType, to } = frame
  const type = conversationType === 'MESSAGE_READ' ? readType : conversationType
  if (type === 'GROUP') return takeGroupFrame(store, userId, frame)
  if (type !== 'C2C' && type !== 'PRIVATE_C2C') return
  const room = roomWith(store, me, readPeer(to), type)
  if (!room) return
  if (conversationType === 'MESSAGE_READ') return markRead(store, room, userId)
  // Nobody reads what is written to who has left.
  if (!findUser(store, readPeer(to))) return
  const draft = {
    ...readContent(frame),
    ID: text(frame.ID, 100),
    isRedDot: frame.isRedDot !== false,
    ...(frame.isResumeTips === true && { isResumeTips: true as const }),
  }
  takeShownPosting(store, room, userId, draft)
  postMessage(store, room, userId, draft, userId)
}
