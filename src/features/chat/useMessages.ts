import { inject, provide, shallowReactive, type InjectionKey } from 'vue'
import type { ApiAnswer, ChatMessage, ChatTip, ConversationType, MessageListPage } from '@contract'
import { onFrame } from '@/hooks/onFrame'
import { MyImChat } from '@/request/myImChat'
import {
  compareWith,
  doubtfulIn,
  isLost,
  isTraced,
  lostIn,
  newestIn,
  sendCards,
  sendNow,
  unconfirmedIn,
} from '@/request/outbox'
import { isRefusal } from '@/runtime/attempt'
import { emit } from '@/runtime/events'
import { toast } from '@/runtime/feedback'
import { onEvent, onShow, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { asList, isEmptyValue, wait } from '@/tool'
import { createTimeline } from './timeline'

const RETRY_DELAY = 3000

/** So many pages are read for the sake of a message that may have got lost. */
const FURTHEST = 10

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
  type: ConversationType
  /** The id of the peer, or of the circle. */
  to: string
  getHistory: (nextReqMessageID: string) => Promise<ApiAnswer<MessageListPage>>
  /** Some messages are for others. */
  isShown: (message: ChatMessage, role: number) => boolean
  tellRead: () => void
  senderOf: (message: ChatMessage) => Sender | undefined
  /** A new message of the user's; none as long as the backend hasn't told who he talks to. */
  newText: (text: string, isResumeTips: boolean) => Promise<ChatMessage | undefined>
  newTip: (tip: ChatTip, description: string, isRedDot?: boolean) => Promise<ChatMessage | undefined>
}

