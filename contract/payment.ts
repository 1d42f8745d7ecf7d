import type { Flag } from './answer'
import type { OrderPayStatus } from './orders'

/** The purses that can pay, and that what was paid goes back to. */
export const purseNames = { money: '余额', points: '积分' }
export type PayPurse = keyof typeof purseNames

/** What a user can pay with. */
export interface FeeInfo {
  /** The balance in yuan. */
  money: number
  /** The points, and what they are worth, in brackets. */
  score: number
  about_score_balance: string
  /** 1 when the balance, or the points, don't cover the amount. */
  insufficient_balance: Flag
  underintegration: Flag
}

export interface OrderFeeInfo extends FeeInfo {
  order_info: {
    /** Yuan. */
    fee: number
    /** Seconds left to pay. */
    order_pay_time_remaining: number
    order_pay_id: number
    /** Why nobody has to pay it any more; empty unless something but the time ended it. */
    end_reason: string
  }
}

/** How something was paid: 1 from the balance, 2 with points, 3 through WeChat; 0 when it wasn't. */
export type PayType = 0 | 1 | 2 | 3

/** What the phone's payment call takes. */
export interface PayParams {
  timeStamp: string
  nonceStr: string
  package: string
  signType: string
  paySign: string
}

/** `PayParams` when the phone has to pay, with the payment to confirm afterwards. */
export type PayAnswer = (PayParams & { order_pay_id: number }) | null

export interface PaySuccessInfo {
  /** 1 still to pay, 2 paid, 3 failed. */
  paymentStatus: 1 | 2 | 3
  /** Yuan. */
  payment: number
  pay_time: string
  pay_type: PayType
  order_pay_id: number
  /** The job order that was paid for. */
  order_people_id: number
}

export interface OrderResultInfo {
  /** "OK" when the order is paid. */
  order_code: 'OK' | 'NOTPAY' | 'CLOSED'
  /** Yuan. */
  amount: number
  pay_time: string
  pay_type: PayType
  order_id: number
}

/** An order that the backend has just built. */
export interface BuiltOrder {
  order_id: number
  /** Yuan. */
  amount: number
  /** Seconds left to pay. */
  timeout_period: number
}

/** What the payment sheets of built orders show. */
export interface BuiltOrderFee extends FeeInfo {
  amount: number
  timeout_period: number
}

/** The introduction fee of a taken job, as its own page shows it. */
export interface PaidFee {
  pay_status: Flag
  /** 0 the job has none. */
  is_fee: Flag
  order_pay_status: OrderPayStatus
  entry_time: string
  pay_price: number
  order_no: string
  pay_title: string
  pay_time: string
}

export interface DepositLogItem {
  id: number
  transaction_desc: string
  /** Yuan with their sign. */
  yum_score: string
  create_time: string
  /** 1 a payment; every other kind comes from a maintenance order. */
  transaction_type: 1 | 2
  wx_id: number
  order_people_id: number
  is_evaluation: Flag
}

/** What a boost's purchase page hands to the checkout. */
export interface BoostCheckoutInfo {
  title: string
  /** "1" priced in points, "2" in yuan. */
  payType: '1' | '2'
  points?: number
  money?: number
  /** Until when it holds. */
  dueTime: string
  /** The purchase, by the answer of `/market_con/addMarketing`: the id of its payment. */
  market_id: number
  /** The product's name on the result page. */
  shortTitle: string
}

export interface BoostOrderInfo {
  /** 1 paid. */
  status: 0 | 1
  pay_type: PayType
  /** Yuan. */
  amount: number
  order_id: number
  pay_time: string
}
