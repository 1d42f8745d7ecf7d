import type { ApiAnswer, Id, JobOrder, NewOrder, Role } from '@contract'
import { isMe, me } from '@/app/me'
import { findLostOrder, type Offer } from '@/features/orders/newOrder'
import { apiPost } from '@/request/api'
import { isRefusal } from '@/runtime/attempt'
import { toast } from '@/runtime/feedback'
import { on } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { wait } from '@/tool'
import { tellStep, type NewOrderStep, type OrderMove, type ResumeAnswer } from './tellStep'

/** What is done with an order, or with the question for a resume. */
type Move = OrderMove | ResumeAnswer
/** An application or an invitation, of which there is no order yet. */
type Request = Omit<NewOrderStep, 'order'> & { offer: Offer }

interface OpenStep {
  user?: Id
  role: Role | ''
  notice: Move | Request
}

declare global {
  interface AppStorage {
    /** Steps whose answer hasn't come, by what they are about. The other side hasn't been told of them. */
    openSteps: Record<string, OpenStep>
  }
}

const steps = () => storage.get('openSteps') || {}
const keep = (name: string, notice: OpenStep['notice']) =>
  storage.set('openSteps', {
    ...steps(),
    [name]: { user: me()?.id, role: storage.get('roleStatus'), notice },
  })
function forget(name: string) {
  const others = Object.entries(steps()).filter(([each]) => each !== name)
  if (others.length) storage.set('openSteps', Object.fromEntries(others))
  else storage.remove('openSteps')
}

/** Pages hand over whole orders, which hold more than a phone should keep. */
function kept(notice: Move): Move {
  if ('resume' in notice) return notice
  const { order_people_id, is_fee, fee_type, fee, fee_ceil, msg_id } = notice.order
  return { ...notice, order: { order_people_id, is_fee, fee_type, fee, fee_ceil, msg_id } }
}

const nameOf = (notice: OpenStep['notice']) => {
  if ('offer' in notice) return `${notice.offer.list_id}/${notice.offer.to_user_id}`
  return 'resume' in notice ? `resume ${notice.resume.resume_id}` : `order ${notice.order.order_people_id}`
}

/** What an order says once a step was taken. */
const signs: Record<OrderMove['step'], (order: JobOrder) => boolean> = {
  agreeApplication: ({ order_status, entry_time }) => !!entry_time && [1, 3].includes(order_status),
  agreeInvitation: ({ order_status }) => [1, 3].includes(order_status),
  refuseApplication: ({ order_status }) => order_status === 2,
  refuseInvitation: ({ order_status }) => order_status === 2,
  cancelInvitation: ({ order_status }) => order_status === 4,
  cancelApplication: ({ order_status }) => order_status === 4,
}

/** Whether a step was taken; `undefined` while it still can be. */
async function wasTaken(notice: Move) {
  if ('resume' in notice) {
    const { resume_id } = notice.resume
    const { code, data } = await apiPost('/chat/get_resume_application_by_resume_id', { resume_id })
    const isYes = notice.step === 'sendResume' || notice.step === 'takeResume'
    return code === 200 && data.status === (isYes ? 1 : 2)
  }
  const { order_people_id } = notice.order
  const { code, data } = await apiPost('/order/get_order_details', { order_people_id })
  // The request may arrive late, or a fee be paid first.
  if (code === 200 && data.order_status === 0) return
  return code === 200 && signs[notice.step](data)
}

async function look(name: string, notice: OpenStep['notice']) {
  let isTaken: boolean | undefined
  if ('offer' in notice) {
    const order = await findLostOrder(notice.offer)
    isTaken = !!order
    if (order) tellStep({ ...notice, order })
  } else {
    isTaken = await wasTaken(notice)
    if (isTaken) tellStep(notice)
  }
  if (isTaken !== undefined) forget(name)
  return !!isTaken
}

const looking = new Map<string, Promise<boolean>>()

/** Finds out whether a step was taken, and tells the other side if so. Fails when nobody answers. */
function settle(name: string, notice: OpenStep['notice']) {
  const present = looking.get(name) ?? look(name, notice).finally(() => looking.delete(name))
  looking.set(name, present)
  return present
}

/** Steps whose request is on its way. */
const running = new Map<string, Promise<unknown>>()
const runningName = (notice: OpenStep['notice']) => `${notice.step} ${nameOf(notice)}`

/** Who leaves the page meanwhile, comes back and taps again gets the same answer. */
function together<Answer>(notice: OpenStep['notice'], step: () => Promise<Answer>) {
  const name = runningName(notice)
  const present =
    (running.get(name) as Promise<Answer> | undefined) ?? step().finally(() => running.delete(name))
  running.set(name, present)
  return present
}

/** The step counts once a fee is paid. */
const FEE_FIRST = 220

/** A request may still be on its way for so long after it was given up. */
const PATIENCE = 5000

/**
 * Takes a step, and tells the other side in the chat once the backend has it. Answers as `request` does. After a lost
 * answer it reads how things stand: what was taken all the same answers with 200, what wasn't fails.
 */
export const takeAndTell = <Answer extends ApiAnswer<unknown>>(
  notice: Move,
  request: () => Promise<Answer | undefined>,
) =>
  together(notice, async () => {
    const name = nameOf(notice)
    const taken = { code: 200, msg: '', data: null } as Answer
    const earlier = steps()[name]?.notice
    if (earlier && (await settle(name, earlier)) && earlier.step === notice.step) return taken
    keep(name, kept(notice))
    try {
      const answer = await request()
      if (answer?.code !== FEE_FIRST) forget(name)
      if (answer?.code === 200) tellStep(notice)
      return answer
    } catch (failure) {
      if (isRefusal(failure)) forget(name)
      else {
        toast('网络不稳定，正在核对结果', PATIENCE)
        await wait(PATIENCE)
        if (await settle(name, notice)) return taken
      }
      throw failure
    }
  })

/** The same for a new order. `request` gives it, and finds it by itself after a lost answer. */
export const orderAndTell = (notice: Request, request: () => Promise<NewOrder | undefined>) =>
  together(notice, async () => {
    const name = nameOf(notice)
    // Who taps again while the app looks gets what was found. The other side has been told.
    if (await looking.get(name)) return findLostOrder(notice.offer)
    keep(name, notice)
    try {
      const order = await request()
      forget(name)
      if (order) tellStep({ ...notice, order })
      return order
    } catch (failure) {
      if (isRefusal(failure)) forget(name)
      throw failure
    }
  })

/** What the app didn't learn before it was closed, or while there was no network. */
async function settleAll() {
  await wait(PATIENCE)
  for (const [name, { user, role, notice }] of Object.entries(steps()))
    if (isMe(user) && role === storage.get('roleStatus') && !running.has(runningName(notice)))
      await settle(name, notice).catch(console.error)
}
on('chat-connected', settleAll)
on('payment', settleAll)
void settleAll()
