/*
 * Opens pay orders, takes payment for them and reports how they stand, for top-ups, points, circle
 * fees, deposits and the fees around jobs. Most payments take two requests: the first fixes
 * purpose, subject and price in an order, and the second names that order and a way to pay. Orders
 * named by their own id are looked up through ownOrder or the payment helpers, together with the
 * caller. The remaining routes only read, turning an order's state into the codes that each screen
 * expects.
 */
import type { PayAnswer } from '@contract'
import type { PaymentPaths } from '@contract/paths/payment'
import { Reply, type Answers, type Call } from '../answering'
import { circleOf, isMember } from '../circles/access'
import { pageOf } from '../lists'
import { missingDeposit } from '../maintenance/deposit'
import { isRated } from '../maintenance/repairRows'
import { providerOfRepair } from '../maintenance/sides'
import { flag } from '../wording'
import { expectCancellable, serviceFee } from '../orders/cancellation'
import { readWish } from '../orders/cancelReasons'
import { paymentOf } from '../orders/fee'
import { orderOf, sideOf } from '../orders/sides'
import { stepOf } from '../orders/steps'
import { builtOrder, builtOrderFee, feeInfo, ownOrder, payBuilt, payOnline, purseOf } from '../payment/built'
import { payFrom } from '../payment/pay'
import { openPayOrder, orderFees, payOrderOf, payState, secondsLeft } from '../payment/payOrders'
import { inYuan, nothing, readYuan, yuan } from '../money'
import { amountText, balance } from '../purse'
import { number } from '../read'
import { refuse } from '../refusal'

/** The most that a user can fill up in one go. */
const MOST_RECHARGE = yuan(50_000)

/**
 * The Swedish locale writes year-month-day and then the time on a 24-hour clock, in the server's
 * time zone. A missing time gives an empty text.
 */
const timeText = (at?: number) => (at ? new Date(at).toLocaleString('sv') : '')

/**
 * The result of payFrom is not looked at: a payment that fails has to throw, or this would answer
 * 2000 all the same.
 */
function pay(call: Call, id: unknown, way: unknown) {
  payFrom(call.store, call.me, ownOrder(call, id), purseOf(way))
  return new Reply<PayAnswer>(2000, null)
}

/** The app tells of a payment by its own number, or by that of its bill at WeChat. */
function checkPaid(call: Call, id: unknown) {
  // The number is tried as a bill first and taken as the pay order's own id if no bill has it.
  // Either way ownOrder then looks the order up for the caller.
  const bill = call.store.bills.get(number(id))
  return ownOrder(call, bill?.payOrderId ?? id).paidAt ? null : refuse('尚未收到付款')
}

function readRecharge(typed: unknown) {
  // Exactly 50,000 yuan still passes. An amount that came out as NaN would fail the comparison and
  // be refused.
  const amount = readYuan(typed)
  return amount <= MOST_RECHARGE ? amount : refuse('请输入有效金额')
}

