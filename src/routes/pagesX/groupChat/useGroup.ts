import { personName, type ChatTip } from '@contract'
import { me } from '@/app/me'
import { onNews } from '@/app/unread'
import { useMessages } from '@/features/chat/useMessages'
import { onFrame } from '@/hooks/onFrame'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { MyImChat, type GroupSendContext } from '@/request/myImChat'
import { onEvent, onShow, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'
import { rateLimit } from '@/tool'

const PAGE = 15
/** Seconds of silence that are told by a time. */
const GAP = 300

/** News come in bursts, and are looked after once for each. */
const BURST = 300

/** A circle, and what its members say to each other. */
export function useGroup() {
  const page = usePage()
  const { conversationID: groupId = '' } = page.query
  const { detail: info, load } = useDetail(
    () => apiPost('/chatgroup/group_works_info', { group_chat: groupId }),
    { fresh: true, told: 3000 },
  )

  let user = me()
  /** The user as his messages name him, also after his session has ended. */
  function sender(): GroupSendContext | undefined {
    user = me() ?? user
    if (!user) return
    const { id, avatar } = user
    return { room_id: groupId, avatar, name: personName(user), from: id, to: 'all' }
  }

  const chat = useMessages({
    gap: GAP,
    getHistory: (nextReqMessageID) =>
      MyImChat.getGroupMessageList({ groupID: groupId, nextReqMessageID, page: PAGE }),
    isHere: (message) => String(message.groupId) === groupId,
    tellRead() {
      const from = sender()?.from ?? ''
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
      const context = sender()
      return context && MyImChat.createGroupTextMessage({ to: 'all', payload: { text } }, context)
    },
    async newTip(tip: ChatTip, description) {
      const context = sender()
      const payload = { data: JSON.stringify(tip), desc: description, description }
      return context && MyImChat.createGroupCustomMessage({ payload }, context)
    },
  })
  // Nobody tells who has read what he says here.
  chat.timeline.readTo = Infinity

  /** The user has the circle's jobs before his eyes. */
  const seeJobs = () => apiPost('/gyq/gyq_zp_is_read', { gyq_id: groupId }).catch(console.error)
  onShow(seeJobs)
  // It tells of new jobs and applications too, and whether the user is still in it.
  const renew = rateLimit(() => {
    if (frontPage.value !== page) return
    void load()
    void seeJobs()
  }, BURST)
  onNews(renew)
  onEvent('chat-connected', renew)

  /** Applications may stand elsewhere than the cards show. */
  const renewCards = rateLimit(() => chat.news++, BURST)
  onFrame('onGroupMessageReceived', ({ data }) => {
    if (String(data.groupId) !== groupId) return
    if ('ID' in data) chat.receive([data])
    else renew()
    if (data.type === 'TIMCustomElem') renewCards()
  })

  void chat.loadOlder()
  return { info, chat, load }
}
