import { computed, shallowReactive, watch } from 'vue'
import {
  BOSS,
  type ButtonState,
  type ChatInitJob,
  type ChatMessage,
  type Id,
  type ListedPosting,
  type OrderPeopleState,
  type PostingListType,
} from '@contract'
import { dialog } from '@/app/dialog'
import type { ChatOrders } from '@/features/chat/useChatOrders'
import { orderAndTell } from '@/features/chat/openSteps'
import { note, sendTip } from '@/features/chat/tellStep'
import type { Conversation } from '@/features/chat/useConversation'
import { idOfPosting } from '@/features/jobs/openPosting'
import { requestOrder } from '@/features/orders/newOrder'
import { onFrame } from '@/hooks/onFrame'
import { apiPost } from '@/request/api'
import { toast } from '@/runtime/feedback'
import { onEvent, usePage } from '@/runtime/page'
import { openPage } from '@/runtime/stack'
import { useAction } from '@/runtime/useAction'
import { isEmptyValue } from '@/tool'
import { cardToSend } from './subjectCard'

interface Subject {
  list_id: Id
  list_type: Id
}

const RETRY_DELAY = 3000

/** A chat can begin with a job-seeker post. What it names from then on are postings. */
const postingType = (list_type: Id) => (Number(list_type) === 2 ? 1 : Number(list_type)) as PostingListType

/** The lists that a posting can be chosen from, each for its purpose. */
export const choices = {
  talk: { title: '选择沟通职位', empty: '还没有发布职位哦', action: '确认切换', ofPeer: false },
  invite: { title: '选择邀请职位', empty: '还没有发布职位哦', action: '邀请', ofPeer: false },
  apply: { title: '选择申请职位', empty: 'ta还没有发布职位哦', action: '申请', ofPeer: true },
}

/** The buttons over the chat by their numbers: order and resume, the boss's and the worker's. */
const buttons = { boss: [0, 1], worker: [2, 3] } as const
const states = ['is_invite', 'is_agree', 'is_apply', 'is_vitae'] as const

