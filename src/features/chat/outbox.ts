import type { ChatMessage, FeeNotice, GroupSystemNotice } from '@contract'
import { isMe } from '@/app/me'
import { MyImChat } from '@/request/myImChat'
import { emit, on, once } from '@/runtime/events'
import { storage } from '@/runtime/storage'

declare global {
  interface AppStorage {
    /** What waits to be sent outlives the app. */
    unsentMessages: ChatMessage[]
  }
}

const DAY = 86_400

/** The user's own messages that the backend has not confirmed, by their ids. What is older than a day is no news. */
const waiting = new Map(
  (storage.get('unsentMessages') || [])
    .filter(({ time }) => Date.now() / 1000 - Number(time) < DAY)
    .map((message) => [message.ID, message]),
)
const keep = () => storage.set('unsentMessages', [...waiting.values()])

function add(message: ChatMessage) {
  waiting.set(message.ID, message)
  keep()
}

/** Somewhat longer than a broken connection takes to come back. */
const PATIENCE = 4000

/** Whether there is a connection again within a moment. */
const reconnected = () =>
  new Promise<boolean>((done) => {
    const stop = once('chat-connected', () => done(true))
    setTimeout(() => {
      stop()
      done(false)
    }, PATIENCE)
  })

/** Sends a message. A connection also accepts what never arrives: it goes out again until the backend has it. */
export async function sendMessage(message: ChatMessage) {
  if (!storage.get('token')) return queueMessage(message)
  const sent = await MyImChat.sendMessage(message).catch(async (failure: unknown) => {
    if (await reconnected()) return MyImChat.sendMessage(message)
    throw failure
  })
  add(message)
  return sent
}

/**
 * Lets a message go out as soon as there is a connection, at best now. Whose session has ended while he wrote signs in over
 * the page first.
 */
export function queueMessage(message: ChatMessage) {
  add(message)
  if (storage.get('token')) MyImChat.sendMessage(message).catch(() => {})
  else emit('LoginAuthPop', true)
  return message
}

/**
 * What the user has said and the backend may not know. Whoever else has signed in on this phone sends nothing in another's
 * name, and what was said in one role doesn't belong in the chats of the other. Circles know no roles.
 */
const unsent = () =>
  [...waiting.values()].filter(
    ({ from, conversationType, role_status }) =>
      isMe(from) && (conversationType === 'GROUP' || role_status === storage.get('roleStatus')),
  )

export const unsentTo = (isHere: (message: ChatMessage) => boolean) => unsent().filter(isHere)

/** These stand in the backend's books. */
export function confirmSent(messages: readonly (ChatMessage | FeeNotice | GroupSystemNotice)[]) {
  const known = messages.filter((message) => 'ID' in message && waiting.delete(message.ID))
  if (known.length > 0) keep()
}

MyImChat.on('onMessageReceived', ({ data }) => confirmSent(data))
MyImChat.on('onMessageSameRoleReceived', ({ data }) => confirmSent(data))
MyImChat.on('onGroupMessageReceived', ({ data }) => confirmSent([data]))
MyImChat.on('onMessageRefused', ({ data }) => waiting.delete(data.ID) && keep())

function sendAgain() {
  for (const message of unsent()) MyImChat.sendMessage(message).catch(() => {})
}
on('chat-connected', sendAgain)
sendAgain()
