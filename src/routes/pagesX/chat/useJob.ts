import { computed, shallowReactive, watch } from 'vue'
import { BOSS, type ChatInitJob, type Id, type WsFrame } from '@contract'
import { dialog } from '@/app/dialog'
import type { Conversation } from '@/features/chat/useConversation'
import { apiPost } from '@/request/api'
import { ask } from '@/request/ask'
import { MyImChat } from '@/request/myImChat'
import { toast } from '@/runtime/feedback'
import { onUnload, usePage } from '@/runtime/page'
import { openPage } from '@/runtime/stack'
import { useAction } from '@/runtime/useAction'
import { isEmptyValue } from '@/tool'

interface Subject {
  list_id: Id
  list_type: Id
}

const RETRY_DELAY = 3000

/** Postings and job-seeker posts are counted separately. */
export const isSubject = (subject: Subject | undefined, { list_id, list_type }: Subject) =>
  subject?.list_id === list_id && subject.list_type === list_type

/** The lists that a posting can be chosen from, each for its purpose. */
export const choices = {
  talk: { title: '选择沟通职位', empty: '还没有发布职位哦', action: '确认切换', ofPeer: false },
  invite: { title: '选择邀请职位', empty: '还没有发布职位哦', action: '邀请', ofPeer: false },
  apply: { title: '选择申请职位', empty: 'ta还没有发布职位哦', action: '申请', ofPeer: true },
}

/** What a boss and a worker talk about, and the orders and resumes that come of it. */
export function useJob(chat: Conversation) {
  const { conversationID: to_user_id = '', room_id, list_id, list_type } = usePage().query
  const isBoss = chat.role === BOSS

  let asked = 0
  let answered = 0

  /** Reads how things stand. A named subject takes the place of the present one, and the peer sees its card. */
  async function load(subject?: Subject, shared = false) {
    const mine = ++asked
    const sharing = shared && ({ is_sharing: 1 } as const)
    const { code, msg, data } = await apiPost('/chat/get_chat_init_job', {
      to_user_id,
      ...subject,
      ...sharing,
    })
    if (code !== 200) return msg
    // A later question may have been answered before this one.
    if (isEmptyValue(data) || mine < answered) return
    answered = mine
    if (!isSubject(job.context, data)) job.hint = true
    job.context = data
    if (data.is_send_job !== 1) return
    const item = { list_id: data.list_id, list_type: data.list_type }
    await (data.list_type === 2
      ? chat.sendTip({ type: 'TIP', tipType: 'QzData', data: item }, '求职职位数据', false)
      : chat.sendTip(
          { type: 'TIP', tipType: 'ZpData', data: shared ? { ...item, is_sharing: true } : item },
          '招聘职位数据',
          false,
        ))
  }

  /** The first question is about the posting that the page was opened for. */
  async function refresh() {
    if (job.context) return load()
    const refusal = await load(list_id && list_type ? { list_id, list_type } : undefined)
    if (refusal) chat.refusal = refusal
  }

  async function follow() {
    if (!chat.isOpen) return
    await refresh().catch(console.error)
    // Until the first answer has come, the buttons can't tell what they are for.
    if (!job.context && !chat.refusal) setTimeout(() => chat.news++, RETRY_DELAY)
  }
  watch([() => chat.isOpen, () => chat.news], follow)

  /** A worker has been told that a tap on a finished order begins a new one. */
  let wasTold = false
  function onButtons({ data }: WsFrame<'onMessageReceivedButStatus'>) {
    if (String(data.data.room_id) !== room_id || !job.context) return
    if (data.data.is_apply === 3) wasTold = false
    job.context = { ...job.context, ...data.data }
  }
  MyImChat.on('onMessageReceivedButStatus', onButtons)
  onUnload(() => MyImChat.off('onMessageReceivedButStatus', onButtons))

  /** The worker applies, the boss invites. The backend tells both in the chat. */
  async function order({ list_id, list_type }: Subject) {
    const invites = isBoss && ({ initia_type: 1 } as const)
    await ask('/chat/order_taking', { list_id, list_type, to_user_id: chat.peerId, ...invites })
  }

  /** A boss without a posting is shown the way to one. */
  async function hasPosting() {
    const answer = await ask('/my/checkForJobListings', { type: 1 })
    if (answer?.is_zp_info === 0)
      dialog.confirm({
        title: '发布职位才能进行邀请哦，确定跳转到发布页面吗？',
        content: '',
        confirm: () => openPage('/pagesQ/faBuZhiWei'),
      })
    return answer?.is_zp_info === 1
  }

  async function tapOrder() {
    if (!job.context) await refresh()
    const { context, orderState } = job
    if (!context) return
    if (orderState === 0) return (job.hint = true)
    if (orderState === 2) {
      toast('接单中，请稍后操作')
      // Its time may have run out unseen.
      return load()
    }
    if (isBoss && !(await hasPosting())) return
    if (isBoss && orderState === 3) return (job.choosing = 'invite')
    if (orderState === 3 && !wasTold) {
      wasTold = true
      return toast('您刚已完成接单，再次点击会发送申请哟')
    }
    if (context.is_share_the_popover === 1) {
      if (!isBoss) toast('该岗位不匹配您的求职期望，已为您推荐其他岗位，点击选择即可申请', 5000)
      return (job.choosing = isBoss ? 'invite' : 'apply')
    }
    const { zp_same_list_id, zp_same_list_type } = context
    return order(
      context.is_share_the_popover === 2
        ? { list_id: zp_same_list_id, list_type: zp_same_list_type }
        : context,
    )
  }

  const askForResume = () => ask('/chat/chat_resume_record_application', { to_user_id: chat.peerId })

  async function tapResume() {
    if (!job.context) await refresh()
    if (job.resumeState === 2) return toast('正在请求中，等待对方回复')
    if (job.resumeState === 1) await askForResume()
  }

  async function choose(posting: Subject & { work: string }) {
    const purpose = job.choosing
    job.choosing = undefined
    if (purpose !== 'talk') return order(posting)
    dialog.confirm({
      title: `是否沟通新岗位【${posting.work}】`,
      content: '',
      confirmText: '确认沟通',
      confirm: () => talkAbout(posting),
    })
  }

  const { run: talkAbout } = useAction(async ({ list_id, list_type }: Subject) => {
    const refusal = await load({ list_id, list_type }, true)
    if (refusal) toast(refusal, 3000)
  }, refresh)

  const orderState = computed(() => (isBoss ? job.context?.is_invite : job.context?.is_apply) ?? 0)
  const resumeState = computed(() => (isBoss ? job.context?.is_agree : job.context?.is_vitae) ?? 0)

  const job = shallowReactive({
    context: undefined as ChatInitJob | undefined,
    /** The line that says what the buttons wait for may show. */
    hint: true,
    choosing: undefined as keyof typeof choices | undefined,
    get orderState() {
      return orderState.value
    },
    get resumeState() {
      return resumeState.value
    },
    closeHint: () => (job.hint = false),
    stopChoosing: () => (job.choosing = undefined),
    tapOrder: useAction(tapOrder, refresh).run,
    tapResume: useAction(tapResume, refresh).run,
    choose: useAction(choose, refresh).run,
    /** A phrase that asks for the resume too, however often. The worker sees only the request. */
    askByPhrase: useAction(async (text: string) => {
      // The words would wait for a connection, the request can't.
      await refresh()
      if (await chat.sendText(text, true)) await askForResume()
    }).run,
  })
  return job
}

export type Job = ReturnType<typeof useJob>
