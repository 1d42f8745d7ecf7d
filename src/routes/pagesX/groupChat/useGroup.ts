import type { ChatTip } from '@contract'
import { onNews } from '@/app/unread'
import { useMessages } from '@/features/chat/useMessages'
import { onFrame } from '@/hooks/onFrame'
import { onReturn } from '@/hooks/onReturn'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { MyImChat, type GroupSendContext } from '@/request/myImChat'
import { onEvent, usePage } from '@/runtime/page'
import { storage } from '@/runtime/storage'

const PAGE = 15
/** Seconds of silence that are told by a time. */
const GAP = 300
/** News that come in a burst are looked after once. */
const BURST = 300

/** A circle, and what its members say to each other. */
export function useGroup() {
  const { conversationID: groupId = '' } = usePage().query
  const { detail: info, load } = useDetail(() =>
    apiPost('/chatgroup/group_works_info', { group_chat: groupId }),
  )

  let user = storage.get('userInfo')
  /** The user as his messages name him, also after his session has ended. */
  function me(): GroupSendContext | undefined {
    user = storage.get('userInfo') || user
    if (!user) return
    const { id, avatar, real_name, nickname } = user
    return { room_id: groupId, avatar, name: real_name || nickname, from: id, to: 'all' }
  }

  const chat = useMessages({
    gap: GAP,
    getHistory: (nextReqMessageID) =>
      MyImChat.getGroupMessageList({ groupID: groupId, nextReqMessageID, page: PAGE }),
    isHere: (message) => String(message.groupId) === groupId,
    tellRead() {
      const from = me()?.from ?? ''
      const conversationType = 'MESSAGE_READ'
      MyImChat.setGroupMessageRead({
        readType: 'GROUP',
        conversationType,
        group_id: groupId,
        to: groupId,
        from,
      })
    },
    senderOf: ({ from, avatar = '', nick }) => ({
      id: Number(from),
      avatar,
      name: nick,
      mark: String(from) === String(info.value?.create_user_id) ? '群主' : undefined,
    }),
    async newText(text) {
      const context = me()
      return context && MyImChat.createGroupTextMessage({ to: 'all', payload: { text } }, context)
    },
    async newTip(tip: ChatTip, description) {
      const context = me()
      const payload = { data: JSON.stringify(tip), desc: description, description }
      return context && MyImChat.createGroupCustomMessage({ payload }, context)
    },
  })
  // Nobody tells who has read what he says here.
  chat.timeline.readTo = Infinity

  /** The user has the circle's jobs before his eyes. */
  const seeJobs = () => apiPost('/gyq/gyq_zp_is_read', { gyq_id: groupId }).catch(console.error)

  function refresh() {
    void load()
    void seeJobs()
  }
  let planned = 0
  function refreshSoon() {
    planned ||= window.setTimeout(() => {
      planned = 0
      refresh()
    }, BURST)
  }
  void seeJobs()
  onReturn(refresh)
  onNews(refreshSoon)
  onEvent('chat-connected', refreshSoon)

  onFrame('onGroupMessageReceived', ({ data }) => {
    if (String(data.groupId) !== groupId) return
    if ('ID' in data) chat.receive([data])
    else refreshSoon()
  })
  // The answer to an application is no message of the circle.
  onFrame('onTotalUnreadGeneralMessageNotification', () => chat.news++)

  void chat.loadOlder()
  return { info, chat }
}
