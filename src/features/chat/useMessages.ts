import { inject, provide, shallowReactive, watch, type InjectionKey } from 'vue'
import type { ChatMessage, ChatTip, MessageListPage, WsFrame } from '@contract'
import { unread } from '@/app/unread'
import { onFrame } from '@/hooks/onFrame'
import { toast } from '@/runtime/feedback'
import { onEvent, onShow, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { wait } from '@/tool'
import { confirmSent, queueMessage, sendMessage, unsentTo } from './outbox'
import { createTimeline } from './timeline'

const RETRY_DELAY = 3000

/** Whose face and name stand beside a message. */
export interface Sender {
  id: number
  avatar: string
  /** Where more than two talk. */
  name?: string
  mark?: string
}

/** In what the kinds of chats differ. */
interface Channel {
  /** Seconds of silence that are told by a time. */
  gap: number
  /** The first message of all gets its time. */
  timesFirst?: boolean
  getHistory: (nextReqMessageID: string) => Promise<{ data: MessageListPage }>
  /** Whether one's own message belongs here. */
  isHere: (message: ChatMessage) => boolean
  tellRead: () => void
  senderOf: (message: ChatMessage) => Sender | undefined
  /** A new message of the user's; none as long as the backend hasn't told who he talks to. */
  newText: (text: string, isResumeTips: boolean) => Promise<ChatMessage | undefined>
  newTip: (tip: ChatTip, description: string) => Promise<ChatMessage | undefined>
}

/** The messages of a chat: older ones on demand, live ones as they come, and the user's own. */
export function useMessages(channel: Channel) {
  const page = usePage()
  const role = Number(storage.get('roleStatus'))
  const timeline = createTimeline(role, channel.gap)

  let cursor = ''
  const read = (nextReqMessageID: string) =>
    channel.getHistory(nextReqMessageID).then(({ data }) => {
      confirmSent(data.messageList)
      return data
    })

  /** The next older messages, at first the newest. */
  async function loadOlder() {
    if (chat.loading || chat.isCompleted) return
    chat.loading = true
    chat.failed = false
    try {
      const isFirst = !chat.isOpen
      const { messageList, nextReqMessageID, isCompleted } = await read(cursor)
      cursor = nextReqMessageID
      chat.isCompleted = isCompleted
      timeline.take(isFirst ? [...messageList, ...unsentTo(channel.isHere)] : messageList, !isFirst)
      if (isCompleted && channel.timesFirst) timeline.timeFirst()
      chat.isOpen = true
      if (isFirst) tellRead()
    } catch {
      chat.failed = true
    } finally {
      chat.loading = false
    }
  }

  /** The last message before a gap, while there may be one. */
  let knownTo: number | undefined

  /** Reads back to what the page knows: frames of a broken connection are gone, and with them news of orders. */
  async function catchUp() {
    if (!chat.isOpen) return loadOlder()
    chat.news++
    const known = (knownTo ??= timeline.newest)
    const missed: ChatMessage[] = []
    for (let next = ''; ;) {
      const { messageList, nextReqMessageID, isCompleted } = await read(next)
      missed.push(...messageList)
      next = nextReqMessageID
      if (isCompleted || messageList.some(({ seq = 0 }) => seq <= known)) break
    }
    timeline.take(missed)
    knownTo = undefined
    tellRead()
  }

  let gaps = 0

  /** Tries until the page knows what a broken connection has kept back. */
  async function recover() {
    const mine = ++gaps
    while (mine === gaps && page.element?.isConnected) {
      try {
        return await catchUp()
      } catch {
        await wait(RETRY_DELAY)
      }
    }
  }

  /** Only what was seen is read. */
  function tellRead() {
    if (frontPage.value === page && document.visibilityState === 'visible') channel.tellRead()
  }

  onFrame('onMessageRefused', ({ data: { ID, msg } }: WsFrame<'onMessageRefused'>) => {
    if (timeline.rows.some(({ message }) => message.ID === ID)) chat.refusal = msg
  })
  onEvent('chat-connected', recover)
  onShow(() => {
    tellRead()
    if (chat.isOpen) chat.news++
  })

  // Orders also move on without a word here: what counts no message is news of them.
  watch(unread, (now, before) => {
    if (now.messages === before.messages && frontPage.value === page) chat.news++
  })

  const chat = shallowReactive({
    role,
    timeline,
    senderOf: channel.senderOf,
    /** Why nobody can write here. */
    refusal: '',
    /** The newest messages are there. */
    isOpen: false,
    isCompleted: false,
    loading: false,
    failed: false,
    /** Grows when orders or resumes may stand elsewhere than the cards show. */
    news: 0,
    loadOlder,
    /** Takes live messages of this chat. */
    receive(messages: ChatMessage[]) {
      if (messages.length > 0) timeline.take(messages)
      if (messages.some(({ flow }) => flow === 'in')) tellRead()
    },
    /** Answers whether the text is on its way. If not, the user was told and keeps it. */
    async sendText(text: string, isResumeTips = false) {
      const message = await channel.newText(text, isResumeTips)
      if (!message) {
        toast('消息没有发出，请稍后重试', 3000)
        return false
      }
      try {
        timeline.take([await sendMessage(message)])
        return true
      } catch {
        toast('网络已断开，消息没有发出，请稍后重试', 3000)
        return false
      }
    },
    /** A card waits for the connection if there is none. */
    async sendTip(tip: ChatTip, description: string) {
      const message = await channel.newTip(tip, description)
      if (message) timeline.take([queueMessage(message)])
    },
  })
  provide(key, chat)
  return chat
}

export type Chat = ReturnType<typeof useMessages>

const key: InjectionKey<Chat> = Symbol('chat')

/** The chat that a message or a card stands in. */
export const useChat = () => inject(key)!
