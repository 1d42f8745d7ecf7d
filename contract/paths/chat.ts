import type { Id, Path } from '../answer'
import type { ChatProfile, Conversation, MessageListPage } from '../chat'

/** `page` is the number of messages asked for; the cursor is empty for the newest ones. */
interface HistoryCursor {
  nextReqMessageID?: string
  page: number
}

export interface ChatPaths {
  '/chat/get_chat_user_profile': Path<{ to_user_id: Id }, ChatProfile>
  '/chat/get_conversation_list': Path<object, Conversation[]>
  '/chat/get_message_list': Path<HistoryCursor & { conversationID: string }, MessageListPage>
  '/chat/get_same_role_message_list': Path<HistoryCursor & { conversationID: string }, MessageListPage>
  '/chat/get_group_message_list': Path<HistoryCursor & { groupID: Id }, MessageListPage>
  '/chat/get_unread_message_size': Path<object, number>
}
