import { MyImChat } from '@/request/myImChat'

/** In what the one-to-one chats differ. */
export const jobChat = {
  type: 'C2C',
  getHistory: MyImChat.getMessageList.bind(MyImChat),
  received: 'onMessageReceived',
  read: 'onReadAlready',
  /** Seconds of silence that are told by a time. */
  gap: 300,
  /** The first message of all gets its time. */
  timesFirst: false,
  /** A boss and a worker who change places begin another one. */
  isOfRoles: true,
} as const

export const privateChat = {
  type: 'PRIVATE_C2C',
  getHistory: MyImChat.getPrivateMessageList.bind(MyImChat),
  received: 'onMessageSameRoleReceived',
  read: 'onSameRoleReadAlready',
  gap: 1200,
  timesFirst: true,
  isOfRoles: false,
} as const

export type ChatKind = typeof jobChat | typeof privateChat
