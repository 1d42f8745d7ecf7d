import type { ChatMessage, FeeNotice } from '@contract'
import { MyImChat } from '@/request/myImChat'
import { on } from '@/runtime/events'
import { storage } from '@/runtime/storage'

/** The user's own messages that the backend has not confirmed, by their ids. */
const waiting = new Map<string, ChatMessage>()

/** Sends a message. A connection also accepts what never arrives: it goes out again until the backend has it. */
export async function sendMessage(message: ChatMessage) {
  const sent = await MyImChat.sendMessage(message)
  waiting.set(message.ID, message)
  return sent
}

/** Lets a message go out as soon as there is a connection. */
export function sendLater(message: ChatMessage) {
  waiting.set(message.ID, message)
  return message
}

/** What the user has said in a conversation and the backend may not know. */
export const unsentTo = (conversationID: string) =>
  [...waiting.values()].filter((message) => message.conversationID === conversationID)

/** These stand in the backend's books. */
export function confirmSent(messages: readonly (ChatMessage | FeeNotice)[]) {
  for (const message of messages) if ('ID' in message) waiting.delete(message.ID)
}

MyImChat.on('onMessageReceived', ({ data }) => confirmSent(data))
MyImChat.on('onMessageSameRoleReceived', ({ data }) => confirmSent(data))
on('chat-connected', () => {
  const user = (storage.get('userInfo') || undefined)?.id
  for (const message of waiting.values())
    // Whoever else has signed in on this phone sends nothing in another's name.
    if (message.from == user) MyImChat.sendMessage(message).catch(console.error)
})