/** The messages of a chat: older ones on demand, live ones as they come, and the user's own. */
export function useMessages({ type, to, getHistory, ...channel }: Channel) {
  const page = usePage()
  const role = Number(storage.get('roleStatus'))
  const timeline = createTimeline(type, (message) => channel.isShown(message, role))
  const id = type + to

  let cursor = ''

  /** An answer without data is an empty page, and nothing is older than that. */
  async function read(next: string) {
    let answer = await getHistory(next)
    const isRefused = () => answer.code !== 200 && isEmptyValue(answer.data)
    if (isRefused()) answer = await getHistory(next)
    // A new chat may be refused because it has no messages. Where some were said, a refusal tells nothing of them.
    if (isRefused() && timeline.brought.size) throw answer
    const { data } = answer
    const messages = asList(data?.messageList)
    return {
      messages,
      next: data?.nextReqMessageID ?? '',
      isWhole: !!data?.isCompleted || messages.length === 0,
    }
  }

  let turn: Promise<unknown> = Promise.resolve()
  /** One reading goes on from what the last one has found. */
  function inTurn<Result>(step: () => Promise<Result>) {
    const result = turn.then(step)
    turn = result.catch(() => {})
    return result
  }

  /** Reads back to what was known before, and far enough to tell what of the user's own messages has arrived. */
  async function readBack(known: ReadonlySet<string>) {
    const found = new Map<string, ChatMessage>()
    let isJoined = !chat.isOpen
    for (let pages = 1, next = ''; ; pages++) {
      const part = await read(next)
      const size = found.size
      for (const message of part.messages) found.set(message.ID, message)
      next = part.next
      isJoined ||= part.messages.some(({ ID }) => known.has(ID))
      // Not every backend heeds where the last page has ended.
      const hasEnded = part.isWhole || found.size === size
      if (hasEnded || (isJoined && (pages >= FURTHEST || isTraced(id, found))))
        return { messages: [...found.values()], next, isWhole: part.isWhole, hasEnded }
    }
  }

  /** What the backend had brought before a gap, while there may be one. */
  let beforeGap: ReadonlySet<string> | undefined

  /** Reads the newest messages: frames of a broken connection are gone, and some messages never arrived. */
  function catchUp() {
    const mine = (beforeGap ??= new Set(timeline.brought))
    return inTurn(async () => {
      const at = Date.now()
      // The gap may have begun while the first page was on its way.
      const known = mine.size ? mine : new Set(timeline.brought)
      const { messages, next, isWhole, hasEnded } = await readBack(known)
      const isAll = timeline.renew(messages, known, compareWith(id, { messages, isWhole, at }))
      if (isAll && !chat.isCompleted) {
        cursor = next
        chat.isCompleted = hasEnded
      }
      if (beforeGap === mine) beforeGap = undefined
      if (!chat.isOpen) unconfirmedIn(id).forEach(timeline.add)
      noteNewest()
      chat.isOpen = true
      chat.failed = false
      tellRead()
    })
  }

  function noteNewest() {
    const newest = timeline.newest()
    if (newest) newestIn.set(id, newest)
  }

  /** The next older messages, at first the newest. */
  async function loadOlder() {
    if (chat.loading || chat.isCompleted) return
    chat.loading = true
    chat.failed = false
    const readOn = async () => {
      const { messages, next, isWhole } = await read(cursor)
      cursor = next
      chat.isCompleted = !timeline.readOn(messages) || isWhole
    }
    try {
      await (chat.isOpen ? inTurn(readOn) : catchUp())
    } catch {
      chat.failed = true
    } finally {
      chat.loading = false
    }
  }

  let gaps = 0

  /** Tries until the page knows what it may have missed. */
  async function recover() {
    const mine = ++gaps
    let delay = RETRY_DELAY
    if (chat.isOpen) chat.news++
    while (mine === gaps && page.element?.isConnected) {
      try {
        return await catchUp()
      } catch (failure) {
        await wait(isRefusal(failure) ? delay : RETRY_DELAY)
        // Whoever refuses may do so because he is asked too often.
        if (isRefusal(failure)) delay *= 2
      }
    }
  }

  const isInFront = () => frontPage.value === page && document.visibilityState === 'visible'

  /** Only what was seen is read. */
  function tellRead() {
    if (isInFront()) channel.tellRead()
  }

  onEvent('chat-connected', recover)
  let wasShown = false
  onShow(() => {
    if (wasShown) void recover()
    wasShown = true
  })

  // A connection that looks open and is dead takes messages, too.
  onEvent('chat-heartbeat', async () => {
    const sent = isInFront() ? doubtfulIn(id) : []
    if (!sent.length) return
    await catchUp().catch(console.error)
    if (sent.some(({ message }) => isLost(message.ID))) MyImChat.reconnect()
  })

  // Other pages write into this chat, too.
  onEvent('own-message', (message) => {
    if (chat.isOpen && unconfirmedIn(id).some(({ ID }) => ID === message.ID)) timeline.add(message)
  })

  // Of some steps nothing else tells.
  onFrame('onTotalUnreadGeneralMessageNotification', () => {
    if (isInFront()) chat.news++
  })

  const chat = shallowReactive({
    type,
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
      timeline.receive(messages)
      noteNewest()
      if (messages.some(({ flow }) => flow === 'in')) tellRead()
    },
    /** Answers whether the text has left. If not, the user was told and keeps it. */
    async sendText(text: string, isResumeTips = false) {
      if (!storage.get('token')) {
        emit('LoginAuthPop', true)
        return false
      }
      const message = await channel.newText(text, isResumeTips)
      if (message && (await sendNow(message))) return true
      toast(message ? '网络已断开，消息没有发出，请稍后重试' : '消息没有发出，请稍后重试', 3000)
      return false
    },
    newTip: channel.newTip,
    /** Sends a card or a line, which waits for the connection if there is none. */
    async sendTip(...tip: Parameters<Channel['newTip']>) {
      const message = await channel.newTip(...tip)
      if (message) sendCards(message)
      return message
    },
    /** Sends again what got lost on its way, and with it what doesn't show on this side. */
    async sendAgain({ ID }: ChatMessage) {
      const shown = new Set(timeline.rows.map(({ message }) => message.ID))
      for (const lost of lostIn(id).filter((each) => each.ID === ID || !shown.has(each.ID)))
        if (!(await sendNow(lost))) return toast('网络已断开，消息没有发出，请稍后重试', 3000)
    },
  })
  provide(key, chat)
  void loadOlder()
  return chat
}

export type Chat = ReturnType<typeof useMessages>

const key: InjectionKey<Chat> = Symbol('chat')

/** The chat that a message or a card stands in. */
export const useChat = () => inject(key)!
