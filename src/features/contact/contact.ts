import {
  BOSS,
  WORKER,
  type ApiAnswer,
  type EquityCheck,
  type Flag,
  type Id,
  type PointsRule,
} from '@contract'
import { isMe } from '@/app/me'
import { connectDialog, dialog } from '@/app/dialog'
import { getPointsRule } from '@/app/rules'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { openPage, topPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { apiPost } from '@/request/api'
import { ask } from '@/request/ask'
import { attempt, isRefusal } from '@/runtime/attempt'
import { dialNumber } from '@/app/permission'

const buyPoints = () => openPage('/pagesIntegral/rechargeAmount')

const marketOf = (right: 'QUICK_CALL_CARD' | 'UNLIMITED_CONVERSATION', role: number | string) =>
  ({ market_type: `${role === BOSS ? 'BOSS' : 'NR'}_${right}` }) as const

/** What a right of the user's role is good for now. Says why when the backend doesn't tell. */
const checkRight = (...right: Parameters<typeof marketOf>) =>
  ask('/market_con/check_permission_usage', marketOf(...right))

/** The same for a question that can do without: nobody hears that the backend doesn't tell. */
async function checkQuietly(...right: Parameters<typeof marketOf>) {
  const answer = await apiPost('/market_con/check_permission_usage', marketOf(...right)).catch(
    (failure: unknown) => {
      if (isRefusal(failure)) throw failure
    },
  )
  return answer?.code === 200 ? answer.data : undefined
}

interface Question {
  content: string
  contentTips?: string
}

/** A contact takes a bought right while it lasts, then points. */
function callQuestion(
  { is_equity, title, not_in_use }: EquityCheck,
  { call, call_tip }: PointsRule,
  asks: Asks,
): Question {
  if (is_equity === 0) return { content: asks === 'byTip' ? call_tip : `将扣除${call}积分与TA联系` }
  if (is_equity === 1)
    return { content: `将扣除已购权益“${title}”1次`, contentTips: `（当前可用${not_in_use}人次）` }
  return { content: `您的“${title}”已用完，是否扣除${call}积分电话联系TA` }
}

function chatQuestion(
  { is_equity, title, not_in_use }: EquityCheck,
  { chat, chat_tip }: PointsRule,
): Question {
  if (is_equity === 0) return { content: chat_tip }
  if (is_equity === 1)
    return { content: `将扣除已购权益“${title}”1次`, contentTips: `（当前今日可用${not_in_use}次）` }
  const spent = is_equity === 2 ? '次数已用完' : '今日次数已用完'
  return { content: `您的“${title}”${spent}，是否扣除${chat}积分与TA沟通` }
}

/** Which numbers the user has agreed to pay for without an answer. They are charged once: he isn't asked again. */
const unanswered = new Set<string>()
/** Whoever signs in after him has agreed to nothing. */
const keyOf = (type: CallType, { id }: Post) => [storage.get('token'), type, id].join()

/** What a call costs, by what it is about. */
const callRules = {
  zp: 'JOB_SEEK',
  gyq_zp: 'JOB_SEEK',
  qz: 'RECRUIT',
  wx: 'REPAIR',
  wxh: 'REPAIR',
  sb: 'EQUIPMENT',
  /** The other side of a trade, by the trade's number. */
  trade: 'EQUIPMENT',
  /** A person, as the members of his circles know him. */
  gy: 'PRIVATE_CHAT',
} as const
type CallType = keyof typeof callRules

interface Post {
  id: Id
  /** Tells the user's own items. */
  user_id?: Id
  is_show_mobile: Flag
  /** The owner's number, where the page has it. It is whole once it is paid for. */
  mobile?: string
  /** The repair that the call is about: who repairs calls the customer of this one. */
  order_people_id?: Id
}

async function askMobile({ id, user_id = 0, order_people_id }: Post, type: CallType) {
  if (type === 'trade') return apiPost('/device/device_order_get_mobile', { device_order: id })
  if (type === 'gy') return apiPost('/gyq/get_gy_mobile', { gy_id: user_id })
  // Of machines and services the backend knows whom to call.
  const list_user_id = ['zp', 'qz', 'gyq_zp'].includes(type) ? user_id : 0
  return apiPost('/tool/get_mobile', { list_id: id, list_user_id, list_type: type, order_people_id })
}

/** The phone number of an item's owner. Who is short of points is shown the way to more. */
async function getMobile(post: Post, type: CallType) {
  const key = keyOf(type, post)
  unanswered.add(key)
  // A second tap might be charged, too.
  showLoading('正在获取号码', { mask: true })
  const answer = await attempt(() => askMobile(post, type))
  hideLoading()
  if (!answer) return
  const { code, msg, data } = answer
  const mobile = typeof data === 'object' ? (data as typeof data | null)?.mobile : data
  if (code === 200 && !mobile) return toast('暂时没有获取到号码，请稍后重试', 3000)
  unanswered.delete(key)
  if (code === 200) return mobile
  const mayLackPoints = code === 220 || !['trade', 'gy'].includes(type)
  if (mayLackPoints) dialog.confirm({ title: msg, content: '', confirm: buyPoints })
  else toast(msg, 3000)
}

/** The user hears from `dialNumber` why it doesn't dial. */
const dial = (mobile: string) => dialNumber(mobile).catch(console.error)

/**
 * How a user agrees to the price: `byRule` when the operator wants it, `byTip` also in the operator's words, or in any case:
 * `always` as those two, `toCall` and `toSee` in a plain question.
 */
export type Asks = 'byRule' | 'byTip' | 'always' | 'toCall' | 'toSee'

/** What the points are for, in the plain question. */
const plainOffers: Partial<Record<Asks, string>> = { toCall: '拨打联系人', toSee: '查看联系人完整' }

/**
 * Calls a person, or the owner of a posting, a job-seeker post, a machine or a service. `onReveal` gets a number that was
 * just paid for.
 */
export async function callOwner(
  post: Post,
  type: CallType,
  onReveal?: (mobile: string) => void,
  asks: Asks = 'byRule',
  onRefused?: () => unknown,
) {
  const { user_id, is_show_mobile, mobile } = post
  if (isMe(user_id)) return toast('这是您自己的信息', 2000)
  const asking = topPage()
  const again = () => callOwner(post, type, onReveal, asks, onRefused)
  const call = async () => {
    const revealed = await getMobile(post, type)
    if (!revealed) return onRefused?.()
    onReveal?.(revealed)
    await dial(revealed)
  }
  // A number can come with stars in it, or as a number.
  if (is_show_mobile === 1) return mobile && !`${mobile}`.includes('*') ? dial(mobile) : call()
  if (unanswered.has(keyOf(type, post))) return call()
  const rule = await getPointsRule(callRules[type])
  // On another page the price would seem to be that of somebody else.
  const hasLeft = () => topPage() !== asking
  if (!rule || hasLeft()) return
  if ((asks === 'byRule' || asks === 'byTip') && rule.call_tip_show_popup !== 1) return call()
  const offer = plainOffers[asks]
  // The rights that can be bought are for jobs, and go before points.
  const isJob = callRules[type] === 'JOB_SEEK' || callRules[type] === 'RECRUIT'
  const check = offer ? checkQuietly : checkRight
  const right = isJob && (await check('QUICK_CALL_CARD', storage.get('roleStatus')))
  if (hasLeft()) return
  if (offer && (!right || right.is_equity !== 1))
    dialog.confirm({ title: `是否扣除${rule.call}积分${offer}电话号码？`, content: '', confirm: call })
  else if (right === undefined) return
  else if (right)
    connectDialog.confirm({
      title: '确认与TA联系？',
      ...callQuestion(right, rule, asks),
      confirm: call,
      again,
    })
  else dialog.confirm({ title: '', content: rule.call_tip, confirm: call })
}

interface ChatAccess<Data> {
  request: (payment?: { is_pay: 1 }) => Promise<ApiAnswer<Data>>
  /** The question about the price, or that the rules want none. Answers nothing when it can't be told. */
  ask: () => Promise<Question | 'none' | undefined>
  open: (data: Data) => unknown
}

/** Opens a chat. When the backend wants its price confirmed, the user is asked first. */
const reachChat = <Data>({ request, ask, open }: ChatAccess<Data>): Promise<unknown> =>
  attempt(async () => {
    const asking = topPage()
    const again = () => reachChat({ request, ask, open })
    const { code, msg, data } = await request()
    if (code === 200) return open(data)
    if (code !== 210) return toast(msg)
    const question = await ask()
    if (!question || topPage() !== asking) return
    if (question === 'none') return open(data)
    const pay = async () => {
      const { code, msg, data } = await request({ is_pay: 1 })
      if (code === 200) await open(data)
      else if (code === 220) connectDialog.confirm({ title: msg, content: '', confirm: buyPoints })
      else toast(msg)
    }
    connectDialog.confirm({ title: '确认与TA沟通？', ...question, confirm: () => attempt(pay), again })
  })

/** Opens the chat between a boss and a worker about an item of `to_user_id`'s. */
export const getChat = (list_id: Id = 0, list_type = 1, role = 1, to_user_id: Id = 0) =>
  reachChat({
    request: (payment) => apiPost('/tool/get_chat', { list_id, list_type, ...payment }),
    async ask() {
      const rule = await getPointsRule(role === BOSS ? 'RECRUIT' : 'JOB_SEEK')
      if (rule?.chat_tip_show_popup !== 1) return rule && 'none'
      const right = await checkRight('UNLIMITED_CONVERSATION', role)
      return right && chatQuestion(right, rule)
    },
    async open() {
      const { data } = await apiPost('/chat/getC2cRoomId', { to_user_id })
      const room_id = data?.room_id ?? ''
      await openPage('/pagesX/chat', { conversationID: to_user_id, room_id, list_id, list_type })
    },
  })

/** Opens the private chat with a user, about no job. */
export const getSameRoleChat = (to_user_id: Id = 0, list_id: Id = 0, business_type = '') =>
  reachChat({
    request: (payment) =>
      apiPost('/tool/get_same_role_chat', { to_user_id, list_id, business_type, ...payment }),
    async ask() {
      const rule = await getPointsRule('PRIVATE_CHAT')
      return rule?.chat_tip_show_popup === 1 ? { content: rule.chat_tip } : rule && 'none'
    },
    open: ({ room_id }) => openPage('/pagesX/privateChat', { conversationID: to_user_id, room_id }),
  })

/** Chats with an item's owner: about the job, or privately as two of the same role. `list_type` is that of orders. */
export function chatWithOwner({ id, user_id }: { id: Id; user_id: Id }, list_type: 1 | 2 | 5) {
  if (isMe(user_id)) return toast('这是您自己的信息', 2000)
  const role = Number(storage.get('roleStatus'))
  const ownerRole = list_type === 2 ? WORKER : BOSS
  return role === ownerRole ? getSameRoleChat(user_id, id) : getChat(id, list_type, role, user_id)
}
