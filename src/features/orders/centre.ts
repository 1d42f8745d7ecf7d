/*
 * Decides what the card of an order shows to each role: its state label, its buttons, its menu and
 * why it ended. Nearly all of it follows from `stepInCentre`, who began the order, and a few flags
 * on it. `controls` hands out whole lists, which the caller has to filter by `when`, while `menu`
 * filters its own entries. A control's `run` either calls one of the `OrderActions` it is given or
 * opens a page, so no state is kept here.
 */
import {
  BOSS,
  mayRate,
  stepInCentre,
  WORKER,
  type JobOrderItem,
  type OrderCentrePage,
  type OrderStep,
  type Role,
} from '@contract'
import {
  certify,
  certifyAgain,
  openCancellation,
  openCertificate,
  openRating,
  payFee,
  rate,
  reviewCertificate,
} from './openOrder'
import type { OrderActions } from './useOrderActions'

type Order = JobOrderItem

interface Control {
  text: string
  /**
   * Only its truthiness counts, since flags arrive as numbers as well as booleans.
   */
  when: (order: Order) => unknown
  /** Without it the control only tells how things stand. */
  run?: (order: Order, actions: OrderActions) => unknown
  plain?: true
}

/**
 * Otherwise the boss has invited. Which side may answer, and which may start again after a
 * refusal, depends on this.
 */
const applied = (order: Order) => order.initia_type === 0
/**
 * Builds a test that holds when the order is at one of the given steps.
 */
const at =
  (...steps: OrderStep[]) =>
  (order: Order) =>
    steps.includes(stepInCentre(order))
const waits = at('waiting')
const isAgreed = at('agreed')
const certificate =
  (...states: Order['authentication_status'][]) =>
  (order: Order) =>
    stepInCentre(order) === 'taken' && states.includes(order.authentication_status)

/** An invitation can run out without leaving its state. */
const ranOut = (order: Order) => !applied(order) && waits(order) && order.order_pay_status === 40
/** What was not paid, not answered, or refused by the other side can be started again, once. */
const canRestart = (order: Order, mine: boolean) =>
  order.is_reapply === 0 &&
  (at('feeLate', 'late')(order) || (mine && (at('refused')(order) || ranOut(order))))

/**
 * The parameter hides this function's own name, so the call inside goes to the action and doesn't
 * recurse. The order's `job_id` becomes the `list_id` of the new request.
 */
const restart = (order: Order, { restart }: OrderActions, role: Role) =>
  restart(order, { list_id: order.job_id, list_type: order.list_type }, role)

/**
 * The controls that both sides have. They are built once per role because their actions, and the
 * rule for rating, need to know who acts.
 */
const both = (role: Role): Record<'cancel' | 'withdraw' | 'review' | 'rate', Control> => ({
  cancel: {
    text: '取消接单',
    plain: true,
    // The flag alone isn't enough: a refused order with `show_cancel_orders` 1 gets no cancel
    // button.
    when: (order) => order.show_cancel_orders && !at('refused', 'late')(order),
    run: (order, { cancel }) => cancel(order, role, role === WORKER ? '已取消申请' : undefined),
  },
  withdraw: {
    text: '取消申请',
    plain: true,
    when: (order) => order.cancel_info.is_cancel_cancel === 1,
    run: (order, { withdraw }) => withdraw(order),
  },
  review: { text: '取消单审核', when: (order) => order.cancel_info.is_review === 1 },
  rate: {
    text: '去评分',
    // A worker can warn others of a boss who doesn't approve his start of work.
    when: (order) =>
      mayRate(order.authentication_status, order.is_scoring) ||
      (role === WORKER && at('taken')(order) && order.is_scoring === 0),
    run: ({ to_user_id, order_people_id }) => rate(to_user_id, role, order_people_id),
  },
})

const boss = both(BOSS)
const worker = both(WORKER)

