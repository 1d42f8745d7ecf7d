/*
 * Writes the card of an order as one line of text for the boss and one for the worker, and
 * compares both with what each case expects. A case names only the fields that matter to it; the
 * test fills in the rest, filters `controls` by `when` as a caller must, and takes the menu
 * already filtered.
 */
import { BOSS, WORKER, type JobOrderItem, type Role } from '@contract'
import { expect, test } from 'vitest'
import { controls, menu, stateLabel } from './centre'

/**
 * With these flags nothing of a cancellation shows: no 取消申请, no 取消单审核 and no 平台申请 unless a case
 * sets its own.
 */
const none = {
  cancel_title: '',
  cancel_reasons: '',
  is_cancel_cancel: 0,
  is_review: 0,
  is_platform_intervention: 0,
} as const

type Case = [order: Partial<JobOrderItem>, boss: string, worker: string]

/** Each side's corner label, its buttons, and after "/" what its menu offers. */
test.each<Case>([
  [{ initia_type: 0, order_state: 0 }, '待处理 委婉拒绝 同意接单', '申请中'],
  [{ initia_type: 1, order_state: 0 }, '邀请中', '待处理 拒绝 同意'],
  [
    { initia_type: 1, order_state: 0, show_cancel_orders: true },
    '邀请中 取消接单',
    '待处理 取消接单 拒绝 同意',
  ],
  // An invitation that nobody answered in time.
  [{ initia_type: 1, order_state: 0, order_pay_status: 40 }, '邀请中 重新邀请', '待处理 拒绝 同意'],
  [{ initia_type: 0, order_state: 1 }, '接单中 已通过', '接单中 已同意'],
  [{ initia_type: 1, order_state: 1 }, '接单中 确认上岗时间', '接单中'],
  [{ initia_type: 1, order_state: 1, is_fee: 1 }, '接单中 确认上岗时间/介绍费', '接单中'],
  [{ initia_type: 0, order_state: 2, order_pay_status: 10 }, '接单中 等待支付', '接单中 去支付'],
  [{ initia_type: 0, order_state: 2, order_pay_status: 40 }, ' 重新邀请', ' 重新申请'],
  [{ initia_type: 0, order_state: 2, order_pay_status: 40, is_reapply: 1 }, '', ''],
  [{ initia_type: 0, order_state: 3, show_cancel_orders: 1 }, '接单失败', '接单失败 重新申请'],
  [{ initia_type: 1, order_state: 3 }, '接单失败 重新邀请', '接单失败'],
  [{ order_state: 4 }, '已取消', '已取消'],
  [{ order_state: 4, authentication_status: 1 }, '已取消 去评分', '已取消 去评分'],
  [{ order_state: 6 }, '接单失败 重新邀请', '接单失败 重新申请'],
  [{ order_state: 7 }, '取消中', '取消中'],
  [{ order_state: 5, authentication_status: 5 }, '已完成', '已完成 上岗认证 去评分'],
  [{ order_state: 5, authentication_status: 0 }, '已完成 上岗审核', '已完成 去评分 / 认证详情'],
  [{ order_state: 5, authentication_status: 2 }, '已完成 / 认证详情', '已完成 重新认证 去评分 / 认证详情'],
  [
    { order_state: 5, authentication_status: 1 },
    '已完成 去评分 / 认证详情 删除订单',
    '已完成 去评分 / 认证详情 删除订单',
  ],
  [
    {
      order_state: 5,
      authentication_status: 1,
      is_scoring: 1,
      cancel_info: { ...none, is_platform_intervention: 1 },
    },
    '已完成 / 认证详情 评分详情 平台申请 删除订单',
    '已完成 / 认证详情 评分详情 平台申请 删除订单',
  ],
])('%j', (part, boss, worker) => {
  // `part` comes last so that a case overrides the defaults. By default the worker has applied,
  // and the order can still be started again. Fields named in neither place, such as
  // `show_cancel_orders`, are undefined and count as no.
  const order = {
    initia_type: 0,
    order_pay_status: 0,
    is_fee: 0,
    is_reapply: 0,
    is_scoring: 0,
    job_state: 1,
    authentication_status: 5,
    cancel_info: none,
    ...part,
  } as JobOrderItem
  // Parts are joined by single spaces, so an empty state label leaves a leading space, as in "
  // 重新邀请". The "/" appears only when the menu has entries.
  const card = (role: Role) => {
    const buttons = controls[role].filter(({ when }) => when(order)).map(({ text }) => text)
    const entries = menu(order, role).map(({ text }) => text)
    return [stateLabel(order, role), ...buttons, ...(entries.length ? ['/', ...entries] : [])].join(' ')
  }
  // Both sides are compared at once, so a failure shows the two cards together.
  expect([card(BOSS), card(WORKER)]).toEqual([boss, worker])
})
