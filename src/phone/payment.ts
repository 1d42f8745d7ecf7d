import type { PayParams } from '@contract'
import { refuseOnPhone } from './device'
import { askOutside } from './outside'
import { askOutcome } from './stage'

export const PAYMENT_OK = 'requestPayment:ok'
export const PAYMENT_CANCELLED = 'requestPayment:fail cancel'

/** Opens WeChat's payment sheet. Answers `PAYMENT_OK`, or how it failed. */
export async function requestPayment(payment: PayParams) {
  refuseOnPhone('微信支付')
  const bill = await askOutside('/wechat/bill', payment)
  if (!bill) return 'requestPayment:fail 订单已失效'
  const outcome = await askOutcome<'pay' | 'fail' | 'cancel'>({
    title: '微信支付',
    lines: [bill.title, `¥${bill.yuan.toFixed(2)}`],
    choices: [
      { text: '确认支付', outcome: 'pay', main: true },
      { text: '支付失败', outcome: 'fail' },
      { text: '取消支付', outcome: 'cancel' },
    ],
  })
  if (outcome === 'cancel') return PAYMENT_CANCELLED
  const paid = outcome === 'pay' && (await askOutside('/wechat/pay', payment)).paid
  return paid ? PAYMENT_OK : 'requestPayment:fail 银行卡扣款失败'
}
