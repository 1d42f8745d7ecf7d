import { shallowReactive } from 'vue'
import type { ChatMessage, Id } from '@contract'
import { emit, on, once } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { parseJsonSafe } from '@/tool'
import { MyImChat } from './myImChat'

/*
 * The life of a message, which this file, `useMessages.ts` and `timeline.ts` work out together:
 *
 * 1. Cards and lines wait for a connection (`waiting`), also over a restart. What is typed stays in its field until then.
 * 2. It has left (`sent`). Nothing confirms that it arrived: a dead connection takes messages, too.
 * 3. The history of its chat shows it, and it is forgotten here. Or the history lacks it, and it is lost (`isLost`): it
 *    reads "未发出" and leaves again only by a tap.
 *
 * A gap is what may have come while there was no connection. It is closed by reading the history back from its newest
 * message to what was known before.
 */

declare global {
  interface AppStorage {
    /** Cards and lines that wait for a connection, oldest first. */
    unsentMessages: Own[]
    /** What has left and no history has shown yet, in the order in which it left. */
    sentMessages: Sent[]
  }
  interface AppEvents {
    /** A message of the user's has left, or begins to wait. */
    'own-message': ChatMessage
  }
}

interface Own {
  message: ChatMessage
  /** Who was signed in: orders name their sides in their own way. */
  user: Id
}

/** Nothing confirms a message that an open connection has taken: only the history of its chat tells. */
interface Sent extends Own {
  /** When it left, by the clock of this phone. */
  at: number
  /** The newest message that the backend had brought to its chat by then. */
  after?: string
  /** The history didn't have it. */
  isLost?: boolean
}

const MONTH = 30 * 24 * 3_600_000
/** What has left may still be on its way for so long. */
const ON_ITS_WAY = 5000
/** A line follows its card. */
const PAUSE = 200
/** Somewhat longer than a broken connection takes to come back. */
const PATIENCE = 4000

const userId = () => (storage.get('userInfo') || { id: '' }).id
const owned = (message: ChatMessage): Own => ({ message, user: userId() || message.from })

const outbox = shallowReactive({
  waiting: storage.get('unsentMessages') || [],
  sent: (storage.get('sentMessages') || []).filter(({ at }) => Date.now() - at < MONTH),
})

/** For the next start. A store without room must not say that what has left hasn't: the app knows it anyway while it runs. */
function keep() {
  try {
    if (outbox.waiting.length) storage.set('unsentMessages', outbox.waiting)
    else storage.remove('unsentMessages')
    storage.set('sentMessages', outbox.sent)
  } catch (failure) {
    console.error(failure)
  }
}

/** The newest message that the backend has brought to a chat. */
export const newestIn = new Map<string, string>()

const chatOf = ({ conversationID, groupId }: ChatMessage) => conversationID ?? `GROUP${groupId}`

/** Whoever else has signed in on this phone says nothing in another's name, and each role has its own chats. Circles know none. */
const isMine = ({ message: { role_status }, user }: Own) =>
  !!userId() &&
  String(user) === String(userId()) &&
  (!role_status || role_status === storage.get('roleStatus'))

const isMineIn = (chat: string) => (own: Own) => chatOf(own.message) === chat && isMine(own)
const sentTo = (chat: string) => outbox.sent.filter(isMineIn(chat))

/** What the history of a chat doesn't show yet. */
export const unconfirmedIn = (chat: string) =>
  [...sentTo(chat), ...outbox.waiting.filter(isMineIn(chat))].map(({ message }) => message)

export const isWaiting = (ID: string) => outbox.waiting.some(({ message }) => message.ID === ID)
export const isLost = (ID: string) => outbox.sent.some(({ message, isLost }) => isLost && message.ID === ID)

export const lostIn = (chat: string) =>
  sentTo(chat)
    .filter(({ isLost }) => isLost)
    .map(({ message }) => message)

/** Sends a message if there is a connection, and answers whether there was one. */
function leave(draft: ChatMessage) {
  const message = { ...draft, time: String(Math.floor(Date.now() / 1000)) }
  if (!MyImChat.sendMessage(message)) return false
  const others = outbox.sent.filter((sent) => sent.message.ID !== message.ID)
  const sent = { ...owned(message), at: Date.now(), after: newestIn.get(chatOf(message)) }
  outbox.sent = [...others, sent]
  keep()
  emit('own-message', message)
  return true
}

