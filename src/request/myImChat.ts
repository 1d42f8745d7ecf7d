import {
  personName,
  type Api,
  type ChatMessage,
  type ChatPayloads,
  type ConversationType,
  type Id,
  type LoginFrame,
  type ReadFrame,
  type WsFrame,
  type WsFrames,
} from '@contract'
import { emit } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { apiPost } from './api'
import { WebSocketClient } from './websocket'

declare global {
  interface AppEvents {
    /** There is a connection again. What came or was sent while there was none may be missing. */
    'chat-connected': undefined
    /** The connection was kept alive. Nothing answers: whoever has sent something looks whether it has arrived. */
    'chat-heartbeat': undefined
  }
}

/** The two sides of a one-to-one chat, as its messages name them. */
export interface ChatSendContext {
  room_id: Id
  profile: { user: { id: Id; real_name: string; nickname: string }; to_user: { id: Id } }
}

/** The user as the messages of a circle name them. `to` is "all" or the one member a card is for. */
export interface GroupSendContext {
  room_id: Id
  avatar: string
  name: string
  from: Id
  to: Id
}

interface Content<Type extends keyof ChatPayloads> {
  payload: ChatPayloads[Type]
}

interface DirectOptions {
  conversationType: Exclude<ConversationType, 'GROUP'>
  /** Names the conversation. The message itself goes to the context's `to_user`. */
  to: Id
  isRedDot?: boolean
}

function newMessage(room_id: Id) {
  const time = String(Math.floor(Date.now() / 1000))
  return {
    ID: `${room_id}-${time}-${Math.floor(Math.random() * 1e8)}`,
    time,
    isPeerRead: '',
    flow: 'out',
    status: 'success',
  } as const
}

const newDirectMessage = (
  { conversationType, to, isRedDot = true }: DirectOptions,
  { room_id, profile: { user, to_user } }: ChatSendContext,
) => ({
  ...newMessage(room_id),
  conversationID: `${conversationType}${to}`,
  conversationType,
  nick: personName(user),
  from: user.id,
  to: to_user.id,
  role_status: storage.get('roleStatus'),
  isRedDot,
})

const newGroupMessage = ({ room_id, avatar, name, from, to }: GroupSendContext) => ({
  ...newMessage(room_id),
  conversationType: 'GROUP' as const,
  avatar,
  nick: name,
  from,
  to,
  groupId: room_id,
})

async function fetchHistory<P extends keyof Api>(path: P, query: Api[P]['body']) {
  if (!storage.get('token')) {
    console.error('没有token，无法获取消息列表')
    throw '没有token'
  }
  return apiPost(path, query).catch((failure: unknown) => {
    console.error('获取消息列表时发生错误:', failure)
    throw failure
  })
}

type Listener<Name extends keyof WsFrames> = (frame: WsFrame<Name>) => void

class ChatClient {
  private webSocket?: WebSocketClient
  /** They outlive every connection. */
  private readonly listeners = new Map<string, Set<(frame: never) => void>>()

  /** Connects unless there is a connection. `timeout` is the time between two heartbeats. */
  getInstance(url: string, timeout: number) {
    this.webSocket ??= new WebSocketClient(
      url,
      timeout,
      (frame) => this.trigger(frame),
      () => emit('chat-connected', undefined),
      () => emit('chat-heartbeat', undefined),
    )
    return this
  }

  destroy() {
    this.webSocket?.closeConnection()
    this.webSocket = undefined
  }

  /** Hands every frame of that name to the listener, on this connection and on later ones. */
  on<Name extends keyof WsFrames>(name: Name, listener: Listener<Name>) {
    this.listeners.set(name, (this.listeners.get(name) ?? new Set()).add(listener))
  }

  off<Name extends keyof WsFrames>(name: Name, listener: Listener<Name>) {
    this.listeners.get(name)?.delete(listener)
  }

  private trigger<Name extends keyof WsFrames>(frame: WsFrame<Name>) {
    for (const listener of [...(this.listeners.get(frame.name) ?? [])]) (listener as Listener<Name>)(frame)
  }

  createTextMessage(
    options: DirectOptions & Content<'TIMTextElem'> & { isResumeTips?: boolean },
    context: ChatSendContext,
  ): ChatMessage {
    const { payload, isResumeTips = false } = options
    return { ...newDirectMessage(options, context), type: 'TIMTextElem', payload, isResumeTips }
  }

  createCustomMessage(
    options: DirectOptions & Content<'TIMCustomElem'>,
    context: ChatSendContext,
  ): ChatMessage {
    return { ...newDirectMessage(options, context), type: 'TIMCustomElem', payload: options.payload }
  }

  createGroupTextMessage(
    { to, payload }: Content<'TIMTextElem'> & { to: Id },
    context: GroupSendContext,
  ): ChatMessage {
    return { ...newGroupMessage({ ...context, to }), type: 'TIMTextElem', payload }
  }

  createGroupCustomMessage({ payload }: Content<'TIMCustomElem'>, context: GroupSendContext): ChatMessage {
    return { ...newGroupMessage(context), type: 'TIMCustomElem', payload }
  }

  /** Whether an open connection has taken the message. A dead one does so, too, and nothing confirms what has left. */
  sendMessage = (message: ChatMessage) => !!this.webSocket?.send(message)

  reconnect() {
    this.webSocket?.connect()
  }

  /** Also tells the backend a new role, with a fresh login frame. */
  setMessageRead(frame: ReadFrame | LoginFrame) {
    this.webSocket?.send({ ...frame, role_status: storage.get('roleStatus') })
  }

  setGroupMessageRead(frame: ReadFrame) {
    this.webSocket?.send(frame)
  }

  getMessageList(query: Api['/chat/get_message_list']['body']) {
    return fetchHistory('/chat/get_message_list', query)
  }

  getPrivateMessageList(query: Api['/chat/get_same_role_message_list']['body']) {
    return fetchHistory('/chat/get_same_role_message_list', query)
  }

  getGroupMessageList(query: Api['/chat/get_group_message_list']['body']) {
    return fetchHistory('/chat/get_group_message_list', query)
  }
}

export type MyImChat = ChatClient

/** The app's one chat client. It can be held and listened to before the first connection and across restarts. */
export const MyImChat = new ChatClient()
