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
  peerRole: (own: number): number => (own === 1 ? 2 : 1),
} as const

export const sameRoleChat = {
  type: 'PRIVATE_C2C',
  getHistory: MyImChat.getPrivateMessageList.bind(MyImChat),
  received: 'onMessageSameRoleReceived',
  read: 'onSameRoleReadAlready',
  gap: 1200,
  timesFirst: true,
  peerRole: (own: number): number => own,
} as const

export type ChatKind = typeof jobChat | typeof sameRoleChat