/** Whether there is a connection again within a moment. */
const reconnected = () =>
  new Promise<boolean>((done) => {
    const stop = once('chat-connected', () => done(true))
    setTimeout(() => {
      stop()
      done(false)
    }, PATIENCE)
  })

/** Sends what the user has before his eyes until it has left. Answers whether it has. */
export const sendNow = async (message: ChatMessage) =>
  leave(message) || ((await reconnected()) && leave(message))

/** Sends cards and lines in their order. Without a connection they wait for one, also over a restart. */
export function sendCards(...messages: ChatMessage[]) {
  outbox.waiting = [...outbox.waiting, ...messages.map(owned)]
  keep()
  sendWaiting()
  for (const message of messages) if (isWaiting(message.ID)) emit('own-message', message)
}

/** Runs while the next one follows the last. */
let pause = 0

function sendWaiting() {
  const next = outbox.waiting.find(isMine)
  if (pause || !next || !leave(next.message)) return
  outbox.waiting = outbox.waiting.filter((other) => other !== next)
  keep()
  pause = window.setTimeout(() => {
    pause = 0
    sendWaiting()
  }, PAUSE)
}
on('chat-connected', sendWaiting)
sendWaiting()

/** Whether a message has had its time to arrive by then. One from the future has: the phone's clock was set back. */
const hadTime = ({ at }: Sent, by = Date.now()) => by - at >= ON_ITS_WAY || at > Date.now()

/** What of a chat has left long enough ago to have arrived, and isn't known to. */
export const doubtfulIn = (chat: string) => sentTo(chat).filter((sent) => !sent.isLost && hadTime(sent))

/** Whether the history need not be read further back to tell what has arrived. */
export const isTraced = (chat: string, history: Map<string, unknown>) =>
  sentTo(chat).every(
    ({ message, after, isLost }) => isLost || history.has(message.ID) || (!!after && history.has(after)),
  )

/** What a message holds, whether its record came as text or not. A backend may have written the text anew. */
const contentOf = ({ type, payload }: ChatMessage) =>
  type === 'TIMTextElem'
    ? payload.text
    : JSON.stringify(parseJsonSafe(type === 'TIMCustomElem' ? payload.data : payload))

/** The history of a circle has its messages under other IDs than the phone that sent them. */
export const saysTheSame = (one: ChatMessage, other: ChatMessage) =>
  String(one.from) === String(other.from) && contentOf(one) === contentOf(other)

interface Reading {
  /** Newest first. */
  messages: readonly ChatMessage[]
  /** There is nothing older. */
  isWhole: boolean
  /** When it began. */
  at: number
}

/**
 * Finds out from the history of a chat what of the user's messages has arrived. Answers those that stand there under
 * another ID.
 */
export function compareWith(chat: string, { messages, isWhole, at }: Reading) {
  const history = messages.toReversed()
  const places = new Map(history.map(({ ID }, place) => [ID, place]))
  const renamed = new Set<string>()
  const settled = new Set<Sent>()
  /** Two equal messages need two in the history, where they stand in the order in which they left. */
  let last = -1
  for (const sent of sentTo(chat)) {
    const { message } = sent
    let start = places.get(sent.after ?? '') ?? -1
    if (message.conversationType === 'GROUP') {
      start = Math.max(start, last)
      const found = history.findIndex((other, place) => place > start && saysTheSame(other, message))
      if (found >= 0) {
        last = found
        renamed.add(message.ID)
        settled.add(sent)
        continue
      }
      sent.after = history[start]?.ID ?? sent.after
    } else if (places.has(message.ID)) {
      settled.add(sent)
      continue
    }
    if (sent.isLost || !hadTime(sent, at)) continue
    // Where the history wasn't read back that far, nobody can tell.
    if (isWhole || start >= 0) sent.isLost = true
    else settled.add(sent)
  }
  outbox.sent = outbox.sent.filter((sent) => !settled.has(sent))
  keep()
  return renamed
}
