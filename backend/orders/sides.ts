import type { OrderStep } from '@contract'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import type { Order, Side } from './records'

/** Why a step can't be taken, by where the order stands. */
export const reasons: Record<OrderStep, string> = {
  waiting: '该接单还在等待处理',
  agreed: '该接单已同意，等待确认上岗时间',
  feeDue: '该接单正在等待支付介绍费',
  feeLate: '介绍费支付超时，接单已失败',
  refused: '该接单已被拒绝',
  cancelled: '该接单已取消',
  taken: '该接单已完成',
  late: '该接单已超时',
  cancelling: '该接单正在取消中',
}

export const sideOf = (order: Order, user: User): Side => (order.workerId === user.id ? 'worker' : 'boss')

/** An order of the user. Others don't learn that it exists. */
export function orderOf(store: Store, user: User, id: number) {
  const order = store.orders.get(id)
  return order && (order.workerId === user.id || order.bossId === user.id) ? order : refuse('接单不存在')
}

/** What an order's lists show: the application that runs or has ended it, and to its applicant one that was refused. */
export function shownCancellation(store: Store, order: Order, side: Side) {
  const latest = store.cancellations.filter(({ orderId }) => orderId === order.id).at(-1)
  const isOver = latest?.step === 'withdrawn' || (latest?.step === 'refused' && latest.by !== side)
  return isOver ? undefined : latest
}
