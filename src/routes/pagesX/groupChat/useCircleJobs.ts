import type { GroupWorksInfo, Id } from '@contract'
import { me } from '@/app/me'
import { orderAndTell } from '@/features/chat/openSteps'
import { newGroupTip } from '@/features/chat/tellStep'
import { requestOrder } from '@/features/orders/newOrder'
import { apiPost } from '@/request/api'
import { ask, take } from '@/request/ask'
import type { GroupSendContext } from '@/request/myImChat'
import { sendCards } from '@/request/outbox'

/** The orders of which a circle has read by whom they were taken. */
const told = new Set<string>()

/** Taking the jobs that a circle's owner offers in its chat. */
export const useCircleJobs = (
  info: () => GroupWorksInfo | undefined,
  sender: () => GroupSendContext | undefined,
) => ({
  /** A member applies. The circle reads of it, and the owner answers in their own chat. */
  async apply(zp_id: Id, apply_msg_id: string) {
    const to_user_id = info()?.create_user_id
    const user = me()
    const from = sender()
    if (!to_user_id || !user || !from) return
    const room = await apiPost('/chat/getC2cRoomId', { to_user_id })
    if (!(await take('/chat/checkUnviewedZpInfo', { to_user_id }))) return
    const job = await ask('/chat/get_chat_init_job', { to_user_id, list_id: zp_id, list_type: 5 })
    if (!job) return
    const offer = { list_id: Number(job.id), list_type: 5, to_user_id } as const
    const context = { room_id: room.data?.room_id ?? '', profile: { user, to_user: { id: to_user_id } } }
    const circle = { sender: from, apply_msg_id }
    await orderAndTell({ step: 'apply', place: 'circle', context, offer, circle }, () =>
      requestOrder(offer, false),
    )
  },

  /** The owner has agreed. Once the job is taken, the circle reads by whom. */
  async agreed(order_people_id: Id) {
    const { data: order } = await apiPost('/order/get_order_details', { order_people_id })
    const from = sender()
    const id = String(order_people_id)
    if (order?.order_status !== 3 || !from || told.has(id)) return
    const { work, wages, wages_desc, is_fee, content, job_tag } = order.job_info
    const { avatar, real_name } = order.user_man
    const job = { work, wages, wages_desc, is_fee, content, tags: job_tag.join() }
    told.add(id)
    sendCards(newGroupTip(from, { type: 'GyqOS', data: { ...job, avatar, real_name } }, '抢单成功'))
  },
})