/** The buttons of a card, by role. */
export const controls: Record<Role, Control[]> = {
  [BOSS]: [
    {
      text: '委婉拒绝',
      plain: true,
      // Only the side that didn't begin the order answers it: the boss an application, the worker
      // an invitation.
      when: (order) => applied(order) && waits(order),
      run: (order, { refuse }) => refuse(order, order.order_id),
    },
    { text: '已通过', plain: true, when: (order) => applied(order) && isAgreed(order) },
    {
      text: '同意接单',
      when: (order) => applied(order) && waits(order),
      run: (order, { accept }) => accept(order),
    },
    { text: '等待支付', when: (order) => applied(order) && at('feeDue')(order) },
    {
      text: '重新邀请',
      // The second argument says whether the boss began the order. After a refused invitation he
      // can invite again and the worker gets no button; after a missed payment both can restart.
      when: (order) => canRestart(order, !applied(order)),
      run: (order, actions) => restart(order, actions, BOSS),
    },
    boss.cancel,
    {
      text: '确认上岗时间/介绍费',
      // This and the next control exclude each other by `is_fee`, and differ only in their text:
      // both run `settle`.
      when: (order) => !applied(order) && isAgreed(order) && order.is_fee === 1,
      run: (order, { settle }) => settle(order),
    },
    {
      text: '确认上岗时间',
      when: (order) => !applied(order) && isAgreed(order) && order.is_fee === 0,
      run: (order, { settle }) => settle(order),
    },
    boss.withdraw,
    boss.review,
    { text: '上岗审核', when: certificate(0), run: reviewCertificate },
    boss.rate,
  ],
  [WORKER]: [
    worker.cancel,
    { text: '已同意', plain: true, when: (order) => applied(order) && isAgreed(order) },
    { text: '去支付', when: at('feeDue'), run: payFee },
    {
      text: '重新申请',
      when: (order) => canRestart(order, applied(order)),
      run: (order, actions) => restart(order, actions, WORKER),
    },
    {
      text: '拒绝',
      plain: true,
      when: (order) => !applied(order) && waits(order),
      run: (order, { refuse }) => refuse(order, order.order_id),
    },
    {
      text: '同意',
      when: (order) => !applied(order) && waits(order),
      run: (order, { agree }) => agree(order),
    },
    worker.withdraw,
    worker.review,
    { text: '上岗认证', when: certificate(5), run: certify },
    { text: '重新认证', when: certificate(4), run: certifyAgain },
    { text: '重新认证', when: certificate(2), run: openCertificate },
    worker.rate,
  ],
}

/**
 * The boss has no 认证详情 at status 0, because his card then offers 上岗审核 instead.
 */
const reviewed = { [BOSS]: certificate(1, 2), [WORKER]: certificate(0, 1, 2) }

/** What "更多" offers once there is a certificate or a rating to look at. */
export const menu = (order: Order, role: Role): Control[] => {
  const entries: Control[] = [
    { text: '认证详情', when: reviewed[role], run: openCertificate },
    {
      text: '评分详情',
      when: ({ is_scoring }) => is_scoring === 1,
      run: ({ to_user_id }) => openRating(to_user_id, role),
    },
    {
      text: '平台申请',
      when: ({ cancel_info }) => cancel_info.is_platform_intervention,
      run: (order) => openCancellation(order, role),
    },
    {
      text: '删除订单',
      // Either is enough: an approved certificate, or a posting with `job_state` 0.
      when: ({ authentication_status, job_state }) => authentication_status === 1 || job_state === 0,
      run: (order, { remove }) => remove(order),
    },
  ]
  // This gate comes before the entries' own conditions. A cancelled order with
  // `authentication_status` 1 and no rating meets the one for 删除订单, yet its menu stays empty.
  const shows = order.is_scoring === 1 || reviewed[role](order)
  return shows ? entries.filter(({ when }) => when(order)) : []
}

export type Badges = Partial<Pick<OrderCentrePage, 'type_1' | 'type_3'>>

/** The tabs by their `take_type`. Those where somebody waits for an answer count their orders. */
export const tabs = (role: Role, { type_1, type_3 }: Badges) => [
  { value: 0, text: '全部' },
  { value: 3, text: role === BOSS ? '邀请中' : '申请中', count: type_3 },
  { value: 1, text: '待处理', count: type_1 },
  { value: 4, text: '已完成' },
  { value: 7, text: '取消中' },
  { value: 5, text: '接单失败' },
  { value: 6, text: '已取消' },
]

/**
 * `waiting` is left out because its label depends on the reader. An order at `feeLate` has an
 * empty label, so its card may show nothing but the button to restart.
 */
const labels: Record<Exclude<OrderStep, 'waiting'>, string> = {
  agreed: '接单中',
  feeDue: '接单中',
  feeLate: '',
  refused: '接单失败',
  cancelled: '已取消',
  taken: '已完成',
  late: '接单失败',
  cancelling: '取消中',
}

/** How an order stands, as the card's corner says it. */
export function stateLabel(order: Order, role: Role) {
  const step = stepInCentre(order)
  if (step !== 'waiting') return labels[step]
  // True when the reader began the order: a worker who applied (true and true) or a boss who
  // invited (false and false). The other side reads 待处理.
  const isMine = applied(order) === (role === WORKER)
  return !isMine ? '待处理' : role === BOSS ? '邀请中' : '申请中'
}

export function postingLabel(order: Order) {
  // An open posting wins over a certificate under review.
  if (order.job_state === 1) return '正在招'
  return certificate(0)(order) ? '认证中' : '已关闭'
}

/** Why an order ended, after the time when it began. */
export function endLabel(order: Order, role: Role) {
  const endings: Partial<Record<OrderStep, string>> = {
    refused: role === BOSS ? '(已拒绝)' : '(未同意)',
    cancelled: '(已取消)',
    late: '(已超时)',
  }
  // An invitation that ran out is still at `waiting`, which has no ending, so it must be tested
  // before the step is looked up.
  return ranOut(order) ? endings.late : endings[stepInCentre(order)]
}

/** Somebody's answer or payment is being waited for. */
export const runsOut = at('waiting', 'feeDue')
