import type { OrderPeopleState } from '@contract'

/** What has become of an application or an invitation. */
export const requestStates: Record<OrderPeopleState['status'], string> = {
  0: '待处理',
  1: '已同意',
  2: '已拒绝',
  4: '已取消',
  5: '已超时',
  6: '取消中',
}
