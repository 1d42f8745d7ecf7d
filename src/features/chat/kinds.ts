import { MyImChat } from '@/request/myImChat'

/** In what the one-to-one chats differ. */
export const jobChat = {
  type: 'C2C',
  getHistory: MyImChat.getMessageList.bind(MyImChat),
  received: 'onMessageReceived',
  read: 'onReadAlready',
  /** A boss and a worker who change places begin another one. */
  isOfRoles: true,
} as const

export const privateChat = {
  type: 'PRIVATE_C2C',
  getHistory: MyImChat.getPrivateMessageList.bind(MyImChat),
  received: 'onMessageSameRoleReceived',
  read: 'onSameRoleReadAlready',
  isOfRoles: false,
} as const

export type ChatKind = typeof jobChat | typeof privateChat
