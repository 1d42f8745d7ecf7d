import { inject, provide, shallowReactive, type InjectionKey } from 'vue'
import type { ChatMessage, ChatProfile, ChatTip, FeeNotice, WsFrame } from '@contract'
import { apiPost } from '@/request/api'
import { MyImChat } from '@/request/myImChat'
import { toast } from '@/runtime/feedback'
import { onEvent, onShow, onUnload, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { isEmptyValue, wait } from '@/tool'
import type { ChatKind } from './kinds'
import { confirmSent, queueMessage, sendMessage, unsentTo } from './outbox'
import { createTimeline } from './timeline'

const PAGE = 15
const RETRY_DELAY = 3000

/** A one-to-one conversation: its messages, older ones on demand, live ones as they come, and the user's own. */
export function useConversation(kind: ChatKind) {
  const page = usePage()
  const { conversationID = '', room_id = '' } = page.query
  const peerId = conversationID.replace(/^(PRIVATE_)?C2C/, '')
  const role = Number(storage.get('roleStatus'))
  const timeline = createTimeline(role, kind.gap)

  let cursor = ''
  const read = (nextReqMessageID: string) =>
    kind.getHistory({ conversationID: peerId, nextReqMessageID, page: PAGE }).then(({ data }) => {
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
      timeline.take(isFirst ? [...messageList, ...unsentTo(kind.type + peerId)] : messageList, !isFirst)
      if (isCompleted && kind.timesFirst) timeline.timeFirst()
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

  /** The same two people also talk in other roles. */
  const isHere = (message: ChatMessage) =>
    Number(message.role_status) === (message.flow === 'out' ? role : kind.peerRole(role)) &&
    String(message.flow === 'out' ? message.to : message.from) === peerId

  function receive({ data }: { data: (ChatMessage | FeeNotice)[] }) {
    const messages = data.filter((message) => 'ID' in message).filter(isHere)
    if (messages.length > 0) timeline.take(messages)
    // Whatever a card says: how things stand is asked of the backend.
    if (messages.length < data.length || messages.some(({ type }) => type === 'TIMCustomElem')) chat.news++
    if (messages.some(({ flow }) => flow === 'in')) tellRead()
  }

  /** Only what was seen is read. */
  function tellRead() {
    if (frontPage.value !== page || document.visibilityState !== 'visible') return
    const from = chat.profile?.user.id ?? ''
    MyImChat.setMessageRead({
      readType: kind.type,
      conversationType: 'MESSAGE_READ',
      to: peerId,
      from,
    })
  }

  const onRead = ({ data }: WsFrame<ChatKind['read']>) => {
    if (String(data.room_id) === room_id) timeline.markRead()
  }

  const onRefused = ({ data: { ID, msg } }: WsFrame<'onMessageRefused'>) => {
    if (timeline.rows.some(({ message }) => message.ID === ID)) chat.refusal = msg
  }

  MyImChat.on(kind.received, receive)
  MyImChat.on(kind.read, onRead)
  MyImChat.on('onMessageRefused', onRefused)
  onUnload(() => {
    MyImChat.off(kind.received, receive)
    MyImChat.off(kind.read, onRead)
    MyImChat.off('onMessageRefused', onRefused)
  })
  onEvent('chat-connected', () => {
    void recover()
    void loadProfile().catch(console.error)
  })
  onShow(() => {
    tellRead()
    if (chat.isOpen) chat.news++
  })

  async function loadProfile() {
    if (chat.profile) return chat.profile
    const { code, msg, data } = await apiPost('/chat/get_chat_user_profile', { to_user_id: conversationID })
    if (isEmptyValue(data)) return
    // Who has left still has a face here.
    if (code !== 200) chat.refusal = msg
    return (chat.profile = data)
  }

  const options = { conversationType: kind.type, to: peerId }

  async function createTip(tip: ChatTip, description: string, isRedDot = true) {
    const profile = await loadProfile()
    const data = JSON.stringify(tip)
    return (
      profile &&
      MyImChat.createCustomMessage(
        { ...options, isRedDot, payload: { data, description, extension: data } },
        { room_id, profile },
      )
    )
  }

  const chat = shallowReactive({
    kind,
    role,
    peerId,
    timeline,
    profile: undefined as ChatProfile | undefined,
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
    /** Answers whether the text is on its way. If not, the user was told and keeps it. */
    async sendText(text: string, isResumeTips = false) {
      const profile = await loadProfile()
      if (!profile) {
        toast('消息没有发出，请稍后重试', 3000)
        return false
      }
      const message = MyImChat.createTextMessage(
        { ...options, payload: { text }, isResumeTips, isRedDot: !isResumeTips },
        { room_id, profile },
      )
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
      const message = await createTip(tip, description)
      if (message) timeline.take([queueMessage(message)])
    },
    /** The card of a new subject. The backend asks for it until it has come, and then shows it to both. */
    async sendSubject(tip: ChatTip, description: string) {
      const message = await createTip(tip, description, false)
      if (message) MyImChat.sendMessage(message).catch(() => {})
    },
  })

  void loadProfile().catch(console.error)
  void loadOlder()
  provide(key, chat)
  return chat
}

export type Conversation = ReturnType<typeof useConversation>

const key: InjectionKey<Conversation> = Symbol('conversation')

/** The conversation that a message or a card stands in. */
export const useChat = () => inject(key)!