export const payment: Answers<PaymentPaths> = {
  /** A boss who cancels a job learns what he has to pay with. */
  '/order/get_pay_info': ({ order_people_id }, call) => {
    const { store, me } = call
    const id = number(order_people_id)
    // Fees of the job itself come first; the fee for cancelling is looked up only when there is
    // none. Just the first kind carries order_info with the time remaining.
    const fee = payOrderOf(store, me.id, orderFees, id)
    if (!fee) return feeInfo(call, payOrderOf(store, me.id, ['cancellationFee'], id))
    const order_info = { fee: inYuan(fee.price), order_pay_time_remaining: secondsLeft(store, fee) }
    return { ...feeInfo(call, fee), order_info }
  },
  '/order/getOrderInfoByOrderId': ({ order_id }, call) => feeInfo(call, ownOrder(call, order_id)),
  '/order/pay_order': ({ order_pay_id, order_type }, call) => pay(call, order_pay_id, order_type),
  '/order/pay_order_v2': ({ order_pay_id, order_type }, call) => pay(call, order_pay_id, order_type),
  '/order/recharge_score_pay': ({ order_id, order_type }, call) => pay(call, order_id, order_type),
  /** Through WeChat, too. */
  '/order/recharge_gyq_pay': ({ order_id, order_type }, call) =>
    number(order_type) === 3 ? payOnline(call, order_id) : pay(call, order_id, order_type),
  '/order/recharge_money': ({ money }, call) => {
    const { store, me } = call
    // The amount is read while the order's fields are put together, so a refused amount opens no
    // order.
    const order = openPayOrder(store, {
      userId: me.id,
      purpose: 'topUp',
      subjectId: 0,
      price: readRecharge(money),
      title: '余额充值',
    })
    return new Reply(220, payOnline(call, order.id))
  },
  '/order/test_order_pay': ({ order_pay_id }, call) => checkPaid(call, order_pay_id),
  '/device/payment_successful': ({ order_pay_id }, call) => checkPaid(call, order_pay_id),
  '/order/result_of_payment': ({ order_pay_id }, call) => {
    const order = ownOrder(call, order_pay_id)
    // State 10 is unpaid, 30 paid and 40 closed. A circle fee of 9.9 that has been paid thus
    // answers status 2 and payment 9.9. For other purposes than the introduction fee the spread
    // adds no field.
    return {
      paymentStatus: ({ 10: 1, 30: 2, 40: 3 } as const)[payState(call.store, order)],
      payment: inYuan(order.price),
      pay_time: timeText(order.paidAt),
      order_pay_id: order.id,
      ...(order.purpose === 'introductionFee' && { order_people_id: order.subjectId }),
    }
  },
  '/chat/is_pay': ({ order_people_id }, { store, me }) => {
    const job = orderOf(store, me, number(order_people_id))
    // Answers 1 for paid, 2 for a fee still due and 0 for neither. Payment is tested first, so a
    // paid job gives 1 whatever its step.
    return job.paidAt ? 1 : stepOf(store, job) === 'feeDue' ? 2 : 0
  },
  '/chat/pay_fee': ({ order_people_id }, { store, me }) => {
    // Takes the introduction fee alone, and refuses before any money moves if there is none.
    const fee =
      payOrderOf(store, me.id, ['introductionFee'], number(order_people_id)) ??
      refuse('该接单没有待支付的介绍费')
    payFrom(store, me, fee, 'money')
    return { order_id: fee.id }
  },
  '/order/get_order_people': ({ order_id }, { store, me }) => {
    const job = orderOf(store, me, number(order_id))
    // A job may have no fee record; the fields below then fall back to 0 or an empty text.
    const fee = paymentOf(store, job)
    return {
      pay_status: flag(fee?.paidAt),
      entry_time: job.entryDate,
      pay_price: fee ? inYuan(fee.price) : 0,
      order_no: String(fee?.id ?? ''),
      pay_title: fee?.title ?? '',
      pay_time: timeText(fee?.paidAt),
    }
  },

  '/order/recharge_score': ({ score }, { store, me }) => {
    // The score is read as an amount in yuan, so it is the price as well and has the same upper
    // limit as a top-up.
    const order = openPayOrder(store, {
      userId: me.id,
      purpose: 'points',
      subjectId: 0,
      price: readRecharge(score),
      title: '购买积分',
    })
    return { order_id: order.id }
  },
  '/order/recharge_gyq': ({ gyq_id }, { store, me }) => {
    const circle = circleOf(store, number(gyq_id))
    if (circle.fee === nothing) refuse('该圈子可免费加入')
    // Refused here before an order is opened. He may still join between this and paying, so the
    // payment has to check again.
    if (isMember(store, circle.id, me.id)) refuse('您已经在圈子里了')
    const order = openPayOrder(store, {
      userId: me.id,
      purpose: 'circle',
      subjectId: circle.id,
      price: circle.fee,
      title: '圈子入圈费',
      about: { type: 'gyq_qz', id: circle.id },
    })
    return { order_id: order.id, order_no: String(order.id), total_price: inYuan(circle.fee) }
  },

  '/order/weixiu_deposit_build_order': (_body, { store, me }) => {
    // Charges what is missing from the deposit at this moment; the order keeps that price.
    const price = missingDeposit(store, me)
    if (price === nothing) refuse('押金已足额，无需再缴纳')
    // The const assertion keeps the purpose as the literal 'deposit', where a plain object would
    // widen it to string.
    const wanted = { userId: me.id, purpose: 'deposit', subjectId: 0, price, title: '缴纳押金' } as const
    return builtOrder(store, openPayOrder(store, wanted))
  },
  '/weixiu/get_pay_info': ({ order_id }, call) => builtOrderFee(call, order_id),
  '/order/weixiu_deposit_recharge': ({ order_id, pay_type }, call) => payBuilt(call, order_id, pay_type),
  '/order/general_get_pay_info': ({ order_id }, call) => builtOrderFee(call, order_id),
  '/order/general_recharge': ({ order_id, pay_type }, call) => payBuilt(call, order_id, pay_type),
  '/order/boss_order_cancellation_build_order': ({ order_people_id, cancel_reason_id }, { store, me }) => {
    const job = orderOf(store, me, number(order_people_id))
    const side = sideOf(job, me)
    // Read here and kept in the order, because the request that pays brings just an order id and a
    // way to pay, without the reason.
    const wish = readWish(side, { cancel_reason_id })
    expectCancellable(store, job)
    // Only the boss can owe this fee. A worker gets a price of nothing and is refused by the next
    // line, as is a boss whose cancellation is free.
    const price = side === 'boss' ? serviceFee(store, job, wish) : nothing
    if (price === nothing) refuse('该订单取消无需支付服务费')
    const order = openPayOrder(store, {
      userId: me.id,
      purpose: 'cancellationFee',
      subjectId: job.id,
      price,
      title: '取消接单服务费',
      about: { type: 'order', id: job.id },
      wish,
    })
    return { ...builtOrder(store, order), amount: inYuan(price) }
  },
  '/order/cash_pay': ({ order_id }, call) => payBuilt(call, order_id, 1),
  '/order/boss_order_cancellation_recharge': ({ order_id, pay_type }, call) =>
    payBuilt(call, order_id, pay_type),
  '/order/get_order_result': ({ order_id }, call) => {
    // Reports the same three states as result_of_payment, but as words: 10 is NOTPAY, 30 is OK and
    // 40 is CLOSED.
    const order = ownOrder(call, order_id)
    return {
      order_code: ({ 10: 'NOTPAY', 30: 'OK', 40: 'CLOSED' } as const)[payState(call.store, order)],
      amount: inYuan(order.price),
      pay_time: timeText(order.paidAt),
      order_id: order.id,
    }
  },

  '/weixiu/check_deposit': (_body, { store, me }) => {
    // What is still missing decides both the flag and the amount, so the two cannot disagree.
    const amount = missingDeposit(store, me)
    return {
      current_deposit: inYuan(balance(store, me, 'deposit')),
      insufficient_deposit: flag(amount > nothing),
      amount: inYuan(amount),
    }
  },
  '/weixiu/deposit_log_list': ({ page }, { store, me }) => {
    const entries = store.entries.filter(({ userId, purse }) => userId === me.id && purse === 'deposit')
    // Reversed before the page is cut out, so that page 1 begins with the entry booked last.
    return pageOf(entries.reverse(), page).map((entry) => {
      // An entry that is about nothing looks up id 0. If no repair is found, the row carries 0 for
      // both the provider and the repair.
      const repair = store.repairs.get(entry.about?.id ?? 0)
      return {
        transaction_desc: entry.title,
        yum_score: `${entry.amount > 0 ? '+' : ''}${amountText('deposit', entry.amount)}`,
        create_time: timeText(entry.at),
        transaction_type: entry.cause === 'deposit' ? 1 : 2,
        wx_id: repair ? providerOfRepair(store, repair).id : 0,
        order_people_id: repair?.id ?? 0,
        is_evaluation: flag(repair && isRated(store, repair)),
      }
    })
  },
}
