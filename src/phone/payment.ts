/*
 * Turns a payment request into a result string by one of two paths. On a phone, WeChat itself gets
 * the request, and its answer or error is translated. In a browser, the outside service supplies
 * the bill, the user picks the ending, and the service is asked to pay only after 'pay'.
 */
import type { PayParams } from '@contract'
import { settings } from '@/settings'
import { isCancelled, onPhone } from './device'
import { askOutside } from './outside'
import { askOutcome } from './stage'
import { answerOf, findWeChat } from './wechatApp'

/** WeChat says that it is paid. Whether the money has arrived the backend knows. */
export const PAYMENT_OK = 'requestPayment:ok'
export const PAYMENT_CANCELLED = 'requestPayment:fail cancel'

async function payOnPhone({ timeStamp, nonceStr, package: bill, paySign }: PayParams) {
  const wechat = await findWeChat()
  if (!wechat) return 'requestPayment:fail 未安装微信'
  // The bill arrives with a prefix that is cut off here: `prepay_id=abc` is sent as `abc`.
  const request = wechat.CapacitorWechat.sendPaymentRequest({
    partnerId: settings.merchant,
    prepayId: bill.replace('prepay_id=', ''),
    timeStamp,
    nonceStr,
    package: 'Sign=WXPay',
    sign: paySign,
  })
  try {
    // The `await` keeps a rejection inside this `try`; returned bare, it would skip the `catch`.
    return await answerOf(request.then(() => PAYMENT_OK))
  } catch (failure) {
    return isCancelled(failure) ? PAYMENT_CANCELLED : `requestPayment:fail ${String(failure)}`
  }
}

/** Opens WeChat's payment sheet. Answers `PAYMENT_OK` or how it failed; nothing when WeChat didn't say, and all may be. */
export async function requestPayment(payment: PayParams) {
  if (onPhone) return payOnPhone(payment)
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
  // 'fail' stops at the `&&` without a request, and ends in the same message as an unpaid answer.
  const paid = outcome === 'pay' && (await askOutside('/wechat/pay', payment)).paid
  return paid ? PAYMENT_OK : 'requestPayment:fail 银行卡扣款失败'
}
