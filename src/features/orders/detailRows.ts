import { hasFailed, isTaken, stepOfOrder, type JobOrder } from '@contract'

interface Row {
  label: string
  value: string | number | null
  remark?: string
}

/** The dates of an order, also of a taken one that was cancelled. Those that have not come are left out. */
export function detailRows(order: JobOrder, cancelledAt?: string): Row[] {
  const step = stepOfOrder(order)
  const failedAt = order.failure_to_accept_order_time
  const rows: Row[] = [
    { label: cancelledAt || isTaken(step) ? '订单编号' : '接单编号', value: order.order_people_id },
    {
      label: order.is_invitation === 1 ? '邀请接单时间' : '申请接单时间',
      value: order.order_application_time,
    },
    ...(!cancelledAt && hasFailed(step)
      ? step === 'refused'
        ? [{ label: '拒绝接单时间', value: failedAt }]
        : [
            { label: '取消原因', value: order.cancel_reasons || null },
            { label: '接单失败时间', value: failedAt, remark: '支付超时' },
          ]
      : [
          { label: '同意接单时间', value: order.order_agree_time },
          { label: '介绍费支付时间', value: order.order_pay_time },
          cancelledAt
            ? { label: '取消接单时间', value: cancelledAt }
            : { label: '介绍费到账时间', value: order.deduct_time },
        ]),
  ]
  return rows.filter(({ value }) => value != null)
}
