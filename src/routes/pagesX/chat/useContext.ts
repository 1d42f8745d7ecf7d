import { computed, shallowReactive, watch } from 'vue'
import { BOSS, tipOf, type ButtonState, type ChatInitJob, type ChatMessage, type Id } from '@contract'
import { note, sendTip } from '@/features/chat/tellStep'
import { unpacked } from '@/features/chat/timeline'
import type { Conversation } from '@/features/chat/useConversation'
import { onFrame } from '@/hooks/onFrame'
import { apiPost } from '@/request/api'
import { onEvent, usePage } from '@/runtime/page'
import { isEmptyValue, rateLimit } from '@/tool'
import { cameToNothing, orderButton, type CurrentOrder } from './orderButton'
import { cardToSend } from './subjectCard'

export interface Subject {
  list_id: Id
  list_type: Id
}

const RETRY_DELAY = 3000
/** News come in bursts, and are looked after once for each. */
const BURST = 300

/** The buttons over the chat, by their numbers. */
const states = ['is_invite', 'is_agree', 'is_apply', 'is_vitae'] as const
const buttons = { boss: { order: 0, resume: 1 }, worker: { order: 2, resume: 3 } } as const

/** What a boss and a worker talk about, and how far the buttons over their chat are. */
export function useContext(chat: Conversation) {
  const { conversationID: to_user_id = '', list_id, list_type } = usePage().query
  const isBoss = chat.role === BOSS
  const own = isBoss ? buttons.boss : buttons.worker
  const peers = isBoss ? buttons.worker : buttons.boss

  const job = shallowReactive({
    context: undefined as ChatInitJob | undefined,
    /** How the order stands that the two are busy with. */
    order: undefined as CurrentOrder | undefined,
    /** The line that says what the buttons wait for may show. */
    hint: true,
    /** A posting is being chosen for this. */
    choosing: undefined as 'talk' | 'invite' | 'apply' | undefined,
    get orderState() {
      return orderState.value
    },
    get resumeState() {
      return job.context?.[states[own.resume]] ?? 0
    },
  })

  let asked = 0
  let answered = 0

  /** Reads how things stand. A chosen subject takes the place of the present one. Answers why not. */
  async function load(subject?: Subject, isChosen = false) {
    const mine = ++asked
    const body = { to_user_id, ...subject, ...(isChosen && ({ is_sharing: 1 } as const)) }
    const { code, msg, data } = await apiPost('/chat/get_chat_init_job', body)
    // A later question may have been answered before this one.
    if (mine < answered) return
    answered = mine
    // Who can't talk any more reads why, until that has changed.
    if (!isChosen) chat.refusal = code === 200 ? '' : msg
    if (code !== 200) return msg
    if (isEmptyValue(data)) return
    if (String(job.context?.list_id) !== String(data.list_id)) job.hint = true
    job.context = data
    openOwn()
    await readOrder()
  }

  /** The user's order of this visit. The backend may go on naming the one `before`, but a newer one of the other side counts. */
  let latest: { id: Id; before: string } | undefined
  const orderId = () => {
    const named = job.context?.order_people_id
    return latest && (!named || String(named) === latest.before) ? latest.id : named
  }

  async function askOrder(order_people_id: Id): Promise<CurrentOrder | undefined> {
    const { code, data } = await apiPost('/chat/get_orderpeople_status', { order_people_id })
    if (code !== 200) return
    const { status } = data
    // Some backends say more than yes once the job is taken.
    if ([0, 2, 4, 5].includes(status)) return { status }
    const details = await apiPost('/order/get_order_details', { order_people_id })
    return { status, page: details.data?.total_order_status }
  }

  /** Not every backend lets the order buttons follow the order. */
  async function readOrder() {
    const order_people_id = orderId()
    const order = order_people_id ? await askOrder(order_people_id) : undefined
    if (order_people_id !== orderId()) return
    job.order = order
    // What came to nothing makes room for what the backend names.
    if (order && cameToNothing(order)) latest = undefined
  }

  /** The first question is about the posting that the page was opened for. */
  async function refresh() {
    const isFirst = !job.context
    await load(isFirst && list_id && list_type ? { list_id, list_type } : undefined)
    if (isFirst) showSubject()
  }

  /** Shows both what they talk about. Only whoever opens the chat or chooses does: two apps would answer each other's cards for ever. */
  function showSubject(isShared = false) {
    const messages = chat.timeline.rows.map(({ message }) => message)
    const card = job.context && cardToSend(job.context, isShared, messages)
    if (card) sendTip(chat.context(), ...card, false)
  }

  async function follow() {
    if (!chat.isOpen) return
    await refresh().catch(console.error)
    // Until the first answer has come, the buttons can't tell what they are for.
    if (!job.context && !chat.refusal) setTimeout(() => chat.news++, RETRY_DELAY)
  }
  watch([() => chat.isOpen, () => chat.news], follow)
  // It doesn't tell which chat it is about.
  onFrame(
    'onMessageReceivedButStatus',
    rateLimit(() => chat.news++, BURST),
  )

  const setButton = (but_type: 0 | 1 | 2 | 3, but_status: ButtonState) =>
    note('/chat/editJobChatButStatus', { to_user_id: chat.peerId, but_type, but_status, is_reset: 0 })

  /** Own buttons that the peer's words have opened in this visit. */
  const opened = new Set<number>()
  let hasHeard = false

  /** Whoever has been written to may apply, invite, and deal with resumes. */
  function openOwn() {
    hasHeard ||= chat.timeline.rows.some(
      ({ message }) => message.flow === 'in' && message.type === 'TIMTextElem',
    )
    if (!hasHeard) return
    for (const button of Object.values(own)) {
      if (job.context?.[states[button]] !== 0) continue
      if (!opened.has(button)) setButton(button, 1)
      opened.add(button)
      job.context = { ...job.context, [states[button]]: 1 }
    }
  }
  chat.onPeer(({ type }) => {
    if (type !== 'TIMTextElem') return
    hasHeard = true
    openOwn()
  })

  /** What the user writes opens the peer's buttons, until he has answered. */
  function openPeers(context: ChatInitJob) {
    if (orderState.value === 0)
      for (const button of Object.values(peers)) if (context[states[button]] <= 1) setButton(button, 1)
    if (context.is_interaction !== 0) return
    const { list_id, list_type } = context
    note('/my/edit_job_chat_interaction', { list_id, list_type, to_user_id: chat.peerId })
    job.context = { ...context, is_interaction: 1 }
  }
  onEvent('own-message', (message: ChatMessage) => {
    const isSaid = message.type === 'TIMTextElem' || tipOf(unpacked(message))?.type === 'map'
    if (isSaid && job.context && message.conversationID === `C2C${chat.peerId}`) openPeers(job.context)
  })

  /** Orders whose time has run out, whatever the backend still says. */
  const late = shallowReactive(new Set<string>())

  const orderState = computed(() =>
    orderButton(job.context?.[states[own.order]] ?? 0, job.order, late.has(String(orderId()))),
  )

  return {
    job,
    load,
    refresh,
    showSubject,
    /** The time of an order has run out, or there is more of it after all. */
    timeUp(order_people_id: Id, isOver: boolean) {
      if (isOver) late.add(String(order_people_id))
      else late.delete(String(order_people_id))
    },
    /** The user has applied or invited. */
    orderBegins({ order_people_id }: { order_people_id: Id }) {
      latest = { id: order_people_id, before: String(job.context?.order_people_id) }
      job.order = { status: 0 }
    },
    /** The user has asked for a resume or offered his. */
    resumeAsked() {
      setButton(own.resume, 2)
      if (job.context) job.context = { ...job.context, [states[own.resume]]: 2 }
    },
  }
}
