import { BOSS, type Id, type ListedPosting, type PostingListType } from '@contract'
import { dialog } from '@/app/dialog'
import type { ChatOrders } from '@/features/chat/useChatOrders'
import { orderAndTell } from '@/features/chat/openSteps'
import type { Conversation } from '@/features/chat/useConversation'
import { idOfPosting } from '@/features/jobs/openPosting'
import { requestOrder, type Offer } from '@/features/orders/newOrder'
import { apiPost } from '@/request/api'
import { toast } from '@/runtime/feedback'
import { onFrame } from '@/hooks/onFrame'
import { openPage } from '@/runtime/stack'
import { useAction } from '@/runtime/useAction'
import { useContext, type Subject } from './useContext'

/** A chat can begin with a job-seeker post. Whatever takes its place is a posting. */
const postingType = (list_type: Id) => (Number(list_type) === 2 ? 1 : Number(list_type)) as PostingListType

/** The lists that a posting can be chosen from, each for its purpose. */
export const choices = {
  talk: { title: '选择沟通职位', empty: '还没有发布职位哦', action: '确认切换', ofPeer: false },
  invite: { title: '选择邀请职位', empty: '还没有发布职位哦', action: '邀请', ofPeer: false },
  apply: { title: '选择申请职位', empty: 'ta还没有发布职位哦', action: '申请', ofPeer: true },
}

/** The posting that a chat is about, and the orders that come of it. */
export function useJob(chat: Conversation, orders: ChatOrders) {
  const { job, load, refresh, showSubject, orderBegins, timeUp, resumeAsked } = useContext(chat)
  const isBoss = chat.role === BOSS

  /** The worker applies, the boss invites: for the present subject, or for one that takes its place. */
  async function order(subject?: Subject) {
    const refusal = subject && (await load(subject, true))
    if (refusal) return toast(refusal, 3000)
    const { list_id, list_type } = job.context!
    const offer = { list_id, list_type: list_type as Offer['list_type'], to_user_id: chat.peerId }
    const step = isBoss ? 'invite' : 'apply'
    const order = await orderAndTell({ step, place: 'chat', context: chat.context(), offer }, () =>
      requestOrder(offer, isBoss),
    )
    if (order) orderBegins(order)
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
    if (job.orderState === 0) job.hint = true
    if (job.orderState === 2) toast('接单中，请稍后操作')
    return job.orderState === 1 || job.orderState === 3
  }

  /** A worker has been told that a tap on a finished order begins a new one. */
  let wasTold = false
  onFrame('onMessageReceivedButStatus', ({ data }) => {
    if (data?.data?.is_apply === 3) wasTold = false
  })

  async function tapOrder() {
    await refresh()
    const { context } = job
    if (!context || !mayOrder()) return
    const isDone = job.orderState === 3
    const { id, list_type, is_share_the_popover, zp_same_list_id, zp_same_list_type } = context
    const suiting = { list_id: zp_same_list_id, list_type: postingType(zp_same_list_type) }
    if (isBoss) {
      const type = postingType(list_type)
      if (!(await hasPosting(type))) return
      if (!isDone && is_share_the_popover === 0) return order({ list_id: id, list_type: type })
      if (!isDone && is_share_the_popover === 2) return order(suiting)
      job.choosing = 'invite'
    } else if (isDone) {
      if (wasTold) return order()
      wasTold = true
      toast('您刚已完成接单，再次点击会发送申请哟')
    } else if (is_share_the_popover === 1) {
      toast('该岗位不匹配您的求职期望，已为您推荐其他岗位，点击选择即可申请', 5000)
      job.choosing = 'apply'
    } else await order(is_share_the_popover === 2 ? suiting : undefined)
  }

  const { run: talkAbout } = useAction(async (subject: Subject) => {
    const refusal = await load(subject, true)
    if (refusal) toast(refusal, 3000)
    else showSubject(true)
  }, refresh)

  async function choose(posting: ListedPosting) {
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

  return Object.assign(job, {
    refresh,
    timeUp,
    resumeAsked,
    closeHint: () => (job.hint = false),
    stopChoosing: () => (job.choosing = undefined),
    tapOrder: useAction(tapOrder, refresh).run,
    choose: useAction(choose, refresh).run,
    /** Makes a new order after one that came to nothing, unless another one runs. `isLate` that one's time had run out. */
    async restart(id: Id, subject: { list_id: Id; list_type: PostingListType }, isLate: boolean) {
      if (isLate) timeUp(id, true)
      await refresh()
      const order = mayOrder() && (await orders.restart(id, subject))
      if (order) orderBegins(order)
    },
  })
}

export type Job = ReturnType<typeof useJob>
