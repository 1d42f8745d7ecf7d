import type { ChatPaths } from '@contract/paths/chat'
import type { Answers, Call, Unchecked } from '../answering'
import { conversations } from '../chat/conversations'
import { messagesBefore } from '../chat/messages'
import { unreadIn } from '../chat/counts'
import { readPeer, roomWith } from '../chat/rooms'
import { number } from '../read'
import { refuse } from '../refusal'

const fullPage = 15

const history =
  (type: 'C2C' | 'PRIVATE_C2C') =>
  (
    { conversationID, nextReqMessageID, page }: Unchecked<ChatPaths['/chat/get_message_list']['body']>,
    { store, me }: Call,
  ) =>
    messagesBefore(
      store,
      roomWith(store, me, readPeer(conversationID), type),
      me.id,
      number(nextReqMessageID),
      Math.min(Math.max(number(page) || fullPage, 1), 100),
    )

export const chat: Answers<ChatPaths> = {
  '/chat/get_chat_user_profile': ({ to_user_id }, { store, me }) => {
    const peer = store.users.get(readPeer(to_user_id)) ?? refuse('用户不存在')
    return {
      user: { id: me.id, real_name: me.realName, nickname: me.nickname, avatar: me.avatar },
      to_user: { id: peer.id, real_name: peer.realName || peer.nickname, avatar: peer.avatar },
    }
  },
  '/chat/get_conversation_list': (_body, { store, me }) => conversations(store, me.id),
  '/chat/get_message_list': history('C2C'),
  '/chat/get_same_role_message_list': history('PRIVATE_C2C'),
  '/chat/get_group_message_list': () => ({ messageList: [], nextReqMessageID: '', isCompleted: true }),
  '/chat/get_unread_message_size': (_body, { store, me }) =>
    unreadIn(store, me.id, 'job') + unreadIn(store, me.id, 'sameRole'),
}
