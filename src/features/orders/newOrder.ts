import type { Id, JobOrderItem, NewOrder, PostingListType } from '@contract'
import { apiPost } from '@/request/api'
import { ask, take } from '@/request/ask'
import { isRefusal } from '@/runtime/attempt'
import { toast } from '@/runtime/feedback'
import { storage } from '@/runtime/storage'
import { asList, wait } from '@/tool'
import { feeOf } from './feeText'

declare global {
  interface AppStorage {
    /** What was asked for without an answer so far: posting and other side. */
    unansweredOrders: string[]
    /** Orders that came to nothing and are used up for a new one, which doesn't exist yet. */
    reappliedOrders: string[]
  }
}

/** Names that outlive the app. */
const names = (key: 'unansweredOrders' | 'reappliedOrders') => {
  const read = () => storage.get(key) || []
  const without = (name: string) => read().filter((each) => each !== name)
  return {
    has: (name: string) => read().includes(name),
    add: (name: string) => storage.set(key, [...without(name), name]),
    remove: (name: string) => storage.set(key, without(name)),
  }
}
const unanswered = names('unansweredOrders')
const reapplied = names('reappliedOrders')

/** A posting, or by 2 a job-seeker post, for which the backend chooses one; and who is to take it or to give it. */
export interface Offer {
  list_id: Id
  list_type: PostingListType | 2
  to_user_id: Id
}

/** Earlier invitations that nobody paid for in time stand among those that wait. */
const ranOut = 40

/** The user's order for a posting that waits for the other side, as the answer would have told it. */
async function findOrder({ list_id, list_type, to_user_id }: Offer): Promise<NewOrder | undefined> {
  const isIt = (row: JobOrderItem) =>
    (list_type === 2 || String(row.job_id) === String(list_id)) &&
    String(row.to_user_id) === String(to_user_id) &&
    row.order_pay_status !== ranOut
  const known = new Set<string>()
  for (let page = 1; ; page++) {
    const { code, msg, data } = await apiPost('/my/applicationInformation', { page, take_type: 3 })
    if (code !== 200) throw new Error(msg)
    const rows = asList<JobOrderItem>(data?.list)
    const order = rows.find(isIt)
    if (order) {
      const { order_pay_time_remaining: order_remaining_time, job_id, job_info } = order
      return { ...order, list_id: job_id, fee: feeOf(order), order_remaining_time, title: job_info.work }
    }
    // However many rows a page has: the last brings nothing new.
    const before = known.size
    for (const row of rows) known.add(String(row.order_people_id))
    if (known.size === before) return
  }
}

const nameOf = ({ list_id, to_user_id }: Offer) => `${list_id}/${to_user_id}`

/** Finds out what became of a request whose answer got lost. */
export async function findLostOrder(offer: Offer) {
  const order = await findOrder(offer)
  unanswered.remove(nameOf(offer))
  return order
}

/**
 * Sends what makes an order. It leaves once: after a lost answer the user's orders tell whether it arrived. Gives the
 * answer or the order that was found, and nothing when it was refused. Fails when nothing has arrived, or nobody knows.
 */
export async function sendOrder<Answer>(offer: Offer, send: () => Promise<Answer>) {
  const name = nameOf(offer)
  const earlier = unanswered.has(name) && (await findLostOrder(offer))
  if (earlier) return earlier

  unanswered.add(name)
  try {
    const answer = await send()
    unanswered.remove(name)
    return answer
  } catch (failure) {
    if (isRefusal(failure)) {
      unanswered.remove(name)
      throw failure
    }
    toast('网络不稳定，正在核对结果', 5000)
    await wait(5000)
    const order = await findLostOrder(offer)
    if (order) return order
    throw failure
  }
}

/** The worker applies for a posting, or its boss invites him. Gives the new order. */
export async function requestOrder(offer: Offer, invites: boolean): Promise<NewOrder | undefined> {
  const { list_id, list_type, to_user_id } = offer
  const order = await sendOrder(offer, () =>
    ask('/chat/order_taking', { list_id, list_type, to_user_id, ...(invites && { initia_type: 1 }) }),
  )
  // Only by a job-seeker post the answer has to name the posting.
  return order && (list_type === 2 ? order : { ...order, list_id, list_type })
}

/** The same after an order that came to nothing. That one is used up first, once. */
export async function requestOrderAgain(
  order_people_id: Id,
  offer: Offer,
  invites: boolean,
): Promise<NewOrder | undefined> {
  const name = String(order_people_id)
  if (!reapplied.has(name)) {
    // A lost answer doesn't tell whether it still can be.
    reapplied.add(name)
    const isTaken = await take('/order/reapply_order', { order_people_id }).catch((failure: unknown) => {
      if (isRefusal(failure)) reapplied.remove(name)
      throw failure
    })
    if (!isTaken) {
      reapplied.remove(name)
      return
    }
  }
  const order = await requestOrder(offer, invites)
  if (order) reapplied.remove(name)
  return order
}
