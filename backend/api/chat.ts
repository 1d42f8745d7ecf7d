import type { ChatPaths } from '@contract/paths/chat'
import type { Answers } from '../answering'

const nothing = () => ({ messageList: [], nextReqMessageID: '', isCompleted: true })

export const chat: Answers<ChatPaths> = {
  '/chat/get_message_list': nothing,
  '/chat/get_same_role_message_list': nothing,
  '/chat/get_group_message_list': nothing,
  '/chat/get_unread_message_size': () => 0,
}