/** What a boss and a worker talk about, and the orders that come of it. */
export function useJob(chat: Conversation, orders: ChatOrders) {
  const { conversationID: to_user_id = '', list_id, list_type } = usePage().query
  const isBoss = chat.role === BOSS
  const [own, others] = isBoss ? [buttons.boss, buttons.worker] : [buttons.worker, buttons.boss]

  let asked = 0
  let answered = 0

  /** Reads how things stand. A named subject takes the place of the present one. Answers why not. */
  async function load(subject?: Subject, isChosen = false) {
    const mine = ++asked
    const chosen = isChosen && ({ is_sharing: 1 } as const)
    const { code, msg, data } = await apiPost('/chat/get_chat_init_job', {
      to_user_id,
      ...subject,
      ...chosen,
    })
    if (code !== 200) return msg
    // A later question may have been answered before this one.
    if (isEmptyValue(data) || mine < answered) return
    answered = mine
    if (String(job.context?.list_id) !== String(data.list_id)) job.hint = true
    job.context = data
    openOwn()
    await readOrder()
  }

  /** An order of this visit. The backend may go on naming an earlier one. */
  let latest: Id | undefined
  const orderId = () => latest ?? job.context?.order_people_id

  /** How the order stands that the two are busy with: not every backend lets the button follow it. */
  async function readOrder() {
    const order_people_id = orderId()
    const answer = order_people_id && (await apiPost('/chat/get_orderpeople_status', { order_people_id }))
    if (order_people_id !== orderId()) return
    job.order = answer && answer.code === 200 ? answer.data.status : undefined
    // What came to nothing makes room for what the backend names.
    if (job.order && job.order !== 1) latest = undefined
  }

  /** The first question is about the posting that the page was opened for. Only then its card is shown, or two phones would answer each other's. */
  async function refresh() {
    const isFirst = !job.context
    const refusal = await load(isFirst && list_id && list_type ? { list_id, list_type } : undefined)
    chat.refusal = refusal ?? ''
    if (isFirst) showSubject(false)
  }
  function showSubject(isShared: boolean) {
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

  /** Own buttons that the peer's words have opened in this visit. */
  const opened = new Set<number>()
  let hasHeard = false

  /** Whoever has been written to may apply, invite, and deal with resumes. */
  function openOwn() {
    const { context } = job
    hasHeard ||= chat.timeline.rows.some(
      ({ message }) => message.flow === 'in' && message.type === 'TIMTextElem',
    )
    if (!context || !hasHeard) return
    for (const but_type of own) {
      if (context[states[but_type]] !== 0) continue
      if (!opened.has(but_type)) setButton(but_type, 1)
      opened.add(but_type)
      job.context = { ...job.context!, [states[but_type]]: 1 }
    }
  }
  const setButton = (but_type: 0 | 1 | 2 | 3, but_status: ButtonState) =>
    note('/chat/editJobChatButStatus', { to_user_id: chat.peerId, but_type, but_status, is_reset: 0 })

  /** A worker has been told that a tap on a finished order begins a new one. */
  let wasTold = false
  onFrame('onMessageReceivedButStatus', ({ data }) => {
    // Which chat it is about nobody tells.
    if (data?.data?.is_apply === 3) wasTold = false
    chat.news++
  })
  chat.onPeer(({ type }) => {
    if (type !== 'TIMTextElem') return
    hasHeard = true
    openOwn()
  })

  /** Words and places of the user's open the peer's buttons, until he has answered. */
  onEvent('own-message', (message: ChatMessage) => {
    const { context } = job
    const isCard = message.type === 'TIMCustomElem' && message.payload.description !== '位置信息'
    if (!context || isCard || message.conversationID !== `C2C${chat.peerId}`) return
    if (orderState.value === 0)
      for (const but_type of others) if (context[states[but_type]] <= 1) setButton(but_type, 1)
    if (context.is_interaction !== 0) return
    const { list_id, list_type } = context
    note('/my/edit_job_chat_interaction', { list_id, list_type, to_user_id: chat.peerId })
    job.context = { ...context, is_interaction: 1 }
  })

  /** The worker applies, the boss invites: for the present subject, or for one that takes its place. */
  async function order(subject?: Subject) {
    const refusal = subject && (await load(subject, true))
    if (refusal) return toast(refusal, 3000)
    const { list_id, list_type } = job.context!
    const offer = { list_id, list_type: postingType(list_type), to_user_id: chat.peerId }
    started(
      await orderAndTell(
        { step: isBoss ? 'invite' : 'apply', place: 'chat', context: chat.context(), offer },
        () => requestOrder(offer, isBoss),
      ),
    )
  }
  function started(order?: { order_people_id: Id }) {
    if (!order) return
    latest = order.order_people_id
    job.order = 0
  }

  /** A boss without a posting is shown the way to one. */
  async function hasPosting(type: PostingListType) {
    const { code, data } = await apiPost('/my/checkForJobListings', { type })
    if (code !== 200 || data?.is_zp_info) return true
    dialog.confirm({
      title: '发布职位才能进行邀请哦，确定跳转到发布页面吗？',
      content: '',
      confirm: () => openPage('/pagesQ/faBuZhiWei'),
    })
    return false
  }

  /** Whether a new order may begin. Otherwise the user hears why not. */
  function mayOrder() {
    if (orderState.value === 0) job.hint = true
    if (orderState.value === 2) toast('接单中，请稍后操作')
    return orderState.value !== 0 && orderState.value !== 2
  }

  async function tapOrder(): Promise<unknown> {
    await refresh()
    const { context } = job
    if (!context || !mayOrder()) return
    const { is_share_the_popover, zp_same_list_id, zp_same_list_type } = context
    const suiting = { list_id: zp_same_list_id, list_type: postingType(zp_same_list_type) }
    if (isBoss) {
      const type = postingType(context.list_type)
      if (!(await hasPosting(type))) return
      if (orderState.value === 3 || ![0, 2].includes(is_share_the_popover)) return (job.choosing = 'invite')
      return order(is_share_the_popover === 2 ? suiting : { list_id: context.id, list_type: type })
    }
    if (orderState.value === 3) {
      if (wasTold) return order()
      wasTold = true
      return toast('您刚已完成接单，再次点击会发送申请哟')
    }
    if (is_share_the_popover === 1) {
      toast('该岗位不匹配您的求职期望，已为您推荐其他岗位，点击选择即可申请', 5000)
      return (job.choosing = 'apply')
    }
    return order(is_share_the_popover === 2 ? suiting : undefined)
  }

  async function choose(posting: ListedPosting): Promise<unknown> {
    const purpose = job.choosing
    const subject = { list_id: idOfPosting(posting)!, list_type: postingType(job.context!.list_type) }
    job.choosing = undefined
    if (purpose !== 'talk') return order(subject)
    dialog.confirm({
      title: `是否沟通新岗位【${posting.work}】`,
      content: '',
      confirmText: '确认沟通',
      confirm: () => talkAbout(subject),
    })
  }
  const { run: talkAbout } = useAction(async (subject: Subject) => {
    const refusal = await load(subject, true)
    if (refusal) toast(refusal, 3000)
    else showSubject(true)
  }, refresh)

  /** Orders whose time has run out, whatever the backend still says. */
  const late = shallowReactive(new Set<string>())
  const timeUp = (order_people_id: Id) => late.add(String(order_people_id))

  const orderState = computed((): ButtonState => {
    const state = job.context?.[states[own[0]]] ?? 0
    if (job.order === 5 || late.has(String(orderId()))) return state && 1
    if (job.order === 0) return 2
    return job.order === 1 && state !== 2 ? 3 : state
  })

  const job = shallowReactive({
    context: undefined as ChatInitJob | undefined,
    order: undefined as OrderPeopleState['status'] | undefined,
    /** The line that says what the buttons wait for may show. */
    hint: true,
    choosing: undefined as keyof typeof choices | undefined,
    get orderState() {
      return orderState.value
    },
    get resumeState() {
      return job.context?.[states[own[1]]] ?? 0
    },
    /** The user has asked for a resume or offered his. */
    resumeAsked() {
      setButton(own[1], 2)
      if (job.context) job.context = { ...job.context, [states[own[1]]]: 2 }
    },
    closeHint: () => (job.hint = false),
    stopChoosing: () => (job.choosing = undefined),
    refresh,
    tapOrder: useAction(tapOrder, refresh).run,
    choose: useAction(choose, refresh).run,
    timeUp,
    async restart(
      order_people_id: Id,
      subject: { list_id: Id; list_type: PostingListType },
      isLate: boolean,
    ) {
      if (isLate) timeUp(order_people_id)
      await refresh()
      if (mayOrder()) started(await orders.restart(order_people_id, subject))
    },
  })
  return job
}

export type Job = ReturnType<typeof useJob>
