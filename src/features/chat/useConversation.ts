/*
 * Sets up the chat with one peer from the query of the page and hands it to the components below.
 * `useMessages` gets the ways to read the history, to tell that it was read and to make new
 * messages; most of these wait for the profile, which is loaded on demand and then kept. Live
 * frames are narrowed to this peer, put into the timeline and passed to the listeners. Cards and
 * fee notices only raise `news`.
 */
import { inject, provide, type InjectionKey } from 'vue'
import { isShownTo, type ChatMessage, type ChatProfile, type ChatTip, type FeeNotice } from '@contract'
import { me } from '@/app/me'
import { onFrame } from '@/hooks/onFrame'
import { apiPost } from '@/request/api'
import { MyImChat, type ChatSendContext } from '@/request/myImChat'
import { usePage } from '@/runtime/page'
import { isEmptyValue, wait } from '@/tool'
import type { ChatKind } from './kinds'
import { isTrueToKind } from './lines'
import { unpacked } from './timeline'
import { useMessages } from './useMessages'

const PAGE = 15
const RETRY_DELAY = 3000

/** A conversation of two. */
export function useConversation(kind: ChatKind) {
  const { conversationID = '', room_id = '' } = usePage().query
  // Both "C2C42" and "PRIVATE_C2C42" give "42". The profile is asked for with the full ID.
  const peerId = conversationID.replace(/^(PRIVATE_)?C2C/, '')
  const options = { conversationType: kind.type, to: peerId }

  // Reads `chat`, which is declared further down, so it must not run before that is set. Calls
  // that overlap before the first answer each send their own request.
  async function loadProfile() {
    if (chat.profile) return chat.profile
    const { code, msg, data } = await apiPost('/chat/get_chat_user_profile', { to_user_id: conversationID })
    // Nothing is kept here, so the next caller asks again.
    if (isEmptyValue(data)) return
    // Who has left still has a face here.
    if (code !== 200) chat.refusal = msg
    return (chat.profile = data)
  }

  /** Whoever reads the messages also sees who they are from, though a first answer got lost. */
  const meet = () =>
    loadProfile()
      .catch(() => wait(RETRY_DELAY).then(loadProfile))
      .catch(console.error)

  // Gives undefined without a profile. The same JSON text goes into `data` and `extension`, the
  // two fields that `unpacked` later fills with the parsed record.
  async function newTip(tip: ChatTip, description: string, isRedDot = true) {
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

  const messages = useMessages({
    type: kind.type,
    to: peerId,
    isShown: (message, role) => isShownTo(role, message) && isTrueToKind(message),
    getHistory(nextReqMessageID) {
      // Not awaited, so the history doesn't wait for the profile. `meet` catches its own errors.
      void meet()
      return kind.getHistory({ conversationID: peerId, nextReqMessageID, page: PAGE })
    },
    async tellRead() {
      const profile = await loadProfile().catch(console.error)
      if (!profile) return
      const { to_user, user } = profile
      MyImChat.setMessageRead({
        readType: kind.type,
        conversationType: 'MESSAGE_READ',
        to: to_user.id,
        from: user.id,
      })
    },
    senderOf: ({ flow }) => (flow === 'out' ? chat.profile?.user : chat.profile?.to_user),
    // Words that ask for a resume raise no red dot; all others do, also when the flag is left out.
    async newText(text, isResumeTips) {
      const profile = await loadProfile()
      return (
        profile &&
        MyImChat.createTextMessage(
          { ...options, payload: { text }, isResumeTips, isRedDot: !isResumeTips },
          { room_id, profile },
        )
      )
    },
    newTip,
  })

  const listeners: ((message: ChatMessage) => unknown)[] = []
  // `Object.assign` returns its target, so `chat` and `messages` are one object, and a profile set
  // later is seen through both.
  const chat = Object.assign(messages, {
    kind,
    peerId,
    profile: undefined as ChatProfile | undefined,
    /** The two as the messages of their steps name them. The user knows himself. */
    context: (): ChatSendContext => ({
      room_id,
      profile: chat.profile ?? { user: me()!, to_user: { id: peerId } },
    }),
    /** Runs a step with each live message of the peer's. */
    onPeer: (step: (message: ChatMessage) => unknown) => listeners.push(step),
  })

  // An own message must go to the peer, any other must come from him. Where roles count, with role
  // 1 an own message needs `role_status` 1, and one of the peer's must have another. IDs are
  // compared as strings, since they may come as numbers.
  const isFromHere = ({ flow, from, to, role_status }: ChatMessage) =>
    String(flow === 'out' ? to : from) === peerId &&
    (!kind.isOfRoles || (Number(role_status) === chat.role) === (flow === 'out'))

  const isFeeNotice = (message: ChatMessage | FeeNotice): message is FeeNotice =>
    message.type === 'TIMC2CConfirmTheReferralFeeNoticeElem'

  // Fee notices are taken out before the check for the peer, so one raises `news` whomever it
  // concerns, while a card must belong to this conversation. The timeline has the messages before
  // a listener runs, and listeners get them unpacked.
  onFrame(kind.received, ({ data }: { data: (ChatMessage | FeeNotice)[] }) => {
    const messages = data.filter((message) => !isFeeNotice(message)).filter(isFromHere)
    chat.receive(messages)
    for (const message of messages.filter(({ flow }) => flow === 'in').map(unpacked))
      for (const step of listeners) step(message)
    // Whatever a card says: how things stand is asked of the backend.
    if (data.some(isFeeNotice) || messages.some(({ type }) => type === 'TIMCustomElem')) chat.news++
  })
  // Marks all own messages known by now; later ones start unread again.
  onFrame(kind.read, chat.timeline.markRead)

  provide(key, chat)
  return chat
}

export type Conversation = ReturnType<typeof useConversation>

/**
 * A symbol of its own, so no other provided value can collide with it. `usePair` works only below
 * a component that ran `useConversation`.
 */
const key: InjectionKey<Conversation> = Symbol('conversation')

/** The conversation of two that a message or a card stands in. */
export const usePair = () => inject(key)!
