import type { WayName } from './ways'

export interface ResultRow {
  label: string
  value?: string | number
  /** Path of a picture before the value. */
  icon?: string
}

interface Ending {
  paid: boolean
  /** With its unit. */
  amount: string
  way?: WayName
  time?: string
  number?: string | number
}

/** What the page of a payment's end says about it. */
export function ending({ paid, amount, way, time, number }: Ending) {
  const rows: ResultRow[] = [
    { label: '支付金额', value: amount },
    { label: '支付方式', value: way?.name, icon: way?.picture },
    { label: '支付时间', value: time },
    { label: '支付单号', value: number },
  ]
  return {
    image: `/static/images/icon_Payment_${paid ? 'success' : 'fail'}.png`,
    title: paid ? '支付成功' : '支付失败',
    text: paid ? '您已完成支付，感谢使用' : '支付未完成，如已扣款请稍后查看结果',
    amount,
    rows: rows.filter(({ value }) => value),
  }
}
