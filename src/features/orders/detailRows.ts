import { hasFailed, isTaken, stepOfOrder, type CancellationDetail, type JobOrder } from '@contract'

interface Row {
  label: string
  value: string | number | null
  remark?: string
}

type Dated = Omit<CancellationDetail, 'cancel_info' | 'is_matching_job' | 'user_man' | 'job_info'>

const begun = (order: Dated, label: string): Row[] => [
  { label, value: order.order_people_id },
  {
    label: order.is_invitation === 1 ? '邀请接单时间' : '申请接单时间',
    value: order.order_application_time,
  },
]
const agreed = (order: Dated): Row[] => [
  { label: '同意接单时间', value: order.order_agree_time },
  { label: '介绍费支付时间', value: order.order_pay_time },
]
const released = (order: Dated): Row => ({ label: '介绍费到账时间', value: order.deduct_time })

/** Dates that have not come are left out. */
const known = (rows: Row[]) => rows.filter(({ value }) => value != null)

/** The number and the dates of an order, by how it stands. */
export function detailRows(order: JobOrder) {
  const step = stepOfOrder(order)
  const value = order.failure_to_accept_order_time
  if (isTaken(step)) return known([...begun(order, '订单编号'), ...agreed(order), released(order)])
  const rows = begun(order, '接单编号')
  if (!hasFailed(step)) return known([...rows, ...agreed(order)])
  if (step === 'feeLate') rows.push({ label: '接单失败时间', value, remark: '支付超时' })
  if (step === 'refused') rows.push({ label: '拒绝接单时间', value })
  return known(rows)
}

/** The same of a taken job that is being cancelled, or was. */
export function cancellationRows(order: CancellationDetail) {
  const value = order.cancel_info.cancellation_completion_time
  return known([
    ...begun(order, '订单编号'),
    ...agreed(order),
    value ? { label: '取消接单时间', value } : released(order),
  ])
}
