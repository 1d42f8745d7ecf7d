import { watch } from 'vue'
import { personName, tipOf, type ChatMessage, type ChatTip, type GroupSystemNotice, type Id } from '@contract'
import { isMe, me } from '@/app/me'
import { onNews } from '@/app/unread'
import { viewOf } from '@/features/chat/families'
import { useMessages } from '@/features/chat/useMessages'
import { onFrame } from '@/hooks/onFrame'
import { useDetail } from '@/hooks/useDetail'
import { apiPost } from '@/request/api'
import { MyImChat, type GroupSendContext } from '@/request/myImChat'
import { onEvent, onShow, usePage } from '@/runtime/page'
import { frontPage } from '@/runtime/stack'
import { asList, rateLimit } from '@/tool'

const PAGE = 15

/** News come in bursts, and are looked after once for each. */
const BURST = 300

/** Either field tells it. */
const isNotice = (frame: ChatMessage | GroupSystemNotice): frame is GroupSystemNotice =>
  ['TIMGroupSystemNoticeElem', '@TIM#SYSTEM'].some(
    (sign) => sign === frame.type || sign === frame.conversationType,
  )

/** Applications are for the owner alone, and nobody else offers jobs. What no card is known for doesn't show. */
function isShownInCircle(message: ChatMessage, owner?: Id) {
  const family = tipOf(message)?.type
  if (family === 'ApplyOrderData') return isMe(owner)
  if (family === 'GyqZp') return String(message.from) === String(owner)
  return !!viewOf(message, 'GROUP').component
}

/** A circle, and what its members say to each other. */
export function useGroup() {
  const page = usePage()
  const { conversationID: groupId = '' } = page.query
  const { detail: info, load } = useDetail(
    () => apiPost('/chatgroup/group_works_info', { group_chat: groupId }),
    { fresh: true, told: 3000, closes: true },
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
    type: 'GROUP',
    to: groupId,
    async getHistory(nextReqMessageID) {
      const answer = await MyImChat.getGroupMessageList({ groupID: groupId, nextReqMessageID, page: PAGE })
      // Its messages don't name the circle, which their cards lead to.
      for (const message of asList(answer.data?.messageList)) message.groupId = groupId
      return answer
    },
    isShown: (message) => isShownInCircle(message, info.value?.create_user_id),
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
  watch(() => info.value?.create_user_id, chat.timeline.draw)

  /** The user has the circle's jobs before his eyes. */
  function seeJobs() {
    if (frontPage.value === page) apiPost('/gyq/gyq_zp_is_read', { gyq_id: groupId }).catch(console.error)
  }
  onShow(seeJobs)
  // It tells of new jobs and applications too, and whether the user is still in it.
  const renew = rateLimit(() => {
    if (frontPage.value === page) void load()
  }, BURST)
  onNews(renew)
  onEvent('chat-connected', renew)

  /** Applications may stand elsewhere than the cards show. */
  const renewCards = rateLimit(() => {
    chat.news++
    seeJobs()
  }, BURST)

  onFrame('onGroupMessageReceived', ({ data }) => {
    // A notice doesn't say which circle has a new job.
    if (isNotice(data)) return renew()
    if (String(data.groupId) !== groupId) return
    chat.receive([data])
    if (data.type === 'TIMCustomElem') renewCards()
  })

  return { info, chat, load, sender }
}
